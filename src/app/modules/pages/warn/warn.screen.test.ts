import { expect, test } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { go } from '@/app/router'
import { openAnyScreen, openScreen } from '../../../../../tests/openScreen'

const offline = /^【离线提醒】/
const stateTexts = () => [...document.querySelectorAll('li small')].map(({ textContent }) => textContent)

test('marks an opened message as read once the service has noted it', async () => {
  const app = await openScreen('warn', {}, { changeWorld: ({ pushes }) => (pushes[0]!.createtime = '时间未知') })
  await app.expectText('时间未知')
  await app.expectText(offline)
  expect(stateTexts().slice(0, 4)).toEqual(['未读', '未读', '未读', '已读'])

  app.stub('AuthService/UpdateGeTuiRead', { success: 0 })
  await app.tap(offline)
  await app.expectText('内容')
  app.raiseEvent('androidback')
  await app.expectNoText('内容')
  expect(stateTexts()[0]).toBe('未读')

  app.unstub('AuthService/UpdateGeTuiRead')
  await app.tap(offline)
  await expect.poll(() => stateTexts()[0]).toBe('已读')
  await app.tap('关闭')
  await app.expectNoText('内容')
  await app.tap(offline)
  await app.expectText('内容')
  expect(app.sent('AuthService/UpdateGeTuiRead')).toHaveLength(2)
})

test('marks all messages as read after a confirmation, and keeps the length of the list', async () => {
  const app = await openScreen('warn', {}, { platform: 'iOS' })
  await app.expectText(offline)
  await app.scrollToEnd()
  await app.advanceTime(800)
  await app.expectToast('到底啦。。。')
  await expect.poll(stateTexts).toHaveLength(15)
  await app.tap('设置所有消息为已读')
  await app.tap('确定')
  await app.expectToast('设置成功')
  await expect.poll(() => new Set(stateTexts())).toEqual(new Set(['已读']))
  const expectedQuery = { accountid: 'landlord', cid: 'test-phone', devicetype: 1, pageSize: 15 }
  expect(app.sent('AuthService/UpdateGeTuiAllRead')).toEqual([expectedQuery])
  expect(app.sent('AuthService/GeTuiHistoryList').at(-1)).toEqual(expectedQuery)
})

test('shows whether all messages are marked as read if the reply is lost', async () => {
  const app = await openScreen('warn')
  await app.expectText(offline)
  app.stub('UpdateGeTuiAllRead', () => null)
  await app.tap('设置所有消息为已读')
  await app.tap('确定')
  await app.expectToast(noReplyText)
  await expect.poll(() => new Set(stateTexts())).toEqual(new Set(['已读']))
})

test('loads the messages when the user pulls down after a failure, even if the phone cannot reset its badge', async () => {
  const resetBadgeEx = () => {
    throw new Error('no badge')
  }
  const app = await openAnyScreen({ modules: { gtpush: { resetBadgeEx } } })
  app.stub('AuthService/AccountInfo', null)
  await go('warn')
  await app.expectText(/^数据加载失败/)
  expect(app.moduleCalls.map(({ name }) => name)).toContain('gtpush.resetBadgeEx')
  app.unstub('AuthService/AccountInfo')
  await app.pullToRefresh()
  await app.expectToast('刷新成功')
  await app.expectText(offline)
})

test('shows no messages on a phone without a push id, and requests them only when the user pulls down', async () => {
  const app = await openScreen('warn', {}, { stored: { cid: '' } })
  await app.expectText('暂时没有任何告警信息...')
  expect(app.sent('AuthService/GeTuiHistoryList')).toEqual([])
  await app.pullToRefresh()
  await expect
    .poll(() => app.sent('AuthService/GeTuiHistoryList'))
    .toEqual([{ accountid: '', cid: '', devicetype: 0, pageSize: 10 }])
})
