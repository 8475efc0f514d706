// Stores secrets in a browser, encrypted with a key that can't be exported. Where that fails, for example on a page without
// https, they are kept in memory.
import { safeLocalStorage } from './browserStorage'
import type { KeyValueStore } from './types'

const prefix = 'sealed:'
const memory = new Map<string, string>()
let queue: Promise<unknown> = Promise.resolve()

/** Runs one call after another: `KeyValueStore` must answer in the order of the calls. */
function enqueue<T>(work: () => T | Promise<T>, answer: (outcome: T | undefined) => void) {
  queue = queue.then(work).then(answer, () => answer(undefined))
}

export const encryptedStorage: KeyValueStore = {
  getItem(key, answer) {
    enqueue(
      () => read(key),
      data => answer(data === undefined ? { result: 'failed' } : { result: 'success', data }),
    )
  },
  setItem(key, value, answer) {
    enqueue(
      () => write(key, value),
      () => answer({ result: 'success' }),
    )
  },
  removeItem(key, answer) {
    enqueue(
      () => remove(key),
      () => answer({ result: 'success' }),
    )
  },
}

async function read(key: string) {
  const encrypted = safeLocalStorage.get(prefix + key)
  return encrypted === undefined ? memory.get(key) : decrypt(encrypted)
}

async function write(key: string, value: string) {
  const encrypted = await encrypt(value).catch(() => undefined)
  remove(key)
  if (encrypted === undefined) memory.set(key, value)
  else safeLocalStorage.set(prefix + key, encrypted)
}

function remove(key: string) {
  memory.delete(key)
  safeLocalStorage.remove(prefix + key)
}

async function encrypt(value: string) {
  const iv = crypto.getRandomValues(new Uint8Array(12))
  const encrypted = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await getKey(), new TextEncoder().encode(value))
  return JSON.stringify([toBase64(iv), toBase64(new Uint8Array(encrypted))])
}

async function decrypt(text: string) {
  const [iv, encrypted] = JSON.parse(text) as [string, string]
  return new TextDecoder().decode(
    await crypto.subtle.decrypt({ name: 'AES-GCM', iv: fromBase64(iv) }, await getKey(), fromBase64(encrypted)),
  )
}

const toBase64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes))
const fromBase64 = (text: string) => Uint8Array.from(atob(text), char => char.charCodeAt(0))

let keyReady: Promise<CryptoKey> | undefined
const getKey = () => (keyReady ??= loadKey())

async function loadKey(): Promise<CryptoKey> {
  const database = await promisifyRequest<IDBDatabase>(
    Object.assign(indexedDB.open('sealing', 1), {
      onupgradeneeded(this: IDBOpenDBRequest) {
        this.result.createObjectStore('keys')
      },
    }),
  )
  const keys = () => database.transaction('keys', 'readwrite').objectStore('keys')
  const stored = await promisifyRequest<CryptoKey | undefined>(keys().get('key'))
  if (stored) return stored
  const newKey = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  await promisifyRequest(keys().put(newKey, 'key'))
  return newKey
}

const promisifyRequest = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
    // In some browsers, the first request to IndexedDB never gets a reply.
    setTimeout(reject, 2000)
  })
