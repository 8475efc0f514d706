import { expect, test } from 'vitest'
import { formatDate } from '@/app/util/dates'
import { type PeriodUnit, startOf, shiftDate } from './usePeriod'

const day = (date: Date) => formatDate(date, 'yyyy-MM-dd')
const toDate = (text: string) => new Date(`${text}T15:30:00`)

test.each<[string, PeriodUnit, number, string]>([
  ['2018-06-30', 'day', 1, '2018-07-01'],
  ['2019-01-01', 'day', -1, '2018-12-31'],
  ['2024-03-31', 'month', -1, '2024-02-29'],
  ['2023-01-31', 'month', 1, '2023-02-28'],
  ['2018-12-15', 'month', 1, '2019-01-15'],
  ['2024-02-29', 'year', 1, '2025-03-01'],
  ['2024-05-31', 'year', -1, '2023-05-31'],
])('moves %s by one %s (%i) to %s', (from, unit, by, to) => expect(day(shiftDate(toDate(from), unit, by))).toBe(to))

test.each<[PeriodUnit, string, string]>([
  ['day', '2018-12-31', '2019-01-01'],
  ['month', '2018-12-01', '2019-01-01'],
  ['year', '2018-01-01', '2019-01-01'],
])('finds the %s of 31 December 2018, from %s to %s', (unit, start, next) =>
  expect([startOf(toDate('2018-12-31'), unit), startOf(toDate('2018-12-31'), unit, 1)].map(date => formatDate(date))).toEqual([
    `${start} 00:00:00`,
    `${next} 00:00:00`,
  ]),
)
