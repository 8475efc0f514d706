import { computed } from 'vue'
import { type GrowingListOptions, useGrowingList } from '@/app/common/composables/growingList'
import { useTimedLock } from '@/app/common/composables/timedLock'

/** Records behind a tab, all in one answer. After each `refresh`, also by opening the tab, the refresh button rests a while. */
export function useRecordTab<Row>(options: Required<Pick<GrowingListOptions<Row>, 'load' | 'answered'>>) {
  const list = useGrowingList<Row>({ ...options, end: 'with' })
  const { rows, loaded, failed, underWay } = list
  const known = computed(() => loaded.value && !failed.value && !underWay.load)
  const lock = useTimedLock(10_000)

  /** The records that a `refresh` has taken off the page. */
  let former: Row[] = []
  async function load() {
    await list.load()
    // Without an answer they come back: the user may be keying one of their tokens into a meter.
    if (failed.value && !rows.value.length) rows.value = former
  }

  return {
    ...list,
    /** The latest request was answered. Only then does an empty tab mean that there are no records. */
    known,
    none: computed(() => known.value && !rows.value.length),
    locked: lock.locked,
    refresh() {
      lock.take()
      if (!underWay.load) former = rows.value
      rows.value = []
      return load()
    },
    /** Loads the records again, and shows the former ones until they come; there are none while a `refresh` is under way. */
    renew: () => (underWay.load ? load() : list.refresh()),
  }
}
