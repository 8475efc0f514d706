import { afterEach, expect, test, vi } from 'vitest'
import { onHostEvent } from '.'
import { routeBackButton } from './backButton'
import { browserFetch } from './browserFetch'
import { browserStorage } from './browserStorage'
import { encryptedStorage } from './encryptedStorage'
import type { HostReply, KeyValueStore } from './types'

afterEach(() => {
  vi.restoreAllMocks()
  localStorage.clear()
})

const write = (store: KeyValueStore, key: string, value: string) =>
  new Promise(resolve => store.setItem(key, value, ({ result }) => resolve(result)))
const read = (store: KeyValueStore, key: string) => new Promise(resolve => store.getItem(key, ({ data }) => resolve(data)))
const readLocalStorage = () => Object.values({ ...localStorage }).join()

test('stores secrets encrypted', async () => {
  await write(encryptedStorage, 'token', 'my token')
  expect(readLocalStorage()).not.toBe('')
  expect(readLocalStorage()).not.toContain('my token')
  expect(await read(encryptedStorage, 'token')).toBe('my token')
})

test('keeps secrets only in memory if the browser cannot encrypt them', async () => {
  await write(encryptedStorage, 'token', 'old')
  vi.spyOn(crypto.subtle, 'encrypt').mockRejectedValue(new Error('refused'))
  await write(encryptedStorage, 'token', 'new')
  expect(readLocalStorage()).toBe('')
  expect(await read(encryptedStorage, 'token')).toBe('new')
})

test('keeps values in memory if the browser cannot store them', async () => {
  await write(browserStorage, 'menutype', '21')
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  expect(await write(browserStorage, 'menutype', '22')).toBe('success')
  expect(await read(browserStorage, 'menutype')).toBe('22')
})

test("sends requests even if the phone's model name is Chinese", async () => {
  const reply = await new Promise<HostReply>(resolve =>
    browserFetch({ method: 'GET', url: '/', headers: { device_model: '荣耀 9' } }, resolve),
  )
  expect(reply.ok).toBe(true)
})

test('raises androidback each time the user goes back, with a single extra history entry', async () => {
  let backEventCount = 0
  onHostEvent('androidback', () => backEventCount++)
  const pushState = vi.spyOn(history, 'pushState')
  routeBackButton()
  for (const pressCount of [1, 2, 3]) {
    document.body.click()
    expect(pushState).toHaveBeenCalledOnce()
    history.back()
    await expect.poll(() => backEventCount).toBe(pressCount)
    await expect.poll(() => history.state?.isExtra).toBe(true)
  }
  expect(backEventCount).toBe(3)
})
