import { computed, ref } from 'vue'

export type PeriodUnit = 'day' | 'month' | 'year'

/** The first moment of the day, month or year that lies `by` periods from the one of `date`. */
export function stepped(date: Date, unit: PeriodUnit, by: number): Date {
  const [year, month, day] = [date.getFullYear(), date.getMonth(), date.getDate()]
  if (unit === 'day') return new Date(year, month, day + by)
  return unit === 'month' ? new Date(year, month + by, 1) : new Date(year + by, 0, 1)
}

/** A day, month or year that the user steps through, beginning with the present one. */
export function usePeriod(unit: () => PeriodUnit = () => 'month') {
  const at = ref(new Date())
  return {
    start: computed(() => stepped(at.value, unit(), 0)),
    /** The first moment that no longer belongs to it. */
    next: computed(() => stepped(at.value, unit(), 1)),
    step: (by: 1 | -1) => void (at.value = stepped(at.value, unit(), by)),
    reset: () => void (at.value = new Date()),
  }
}
