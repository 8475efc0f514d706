// The one door to what the app keeps on the phone. Values are texts; secrets go to the secure storage, which callers
// need not know. Calls take effect in the order in which they are made, over both stores together, so that a screen may
// write a key and the next one read it without either waiting.
import { secureStorage, storage } from '@/host'

const secureKeys = new Set(['token', 'password', 'realname', 'identitynum', 'cardnum', 'phonenum', 'smscode'])
const storeOf = (key: string) => (secureKeys.has(key) ? secureStorage() : storage())

let last: Promise<unknown> = Promise.resolve()

interface Answer {
  result: 'success' | 'failed'
  data?: string
}

function inTurn<T>(ask: (answer: (given: Answer) => void) => void, valueOf: (data?: string) => T, refusal: string): Promise<T> {
  const outcome = last.then(
    () =>
      new Promise<T>((done, refuse) => {
        // An answer that the phone has lost must not hold up the calls behind it.
        const lost = setTimeout(refuse, 5000, refusal)
        ask(({ result, data }) => {
          clearTimeout(lost)
          if (result === 'success') done(valueOf(data))
          else refuse(refusal)
        })
      }),
  )
  last = outcome.catch(() => undefined)
  // A failure that no caller handles is no error of the app, and its reason may quote a secret: keep it off the console.
  outcome.catch(() => undefined)
  return outcome
}

/** Gives the stored text; fails for a key that was never written or was removed. */
export const getItem = (key: string) =>
  inTurn(
    answer => storeOf(key).getItem(key, answer),
    data => data ?? '',
    `cannot find ${key}!`,
  )

/** Nothing (null, undefined) is stored as the empty text. */
export const setItem = <T>(key: string, value: T) =>
  inTurn(
    answer => storeOf(key).setItem(key, String(value ?? ''), answer),
    () => value,
    `save ${key}:${value} failure!`,
  )

export const removeItem = (key: string) =>
  inTurn(
    answer => storeOf(key).removeItem(key, answer),
    () => `clear ${key} success`,
    `clear ${key} failure!`,
  )

/** The stored text, or the empty text where there is none: most callers treat the two alike. */
export const readItem = (key: string) => getItem(key).catch(() => '')
