import { computed, ref } from 'vue'

export type PeriodUnit = 'day' | 'month' | 'year'

/** The start of the day, month or year that lies `by` periods after that of `date`. */
export function startOf(date: Date, unit: PeriodUnit, by = 0): Date {
  const [year, month, day] = [date.getFullYear(), date.getMonth(), date.getDate()]
  if (unit === 'day') return new Date(year, month, day + by)
  return unit === 'month' ? new Date(year, month + by, 1) : new Date(year + by, 0, 1)
}

/** By months, keeps the day or takes the last one of a shorter month. By years, 29 February becomes 1 March. */
export function shiftDate(date: Date, unit: PeriodUnit, by: number): Date {
  const [year, month, day] = [date.getFullYear(), date.getMonth(), date.getDate()]
  if (unit === 'day') return new Date(year, month, day + by)
  if (unit === 'year') return new Date(year + by, month, day)
  const last = new Date(year, month + by + 1, 0).getDate()
  return new Date(year, month + by, Math.min(day, last))
}

/** A day, month or year that the user steps through, at first the current one. When `unit` changes, the date stays. */
export function usePeriod(unit: () => PeriodUnit = () => 'month', shift = shiftDate) {
  const date = ref(new Date())
  return {
    start: computed(() => startOf(date.value, unit())),
    nextStart: computed(() => startOf(date.value, unit(), 1)),
    step: (by: 1 | -1) => void (date.value = shift(date.value, unit(), by)),
  }
}

export type SteppedPeriod = ReturnType<typeof usePeriod>
