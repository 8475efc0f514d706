/*
 * Pins down the exact strings that the two history configs send for a period, and the labels of
 * the chart's axis. Dates go through `startOf` first, so the ranges are tested with real period
 * starts.
 */
import { expect, test } from 'vitest'
import { type PeriodUnit, startOf } from '@/app/common/composables/usePeriod'
import { energyHistory, axisLabel, waterHistory } from './energyHistoryConfigs'

test.each<[PeriodUnit, string, string, string]>([
  ['day', '2018-06-05', '2018-06-5', '2018-06-6'],
  ['day', '2018-06-30', '2018-06-30', '2018-07-1'],
  ['day', '2018-12-31', '2018-12-31', '2019-01-1'],
  ['month', '2018-05-31', '2018-05-01', '2018-6-01'],
  ['month', '2018-09-10', '2018-09-01', '2018-10-01'],
  ['month', '2018-12-10', '2018-12-01', '2019-01-01'],
  ['year', '2018-06-05', '2018-01-01', '2019-01-01'],
])('requests the %s of %s from %s to %s', (unit, day, from, to) => {
  // Without a zone suffix this is noon in local time, so the day is the same in every time zone
  // where the test runs.
  const date = new Date(`${day}T12:00:00`)
  const range = energyHistory.range(unit, startOf(date, unit), startOf(date, unit, 1))
  expect(range).toEqual([`${from} 00:00:00`, `${to} 00:00:00`])
})

// In a leap year the month must end on the 29th: 1 March 00:00:00 less one second.
test.each<[PeriodUnit, string, string]>([
  ['day', '2024-02-29 00:00:00', '2024-02-29 23:59:59'],
  ['month', '2024-02-01 00:00:00', '2024-02-29 23:59:59'],
  ['year', '2024-01-01 00:00:00', '2024-12-31 23:59:59'],
])('requests the %s of a water meter from %s to %s', (unit, ...range) => {
  const date = new Date(2024, 1, 29, 12)
  expect(waterHistory.range(unit, startOf(date, unit), startOf(date, unit, 1))).toEqual(range)
})

test('labels a point of the chart with its hour, day or month', () => {
  const units: PeriodUnit[] = ['day', 'month', 'year']
  // `Number` drops the leading zero: "05" becomes "5", and midnight "00" becomes "0".
  expect(units.map(unit => axisLabel('2018-06-05 00:00:00', unit))).toEqual(['0', '5', '6'])
})
