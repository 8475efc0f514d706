import { expect, test } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { go } from '@/app/router'
import { openScreen } from '../../../../../tests/openScreen'

/** Opens the first step from the login page. */
async function start() {
  const sms: string[] = []
  const app = await openScreen(
    null,
    {},
    { account: null, changeWorld: world => (world.onSms = (...message) => sms.push(...message)) },
  )
  await app.expectPath('/slogin')
  await app.tap('找回密码')
  await app.expectPath('/findPassword')
  return { app, sms }
}

test('resets a forgotten password by SMS, and logs in with the new one', async () => {
  const { app, sms } = await start()
  await app.type('账号:', 'tenant')
  await app.tap('找回密码')
  await app.expectPath('/verificationAccount')
  await app.type('手机号:', '13800000011')
  await app.tap('获取验证码')
  await app.expectText('60s后重新获取')
  await expect.poll(() => sms).toEqual(['13800000011', expect.stringMatching(/^\d{6}$/)])

  await app.type('验证码', '000000')
  await app.tap('下一步')
  await app.expectToast('验证码错误')
  await app.type('验证码', sms[1]!)
  await app.tap('下一步')
  await app.expectPath('/resetPassword')
  await app.expectText('tenant')
  await app.type('新密码:', 'new secret')
  await app.type('确认密码:', 'new secret ')
  await app.tap('下一步')
  await app.expectToast('两次输入的密码不同')
  expect(app.sent('/reset/service/acountreset/ResetPassword')).toEqual([])
  await app.type('确认密码:', 'new secret')
  await app.tap('下一步')

  await app.expectPath('/resetSuccess')
  await app.expectText('确 定5s')
  await app.advanceTime(6000)
  await app.expectPath('/slogin')
  await app.type('您的用户名', 'tenant')
  await app.type('密码', 'new secret')
  await app.tap('登 录')
  await app.expectToast('登录成功')
})

test('"back" after a reset opens the login page, not the form for the new password', async () => {
  const app = await openScreen('resetPassword', { reqaccountid: 'tenant' }, { account: null })
  await go('resetSuccess')
  await app.tap('返回')
  await app.expectPath('/slogin')
})

test.each([
  ['tenant', 'tenant', undefined],
  ['tenant', '13800000011', undefined],
  ['tenant', 'landlord', 'demo1234'],
  ['13800000011', 'tenant', undefined],
])('after a reset of "%s", the saved password of "%s" is %s', async (reqaccountid, account, expectedPassword) => {
  const request = { reqaccountid, phonenum: '13800000011' }
  const app = await openScreen('resetPassword', request, { account: null, stored: { account } })
  app.secrets.set('password', 'demo1234')
  app.stub('/reset/service/acountreset/ResetPassword', { success: 1 })
  await app.type('新密码:', 'new secret')
  await app.type('确认密码:', 'new secret')
  await app.tap('下一步')
  await app.expectPath('/resetSuccess')
  await expect.poll(() => app.secrets.get('password')).toBe(expectedPassword)
})

test.each([null, {}])('says that the password may have changed after the reply %j, even if the next try fails', async reply => {
  const request = { reqaccountid: 'tenant', phonenum: '13800000011' }
  const app = await openScreen('resetPassword', request, { account: null })
  app.stub('/reset/service/acountreset/ResetPassword', reply)
  await app.type('新密码:', 'new secret')
  await app.type('确认密码:', 'new secret')
  await app.tap('下一步')
  const noReplyText = '没有收到答复，新密码可能已生效，请用它登录试试'
  await app.expectToast(noReplyText)
  app.stub('/reset/service/acountreset/ResetPassword', { success: 0 })
  await app.tap('下一步')
  await expect.poll(() => app.toasts).toEqual([noReplyText, noReplyText])
})

test('does not reset an account without a phone number, and sends no blank account name', async () => {
  const { app } = await start()
  await app.type('账号:', '  ')
  await app.tap('找回密码')
  await app.expectToast('请输入您需要重置密码的账户')
  expect(app.sent('/reset/service/acountreset/AvailableMethod')).toEqual([])

  await app.type('账号:', 'newlord')
  await app.tap('找回密码')
  await app.expectToast('该账户不支持短信重置密码, 账户未绑定手机号')
})

test('requests an SMS code only for a valid number, and only once a minute', async () => {
  const app = await openScreen('verificationAccount', { reqaccountid: 'tenant', requestid: 'gone' })
  await app.type('手机号:', '23800000011')
  await app.tap('获取验证码')
  await app.expectToast('用户(手机号)格式不正确')
  expect(app.sent('SendSms')).toEqual([])

  await app.type('手机号:', '13800000011')
  await app.type('验证码', '1')
  await app.tap('获取验证码')
  await app.expectToast('获取验证码失败')
  await app.tap(/s后重新获取/)
  expect(app.sent('SendSms')).toEqual([{ phonenum: '13800000011', reqaccountid: 'tenant', requestid: 'gone', smscode: '' }])

  await app.advanceTime(61000)
  app.stub('SendSms', null)
  await app.tap('获取验证码')
  await app.expectToast(noReplyText)
  await expect.poll(() => app.sent('SendSms')).toHaveLength(2)
})
