import { createPinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { fakePhone } from '../../../standin/phone/fakePhone'
import { createService } from '../../../standin/service'

beforeEach(() => {
  const service = createService()
  const phone = fakePhone({
    async answer({ method, url, headers = {}, body }) {
      const { pathname } = new URL(url)
      const reply = service.answer({ method, path: pathname, headers, body })!
      return { status: reply.status, statusText: '', ok: true, data: reply.body }
    },
  })
  Object.assign(globalThis, { window: { phoneShell: phone.shell } })
})

/** A run of the app. All of them share the phone's storage, as the tabs of a browser do. */
async function openTab() {
  vi.resetModules()
  const { useStore } = await import('.')
  const { getItem } = await import('@/app/storageHelper')
  const store = useStore(createPinia())
  return {
    store,
    logIn: (accountid: string, password = 'demo1234') =>
      store.AC_Login({ accountid, password, cid: '', devicetype: -1, jsCode: 9, iosCode: null, versionCode: null }),
    /** Whom the service takes him for, and as whom the app treats him. */
    user: async () => [
      (await store.AC_AccountInfo({}))?.value?.accountid,
      ...(await Promise.all(['accountid', 'menutype', 'payright'].map(getItem))),
    ],
  }
}

test('each tab goes on as its own user, whoever logs in, fails to or logs out in another one', async () => {
  const [first, second, third] = [await openTab(), await openTab(), await openTab()]
  await first.logIn('landlord')
  const landlord = await first.user()
  await second.logIn('cardtenant')
  const tenant = await second.user()
  expect([landlord, tenant]).toEqual([
    ['landlord', 'landlord', '21', '1'],
    ['cardtenant', 'cardtenant', '22', '2'],
  ])
  expect(await first.user()).toEqual(landlord)
  expect(await third.logIn('cardtenant', 'wrong')).toBeUndefined()
  expect([await first.user(), await second.user()]).toEqual([landlord, tenant])
  await first.store.AC_loginOut({ accountid: 'landlord', cid: '' })
  expect(await second.user()).toEqual(tenant)
})
