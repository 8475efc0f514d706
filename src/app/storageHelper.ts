// The one door to what the app keeps on the phone. Values are texts; secrets go to the secure storage, which callers
// need not know. Calls take effect in the order in which they are made, over both stores together, so that a screen may
// write a key and the next one read it without either waiting.
import { attempt, giveUpAfter, type KeyValueStore, secureStorage, storage } from '@/host'
import { type KeyEnd, type StorageKey, storageKeys } from './storageKeys'

const storeOf = (key: StorageKey) => (storageKeys[key].isSecret ? secureStorage() : storage())

/**
 * Two tabs of a browser share what is stored, and each may have another user. So a tab that has written a key (the role, the
 * right to pay) goes by that, whatever another tab has written since. Only the login name that is filled in the next time is
 * read anew: it belongs to the stored password.
 */
const isSharedByTabs = (key: StorageKey) => storageKeys[key].isSecret || storageKeys[key].isShared

/** What this run has last read from or written to the plain storage; null for a key that isn't there. No secrets. */
const cache = new WeakMap<KeyValueStore, Map<StorageKey, { value: string | null; isWritten: boolean }>>()
const currentCache = () => {
  const store = storage()
  if (!cache.has(store)) cache.set(store, new Map())
  return cache.get(store)!
}

function updateCache(key: StorageKey, value: string | null, isWritten: boolean) {
  // An answer that comes after this run has written the key may still hold the older value.
  if (isSharedByTabs(key) || (!isWritten && currentCache().get(key)?.isWritten)) return
  currentCache().set(key, { value, isWritten })
}

/** What a page can begin with before the phone answers; undefined where nothing is known yet. */
export const cachedItem = (key: StorageKey) => currentCache().get(key)?.value

let queue: Promise<unknown> = Promise.resolve()

/** How long to wait for an answer of the phone, ms: less after it has lost one, until the next one comes. */
const timeouts = { usual: 5000, afterLoss: 500 }
let isPhoneAnswering = true

interface StorageReply {
  result: 'success' | 'failed'
  data?: string | null
}

function enqueue<T>(
  request: (answer: (reply: StorageReply) => void) => void,
  convert: (data: string) => T,
  errorText: string,
): Promise<T> {
  const outcome = queue.then(
    () =>
      new Promise<T>((resolve, reject) => {
        // An answer that the phone has lost must not hold up the calls behind it.
        const onTimeout = () => {
          isPhoneAnswering = false
          reject(errorText)
        }
        const cancelTimeout = giveUpAfter(isPhoneAnswering ? timeouts.usual : timeouts.afterLoss, onTimeout)
        const onReply = ({ result, data }: StorageReply) => {
          cancelTimeout()
          isPhoneAnswering = true
          if (result === 'success') resolve(convert(data ?? ''))
          else reject(errorText)
        }
        attempt(
          () => request(onReply),
          () => onReply({ result: 'failed' }),
        )
      }),
  )
  queue = outcome.catch(() => undefined)
  // A failure that no caller handles is no error of the app, and its reason may quote a secret: keep it off the console.
  outcome.catch(() => undefined)
  return outcome
}

/** Gives the stored text; fails for a key that was never written or was removed. */
export function getItem(key: StorageKey) {
  const cached = currentCache().get(key)
  return enqueue(
    answer => {
      if (cached?.isWritten)
        return answer(cached.value === null ? { result: 'failed' } : { result: 'success', data: cached.value })
      storeOf(key).getItem(key, reply => {
        updateCache(key, reply.result === 'success' ? (reply.data ?? '') : null, false)
        answer(reply)
      })
    },
    data => data,
    `cannot find ${key}!`,
  )
}

/** Nothing (null, undefined) is stored as the empty text. */
export function setItem<T>(key: StorageKey, value: T) {
  updateCache(key, String(value ?? ''), true)
  return enqueue(
    answer => storeOf(key).setItem(key, String(value ?? ''), answer),
    () => value,
    `save ${key}:${value} failure!`,
  )
}

export function removeItem(key: StorageKey) {
  updateCache(key, null, true)
  return enqueue(
    answer => storeOf(key).removeItem(key, answer),
    () => `clear ${key} success`,
    `clear ${key} failure!`,
  )
}

/** Removes all that is kept until then, or sets it back (`storageKeys.ts`). */
export function clearItemsKeptUntil(end: KeyEnd) {
  for (const key of Object.keys(storageKeys) as StorageKey[]) {
    const { until, resetTo } = storageKeys[key]
    if (until === end) void (resetTo === undefined ? removeItem(key) : setItem(key, resetTo))
  }
}

/** The text of a key, null where there is none. What this run knows already needs no answer of the phone. */
export async function readItemOrNull(key: StorageKey): Promise<string | null> {
  const cached = currentCache().get(key)
  // A key that wasn't found is looked for again: the phone may have failed to read it.
  return cached && (cached.isWritten || cached.value !== null) ? cached.value : getItem(key).catch(() => null)
}

/** As `readItemOrNull`, but the empty text for a key that isn't there: most callers treat the two alike. */
export const readItem = async (key: StorageKey) => (await readItemOrNull(key)) ?? ''
