// Days of a lease, as forms show them ("2027-01-31"), and the moments that the service knows.
import { toTime } from '@/app/filters'
import type { RoomTime } from '@/app/records/room'

/** Empty where there is none: a lease has no day that isn't its own. */
export function dayOf(time?: RoomTime) {
  const day = toTime(time, 'yyyy-MM-dd')
  return /^\d{4}-/.test(day) ? day : ''
}

/** The same day in every time zone. */
export const momentOf = (day: string) => `${day} 08:00:00`
