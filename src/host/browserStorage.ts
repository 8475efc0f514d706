import type { KeyValueStore } from './types'

const memory = new Map<string, string>()

/** Keeps in memory what localStorage refuses, for example in private windows or if the disk is full. */
export const safeLocalStorage = {
  get: (key: string) => memory.get(key) ?? tryOrUndefined(() => localStorage.getItem(key)) ?? undefined,
  set(key: string, value: string) {
    safeLocalStorage.remove(key)
    const isSaved = tryOrUndefined(() => {
      localStorage.setItem(key, value)
      return true
    })
    if (!isSaved) memory.set(key, value)
  },
  remove(key: string) {
    memory.delete(key)
    tryOrUndefined(() => localStorage.removeItem(key))
  },
}

export const browserStorage: KeyValueStore = {
  getItem(key, answer) {
    const data = safeLocalStorage.get(key)
    answer(data === undefined ? { result: 'failed' } : { result: 'success', data })
  },
  setItem(key, value, answer) {
    safeLocalStorage.set(key, value)
    answer({ result: 'success' })
  },
  removeItem(key, answer) {
    safeLocalStorage.remove(key)
    answer({ result: 'success' })
  },
}

function tryOrUndefined<T>(work: () => T): T | undefined {
  try {
    return work()
  } catch {
    return undefined
  }
}
