import { ref } from 'vue'
import { type GrowingListOptions, useGrowingList } from '@/app/common/composables/growingList'
import { useTimedLock } from '@/app/common/composables/timedLock'
import { code } from '@/app/util/code'

/** Records behind a tab, all at once. Each opening of the tab reads them anew; after that the refresh button rests a while. */
export function useRecordTab<Row>({ load, answered }: Required<Pick<GrowingListOptions<Row>, 'load' | 'answered'>>) {
  const none = ref(false)
  const list = useGrowingList<Row>({
    load,
    end: 'with',
    answered(reply, occasion) {
      none.value = code(reply?.success) === 1 && !reply?.listitem?.length
      answered(reply, occasion)
    },
  })
  const lock = useTimedLock(10_000)
  return {
    ...list,
    /** The meter is known to have no records. */
    none,
    locked: lock.locked,
    refresh() {
      lock.take()
      none.value = false
      list.rows.value = []
      return list.load()
    },
    /** Reads them again in the place of those on show. */
    renew: list.refresh,
  }
}
