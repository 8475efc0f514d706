import { computed } from 'vue'
import { type GrowingListOptions, useGrowingList } from '@/app/common/composables/useGrowingList'
import { useTimedLock } from '@/app/common/composables/useTimedLock'

/** The records of a tab, loaded all at once. Each `refresh`, even by opening the tab, disables the refresh button for a while. */
export function useTabRecords<Row>(options: Required<Pick<GrowingListOptions<Row>, 'load' | 'onReply'>>) {
  const list = useGrowingList<Row>({ ...options, endToast: 'withLastRows' })
  const { rows, isLoaded, hasFailed, pending } = list
  const isUpToDate = computed(() => isLoaded.value && !hasFailed.value && !pending.load)
  const lock = useTimedLock(10_000)

  /** The records that `refresh` has removed from the page. */
  let previousRows: Row[] = []
  async function load() {
    await list.load()
    // If the request fails, they come back: the user may be typing one of their tokens into a meter.
    if (hasFailed.value && !rows.value.length) rows.value = previousRows
  }

  return {
    ...list,
    /** The latest request has succeeded. Only then does an empty tab mean that there are no records. */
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
    /** Keeps showing the old records until the new ones arrive, unless a `refresh` has just removed them. */
    reloadInBackground: () => (pending.load ? load() : list.refresh()),
  }
}
