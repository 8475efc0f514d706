// Reads and writes the phone's storage, and its secure storage for secrets. Calls run in the order in which they are made, so one
// screen can write a key and the next one read it without waiting.
import { attempt, giveUpAfter, type KeyValueStore, secureStorage, storage } from '@/host'
import { type KeyEnd, type StorageKey, storageKeys } from './storageKeys'

const storeOf = (key: StorageKey) => (storageKeys[key].isSecret ? secureStorage() : storage())

/**
 * The tabs of a browser share the storage, but may have different users: each tab keeps using the values that it has written.
 * Only secrets and the login name are read again, as the name belongs to the stored password.
 */
const isSharedByTabs = (key: StorageKey) => storageKeys[key].isSecret || storageKeys[key].isShared

/** The last values that were read from or written to the plain storage; null for missing keys. Holds no secrets. */
const cache = new WeakMap<KeyValueStore, Map<StorageKey, { value: string | null; isWritten: boolean }>>()
const currentCache = () => {
  const store = storage()
  if (!cache.has(store)) cache.set(store, new Map())
  return cache.get(store)!
}

function updateCache(key: StorageKey, value: string | null, isWritten: boolean) {
  // A reply that arrives after the key was written may hold the older value.
  if (isSharedByTabs(key) || (!isWritten && currentCache().get(key)?.isWritten)) return
  currentCache().set(key, { value, isWritten })
}

/** Lets a page begin before the phone replies. Undefined if the key hasn't been read or written yet. */
export const cachedItem = (key: StorageKey) => currentCache().get(key)?.value

let queue: Promise<unknown> = Promise.resolve()

/** How long to wait for the phone, in ms: less once a reply has been lost, until the next one arrives. */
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
        // A lost reply must not stop the calls behind it.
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
  // If no caller handles a failure, keep it out of the console: its text may hold a secret.
  outcome.catch(() => undefined)
  return outcome
}

/** Rejects if the key is missing. */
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

/** Stores null and undefined as an empty text. */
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

/** Removes the keys with this `until`, or stores their `resetTo` (`storageKeys.ts`). */
export function clearItemsKeptUntil(end: KeyEnd) {
  for (const key of Object.keys(storageKeys) as StorageKey[]) {
    const { until, resetTo } = storageKeys[key]
    if (until !== end) continue
    if (resetTo === undefined) void removeItem(key)
    else void setItem(key, resetTo)
  }
}

/** Returns null if the key is missing. Known values don't wait for the phone. */
export async function readItemOrNull(key: StorageKey): Promise<string | null> {
  const cached = currentCache().get(key)
  // A key that wasn't found is read again: the phone may have failed to read it.
  return cached && (cached.isWritten || cached.value !== null) ? cached.value : getItem(key).catch(() => null)
}

export const readItem = async (key: StorageKey) => (await readItemOrNull(key)) ?? ''
