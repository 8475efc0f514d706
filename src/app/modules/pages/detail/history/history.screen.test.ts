import { expect, test, vi } from 'vitest'
import { openScreen } from '../../../../../../tests/openScreen'

test('shows the consumption of a day, month or year, and steps to the previous one', async () => {
  vi.setSystemTime(new Date(2027, 2, 31, 12))
  const app = await openScreen('history', { pointid: 1046 })
  await app.expectText('11:00:00')
  const latestRequest = () => app.sent('getPointEnergyList').at(-1)
  expect(latestRequest()).toEqual({
    datatype: 1,
    starttime: '2027-03-31 00:00:00',
    endtime: '2027-04-1 00:00:00',
    searchType: 0,
    sortType: 1,
    searchValue: '',
    pageSize: 31,
    pageNum: 1,
    pointid: 1046,
    systemid: 21,
  })

  await app.tap('月')
  await app.expectText('2027-03-30')
  await app.tap('上一个')
  await app.expectText('2027-02')
  await app.expectText('2027-02-28')
  expect(latestRequest()).toMatchObject({ datatype: 2, starttime: '2027-02-01 00:00:00', endtime: '2027-3-01 00:00:00' })
  await app.tap('年')
  await app.expectText('2027')
  await expect.poll(latestRequest).toMatchObject({ datatype: 3, endtime: '2028-01-01 00:00:00' })
})

test('ignores taps while another day loads, and keeps the old figures if it fails to load', async () => {
  vi.setSystemTime(new Date(2027, 2, 31, 12))
  const app = await openScreen('history', { pointid: 1046 }, { role: 22 })
  await app.expectText('11:00:00')
  const releaseReplies = app.holdReplies('PointEnergyList')
  app.stub('PointEnergyList', { success: 0, errmsg: 'Odd' })
  await app.tap('上一个')
  await app.expectText('2027-03-30')
  document.querySelector<HTMLElement>('[aria-label="上一个"]')!.click()
  releaseReplies()
  await app.expectToast('Odd')
  await app.expectText('数据加载失败')
  await app.expectText('2027-03-30')
  await app.expectText('11:00:00')
  expect(app.sent('PointEnergyList')).toHaveLength(2)
})

test('lets the user go back while figures are loading', async () => {
  vi.setSystemTime(new Date(2027, 2, 31, 12))
  const app = await openScreen('detail', { pointid: 1046 })
  await app.tap('历 史')
  await app.expectText('01:00:00')
  app.holdReplies('getPointEnergyList')
  await app.tap('上一个')
  await app.expectText('2027-03-30')
  await app.tap('返回')
  await app.expectPath('/detail1046')
})
