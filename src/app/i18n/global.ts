// Texts are written in Chinese, and `lang` translates them. The Chinese text is the key, with all its spaces and punctuation.
import { shallowReactive } from 'vue'
import { loadLateCode } from '@/app/util/loadLateCode'
import { attempt, type KeyValueStore, storage } from '@/host'

type Table = Readonly<Record<string, string>>

/**
 * Texts that a table lacks are shown in Chinese. `features/edition/edition.ts` chooses the language; no phone gets French yet.
 */
const tableLoaders = new Map<string, () => Promise<{ lang: Table }>>([
  ['en', () => import('./en')],
  ['fr', () => import('./fr')],
])

const state = shallowReactive({
  /** Until the stored language is known, texts are empty, so that none flashes up in the wrong language. */
  isReady: false,
  table: undefined as Table | undefined,
})

/** Counts the choices of a language: a late reply must not undo a newer choice. */
let choiceCount = 0
let tableReady: Promise<Table | undefined> = Promise.resolve(undefined)
/** The chosen language, if its texts failed to load. */
let failedLanguage: string | undefined

/** Each screen waits for this before it is drawn. Texts that failed to load are loaded again. */
export function loadTexts(): Promise<unknown> {
  if (!failedLanguage) return tableReady
  const applyLanguage = loadLanguage(failedLanguage)
  return applyLanguage(true)
}

/** Starts to load the texts. The returned function shows them, or keeps the present ones if the choice isn't accepted. */
function loadLanguage(language: string) {
  const choice = ++choiceCount
  failedLanguage = undefined
  const table = (tableReady = loadLateCode(tableLoaders.get(language)?.() ?? Promise.reject()).then(
    module => module.lang,
    () => undefined,
  ))
  return async function applyLanguage(isAccepted: boolean) {
    const texts = await table
    if (choice !== choiceCount) return
    if (isAccepted) {
      state.table = texts
      if (!texts && tableLoaders.has(language)) failedLanguage = language
      // For screen readers, and so that browsers don't offer to translate the page.
      globalThis.document?.documentElement.setAttribute('lang', language)
    }
    state.isReady = true
  }
}

type StorageReply = Parameters<Parameters<KeyValueStore['getItem']>[1]>[0]

/** Resolves with undefined if the storage fails or doesn't reply: the app must show its texts all the same. */
const waitForStorage = (request: (answer: (reply: StorageReply) => void) => void) =>
  new Promise<StorageReply | undefined>(resolve => {
    setTimeout(resolve, 3000)
    attempt(
      () => request(resolve),
      () => resolve(undefined),
    )
  })

export async function readLanguage() {
  const countAtStart = choiceCount
  const stored = await waitForStorage(answer => storage().getItem('language', answer))
  if (choiceCount !== countAtStart) return
  const applyLanguage = loadLanguage(stored?.data ?? 'zh')
  await applyLanguage(stored?.result === 'success')
}

/** Keeps the present language if the phone refuses to store the new one. */
export async function switchLang(language: string) {
  const applyLanguage = loadLanguage(language)
  const reply = await waitForStorage(answer => storage().setItem('language', language, answer))
  await applyLanguage(reply?.result !== 'failed')
}

/** False for Chinese. */
export const isTranslated = () => !!state.table

export function lang(key: string): string {
  if (!state.isReady) return ''
  if (!key) return state.table ? 'not find' : '未翻译'
  return state.table && Object.hasOwn(state.table, key) ? state.table[key]! : key
}
