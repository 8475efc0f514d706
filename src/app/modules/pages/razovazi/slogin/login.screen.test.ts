import { expect, test } from 'vitest'
import { go } from '@/app/router'
import type { World } from '../../../../../../standin/service/world'
import { openScreen, type ScreenOptions } from '../../../../../../tests/openScreen'
import { stopClockDuring } from '../../../../../../tests/timing'

async function start(account: string, changeWorld?: (world: World) => void, phone: ScreenOptions = {}) {
  const app = await openScreen(null, {}, { account: null, changeWorld, ...phone })
  await app.expectPath('/slogin')
  await app.type('您的用户名', account)
  await app.type('密码', 'demo1234')
  return app
}

test('logs a landlord in and opens the dashboard', async () => {
  const app = await start('landlord')
  await app.tap('登 录')
  await app.expectToast('登录成功')
  await app.expectPath('/home')
  await app.expectText('本月收款金额')
  expect(app.sent('AuthService/loginIn')).toMatchObject([{ accountid: 'landlord', cid: 'push-client', devicetype: 0, jsCode: 9 }])
})

test('keeps a remembered password only in the secure storage, and deletes it once the user removes the tick', async () => {
  const app = await start('landlord')
  await app.tap('记住密码')
  await app.tap('登 录')
  await app.expectPath('/home')
  expect(app.secrets.get('password')).toBe('demo1234')
  expect([...app.stored.values()]).not.toContain('demo1234')

  await go('/slogin')
  await app.tap('记住密码')
  await app.tap('登 录')
  await app.expectPath('/home')
  expect(app.secrets.has('password')).toBe(false)
  expect(app.stored.get('account')).toBe('landlord')
})

test('reports that the phone cannot store the login', async () => {
  const app = await start('landlord')
  window.phoneShell!.secureStorage!.setItem = (_key, _value, answer) => answer({ result: 'failed' })
  await app.tap('登 录')
  await app.expectToast('手机无法保存登录信息，请检查存储空间后重试')
  await app.expectPath('/slogin')
})

test('shows how many tries are left after a wrong password, until the account is locked', async () => {
  const app = await start('landlord', world => (world.accounts[0]!.triesLeft = 2))
  await app.type('密码', 'wrong')
  await app.tap('登 录')
  await app.expectToast('登录失败, 用户名或密码错误!, 您还有1次机会!')
  await app.tap('登 录')
  await app.advanceTime(3000)
  await app.tap('登 录')
  await app.expectToast('帐号已锁定')
  expect(app.toasts).toHaveLength(2)
  expect(app.sent('AuthService/loginIn')).toHaveLength(2)
})

test.each([
  ['版本过低，请升级!', { success: 51 }],
  ['服务不可用,初始化失败.', null],
])('lets the user try again after "%s"', async (reason, reply) => {
  const app = await start('tenant')
  app.stub('AuthService/loginIn', reply)
  await app.tap('登 录')
  await app.expectToast(reason)
  expect(app.toasts).toEqual([reason])
  app.unstub('AuthService/loginIn')
  await app.advanceTime(3000)
  await app.tap('登 录')
  await app.expectPath('/home')
})

test('does not log in again if the user taps while the agreement is being checked', async () => {
  const app = await start('landlord')
  const releaseReplies = app.holdReplies('AuthService/ProtocolAgree')
  await app.tap('登 录')
  await app.expectToast('登录成功')
  await app.advanceTime(3000)
  document.querySelector('form')!.requestSubmit()
  releaseReplies()
  await app.expectPath('/home')
  expect(app.sent('AuthService/loginIn')).toHaveLength(1)
})

test('reports a lost reply after the login, and opens the home screen at the next try', async () => {
  const app = await start('tenant')
  app.stub('AuthService/ProtocolAgree', null)
  await app.tap('登 录')
  await app.expectToast('请求失败  请稍后再试')
  await app.expectPath('/slogin')
  app.unstub('AuthService/ProtocolAgree')
  await app.advanceTime(3000)
  await app.tap('登 录')
  await app.expectPath('/home')
})

test('asks whether to leave the app if the user presses "back" during a login', async () => {
  const app = await start('tenant')
  const releaseReplies = app.holdReplies('AuthService/loginIn')
  await app.tap('登 录')
  app.raiseEvent('androidback')
  await app.tap('取消')
  await app.expectNoText('确定要残忍的退出吗？')
  releaseReplies()
  await app.expectPath('/home')
})

test('clears what the previous user has looked at, and stores the push id as soon as the phone has one', async () => {
  let id = ''
  const app = await start('tenant', undefined, {
    modules: {
      gtpush: {
        getClientid(onId) {
          onId(id)
          onId(id)
        },
      },
    },
    stored: { noPhone: 'true', pointid: '7', searchValue: 'A栋', hzmetertype: '2' },
  })
  app.secrets.set('cardnum', '6222020200000012201').set('identitynum', '440307197503120013')
  await app.tap('登 录')
  await app.expectPath('/home')
  for (const key of ['noPhone', 'pointid', 'searchValue', 'hzmetertype', 'cid']) expect(app.stored.get(key), key).toBeFalsy()
  expect([...app.secrets.keys()]).toEqual(['token'])
  await app.advanceTime(60_000)
  // This phone answers each request twice: the app must not send more and more of them.
  expect(app.moduleCalls.filter(({ name }) => name === 'gtpush.getClientid').length).toBeLessThan(10)
  id = 'late'
  await app.advanceTime(60_000)
  expect(app.stored.get('cid')).toBe('late')
})

test('keeps an admin on the login page, since this app has no home screen for admins', async () => {
  const app = await start('admin')
  await app.tap('登 录')
  await app.expectToast('登录成功')
  await app.advanceTime(1000)
  await app.expectPath('/slogin')
  expect(app.sent('ProtocolAgree')).toEqual([])
})

test('deletes the card number of the previous user, and does not lead "back" to their pages', async () => {
  const app = await openScreen('home', {}, { stored: { homeindex: '3' } })
  app.secrets.set('cardnum', '6222020200000012201')
  await app.tap('退 出')
  await app.tap('确定')
  await app.expectPath('/slogin')
  await app.type('您的用户名', 'newlord')
  await app.type('密码', 'demo1234')
  await app.tap('登 录')
  await app.expectPath('/agreement')
  app.raiseEvent('androidback')
  await app.expectPath('/slogin')
  expect(app.secrets.has('cardnum')).toBe(false)
})

test('waits with the login until the phone reports its language, which decides the server', async () => {
  let tellLocale!: (locale: string) => void
  const slowPhone = { modules: { language: { getLanguage: (answer: typeof tellLocale) => (tellLocale = answer) } } }
  const app = await stopClockDuring(async () => {
    const app = await start('tenant', undefined, slowPhone)
    await app.tap('登 录')
    await app.advanceTime(500)
    expect(app.sent('AuthService/loginIn')).toEqual([])
    return app
  })
  tellLocale('en-US')
  await app.expectPath('/home')
  const servers = app.requests.map(({ path }) => path.split('/')[1]).filter(root => ['home', 'abroad'].includes(root!))
  expect(new Set(servers)).toEqual(new Set(['abroad']))
})
