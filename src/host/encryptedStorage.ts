// Secrets in a browser: encrypted with a key that can't be exported and stays in this browser (Web Crypto, IndexedDB),
// under names of their own. Where that can't be had (a page not served securely), they live as long as the page.
import { texts } from './browserStorage'
import type { KeyValueStore } from './types'

const prefix = 'sealed:'
const unsealed = new Map<string, string>()
let pending: Promise<unknown> = Promise.resolve()

/** One call after the other, so that answers keep the order of the calls. */
function inTurn<T>(work: () => T | Promise<T>, answer: (outcome: T | undefined) => void) {
  pending = pending.then(work).then(answer, () => answer(undefined))
}

export const encryptedStorage: KeyValueStore = {
  getItem(key, answer) {
    inTurn(
      () => read(key),
      data => answer(data === undefined ? { result: 'failed' } : { result: 'success', data }),
    )
  },
  setItem(key, value, answer) {
    inTurn(
      () => write(key, value),
      () => answer({ result: 'success' }),
    )
  },
  removeItem(key, answer) {
    inTurn(
      () => remove(key),
      () => answer({ result: 'success' }),
    )
  },
}

async function read(key: string) {
  const sealed = texts.get(prefix + key)
  return sealed === undefined ? unsealed.get(key) : unseal(sealed)
}

async function write(key: string, value: string) {
  const sealed = await seal(value).catch(() => undefined)
  remove(key)
  if (sealed === undefined) unsealed.set(key, value)
  else texts.set(prefix + key, sealed)
}

function remove(key: string) {
  unsealed.delete(key)
  texts.remove(prefix + key)
}

async function seal(value: string) {
  const iv = crypto.getRandomValues(new Uint8Array(12))
  const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await sealingKey(), new TextEncoder().encode(value))
  return JSON.stringify([toText(iv), toText(new Uint8Array(sealed))])
}

async function unseal(text: string) {
  const [iv, sealed] = JSON.parse(text) as [string, string]
  return new TextDecoder().decode(
    await crypto.subtle.decrypt({ name: 'AES-GCM', iv: toBytes(iv) }, await sealingKey(), toBytes(sealed)),
  )
}

const toText = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes))
const toBytes = (text: string) => Uint8Array.from(atob(text), char => char.charCodeAt(0))

let key: Promise<CryptoKey> | undefined
const sealingKey = () => (key ??= loadKey())

async function loadKey(): Promise<CryptoKey> {
  const database = await settled<IDBDatabase>(
    Object.assign(indexedDB.open('sealing', 1), {
      onupgradeneeded(this: IDBOpenDBRequest) {
        this.result.createObjectStore('keys')
      },
    }),
  )
  const keys = () => database.transaction('keys', 'readwrite').objectStore('keys')
  const stored = await settled<CryptoKey | undefined>(keys().get('key'))
  if (stored) return stored
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  await settled(keys().put(fresh, 'key'))
  return fresh
}

const settled = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
    // In some browsers the first request to IndexedDB is never answered.
    setTimeout(reject, 2000)
  })
