import { computed, ref, watch } from 'vue'
import { getSelectedFullMonth } from '@/app/util/dates'
import { type ListReply, succeeded } from '@/app/store/call'
import { type SteppedPeriod, usePeriod } from './usePeriod'
import { type GrowingListOptions, useGrowingList } from './useGrowingList'

interface MonthListOptions<Row> extends Omit<GrowingListOptions<Row>, 'load' | 'endToast'> {
  /** Asks for the first rows of the month, which lasts from `starttime` to `endtime`. null: the request could not be made. */
  load: (query: { pageSize: number; starttime: string; endtime: string }) => Promise<ListReply<Row> | undefined | null>
  /** After a step to another month the list asks for as many rows as it had grown to; else for the first few again. */
  keepRowCount?: boolean
  /** The month that several lists share; else the list has one of its own. */
  period?: SteppedPeriod
}

/**
 * A growing list of one calendar month, beginning with the present one, and steps to the others. A reply for a month that
 * is no longer chosen changes nothing.
 */
export function useMonthList<Row>({
  load,
  keepRowCount,
  period = usePeriod(),
  firstSize = 10,
  onReply,
  ...options
}: MonthListOptions<Row>) {
  const { start, step } = period
  /** The month as it is titled: "2018-9". */
  const month = computed(() => `${start.value.getFullYear()}-${start.value.getMonth() + 1}`)
  /** The month that was asked for last, and the one that the rows belong to. */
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
    /** The rows belong to another month: those of the chosen one are on their way or didn't come. */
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
