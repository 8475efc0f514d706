import { expect, test } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { openScreen } from '../../../../../tests/openScreen'

/** Opens the page as a user does, so that "back" has pages to go to. */
async function open(account: string) {
  const app = await openScreen('home', {}, { account, stored: { homeindex: '3' } })
  await app.tap(account === 'oldlord' ? /^何永福/ : /^陈建国/)
  await app.tap('个人信息')
  await app.tap('账 号 注 销')
  await app.expectPath('/accountcancellation')
  return app
}

test('sends the reason for closing an account, shows that the request has arrived and logs out', async () => {
  const app = await open('oldlord')
  await app.tap('继续注销')
  await app.tap('提 交')
  await app.expectToast('请选择或输入账号注销原因')
  await app.tap('个人原因')
  await app.type('请输入其他原因或反馈建议', '搬家了')
  await app.tap('提 交')
  await app.tap('取消')
  // Replaces the typed reason.
  await app.tap('隐私问题')
  await app.tap('提 交')
  await app.tap('注销')
  await app.expectText('注销申请提交成功')
  expect(app.sent('AccountService/cancel')).toEqual([{ reqMsg: '隐私问题' }])
  await app.tap('完 成')
  await app.expectPath('/slogin')
  expect(app.sent('loginOut')).toEqual([{ accountid: 'oldlord', cid: 'test-phone' }])
})

test('shows why a request has failed, and goes back to the home screen', async () => {
  const app = await open('oldlord')
  await app.tap('账号注销失败')
  await app.expectText('账户余额未结清，请结清后重新申请')
  await app.tap('完 成')
  await app.expectPath('/home')
  expect(app.sent('loginOut')).toEqual([])
})

test('accepts no other request while one is in review', async () => {
  const changeWorld = ({ accounts }: { accounts: { cancellation?: object }[] }) =>
    void (accounts[0]!.cancellation = { optResult: 2 })
  const app = await openScreen('AccountCancellation', {}, { changeWorld })
  await app.expectText('账号注销审核中')
  await app.expectNoText('继续注销')
  expect(app.screenText()).not.toContain('取消注销')
  await app.expectText('返回')
})

test('goes back to the personal data if the user keeps the account', async () => {
  const app = await open('landlord')
  await app.tap('取消注销')
  await app.expectText('用户昵称:')
})

test('shows why a request is refused, keeps the typed reason, and reports a missing reply', async () => {
  const app = await openScreen('AccountCancellation')
  await app.tap('继续注销')
  await app.type('请输入其他原因或反馈建议', '  ')
  await app.tap('提 交')
  await app.tap('注销')
  await app.expectToast('您名下还有表计，请先删除后再申请注销')
  app.stub('AccountService/cancel', null)
  const releaseReplies = app.holdReplies('AccountService/cancel')
  await app.tap('提 交')
  await app.tap('注销')
  await app.tap('注销')
  releaseReplies()
  await app.expectToast(noReplyText)
  expect(app.sent('AccountService/cancel')).toEqual([{ reqMsg: '  ' }, { reqMsg: '  ' }])
})

test('reports an accepted request even if its outcome fails to load, and does not log the user out while it loads', async () => {
  const app = await open('oldlord')
  await app.tap('继续注销')
  await app.tap('出现异常')
  await app.tap('提 交')
  app.stub('getLastResult', null)
  const releaseReplies = app.holdReplies('getLastResult')
  await app.tap('注销')
  await app.expectPath('/logoutresults')
  await app.tap('完 成')
  releaseReplies()
  await app.expectText('注销申请提交成功')
  expect(app.sent('loginOut')).toEqual([])
})

test('checks whether a request has arrived if its reply is lost', async () => {
  const app = await open('oldlord')
  await app.tap('继续注销')
  await app.tap('出现异常')
  // The request arrives, but the reply comes too late.
  const releaseReplies = app.holdReplies('AccountService/cancel')
  await app.tap('提 交')
  await app.tap('注销')
  await app.advanceTime(16_000)
  releaseReplies()
  await app.expectText('注销申请提交成功')
})

test('goes back to the previous page if the outcome of an earlier request fails to load', async () => {
  const app = await open('oldlord')
  await app.expectText('账号注销失败')
  app.stub('getLastResult', null)
  await app.tap('账号注销失败')
  await app.expectToast('请求失败')
  await app.expectPath('/accountcancellation')
})
