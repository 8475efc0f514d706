import { computed } from 'vue'
import { type GrowingListOptions, useGrowingList } from '@/app/common/composables/growingList'
import { useTimedLock } from '@/app/common/composables/timedLock'

/** Records behind a tab, all at once. Each opening of the tab reads them anew; after that the refresh button rests a while. */
export function useRecordTab<Row>(options: Required<Pick<GrowingListOptions<Row>, 'load' | 'answered'>>) {
  const list = useGrowingList<Row>({ ...options, end: 'with' })
  const { rows, loaded, failed, underWay } = list
  const known = computed(() => loaded.value && !failed.value && !underWay.load)
  const lock = useTimedLock(10_000)
  return {
    ...list,
    /** The service has told of the records on show, or that there are none. */
    known,
    none: computed(() => known.value && !rows.value.length),
    locked: lock.locked,
    async refresh() {
      lock.take()
      const before = rows.value
      rows.value = []
      await list.load()
      // Somebody may be keying in one of the tokens: they don't go with the connection.
      if (!known.value) rows.value = before
    },
    /** Reads them again in the place of those on show. */
    renew: list.refresh,
  }
}
