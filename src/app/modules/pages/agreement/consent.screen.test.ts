import { expect, test } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { dropHistory, go } from '@/app/router'
import { openAnyScreen, openScreen } from '../../../../../tests/openScreen'

test.each([
  [{ success: 0, errmsg: 'NotAgree' }, '未同意 '],
  [null, noReplyText],
])('asks for consent again after the reply %j', async (reply, text) => {
  const app = await openScreen('agreement', {}, { account: 'newlord' })
  app.stub('ProtocolAgree', reply)
  await app.expectText('欢迎登录Ostrel（出租方版）')
  await app.tap(/^同意并登录Ostrel/)
  await app.tap('同意')
  await app.expectToast(text)
  app.unstub('ProtocolAgree')
  await app.tap('同意')
  await app.expectPath('/home')
  expect(app.sent('ProtocolAgree')).toEqual(Array(2).fill({ systemid: '21', agree: 1 }))
})

test('ignores a late reply about the role while the consent is being sent', async () => {
  const app = await openAnyScreen({ account: 'newlord' })
  app.stub('CountList', { success: 91 })
  const answerCountList = app.holdReplies('CountList')
  const releaseReplies = app.holdReplies('ProtocolAgree')
  await go('agreement')
  await app.tap(/^同意并登录Ostrel/)
  await app.tap('同意')
  answerCountList()
  await app.advanceTime(500)
  await app.expectNoText('同意')
  releaseReplies()
  await app.expectPath('/home')
})

test('shows the usage notice, and opens the login if the user does not consent', async () => {
  const app = await openScreen('agreement', {}, { role: 22 })
  await app.tap('《Ostrel使用须知（承租方功能使用须知）》')
  await app.expectPath('/agree')
  await app.tap('返回')
  await app.tap('不同意')
  await app.expectPath('/slogin')
  expect(app.sent('ProtocolAgree')).toEqual([])
})

test('"back" opens the login even if it is no longer in the history', async () => {
  const app = await openScreen('agreement', {}, { role: 22 })
  await app.expectText('不同意')
  dropHistory()
  await app.tap('返回')
  await app.expectPath('/slogin')
})
