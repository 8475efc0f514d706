import { now } from '../world'

const minute = 60_000
export const hours = 60 * minute
export const days = 24 * hours

export const ago = (milliseconds: number) => new Date(now().getTime() - milliseconds)

/** A moment in this month, up to now, or in an earlier one. `part` is 0 at the start and 1 at the end. */
export function dateInMonth(monthsAgo: number, part: number) {
  const start = (months: number) => new Date(now().getFullYear(), now().getMonth() - months, 1).getTime()
  const end = monthsAgo ? start(monthsAgo - 1) : now().getTime()
  return new Date(start(monthsAgo) + (end - start(monthsAgo)) * part)
}
