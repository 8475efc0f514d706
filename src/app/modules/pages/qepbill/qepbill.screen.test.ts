import { expect, test, vi } from 'vitest'
import { openScreen } from '../../../../../tests/openScreen'

test('steps go from month to month, and late rows of another month are dropped', async () => {
  vi.setSystemTime(new Date(2027, 2, 31, 12))
  const app = await openScreen('qepbill')
  await app.sees('2027-3记录')
  await app.sees(/^2027-03-\d\d/)
  const requestedMonths = () => app.sent('TaskList').map(({ starttime, endtime }) => [starttime, endtime])

  const answer = app.hold('TaskList')
  await app.tap('上一个')
  await app.sees('2027-2记录')
  await expect.poll(() => requestedMonths().at(-1)).toEqual(['2027-02-01 00:00:00', '2027-02-28 23:59:59'])
  app.stub('TaskList', { success: 0 })
  await app.tap('下一个')
  await app.sees('2027-3记录')
  answer()
  await app.says('请求失败')
  await app.misses(/^2027-02-\d\d/)
  await app.sees(/^2027-03-\d\d/)
})

test('the list grows by ten, and asks for as many rows in another month', async () => {
  const app = await openScreen('qepbill')
  await app.sees(/token：/)
  await app.scrollToEnd()
  await app.wait(800)
  await expect.poll(() => app.sent('TaskList').at(-1)).toMatchObject({ pageSize: 20, sortType: 13, systemid: 21 })
  await app.tap('上一个')
  await expect.poll(() => app.sent('TaskList')).toHaveLength(3)
  expect(app.sent('TaskList').at(-1).pageSize).toBe(20)
})

test('a dealer has no tasks: the list is empty, and nothing is told as failed', async () => {
  const app = await openScreen('qepbill', {}, { role: 20 })
  await app.sees('暂无数据')
  expect(app.toasts).toEqual([])
})

test('without a role no tasks can be asked for: the month is not told to be empty, and can be loaded again', async () => {
  const app = await openScreen('qepbill', {}, { stored: { menutype: '' } })
  await app.says('请求失败')
  await app.sees('重新加载')
})
