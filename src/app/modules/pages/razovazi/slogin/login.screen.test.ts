import { expect, test } from 'vitest'
import { go } from '@/app/router'
import type { World } from '../../../../../../standin/service/world'
import { openScreen, type ScreenOptions } from '../../../../../../tests/openScreen'
import { stopClockDuring } from '../../../../../../tests/timing'

async function start(account: string, changeWorld?: (world: World) => void, phone: ScreenOptions = {}) {
  const app = await openScreen(null, {}, { account: null, changeWorld, ...phone })
  await app.isAt('/slogin')
  await app.type('您的用户名', account)
  await app.type('密码', 'demo1234')
  return app
}

test('a landlord starts the app, logs in and finds the dashboard', async () => {
  const app = await start('landlord')
  await app.tap('登 录')
  await app.says('登录成功')
  await app.isAt('/home')
  await app.sees('本月收款金额')
  expect(app.sent('AuthService/loginIn')).toMatchObject([{ accountid: 'landlord', cid: 'push-client', devicetype: 0, jsCode: 9 }])
})

test('a password is remembered in the secure storage alone, and forgotten once the user takes the tick away', async () => {
  const app = await start('landlord')
  await app.tap('记住密码')
  await app.tap('登 录')
  await app.isAt('/home')
  expect(app.secrets.get('password')).toBe('demo1234')
  expect([...app.stored.values()]).not.toContain('demo1234')

  await go('/slogin')
  await app.tap('记住密码')
  await app.tap('登 录')
  await app.isAt('/home')
  expect(app.secrets.has('password')).toBe(false)
  expect(app.stored.get('account')).toBe('landlord')
})

test('the user hears when the phone cannot store the login', async () => {
  const app = await start('landlord')
  window.phoneShell!.secureStorage!.setItem = (_key, _value, answer) => answer({ result: 'failed' })
  await app.tap('登 录')
  await app.says('手机无法保存登录信息，请检查存储空间后重试')
  await app.isAt('/slogin')
})

test('a wrong password costs a try, until the account is locked', async () => {
  const app = await start('landlord', world => (world.accounts[0]!.triesLeft = 2))
  await app.type('密码', 'wrong')
  await app.tap('登 录')
  await app.says('登录失败, 用户名或密码错误!, 您还有1次机会!')
  await app.tap('登 录')
  await app.wait(3000)
  await app.tap('登 录')
  await app.says('帐号已锁定')
  expect(app.toasts).toHaveLength(2)
  expect(app.sent('AuthService/loginIn')).toHaveLength(2)
})

test.each([
  ['版本过低，请升级!', { success: 51 }],
  ['服务不可用,初始化失败.', null],
])('after "%s" the user can try again', async (reason, reply) => {
  const app = await start('tenant')
  app.stub('AuthService/loginIn', reply)
  await app.tap('登 录')
  await app.says(reason)
  expect(app.toasts).toEqual([reason])
  app.unstub('AuthService/loginIn')
  await app.wait(3000)
  await app.tap('登 录')
  await app.isAt('/home')
})

test('another tap while the agreement is looked up does not log in again', async () => {
  const app = await start('landlord')
  const answer = app.hold('AuthService/ProtocolAgree')
  await app.tap('登 录')
  await app.says('登录成功')
  await app.wait(3000)
  document.querySelector('form')!.requestSubmit()
  answer()
  await app.isAt('/home')
  expect(app.sent('AuthService/loginIn')).toHaveLength(1)
})

test('a lost answer after the login is told, and the next try leads home', async () => {
  const app = await start('tenant')
  app.stub('AuthService/ProtocolAgree', null)
  await app.tap('登 录')
  await app.says('请求失败  请稍后再试')
  await app.isAt('/slogin')
  app.unstub('AuthService/ProtocolAgree')
  await app.wait(3000)
  await app.tap('登 录')
  await app.isAt('/home')
})

test('"back" asks whether to leave the app also while a login is awaited', async () => {
  const app = await start('tenant')
  const answer = app.hold('AuthService/loginIn')
  await app.tap('登 录')
  app.raise('androidback')
  await app.tap('取消')
  await app.misses('确定要残忍的退出吗？')
  answer()
  await app.isAt('/home')
})

test('a login forgets the last user and what he looked at, and stores the push id as soon as the phone has one', async () => {
  let id = ''
  const app = await start('tenant', undefined, {
    modules: { gtpush: { getClientid: onId => (onId(id), onId(id)) } },
    stored: { noPhone: 'true', pointid: '7', searchValue: 'A栋', hzmetertype: '2' },
  })
  app.secrets.set('cardnum', '6222020200000012201').set('identitynum', '440307197503120013')
  await app.tap('登 录')
  await app.isAt('/home')
  for (const key of ['noPhone', 'pointid', 'searchValue', 'hzmetertype', 'cid']) expect(app.stored.get(key), key).toBeFalsy()
  expect([...app.secrets.keys()]).toEqual(['token'])
  await app.wait(60_000)
  // This phone answers twice. That is no reason to ask it ever more often.
  expect(app.moduleCalls.filter(({ name }) => name === 'gtpush.getClientid').length).toBeLessThan(10)
  id = 'late'
  await app.wait(60_000)
  expect(app.stored.get('cid')).toBe('late')
})

test('an admin logs in and stays on the login page: this app has no home for admins', async () => {
  const app = await start('admin')
  await app.tap('登 录')
  await app.says('登录成功')
  await app.wait(1000)
  await app.isAt('/slogin')
  expect(app.sent('ProtocolAgree')).toEqual([])
})

test('"back" does not lead to the pages of the last user, and his card number is forgotten', async () => {
  const app = await openScreen('home', {}, { stored: { homeindex: '3' } })
  app.secrets.set('cardnum', '6222020200000012201')
  await app.tap('退 出')
  await app.tap('确定')
  await app.isAt('/slogin')
  await app.type('您的用户名', 'newlord')
  await app.type('密码', 'demo1234')
  await app.tap('登 录')
  await app.isAt('/agreement')
  app.raise('androidback')
  await app.isAt('/slogin')
  expect(app.secrets.has('cardnum')).toBe(false)
})

test('a login waits until the phone has told its language, which decides which server is asked', async () => {
  let tellLocale!: (locale: string) => void
  const slowPhone = { modules: { language: { getLanguage: (answer: typeof tellLocale) => (tellLocale = answer) } } }
  const app = await stopClockDuring(async () => {
    const app = await start('tenant', undefined, slowPhone)
    await app.tap('登 录')
    await app.wait(500)
    expect(app.sent('AuthService/loginIn')).toEqual([])
    return app
  })
  tellLocale('en-US')
  await app.isAt('/home')
  const servers = app.requests.map(({ path }) => path.split('/')[1]).filter(root => ['home', 'abroad'].includes(root!))
  expect(new Set(servers)).toEqual(new Set(['abroad']))
})
