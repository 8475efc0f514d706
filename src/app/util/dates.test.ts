import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { formatDate, getFullMonth, getSelectedFullDay, getSelectedFullMonth, getYesterDay } from './dates'
import { isSystemMaintenanceTime } from './maintenance'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2021, 0, 1, 15, 4, 5) }))
afterEach(() => void vi.useRealTimers())

test.each([
  [new Date(2026, 4, 4, 15, 7, 9), undefined, '2026-05-04 15:07:09'],
  ['2026-05-04 15:07:09', 'yyyy/MM/dd hh:mm', '2026/05/04 15:07'],
  ['Dec 22, 2026 01:00:00 PM', undefined, '2026-12-22 13:00:00'],
  [new Date(2026, 11, 4), 'YYYY-MM-DD', '-12-'],
  [new Date(2026, 11, 4), 'yyyyMMdd', ''],
  ['no date', undefined, '2021-01-01 15:04:05'],
  [undefined, undefined, '2021-01-01 15:04:05'],
  [{}, undefined, '2021-01-01 15:04:05'],
])('formats %s with the pattern %s', (date, pattern, text) => expect(formatDate(date, pattern)).toBe(text))

test('returns days and months from their first to their last second, also at the ends of a year', () => {
  expect(getFullMonth()).toEqual(['2021-01-01 00:00:00', '2021-01-31 23:59:59'])
  expect(getYesterDay()).toEqual(['2020-12-31 00:00:00', '2020-12-31 23:59:59'])
  expect(getSelectedFullDay(0)).toEqual(getYesterDay())
  expect(getSelectedFullMonth(2020, 1)).toEqual(['2020-02-01 00:00:00', '2020-02-29 23:59:59'])
  expect(getSelectedFullMonth(2020, 12)).toEqual(getFullMonth())
})

test.each([
  [23, 58, 59, false],
  [23, 59, 0, true],
  [0, 1, 59, true],
  [0, 2, 0, false],
  [12, 0, 0, false],
])('reports maintenance at %i:%i:%i as %s', (hour, minute, second, closed) =>
  expect(isSystemMaintenanceTime(new Date(2021, 0, 1, hour, minute, second))).toBe(closed),
)
