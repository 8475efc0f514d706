import { reactive } from 'vue'
import { getFullMonth } from '@/app/util/dates'

export interface PeriodItem {
  /** Day of the month, or month of the year, from 1. */
  id: number
  name: number
  checked: boolean
}

const createItems = (count: number): PeriodItem[] =>
  Array.from({ length: count }, (_, index) => ({ id: index + 1, name: index + 1, checked: false }))

/** `id` 0 marks none. */
export function mark(items: PeriodItem[], id: number) {
  for (const item of items) item.checked = item.id === id
}

/** `today` and `month` don't change at midnight while the page is open. */
export function usePeriodItems() {
  const now = new Date()
  const [today, month] = [now.getDate(), now.getMonth() + 1]
  const days = reactive(createItems(Number(getFullMonth()[1].slice(8, 10))))
  const months = reactive(createItems(12))
  mark(months, month)
  return { today, month, days, months }
}
