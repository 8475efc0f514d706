import type { KeyValueStore } from '@/host'
import { beforeEach, expect, test, vi } from 'vitest'
import { createFakePhone } from '../../standin/phone/fakePhone'
import { getItem, cachedItem, readItemOrNull, removeItem, setItem } from './storageHelper'

let phone: ReturnType<typeof createFakePhone>
beforeEach(() => {
  phone = createFakePhone({ answer: () => undefined })
  Object.assign(globalThis, { window: { phoneShell: phone.shell } })
})

test('runs calls in order across both storages, even if no caller waits', async () => {
  void setItem('menutype', 21)
  void setItem('token', 'secret')
  const reads = [getItem('menutype'), getItem('token')]
  void removeItem('token')
  expect(await Promise.all(reads)).toEqual(['21', 'secret'])
  await expect(getItem('token')).rejects.toBe('cannot find token!')
})

test('knows a written value before the phone replies, and ignores older replies', async () => {
  phone.stored.set('homeindex', '1')
  expect(cachedItem('homeindex')).toBeUndefined()
  const read = getItem('homeindex')
  void setItem('homeindex', 2)
  expect(await read).toBe('1')
  expect(cachedItem('homeindex')).toBe('2')
  void removeItem('homeindex')
  expect(cachedItem('homeindex')).toBeNull()
  void setItem('cardnum', 'secret')
  expect(cachedItem('cardnum')).toBeUndefined()
})

test('uses the values that this tab has written, but reads the login name again', async () => {
  await Promise.all([setItem('payright', 2), setItem('account', 'landlord'), removeItem('menutype')])
  for (const key of ['payright', 'account', 'menutype']) phone.stored.set(key, 'other')
  expect([await getItem('payright'), await readItemOrNull('payright')]).toEqual(['2', '2'])
  await expect(getItem('menutype')).rejects.toBe('cannot find menutype!')
  expect(await readItemOrNull('account')).toBe('other')
})

test('remembers values that the phone fails to store, and reads keys again that it did not find', async () => {
  const { getItem: find, setItem: keep } = phone.shell.storage!
  Object.assign(phone.shell.storage!, {
    getItem: (_key: string, answer: (given: object) => void) => answer({ result: 'failed' }),
    setItem: (_key: string, _value: string, answer: (given: object) => void) => answer({ result: 'failed' }),
  })
  void setItem('menutype', 21)
  expect([await readItemOrNull('menutype'), await readItemOrNull('payright')]).toEqual(['21', null])
  Object.assign(phone.shell.storage!, { getItem: find, setItem: keep })
  phone.stored.set('payright', '1')
  expect(await readItemOrNull('payright')).toBe('1')
})

test('never writes secrets to the plain storage', async () => {
  await Promise.all((['token', 'password', 'cardnum'] as const).map(key => setItem(key, 'secret')))
  expect([...phone.stored.values()]).toEqual([])
})

test('stores an empty text, and undefined as an empty text', async () => {
  void setItem('metername', '')
  void setItem('type', undefined)
  expect(await Promise.all([getItem('metername'), getItem('type')])).toEqual(['', ''])
})

test.each<{ how: string; setItem: KeyValueStore['setItem'] }>([
  { how: 'refuses', setItem: (_key, _value, answer) => answer({ result: 'failed' }) },
  { how: 'throws', setItem: () => expect.fail('full') },
  { how: 'fails later', setItem: () => Promise.reject(new Error('full')) },
])('rejects if the storage $how, without an error if no caller handles that', async ({ setItem: keep }) => {
  phone.shell.storage!.setItem = keep
  void setItem('menutype', 21)
  await expect(setItem('menutype', 22)).rejects.toBe('save menutype:22 failure!')
})

test('rejects a call without a reply after a while, and goes on with the next calls', async () => {
  vi.useFakeTimers()
  const { getItem: find } = phone.shell.storage!
  phone.shell.storage!.getItem = (key, answer) => key === 'cid' || find(key, answer)
  const lost = getItem('cid')
  void setItem('menutype', 21)
  const next = getItem('menutype')
  await vi.advanceTimersByTimeAsync(5000)
  vi.useRealTimers()
  await expect(lost).rejects.toBe('cannot find cid!')
  expect(await next).toBe('21')
})
