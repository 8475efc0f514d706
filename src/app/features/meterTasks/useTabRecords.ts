import { computed } from 'vue'
import { type GrowingListOptions, useGrowingList } from '@/app/common/composables/useGrowingList'
import { useTimedLock } from '@/app/common/composables/useTimedLock'

/** Records behind a tab, all in one answer. After each `refresh`, also by opening the tab, the refresh button rests a while. */
export function useTabRecords<Row>(options: Required<Pick<GrowingListOptions<Row>, 'load' | 'onReply'>>) {
  const list = useGrowingList<Row>({ ...options, endToast: 'withLastRows' })
  const { rows, isLoaded, hasFailed, pending } = list
  const isUpToDate = computed(() => isLoaded.value && !hasFailed.value && !pending.load)
  const lock = useTimedLock(10_000)

  /** The records that a `refresh` has taken off the page. */
  let previousRows: Row[] = []
  async function load() {
    await list.load()
    // Without an answer they come back: the user may be keying one of their tokens into a meter.
    if (hasFailed.value && !rows.value.length) rows.value = previousRows
  }

  return {
    ...list,
    /** The latest request was answered. Only then does an empty tab mean that there are no records. */
    isUpToDate,
    isEmpty: computed(() => isUpToDate.value && !rows.value.length),
    isLocked: lock.isLocked,
    refresh() {
      // Opening the tab again doesn't extend a lock.
      lock.tryLock()
      if (!pending.load) previousRows = rows.value
      rows.value = []
      return load()
    },
    /** Loads the records again, and shows the former ones until they come; there are none while a `refresh` is under way. */
    reloadInBackground: () => (pending.load ? load() : list.refresh()),
  }
}
