import { expect, test } from 'vitest'
import { openScreen } from '../../../../../../tests/openScreen'

const start = (options = {}) => openScreen(null, {}, { account: null, ...options })

test('a landlord starts the app, logs in and finds the dashboard', async () => {
  const app = await start()
  await app.isAt('/slogin')
  await app.type('您的用户名', 'landlord')
  await app.type('密码', 'demo1234')
  await app.tap('记住密码')
  await app.tap('登 录')
  await app.says('登录成功')
  await app.isAt('/home')
  await app.sees('本月收款金额')
  expect(app.sent('AuthService/loginIn')).toMatchObject([{ accountid: 'landlord', cid: 'push-client', devicetype: 0, jsCode: 9 }])
  expect(app.secrets.get('password')).toBe('demo1234')
  expect([...app.stored.values()]).not.toContain('demo1234')
})
