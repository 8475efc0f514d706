// Every text that a screen shows is written in Chinese and passes through `lang`, which answers it in the language of
// the app. The Chinese text itself is the key, blanks and punctuation included.
import { shallowReactive } from 'vue'
import { inTime } from '@/app/util/inTime'
import { storage } from '@/host'

type Table = Readonly<Record<string, string>>

const tables = new Map<string, () => Promise<{ lang: Table }>>([
  ['en', () => import('./en')],
  ['fr', () => import('./fr')],
])

const state = shallowReactive({
  /** False until the stored language is known: texts are empty meanwhile, so that no screen flashes in the wrong one. */
  ready: false,
  table: undefined as Table | undefined,
})

/** Grows with each choice of a language, so that a slow answer to an older one never undoes a newer one. */
let choices = 0
let loading: Promise<Table | undefined> = Promise.resolve(undefined)

/** Settles when the texts of the chosen language are there: no screen is drawn before. */
export const textsLoaded = () => loading

function choose(language: string) {
  const choice = ++choices
  const table = (loading = inTime(tables.get(language)?.() ?? Promise.reject()).then(
    module => module.lang,
    () => undefined,
  ))
  return async (accepted: boolean) => {
    const texts = await table
    if (choice !== choices) return
    if (accepted) {
      state.table = texts
      // Screen readers speak it, and the browser offers no translation.
      globalThis.document?.documentElement.setAttribute('lang', language)
    }
    state.ready = true
  }
}

/** Reads the language that the app was last used in. Called once, when the app starts. */
export function readLanguage() {
  const before = choices
  storage().getItem('language', ({ result, data }) => {
    if (choices === before) void choose(data ?? 'zh')(result === 'success')
  })
}

/** Changes the language once the phone has kept the choice; screens on show follow. */
export function switchLang(language: string) {
  const answered = choose(language)
  storage().setItem('language', language, ({ result }) => void answered(result === 'success'))
}

export function lang(key: string): string {
  if (!state.ready) return ''
  if (!key) return state.table ? 'not find' : '未翻译'
  return state.table && Object.hasOwn(state.table, key) ? state.table[key]! : key
}
