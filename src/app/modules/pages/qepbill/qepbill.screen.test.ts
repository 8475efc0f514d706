import { expect, test, vi } from 'vitest'
import { openScreen } from '../../../../../tests/openScreen'

test('steps from month to month, and drops late rows of another month', async () => {
  vi.setSystemTime(new Date(2027, 2, 31, 12))
  const app = await openScreen('qepbill')
  await app.expectText('2027-3记录')
  await app.expectText(/^2027-03-\d\d/)
  const requestedMonths = () => app.sent('TaskList').map(({ starttime, endtime }) => [starttime, endtime])

  const releaseReplies = app.holdReplies('TaskList')
  await app.tap('上一个')
  await app.expectText('2027-2记录')
  await expect.poll(() => requestedMonths().at(-1)).toEqual(['2027-02-01 00:00:00', '2027-02-28 23:59:59'])
  app.stub('TaskList', { success: 0 })
  await app.tap('下一个')
  await app.expectText('2027-3记录')
  releaseReplies()
  await app.expectToast('请求失败')
  await app.expectNoText(/^2027-02-\d\d/)
  await app.expectText(/^2027-03-\d\d/)
})

test('loads ten more rows at the end of the list, and as many rows in another month', async () => {
  const app = await openScreen('qepbill')
  await app.expectText(/token：/)
  await app.scrollToEnd()
  await app.advanceTime(800)
  await expect.poll(() => app.sent('TaskList').at(-1)).toMatchObject({ pageSize: 20, sortType: 13, systemid: 21 })
  await app.tap('上一个')
  await expect.poll(() => app.sent('TaskList')).toHaveLength(3)
  expect(app.sent('TaskList').at(-1).pageSize).toBe(20)
})

test('shows an empty list to a dealer, and reports no failure', async () => {
  const app = await openScreen('qepbill', {}, { role: 20 })
  await app.expectText('暂无数据')
  expect(app.toasts).toEqual([])
})

test('offers to load again if the role is unknown, and does not call the month empty', async () => {
  const app = await openScreen('qepbill', {}, { stored: { menutype: '' } })
  await app.expectToast('请求失败')
  await app.expectText('重新加载')
})
