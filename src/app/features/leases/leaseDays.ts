// Days of a lease, as forms show them ("2027-01-31"), and the moments that the service knows.
import { formatTime } from '@/app/filters'
import type { RoomTime } from '@/app/records/room'

/** Empty if there is no day, or none that can be read: a form must not propose another one. */
export function dayOf(time?: RoomTime) {
  const day = formatTime(time, 'yyyy-MM-dd')
  return /^\d{4}-/.test(day) ? day : ''
}

/** A text, so that the phone's time zone can't turn it into another day. */
export const toRoomTime = (day: string) => `${day} 08:00:00`
