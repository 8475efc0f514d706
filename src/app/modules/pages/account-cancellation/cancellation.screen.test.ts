import { expect, test } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { openScreen } from '../../../../../tests/openScreen'

/** Opens the page as a user does: over the home screen and his own page. */
async function open(account: string) {
  const app = await openScreen('home', {}, { account, stored: { homeindex: '3' } })
  await app.tap(account === 'oldlord' ? /^何永福/ : /^陈建国/)
  await app.tap('个人信息')
  await app.tap('账 号 注 销')
  await app.isAt('/accountcancellation')
  return app
}

test('a user says why he gives up his account, sees that the request has arrived and is logged out', async () => {
  const app = await open('oldlord')
  await app.tap('继续注销')
  await app.tap('提 交')
  await app.says('请选择或输入账号注销原因')
  await app.tap('个人原因')
  await app.type('请输入其他原因或反馈建议', '搬家了')
  await app.tap('提 交')
  await app.tap('取消')
  // The reason chosen now takes the place of the typed one.
  await app.tap('隐私问题')
  await app.tap('提 交')
  await app.tap('注销')
  await app.sees('注销申请提交成功')
  expect(app.sent('AccountService/cancel')).toEqual([{ reqMsg: '隐私问题' }])
  await app.tap('完 成')
  await app.isAt('/slogin')
  expect(app.sent('loginOut')).toEqual([{ accountid: 'oldlord', cid: 'test-phone' }])
})

test('the result of a failed request is shown, and leads back to the home screen', async () => {
  const app = await open('oldlord')
  await app.tap('账号注销失败')
  await app.sees('账户余额未结清，请结清后重新申请')
  await app.tap('完 成')
  await app.isAt('/home')
  expect(app.sent('loginOut')).toEqual([])
})

test('while a request is under review no other one can be sent', async () => {
  const changeWorld = ({ accounts }: { accounts: { cancellation?: object }[] }) =>
    void (accounts[0]!.cancellation = { optResult: 2 })
  const app = await openScreen('AccountCancellation', {}, { changeWorld })
  await app.sees('账号注销审核中')
  await app.misses('继续注销')
  expect(app.screenText()).not.toContain('取消注销')
  await app.sees('返回')
})

test('a user who keeps his account is back at his personal data', async () => {
  const app = await open('landlord')
  await app.tap('取消注销')
  await app.sees('用户昵称:')
})

test('a refused request says why and keeps the typed reason; a missing answer is told, too', async () => {
  const app = await openScreen('AccountCancellation')
  await app.tap('继续注销')
  await app.type('请输入其他原因或反馈建议', '  ')
  await app.tap('提 交')
  await app.tap('注销')
  await app.says('您名下还有表计，请先删除后再申请注销')
  app.stub('AccountService/cancel', null)
  const answer = app.hold('AccountService/cancel')
  await app.tap('提 交')
  await app.tap('注销')
  // Another tap on a slow network sends nothing more.
  await app.tap('注销')
  answer()
  await app.says(noReplyText)
  expect(app.sent('AccountService/cancel')).toEqual([{ reqMsg: '  ' }, { reqMsg: '  ' }])
})

test('an accepted request is shown as accepted even if its result does not load; until then no tap logs the user out', async () => {
  const app = await open('oldlord')
  await app.tap('继续注销')
  await app.tap('出现异常')
  await app.tap('提 交')
  app.stub('getLastResult', null)
  const answer = app.hold('getLastResult')
  await app.tap('注销')
  await app.isAt('/logoutresults')
  await app.tap('完 成')
  answer()
  await app.sees('注销申请提交成功')
  expect(app.sent('loginOut')).toEqual([])
})

test('after a lost answer the app looks up whether the request has arrived', async () => {
  const app = await open('oldlord')
  await app.tap('继续注销')
  await app.tap('出现异常')
  // The request arrives, but its answer comes too late.
  const answer = app.hold('AccountService/cancel')
  await app.tap('提 交')
  await app.tap('注销')
  await app.wait(16_000)
  answer()
  await app.sees('注销申请提交成功')
})

test('if the result of an earlier request does not load, the user is back on the page before', async () => {
  const app = await open('oldlord')
  await app.sees('账号注销失败')
  app.stub('getLastResult', null)
  await app.tap('账号注销失败')
  await app.says('请求失败')
  await app.isAt('/accountcancellation')
})
