// Every text that a screen shows is written in Chinese and passes through `lang`, which answers it in the language of
// the app. The Chinese text itself is the key, blanks and punctuation included.
import { shallowReactive } from 'vue'
import { loadLateCode } from '@/app/util/loadLateCode'
import { attempt, type KeyValueStore, storage } from '@/host'

type Table = Readonly<Record<string, string>>

/**
 * A further language has its table here, and shows in Chinese, not in English, what that lacks. `features/edition/edition.ts` says which
 * phones get it; none gets French yet, which lacks nearly all.
 */
const tableLoaders = new Map<string, () => Promise<{ lang: Table }>>([
  ['en', () => import('./en')],
  ['fr', () => import('./fr')],
])

const state = shallowReactive({
  /** False until the stored language is known: texts are empty meanwhile, so that no screen flashes in the wrong one. */
  isReady: false,
  table: undefined as Table | undefined,
})

/** Grows with each choice of a language, so that a slow answer to an older one never undoes a newer one. */
let choiceCount = 0
let tableReady: Promise<Table | undefined> = Promise.resolve(undefined)
/** The chosen language, if its texts didn't come. */
let failedLanguage: string | undefined

/** Settles when the texts of the chosen language are there: no screen is drawn before. Each screen asks for lost ones again. */
export const loadTexts = (): Promise<unknown> => (failedLanguage ? chooseLanguage(failedLanguage)(true) : tableReady)

function chooseLanguage(language: string) {
  const choice = ++choiceCount
  failedLanguage = undefined
  const table = (tableReady = loadLateCode(tableLoaders.get(language)?.() ?? Promise.reject()).then(
    module => module.lang,
    () => undefined,
  ))
  return async (isAccepted: boolean) => {
    const texts = await table
    if (choice !== choiceCount) return
    if (isAccepted) {
      state.table = texts
      if (!texts && tableLoaders.has(language)) failedLanguage = language
      // Screen readers speak this language, and the browser doesn't offer to translate the page.
      globalThis.document?.documentElement.setAttribute('lang', language)
    }
    state.isReady = true
  }
}

type StorageReply = Parameters<Parameters<KeyValueStore['getItem']>[1]>[0]

/** What the phone's storage answers; undefined when it fails or stays silent: the app shows its texts all the same. */
const waitForStorage = (request: (answer: (reply: StorageReply) => void) => void) =>
  new Promise<StorageReply | undefined>(resolve => {
    setTimeout(resolve, 3000)
    attempt(
      () => request(resolve),
      () => resolve(undefined),
    )
  })

/** Reads the language that the app was last used in. Called once, when the app starts. */
export async function readLanguage() {
  const countAtStart = choiceCount
  const stored = await waitForStorage(answer => storage().getItem('language', answer))
  if (choiceCount === countAtStart) await chooseLanguage(stored?.data ?? 'zh')(stored?.result === 'success')
}

/** Changes the language unless the phone refuses to keep the choice; screens on show follow. */
export async function switchLang(language: string) {
  const applyChoice = chooseLanguage(language)
  const reply = await waitForStorage(answer => storage().setItem('language', language, answer))
  await applyChoice(reply?.result !== 'failed')
}

/** Whether texts are shown in another language than the one that they are written in. */
export const isTranslated = () => !!state.table

export function lang(key: string): string {
  if (!state.isReady) return ''
  if (!key) return state.table ? 'not find' : '未翻译'
  return state.table && Object.hasOwn(state.table, key) ? state.table[key]! : key
}
