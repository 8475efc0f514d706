import type { KeyValueStore } from './types'

const memory = new Map<string, string>()

/** localStorage. What it refuses (private windows, a full disk) is kept for as long as the page lives. */
export const texts = {
  get: (key: string) => memory.get(key) ?? attempt(() => localStorage.getItem(key)) ?? undefined,
  set(key: string, value: string) {
    texts.remove(key)
    if (!attempt(() => (localStorage.setItem(key, value), true))) memory.set(key, value)
  },
  remove(key: string) {
    memory.delete(key)
    attempt(() => localStorage.removeItem(key))
  },
}

export const browserStorage: KeyValueStore = {
  getItem(key, answer) {
    const data = texts.get(key)
    answer(data === undefined ? { result: 'failed' } : { result: 'success', data })
  },
  setItem(key, value, answer) {
    texts.set(key, value)
    answer({ result: 'success' })
  },
  removeItem(key, answer) {
    texts.remove(key)
    answer({ result: 'success' })
  },
}

function attempt<T>(work: () => T): T | undefined {
  try {
    return work()
  } catch {
    return undefined
  }
}
