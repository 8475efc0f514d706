import type { KeyValueStore } from './types'

/** localStorage, which may refuse (private windows, a full disk): then the answer is "failed". */
export const browserStorage: KeyValueStore = {
  getItem(key, answer) {
    const data = attempt(() => localStorage.getItem(key))
    answer(typeof data === 'string' ? { result: 'success', data } : { result: 'failed' })
  },
  setItem(key, value, answer) {
    answer({ result: attempt(() => (localStorage.setItem(key, value), true)) ? 'success' : 'failed' })
  },
  removeItem(key, answer) {
    answer({ result: attempt(() => (localStorage.removeItem(key), true)) ? 'success' : 'failed' })
  },
}

function attempt<T>(work: () => T): T | undefined {
  try {
    return work()
  } catch {
    return undefined
  }
}
