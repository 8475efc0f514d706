import { expect, test } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { go } from '@/app/router'
import type { NativeModules } from '@/host'
import { openAnyScreen, openScreen, type TestApp } from '../../../../tests/openScreen'

const fillFields = (app: TestApp, texts: Record<string, string>) =>
  Object.entries(texts).reduce((before, [field, text]) => before.then(() => app.type(field, text)), Promise.resolve())

test('disables the back icon for landlords until they have entered a phone number', async () => {
  const app = await openScreen('home', {}, { account: 'newlord', stored: { homeindex: '0', show: '1' } })
  await app.tap('前往补全信息')
  await app.expectText('电子邮箱:')
  await app.tap('返回')
  await app.expectToast('请补全联系方式')
  await app.expectPath('/openperson')

  // Another user has this number. The typed text stays, so that it can be corrected.
  await fillFields(app, { '用户昵称:': '黄 志明', 请输入您的手机号: '13800000001', '电子邮箱:': 'zhiming@example.com' })
  await app.tap('确 定')
  await app.expectToast('用户信息修改失败 手机号已被使用')
  await app.tap('返回')
  await app.expectPath('/openperson')

  await app.type('请输入您的手机号', '13800000099')
  await app.tap('确 定')
  await app.expectToast('用户信息修改成功')
  expect(app.world.accounts.find(({ accountid }) => accountid === 'newlord')).toMatchObject({
    accountname: '黄志明',
    phone: '13800000099',
    email: 'zhiming@example.com',
    areacode: '+86',
    sex: 1,
  })
  await app.tap('返回')
  await app.expectText('个人中心')
  await app.expectPath('/home')
  await app.expectNoText('前往补全信息')
})

test('stops asking for a phone number once it is saved, even if the service replies late', async () => {
  const app = await openScreen('openperson', { buttontype: 3 }, { account: 'newlord', stored: { homeindex: '0', show: '1' } })
  const me = app.world.accounts.find(({ accountid }) => accountid === 'newlord')!
  await fillFields(app, { '用户昵称:': '黄志明', 请输入您的手机号: '13800000099' })
  const releaseReplies = app.holdReplies('ModifyAccount')
  await app.tap('确 定')
  await expect.poll(() => me.phone).toBe('13800000099')
  me.phone = ''
  await go('home')
  await app.advanceTime(5000)
  await app.expectText('前往补全信息')
  me.phone = '13800000099'
  releaseReplies()
  await app.expectNoText('前往补全信息')
  expect(app.stored.has('noPhone')).toBe(false)
})

test('does not offer to save personal data that have not loaded', async () => {
  const app = await openScreen('openperson', { buttontype: 3 }, { role: 22 })
  await app.expectText('确 定')
  app.stub('AccountInfo', null)
  await app.tap('密码修改')
  await app.tap('个人信息')
  await app.expectText('数据加载失败')
  await app.expectNoText('确 定')
  app.unstub('AccountInfo')
  await app.tap('重新加载')
  await app.tap('确 定')
  await app.expectToast('用户信息修改成功')
  expect(app.sent('ModifyAccount')).toEqual([expect.objectContaining({ newaccountid: 'tenant', phone: '13800000011', sex: 0 })])
  expect(app.sent('AccountInfo').at(-1)).toEqual({ systemid: '22' })
})

test('keeps what the user types while saved data load again', async () => {
  const app = await openScreen('openperson', { buttontype: 3 })
  await app.expectText('确 定')
  const releaseReplies = app.holdReplies('AccountInfo')
  await app.tap('确 定')
  await app.expectToast('用户信息修改成功')
  await app.type('用户昵称:', '陈大国')
  releaseReplies()
  await app.advanceTime(100)
  await app.tap('确 定')
  await expect.poll(() => app.sent('ModifyAccount')).toHaveLength(2)
  expect(app.sent('ModifyAccount')[1]).toMatchObject({ accountname: '陈大国' })
})

test('waits until pending data are saved before it fills in a form that is opened again', async () => {
  const app = await openScreen('openperson', { buttontype: 3 }, { role: 22 })
  await app.type('请输入您的手机号', '13800000099')
  const releaseSave = app.holdReplies('ModifyAccount')
  await app.tap('确 定')
  await expect.poll(() => app.sent('ModifyAccount')).toHaveLength(1)
  await app.tap('密码修改')
  await app.tap('个人信息')
  await app.advanceTime(9000)
  await app.expectNoText('用户昵称:')
  releaseSave()
  await expect.poll(() => [...document.querySelectorAll('input')].map(({ value }) => value)).toContain('13800000099')
})

test('takes over the new phone number and login name if they were saved without a reply', async () => {
  const stored = { noPhone: 'true', account: 'newlord' }
  const app = await openScreen('openperson', { buttontype: 3 }, { account: 'newlord', stored })
  await app.type('请输入您的手机号', '13800000099')
  app.stub('ModifyAccount', null)
  app.stub('AccountInfo', { success: 1, value: { accountid: 'huang', phone: '13800000099' } })
  await app.tap('确 定')
  await app.expectToast(noReplyText)
  await expect.poll(() => app.stored.get('noPhone')).toBeFalsy()
  await expect.poll(() => app.stored.get('account')).toBe('huang')
})

test('a login that is no longer valid leads to the login page', async () => {
  const app = await openScreen('openperson')
  app.stub('AccountInfo', { success: 0, errmsg: 'NoAccount' })
  await app.tap('个人信息')
  await app.expectPath('/slogin')
})

test('offers no Alipay account, login name or closing of the account to landlords who are paid only by card', async () => {
  const app = await openScreen('openperson', { buttontype: 3 }, { account: 'cardlord' })
  await app.expectText('用户昵称:')
  expect(app.screenText()).not.toMatch(/收款账号|账号名称|账 号 注 销/)
})

test('keeps typed passwords while the user looks at another tab, and requires a new login after the change', async () => {
  const app = await openScreen('openperson', {}, { role: 22 })
  app.secrets.set('password', 'demo1234')
  await fillFields(app, { '密码:': 'wrong', '新密码:': 'new1234', '确认密码:': 'new1234' })
  await app.tap('个人信息')
  await app.tap('密码修改')
  await app.tap('修 改')
  await app.expectToast('密码修改失败 密码错误 ')
  await app.type('密码:', 'demo1234')
  await app.tap('修 改')
  await app.expectToast('密码修改成功')
  await app.advanceTime(500)
  await app.expectPath('/slogin')
  // The stored password is the old one: the login page must not fill it in.
  expect(app.secrets.has('password')).toBe(false)
})

test('the login page fills in a changed login name', async () => {
  const app = await openScreen('openperson', { buttontype: 3 }, { stored: { account: 'landlord' } })
  await app.type(/账号名称:$/, 'jianguo')
  await app.tap('确 定')
  await app.expectToast('用户信息修改成功')
  await expect.poll(() => app.stored.get('account')).toBe('jianguo')
})

/** A phone with Alipay. `choice` is what the user does there. */
function createPhoneWithAlipay() {
  let authRequest = ''
  const user: { choice: 'allow' | 'refuse' | 'nothing' } = { choice: 'nothing' }
  const alipay: NativeModules['alipay'] = {
    clearAlipayAuthInfo: () => void (authRequest = ''),
    jumpAlipayAuth: request => void (authRequest = request),
    getAlipayAuthInfo(answer) {
      const targetId = new URLSearchParams(authRequest).get('target_id')!
      if (user.choice === 'allow') answer({ resultStatus: '9000', targetId, authCode: 'user' })
      else if (user.choice === 'refuse') answer({ resultStatus: '6001', memo: '用户取消' })
      else answer(undefined as never)
    },
  }
  return { user, modules: { alipay } }
}

test('binds and unbinds an Alipay account once the user allows it in Alipay', async () => {
  const { user, modules } = createPhoneWithAlipay()
  const app = await openScreen('openperson', {}, { account: 'newlord', modules })
  user.choice = 'refuse'
  await app.tap('绑 定')
  await app.expectToast('获取支付宝授权失败, 用户取消')
  expect(app.sent('AliConfirmBind')).toEqual([])

  // The second tap replaces the first request: the consent is confirmed only once.
  user.choice = 'nothing'
  await app.tap('绑 定')
  await app.tap('绑 定')
  await app.advanceTime(2500)
  user.choice = 'allow'
  await app.advanceTime(1000)
  await app.expectToast('绑定支付宝成功 ')
  await app.expectText('状态: 已实名')
  expect(app.sent('AliConfirmBind')).toHaveLength(1)

  await app.tap('解绑账户')
  await app.tap('确定')
  await app.expectToast('解绑支付宝成功 ')
  await app.expectText('您尚未绑定支付宝账户')
})

test('prepares another binding if the user taps before the first is ready, and only uses the latest', async () => {
  const { user, modules } = createPhoneWithAlipay()
  const app = await openAnyScreen({ account: 'newlord', modules })
  const answerFirstRequest = app.holdReplies('AliPreBindApp')
  await go('openperson')
  await expect.poll(() => app.sent('AliPreBindApp')).toHaveLength(1)
  const answerSecondRequest = app.holdReplies('AliPreBindApp')
  await app.tap('绑 定')
  await app.expectToast('获取支付宝授权信息失败 ')
  answerSecondRequest()
  await app.advanceTime(100)
  answerFirstRequest()
  await app.advanceTime(100)
  user.choice = 'allow'
  await app.tap('绑 定')
  await app.expectToast('绑定支付宝成功 ')
})

test('offers no other binding while one is pending, even if the page is opened again', async () => {
  const { user, modules } = createPhoneWithAlipay()
  user.choice = 'allow'
  const app = await openScreen('help', {}, { account: 'newlord', modules })
  await go('openperson')
  await expect.poll(() => app.sent('AliPreBindApp')).toHaveLength(1)
  app.stub('AliConfirmBind', 'silence')
  await app.tap('绑 定')
  await expect.poll(() => app.sent('AliConfirmBind')).toHaveLength(1)
  await go('help')
  await go('openperson')
  await app.advanceTime(6000)
  await app.expectNoText('绑 定')
  await app.advanceTime(10_000)
  await app.expectText('绑 定')
})

test('stops asking the phone about the consent once the user has left the page', async () => {
  const { user, modules } = createPhoneWithAlipay()
  const app = await openScreen('openperson', {}, { account: 'newlord', modules })
  await app.tap('绑 定')
  await app.tap('返回')
  await app.expectPath('/home')
  const callCount = app.moduleCalls.length
  user.choice = 'allow'
  await app.advanceTime(5000)
  expect(app.moduleCalls.slice(callCount).filter(({ name }) => name === 'alipay.getAlipayAuthInfo')).toEqual([])
  expect(app.sent('AliConfirmBind')).toEqual([])
})

test('without a reply to a binding, reports an unknown outcome and shows what is bound', async () => {
  const { user, modules } = createPhoneWithAlipay()
  const app = await openScreen('openperson', {}, { account: 'newlord', modules })
  await app.expectText('绑 定')
  app.stub('AliConfirmBind', () => null)
  user.choice = 'allow'
  await app.tap('绑 定')
  await app.expectToast(noReplyText)
  await app.expectText('解绑账户')
})

test('changes the account of an older binding, and removes it without the consent in Alipay', async () => {
  const app = await openScreen('openperson', {}, { account: 'oldlord' })
  await app.expectText('yongfu@example.com')
  await app.tap('[新增] ')
  await app.tap('确 定')
  await app.expectToast('绑定账户不能为空！')
  await fillFields(app, { '绑定账号:': ' 13800000005', '绑定实名:': '何永福' })
  await app.tap('确 定')
  await app.tap('确定')
  await app.expectToast('账号绑定成功')
  expect(app.sent('AddBind')).toEqual([{ bindtype: 1, bindaccount: ' 13800000005', bindrealname: '何永福', restmsg: '' }])

  await app.expectText('13800000005')
  await app.tap('解绑账户')
  const releaseReplies = app.holdReplies('AliUnBindOld')
  await app.tap('确定')
  // The page is blocked until the reply.
  await expect.poll(() => document.querySelector('[role=progressbar]')).not.toBeNull()
  releaseReplies()
  await app.expectToast('解绑支付宝成功 ')
  await app.expectText('您尚未绑定支付宝账户')
  expect(app.moduleCalls.filter(({ name }) => name === 'alipay.jumpAlipayAuth')).toEqual([])
})

test.each([
  [{ success: 0 }, '您尚未绑定支付宝账户'],
  [{ success: 0, errmsg: 'NoBind' }, '您尚未绑定支付宝账户'],
  [{ success: 0, errmsg: 'NoAccount' }, '重新登录'],
])('shows the Alipay account for the reply %j as %s', async (reply, text) => {
  const app = await openAnyScreen()
  app.stub('AliBindInfo', reply)
  await go('openperson')
  await app.expectText(text)
})
