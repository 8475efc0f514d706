import type { KeyValueStore } from '@/host'
import { beforeEach, expect, test, vi } from 'vitest'
import { createFakePhone } from '../../standin/phone/fakePhone'
import { getItem, cachedItem, readItemOrNull, removeItem, setItem } from './storageHelper'

let phone: ReturnType<typeof createFakePhone>
beforeEach(() => {
  phone = createFakePhone({ answer: () => undefined })
  Object.assign(globalThis, { window: { phoneShell: phone.shell } })
})

test('a call sees what earlier calls wrote or removed, in either store, though nobody waited for them', async () => {
  void setItem('menutype', 21)
  void setItem('token', 'secret')
  const reads = [getItem('menutype'), getItem('token')]
  void removeItem('token')
  expect(await Promise.all(reads)).toEqual(['21', 'secret'])
  await expect(getItem('token')).rejects.toBe('cannot find token!')
})

test('a key that was written is known before the phone answers, and an older answer never undoes it', async () => {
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

test('a tab goes by what it has written, whatever another one writes over it; the last login name goes with its password', async () => {
  await Promise.all([setItem('payright', 2), setItem('account', 'landlord'), removeItem('menutype')])
  for (const key of ['payright', 'account', 'menutype']) phone.stored.set(key, 'other')
  expect([await getItem('payright'), await readItemOrNull('payright')]).toEqual(['2', '2'])
  await expect(getItem('menutype')).rejects.toBe('cannot find menutype!')
  expect(await readItemOrNull('account')).toBe('other')
})

test('what a phone fails to store is known until the app ends; a key that it did not find is looked for again', async () => {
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

test('secrets never reach the plain storage', async () => {
  await Promise.all((['token', 'password', 'cardnum'] as const).map(key => setItem(key, 'secret')))
  expect([...phone.stored.values()]).toEqual([])
})

test('an empty text is kept, and nothing is stored as one', async () => {
  void setItem('metername', '')
  void setItem('type', undefined)
  expect(await Promise.all([getItem('metername'), getItem('type')])).toEqual(['', ''])
})

test.each<{ how: string; setItem: KeyValueStore['setItem'] }>([
  { how: 'refuses', setItem: (_key, _value, answer) => answer({ result: 'failed' }) },
  { how: 'breaks', setItem: () => expect.fail('full') },
  { how: 'breaks later', setItem: () => Promise.reject(new Error('full')) },
])('when the storage $how, the call fails; where no caller handles that, no error is raised', async ({ setItem: keep }) => {
  phone.shell.storage!.setItem = keep
  void setItem('menutype', 21)
  await expect(setItem('menutype', 22)).rejects.toBe('save menutype:22 failure!')
})

test('a call whose answer the phone loses fails in the end; the calls behind it go on', async () => {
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
