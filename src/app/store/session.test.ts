import { createPinia } from 'pinia'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createFakePhone } from '../../../standin/phone/fakePhone'
import { createService } from '../../../standin/service'

let sentPaths: string[]
let accountInfoUsers: (string | undefined)[]
let logOutReady: Promise<void>

beforeEach(() => {
  const service = createService()
  sentPaths = []
  accountInfoUsers = []
  logOutReady = Promise.resolve()
  const phone = createFakePhone({
    async answer({ method, url, headers = {}, body }) {
      const { pathname } = new URL(url)
      sentPaths.push(pathname.split('/').at(-1)!)
      if (pathname.endsWith('AccountInfo')) accountInfoUsers.push(service.world.tokens.get(headers.HTTP_ACCESS_TOKEN ?? ''))
      if (pathname.endsWith('loginOut')) await logOutReady
      const reply = service.answer({ method, path: pathname, headers, body })!
      // Tenants are named by their phone numbers, which the service may send as numbers.
      const { data } = reply.body as { data: { accountid?: string | number } }
      if (Number(data.accountid)) data.accountid = Number(data.accountid)
      return { status: reply.status, statusText: '', ok: true, data: reply.body }
    },
  })
  Object.assign(globalThis, { window: { phoneShell: phone.shell } })
})
afterEach(() => void vi.useRealTimers())

/** Starts the app once more over the same storage, like another tab of the browser. */
async function openTab() {
  vi.resetModules()
  const { useStore } = await import('.')
  const { getItem } = await import('@/app/storageHelper')
  const store = useStore(createPinia())
  return {
    store,
    logIn: (accountid: string, password = 'demo1234') =>
      store.AC_Login({ accountid, password, cid: '', devicetype: -1, jsCode: 9, iosCode: null, versionCode: null }),
    /** The user according to the service, then according to this tab. */
    user: async () => [
      (await store.AC_AccountInfo({}))?.value?.accountid,
      ...(await Promise.all((['accountid', 'menutype', 'payright', 'canlandpay'] as const).map(getItem))),
    ],
  }
}

test("keeps each tab's user when another tab logs in, fails to log in or logs out", async () => {
  const [first, second, third] = [await openTab(), await openTab(), await openTab()]
  await first.logIn('landlord')
  const landlord = await first.user()
  await second.logIn('cardtenant')
  const tenant = await second.user()
  expect([landlord, tenant]).toEqual([
    ['landlord', 'landlord', '21', '1', '1'],
    ['cardtenant', 'cardtenant', '22', '2', '1'],
  ])
  expect(await first.user()).toEqual(landlord)
  expect(await third.logIn('cardtenant', 'wrong')).toBeUndefined()
  expect([await first.user(), await second.user()]).toEqual([landlord, tenant])
  await first.store.AC_loginOut({ accountid: 'landlord', cid: '' })
  expect(await second.user()).toEqual(tenant)
})

test("never sends a request that waits for the phone's storage in the name of the next user", async () => {
  const { store, logIn } = await openTab()
  await logIn('landlord')
  const storage = window.phoneShell!.storage!
  const { getItem } = storage
  let answerStorage!: () => void
  storage.getItem = (...args) => void (answerStorage = () => getItem(...args))
  const { readItem } = await import('@/app/storageHelper')
  const requestSent = readItem('cid').then(() => void store.AC_AccountInfo({}))
  const loginReady = logIn('cardtenant')
  await vi.waitFor(() => expect(sentPaths).toEqual(['loginIn', 'loginIn']))
  await new Promise(resolve => setTimeout(resolve))
  answerStorage()
  await Promise.all([requestSent, loginReady])
  await vi.waitFor(() => expect(accountInfoUsers).toHaveLength(1))
  expect(accountInfoUsers).not.toContain('cardtenant')
})

test.each(['AC_Login', 'AC_GetTokenFromNetwork'] as const)('%s recognises the last user after a restart', async login => {
  const credentials = { accountid: '13900000021', password: 'demo1234' }
  await (await openTab()).logIn(credentials.accountid)
  const { store, logIn } = await openTab()
  const { userSwitchCount } = await import('@/app/httpClient')
  await (login === 'AC_Login' ? logIn(credentials.accountid) : store.AC_GetTokenFromNetwork(credentials))
  expect(userSwitchCount.value).toBe(0)
})

test.each(['AC_Login', 'AC_GetTokenFromNetwork'] as const)('%s waits for a pending log-out, but only 5 s', async login => {
  vi.useFakeTimers()
  const { store, logIn } = await openTab()
  await logIn('landlord')
  const logInAgain = () =>
    login === 'AC_Login' ? logIn('landlord') : store.AC_GetTokenFromNetwork({ accountid: 'landlord', password: 'demo1234' })

  let answerLogOut!: () => void
  logOutReady = new Promise(resolve => (answerLogOut = resolve))
  void store.AC_loginOut({ accountid: 'landlord', cid: '' })
  const loginReady = logInAgain()
  await vi.advanceTimersByTimeAsync(4000)
  expect(sentPaths).toEqual(['loginIn', 'loginOut'])
  answerLogOut()
  await loginReady
  expect(await store.AC_AccountInfo({})).toMatchObject({ value: { accountid: 'landlord' } })

  logOutReady = new Promise(() => {})
  void store.AC_loginOut({ accountid: 'landlord', cid: '' })
  void logInAgain()
  await vi.advanceTimersByTimeAsync(5000)
  expect(sentPaths.slice(-2)).toEqual(['loginOut', 'loginIn'])
})
