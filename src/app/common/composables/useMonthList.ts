import { computed, ref, watch } from 'vue'
import { getSelectedFullMonth } from '@/app/util/dates'
import { type ListReply, succeeded } from '@/app/store/call'
import { type SteppedPeriod, usePeriod } from './usePeriod'
import { type GrowingListOptions, useGrowingList } from './useGrowingList'

interface MonthListOptions<Row> extends Omit<GrowingListOptions<Row>, 'load' | 'endToast'> {
  load: (query: { pageSize: number; starttime: string; endtime: string }) => Promise<ListReply<Row> | undefined | null>
  /** Loads as many rows as before when the user goes to another month. By default, the list starts with the first few again. */
  keepRowCount?: boolean
  /** For lists that share a month. */
  period?: SteppedPeriod
}

export function useMonthList<Row>({
  load,
  keepRowCount,
  period = usePeriod(),
  firstSize = 10,
  onReply,
  ...options
}: MonthListOptions<Row>) {
  const { start, step } = period
  /** For the title: "2018-9". */
  const month = computed(() => `${start.value.getFullYear()}-${start.value.getMonth() + 1}`)
  let requestedMonth = ''
  const shownMonth = ref('')

  const list = useGrowingList<Row>({
    ...options,
    firstSize,
    endToast: 'withLastRows',
    load: ({ pageSize }) => {
      requestedMonth = month.value
      const [starttime, endtime] = getSelectedFullMonth(start.value.getFullYear(), start.value.getMonth())
      return load({ pageSize, starttime, endtime })
    },
    onReply(reply, trigger) {
      if (succeeded(reply)) shownMonth.value = requestedMonth
      onReply?.(reply, trigger)
    },
  })

  if (!keepRowCount) watch(month, () => (list.requestedCount.value = firstSize), { flush: 'sync' })

  return {
    ...list,
    month,
    /** The rows belong to another month: those of the chosen one are still loading, or have failed to load. */
    isStale: computed(() => shownMonth.value !== month.value),
    step(by: 1 | -1) {
      step(by)
      return list.load()
    },
    clear() {
      list.rows.value = []
      shownMonth.value = ''
    },
  }
}

export type MonthList<Row> = ReturnType<typeof useMonthList<Row>>
