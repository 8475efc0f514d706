/*
 * Opens the analysis page on a fixed date and checks which periods it requests, for which role,
 * and what it then shows. The requests are read back from what the app sent to ZorvEnergyConsume,
 * so repeats count as well. Each test sets the date before it opens a screen, because the first
 * period follows from it: on 15 March, the 14th is requested.
 */
import { expect, test, vi } from 'vitest'
import { go } from '@/app/router'
import { openScreen, type TestApp } from '../../../../tests/openScreen'
import { stopClockDuring } from '../../../../tests/timing'

/**
 * Keyed by the datatype of a request.
 */
const periodNames: Record<number, string> = { 2: 'day', 3: 'month' }

/** An analysis that is shown was requested twice: the service takes two seconds, and is asked again after three. */
const requestedPeriods = (app: TestApp) =>
  app.sent('ZorvEnergyConsume').map(({ datatype, querytime }) => `${periodNames[datatype]} ${querytime}`)

/**
 * Number makes 22 and '22' equal, so a result of [22] means that no request went out for another
 * role.
 */
const requestingRoles = (app: TestApp) => [...new Set(app.sent('ZorvEnergyConsume').map(({ systemid }) => Number(systemid)))]

test('shows tenants a past or current day or month, and does not repeat a query that another one replaces', async () => {
  vi.setSystemTime(new Date(2027, 2, 15, 12))
  const app = await openScreen('entrance', {}, { role: 22 })
  await app.tap(/^用电智能分析/)
  await stopClockDuring(async () => {
    await expect.poll(() => requestedPeriods(app)).toEqual(['day 2027-03-14'])
    // Today can't be analysed yet: this tap sends nothing, and only the 3rd brings the count to
    // two.
    await app.tap('15')
    await app.tap('3')
    await expect.poll(() => requestedPeriods(app)).toHaveLength(2)
  })
  await app.advanceTime(3000)
  await app.expectText('总用电量')
  // The 14th was requested once and never again, as the 3rd replaced it before its pause was over.
  expect(requestedPeriods(app).slice(1)).toEqual(['day 2027-03-03', 'day 2027-03-03'])

  await app.tap('日汇总')
  await app.expectNoText('总用电量')
  // April is still to come on 15 March, so no request for it appears in the list below.
  await app.tap('4')
  await app.tap('2')
  await app.advanceTime(3000)
  await app.expectText('每月用电建议')
  await app.expectText('最高日')
  // The current month is requested with today's date, a past one with its first day. March appears
  // once because February replaced it.
  expect(requestedPeriods(app).slice(3)).toEqual(['month 2027-03-15', 'month 2027-02-01', 'month 2027-02-01'])
  expect(requestingRoles(app)).toEqual([22])
})

test('after midnight, still offers the days of the month that is shown', async () => {
  vi.setSystemTime(new Date(2027, 0, 31, 23, 59))
  const app = await openScreen('analysis', {}, { role: 22 })
  await app.expectText('日汇总')
  // The page was opened in January, so 30 must still mean 30 January.
  vi.setSystemTime(new Date(2027, 1, 1, 0, 1))
  await app.tap('30')
  await expect.poll(() => requestedPeriods(app).at(-1)).toBe('day 2027-01-30')
})

test('shows landlords only yesterday, and requests nothing after they have left', async () => {
  vi.setSystemTime(new Date(2027, 0, 1, 12))
  const app = await openScreen('analysis')
  await expect.poll(() => requestedPeriods(app)).toEqual(['day 2026-12-31'])
  await app.expectNoText('日汇总')
  await app.expectNoText('15')
  await go('/entrance')
  // Longer than the two seconds of the service and the pause of three together, so a second
  // request would have shown by now.
  await app.advanceTime(6000)
  expect(requestedPeriods(app)).toHaveLength(1)
  expect(requestingRoles(app)).toEqual([21])
})

test('offers to load a failed analysis again', async () => {
  vi.setSystemTime(new Date(2027, 0, 1, 12))
  const app = await openScreen('entrance')
  app.stub('ZorvEnergyConsume', null)
  await app.tap(/^用电智能分析/)
  await app.expectToast('获取数据异常!')
  app.unstub('ZorvEnergyConsume')
  await app.tap('重新加载')
  await app.advanceTime(3000)
  await app.expectText('总用电量')
  await app.expectNoText('重新加载')
  // Index 0 is the request that failed; index 1 is the first after the reload, for the same day.
  expect(requestedPeriods(app)[1]).toBe('day 2026-12-31')
})
