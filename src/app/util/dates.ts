// Dates as the service wants them: texts in the phone's time zone.

const pad = (value: number) => String(value).padStart(2, '0')

const parts: Record<string, (date: Date) => string> = {
  yyyy: date => String(date.getFullYear()),
  MM: date => pad(date.getMonth() + 1),
  dd: date => pad(date.getDate()),
  hh: date => pad(date.getHours()),
  mm: date => pad(date.getMinutes()),
  ss: date => pad(date.getSeconds()),
}

/** Every run of letters in the pattern is one part (yyyy MM dd hh mm ss); an unknown run vanishes. No readable date: now. */
export function formatDate(date?: unknown, pattern = 'yyyy-MM-dd hh:mm:ss'): string {
  const parsed = date instanceof Date ? date : typeof date === 'number' || typeof date === 'string' ? parseDate(date) : new Date()
  const validDate = Number.isNaN(parsed.getTime()) ? new Date() : parsed
  return pattern.replace(/[A-Za-z]+/g, run => parts[run]?.(validDate) ?? '')
}

/**
 * Not every web view reads "2026-05-04 10:00:00"; with a "T" all do. Others ("May 4, 2026 10:00 AM") stay as they are. Milliseconds
 * may come as a text, too.
 */
export function parseDate(date: number | string) {
  if (typeof date === 'number' || /^\d{12,}$/.test(date)) return new Date(Number(date))
  return new Date(date.trim().replace(/^(\d{4}-\d\d-\d\d) /, '$1T'))
}

/** A time of a record. A day alone is that day wherever the phone is, not midnight in Greenwich. */
export const parseServiceTime = (time: number | string) =>
  parseDate(/^\d{4}-\d\d-\d\d$/.test(String(time)) ? `${time} 00:00:00` : time)

export type DateRange = [start: string, end: string]

/** From the first second of one day to the last second of another. Days and months run over as the calendar does. */
const daysRange = (year: number, month: number, from: number, to: number, toMonth = month): DateRange => [
  formatDate(new Date(year, month, from)),
  formatDate(new Date(year, toMonth, to, 23, 59, 59)),
]

/** Months count from 0. */
export const getSelectedFullMonth = (year: number, month: number) => daysRange(year, month, 1, 0, month + 1)

export const getFullMonth = () => {
  const now = new Date()
  return getSelectedFullMonth(now.getFullYear(), now.getMonth())
}

/** A day of the month that `now` lies in. */
export const getSelectedFullDay = (day: number, now = new Date()) => daysRange(now.getFullYear(), now.getMonth(), day, day)

export const getFullDay = () => getSelectedFullDay(new Date().getDate())
export const getYesterDay = () => getSelectedFullDay(new Date().getDate() - 1)
