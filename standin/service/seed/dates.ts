import { now } from '../world'

const minute = 60_000
export const hours = 60 * minute
export const days = 24 * hours

export const ago = (milliseconds: number) => new Date(now().getTime() - milliseconds)

/** A moment in the month so far, or in an earlier month: `part` goes from 0, its start, to 1. */
export function dateInMonth(monthsAgo: number, part: number) {
  const start = (months: number) => new Date(now().getFullYear(), now().getMonth() - months, 1).getTime()
  const end = monthsAgo ? start(monthsAgo - 1) : now().getTime()
  return new Date(start(monthsAgo) + (end - start(monthsAgo)) * part)
}
