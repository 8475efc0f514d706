// The one door to what the app keeps on the phone. Values are texts; secrets go to the secure storage, which callers
// need not know. Calls take effect in the order in which they are made, over both stores together, so that a screen may
// write a key and the next one read it without either waiting.
import { secureStorage, storage } from '@/host'

const secureKeys = new Set(['token', 'password', 'realname', 'identitynum', 'cardnum', 'phonenum', 'smscode'])
const storeOf = (key: string) => (secureKeys.has(key) ? secureStorage() : storage())

let last: Promise<unknown> = Promise.resolve()

function inTurn<T>(work: (done: (value: T) => void, refuse: (reason: string) => void) => void): Promise<T> {
  const outcome = last.then(() => new Promise<T>(work))
  last = outcome.catch(() => undefined)
  // A failure that no caller handles is no error of the app, and its reason may quote a secret: keep it off the console.
  outcome.catch(() => undefined)
  return outcome
}

/** Gives the stored text; fails for a key that was never written or was removed. */
export const getItem = (key: string) =>
  inTurn<string>((done, refuse) =>
    storeOf(key).getItem(key, ({ result, data }) => (result === 'success' ? done(data ?? '') : refuse(`cannot find ${key}!`))),
  )

/** Nothing (null, undefined) is stored as the empty text. */
export const setItem = <T>(key: string, value: T) =>
  inTurn<T>((done, refuse) =>
    storeOf(key).setItem(key, String(value ?? ''), ({ result }) =>
      result === 'success' ? done(value) : refuse(`save ${key}:${value} failure!`),
    ),
  )

export const removeItem = (key: string) =>
  inTurn<string>((done, refuse) =>
    storeOf(key).removeItem(key, ({ result }) =>
      result === 'success' ? done(`clear ${key} success`) : refuse(`clear ${key} failure!`),
    ),
  )

/** The stored text, or the empty text where there is none: most callers treat the two alike. */
export const readItem = (key: string) => getItem(key).catch(() => '')
