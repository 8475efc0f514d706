import { computed, ref } from 'vue'

export type PeriodUnit = 'day' | 'month' | 'year'

/** The first moment of the day, month or year that lies `by` periods from the one of `date`. */
export function startOf(date: Date, unit: PeriodUnit, by = 0): Date {
  const [year, month, day] = [date.getFullYear(), date.getMonth(), date.getDate()]
  if (unit === 'day') return new Date(year, month, day + by)
  return unit === 'month' ? new Date(year, month + by, 1) : new Date(year + by, 0, 1)
}

/** The same day some months or years away: the last of a shorter month, and 1 March in a year without a 29 February. */
export function shiftDate(date: Date, unit: PeriodUnit, by: number): Date {
  const [year, month, day] = [date.getFullYear(), date.getMonth(), date.getDate()]
  if (unit === 'day') return new Date(year, month, day + by)
  if (unit === 'year') return new Date(year + by, month, day)
  const last = new Date(year, month + by + 1, 0).getDate()
  return new Date(year, month + by, Math.min(day, last))
}

/** A day, month or year that the user steps through, beginning with the present one. When `unit` changes, the day stays. */
export function usePeriod(unit: () => PeriodUnit = () => 'month', shift = shiftDate) {
  const date = ref(new Date())
  return {
    start: computed(() => startOf(date.value, unit())),
    /** The first moment that no longer belongs to it. */
    nextStart: computed(() => startOf(date.value, unit(), 1)),
    step: (by: 1 | -1) => void (date.value = shift(date.value, unit(), by)),
  }
}

export type SteppedPeriod = ReturnType<typeof usePeriod>
