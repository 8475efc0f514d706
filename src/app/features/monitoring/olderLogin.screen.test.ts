import { expect, test } from 'vitest'
import { go } from '@/app/router'
import { openScreen, type ScreenOptions } from '../../../../tests/openScreen'

test.each([
  ['is refused', undefined, '登录失败, 用户名或密码错误!, 您还有4次机会!'],
  ['gets no reply', null, '请求失败  请稍后再试'],
  ['gets a reply without a token', {}, '登录失败  用户名或密码错误!'],
  ['is refused with a token', { success: 99, HTTP_ACCESS_TOKEN: 'x' }, '登录失败  用户名或密码错误!'],
])('changes nothing if a login %s', async (_, reply, expectedToast) => {
  const app = await openScreen('re-log')
  if (reply !== undefined) app.stub('AuthService/loginIn', reply)
  await app.type('账号', 'tenant')
  await app.type('密码', 'guess')
  await app.tap('登录')
  await app.expectToast(expectedToast)
  await app.expectPath('/re-log')
  expect((await app.expectText('账号')) as HTMLInputElement).toMatchObject({ value: 'tenant' })
  expect([...app.secrets]).toEqual([['token', 'test-token']])
})

test.each([
  ['re-log', '账号', '登录', '/home'],
  ['PLogin', '用户名', '点击登录', '/slogin'],
] as const)(
  'gives users who log in on %s a new token, and stores their password nowhere',
  async (screen, account, button, nextPath) => {
    const app = await openScreen(screen)
    await app.type(account, 'landlord')
    await app.type('密码', 'demo1234')
    await app.tap(button)
    await app.expectPath(nextPath)
    expect(app.world.tokens.get(app.secrets.get('token')!)).toBe('landlord')
    expect(app.secrets.get('token')).not.toBe('test-token')
    expect([...app.stored.values(), ...app.secrets.values()]).not.toContain('demo1234')
  },
)

const keepTokenOnly = (reply: any) => ({ ...reply, data: { HTTP_ACCESS_TOKEN: reply.data.HTTP_ACCESS_TOKEN } })

test.each([
  ['after another user', 'landlord', {}, '/home', '用户数'],
  ['for the first time', 'landlord', { account: null }, '/home', '用户数'],
  ['again, if the reply lacks their role', 'tenant', { changeReply: keepTokenOnly }, '/home', '本月已付金额'],
  [
    'after another user, if the reply lacks the role of the new one',
    'landlord',
    { changeReply: keepTokenOnly },
    '/slogin',
    '记住密码',
  ],
])(
  'opens the right page for users who log in %s',
  async (
    _,
    name,
    { changeReply, ...options }: ScreenOptions & { changeReply?: typeof keepTokenOnly },
    expectedPath,
    expectedText,
  ) => {
    const app = await openScreen('re-log', {}, { role: 22, stored: { homeindex: '3' }, ...options })
    if (changeReply) app.stub('loginIn', changeReply)
    await app.type('账号', name)
    await app.type('密码', 'demo1234')
    await app.tap('登录')
    await app.expectPath(expectedPath)
    await app.expectText(expectedText)
  },
)

test('blocks "back" until the reply to a login, which may bring another user', async () => {
  const app = await openScreen('warndetail')
  await go('re-log')
  const releaseReplies = app.holdReplies('loginIn')
  await app.type('账号', 'tenant')
  await app.type('密码', 'demo1234')
  await app.tap('登录')
  await app.tap('返回')
  await app.advanceTime(1000)
  await app.expectPath('/re-log')
  releaseReplies()
  await app.expectPath('/home')
})
