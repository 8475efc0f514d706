// Converts between the days in forms ("2027-01-31") and the service's times.
import { formatTime } from '@/app/filters'
import type { ServiceTime } from '@/app/records/common'

/** Empty if the time is missing or can't be read: a form must not propose another day. */
export function dayOf(time?: ServiceTime) {
  const day = formatTime(time, 'yyyy-MM-dd')
  return /^\d{4}-/.test(day) ? day : ''
}

/** 08:00 in China is midnight in UTC. As text, it stays on that day in any time zone of the phone. */
export const toServiceTime = (day: string) => `${day} 08:00:00`
