// The service's dates are texts in the phone's time zone.

const pad = (value: number) => String(value).padStart(2, '0')

const parts: Record<string, (date: Date) => string> = {
  yyyy: date => String(date.getFullYear()),
  MM: date => pad(date.getMonth() + 1),
  dd: date => pad(date.getDate()),
  hh: date => pad(date.getHours()),
  mm: date => pad(date.getMinutes()),
  ss: date => pad(date.getSeconds()),
}

/**
 * Replaces yyyy, MM, dd, hh, mm and ss, and drops all other runs of letters: "yyyyMMdd" gives "". Formats the current time if
 * `date` is unreadable.
 */
export function formatDate(date?: unknown, pattern = 'yyyy-MM-dd hh:mm:ss'): string {
  const parsed = typeof date === 'number' || typeof date === 'string' ? parseDate(date) : date
  const validDate = parsed instanceof Date && !Number.isNaN(parsed.getTime()) ? parsed : new Date()
  return pattern.replace(/[A-Za-z]+/g, run => parts[run]?.(validDate) ?? '')
}

/**
 * Not every web view reads "2026-05-04 10:00:00", but all do with a "T". "May 4, 2026 10:00 AM" needs no change. Milliseconds may
 * come as text, too.
 */
export function parseDate(date: number | string) {
  if (typeof date === 'number' || /^\d{12,}$/.test(date)) return new Date(Number(date))
  return new Date(date.trim().replace(/^(\d{4}-\d\d-\d\d) /, '$1T'))
}

/** A day without a time means midnight on the phone. `new Date` would take it for midnight in UTC. */
export const parseServiceTime = (time: number | string) =>
  parseDate(/^\d{4}-\d\d-\d\d$/.test(String(time)) ? `${time} 00:00:00` : time)

export type DateRange = [start: string, end: string]

/** Days and months may be out of range: day 0 is the last day of the previous month. */
const daysRange = (year: number, month: number, from: number, to: number, toMonth = month): DateRange => [
  formatDate(new Date(year, month, from)),
  formatDate(new Date(year, toMonth, to, 23, 59, 59)),
]

/** `month` starts at 0. */
export const getSelectedFullMonth = (year: number, month: number) => daysRange(year, month, 1, 0, month + 1)

export const getFullMonth = () => {
  const now = new Date()
  return getSelectedFullMonth(now.getFullYear(), now.getMonth())
}

/** A day of the month that `now` lies in. */
export const getSelectedFullDay = (day: number, now = new Date()) => daysRange(now.getFullYear(), now.getMonth(), day, day)

export const getFullDay = () => getSelectedFullDay(new Date().getDate())
export const getYesterDay = () => getSelectedFullDay(new Date().getDate() - 1)
