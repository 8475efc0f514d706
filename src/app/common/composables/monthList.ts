import { computed, ref, watch } from 'vue'
import { getSelectedFullMonth } from '@/app/util/dates'
import { type ListReply, succeeded } from '@/app/store/call'
import { type SteppedPeriod, usePeriod } from './calendar'
import { type GrowingListOptions, useGrowingList } from './growingList'

interface MonthListOptions<Row> extends Omit<GrowingListOptions<Row>, 'load' | 'end'> {
  /** Asks for the first rows of the month, which lasts from `starttime` to `endtime`. null: the request could not be made. */
  load: (query: { pageSize: number; starttime: string; endtime: string }) => Promise<ListReply<Row> | undefined | null>
  /** After a step to another month the list asks for as many rows as it had grown to; else for the first few again. */
  staysGrown?: boolean
  /** The month that several lists share; else the list has one of its own. */
  period?: SteppedPeriod
}

/**
 * A growing list of one calendar month, beginning with the present one, and steps to the others. A reply for a month that
 * is no longer chosen changes nothing.
 */
export function useMonthList<Row>({
  load,
  staysGrown,
  period = usePeriod(),
  firstSize = 10,
  answered,
  ...options
}: MonthListOptions<Row>) {
  const { start, step } = period
  /** The month as it is titled: "2018-9". */
  const month = computed(() => `${start.value.getFullYear()}-${start.value.getMonth() + 1}`)
  /** The month that was asked for last, and the one that the rows belong to. */
  let asked = ''
  const shown = ref('')

  const list = useGrowingList<Row>({
    ...options,
    firstSize,
    end: 'with',
    load: ({ pageSize }) => {
      asked = month.value
      const [starttime, endtime] = getSelectedFullMonth(start.value.getFullYear(), start.value.getMonth())
      return load({ pageSize, starttime, endtime })
    },
    answered(reply, occasion) {
      if (succeeded(reply)) shown.value = asked
      answered?.(reply, occasion)
    },
  })

  if (!staysGrown) watch(month, () => (list.size.value = firstSize), { flush: 'sync' })

  return {
    ...list,
    month,
    /** The rows belong to another month: those of the chosen one are on their way or didn't come. */
    stale: computed(() => shown.value !== month.value),
    step(by: 1 | -1) {
      step(by)
      return list.load()
    },
    forget() {
      list.rows.value = []
      shown.value = ''
    },
  }
}

export type MonthList<Row> = ReturnType<typeof useMonthList<Row>>
