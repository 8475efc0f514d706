// The one door to what the app keeps on the phone. Values are texts; secrets go to the secure storage, which callers
// need not know. Calls take effect in the order in which they are made, over both stores together, so that a screen may
// write a key and the next one read it without either waiting.
import { attempt, giveUpAfter, type KeyValueStore, secureStorage, storage } from '@/host'

const secureKeys = new Set(['token', 'password', 'realname', 'identitynum', 'cardnum', 'phonenum', 'smscode'])
const storeOf = (key: string) => (secureKeys.has(key) ? secureStorage() : storage())

/**
 * Two tabs of a browser share what is stored, and each may have another user. So a tab that has written a key (the role, the
 * right to pay) goes by that, whatever another tab has written since. Only the login name that is filled in the next time is
 * read anew: it belongs to the stored password.
 */
const sharedKeys = new Set([...secureKeys, 'account'])

/** What this run has last read from or written to the plain storage; null for a key that isn't there. No secrets. */
const known = new WeakMap<KeyValueStore, Map<string, { value: string | null; written: boolean }>>()
const knownHere = () => {
  const store = storage()
  if (!known.has(store)) known.set(store, new Map())
  return known.get(store)!
}

function learn(key: string, value: string | null, written: boolean) {
  // An answer that comes after this run has written the key may still hold the older value.
  if (sharedKeys.has(key) || (!written && knownHere().get(key)?.written)) return
  knownHere().set(key, { value, written })
}

/** What a page can begin with before the phone answers; undefined where nothing is known yet. */
export const lastKnown = (key: string) => knownHere().get(key)?.value

let last: Promise<unknown> = Promise.resolve()

/** How long to wait for an answer of the phone, ms: less after it has lost one, until the next one comes. */
const patience = { usual: 5000, afterLoss: 500 }
let patient = true

interface Answer {
  result: 'success' | 'failed'
  data?: string | null
}

function inTurn<T>(ask: (answer: (given: Answer) => void) => void, valueOf: (data: string) => T, refusal: string): Promise<T> {
  const outcome = last.then(
    () =>
      new Promise<T>((done, refuse) => {
        // An answer that the phone has lost must not hold up the calls behind it.
        const lose = () => {
          patient = false
          refuse(refusal)
        }
        const answered = giveUpAfter(patient ? patience.usual : patience.afterLoss, lose)
        const hear = ({ result, data }: Answer) => {
          answered()
          patient = true
          if (result === 'success') done(valueOf(data ?? ''))
          else refuse(refusal)
        }
        attempt(
          () => ask(hear),
          () => hear({ result: 'failed' }),
        )
      }),
  )
  last = outcome.catch(() => undefined)
  // A failure that no caller handles is no error of the app, and its reason may quote a secret: keep it off the console.
  outcome.catch(() => undefined)
  return outcome
}

/** Gives the stored text; fails for a key that was never written or was removed. */
export function getItem(key: string) {
  const own = knownHere().get(key)
  return inTurn(
    answer => {
      if (own?.written) return answer(own.value === null ? { result: 'failed' } : { result: 'success', data: own.value })
      storeOf(key).getItem(key, given => {
        learn(key, given.result === 'success' ? (given.data ?? '') : null, false)
        answer(given)
      })
    },
    data => data,
    `cannot find ${key}!`,
  )
}

/** Nothing (null, undefined) is stored as the empty text. */
export function setItem<T>(key: string, value: T) {
  learn(key, String(value ?? ''), true)
  return inTurn(
    answer => storeOf(key).setItem(key, String(value ?? ''), answer),
    () => value,
    `save ${key}:${value} failure!`,
  )
}

export function removeItem(key: string) {
  learn(key, null, true)
  return inTurn(
    answer => storeOf(key).removeItem(key, answer),
    () => `clear ${key} success`,
    `clear ${key} failure!`,
  )
}

/** The text of a key, null where there is none. What this run knows already needs no answer of the phone. */
export async function recall(key: string): Promise<string | null> {
  const here = knownHere().get(key)
  // A key that wasn't found is looked for again: the phone may have failed to read it.
  return here && (here.written || here.value !== null) ? here.value : getItem(key).catch(() => null)
}

/** As `recall`, but the empty text for a key that isn't there: most callers treat the two alike. */
export const readItem = async (key: string) => (await recall(key)) ?? ''
