import { useTimeoutFn } from '@vueuse/core'
import { ref } from 'vue'
import { toast } from '@/app/toast'
import { toastRefusal, type RefusalTexts } from '@/app/errmsg'
import { lang } from '@/app/i18n/global'
import { type ListReply, succeeded } from '@/app/store/call'
import { isDeepEqual } from '@/app/util/isDeepEqual'
import { withTotalCount, type LoadTrigger, type RowsOptions, useRows } from './useRows'

export type { LoadTrigger } from './useRows'

export interface GrowingListOptions<Row> extends Pick<RowsOptions<Row>, 'cacheKey' | 'waitsForChanges' | 'onReply'> {
  /**
   * Asks for the first rows. null: the request could not be made, say because the role isn't known. There is no toast then, but
   * a list without rows offers to load again.
   */
  load: (page: { pageNum: 1; pageSize: number }) => Promise<ListReply<Row> | undefined | null>
  firstSize?: number
  /** How many rows more each time. */
  step?: number
  /**
   * When the user hears that the end is reached. `withLastRows`: while they load. `onNextPull`: only at the next pull, which loads the
   * same rows once more.
   */
  endToast: 'withLastRows' | 'onNextPull'
}

/** Rows that haven't changed stay the same objects, so that Vue doesn't draw them again. */
const reuseUnchangedRows = <Row>(shownRows: Row[], newRows: Row[]) =>
  newRows.map((row, index) => (isDeepEqual(shownRows[index], row) ? shownRows[index]! : row))

/** A list that grows as the user scrolls: it always asks from the first row on, each time for more. A reply replaces all rows. */
export function useGrowingList<Row>({
  load,
  firstSize = 10,
  step = 10,
  endToast,
  cacheKey,
  waitsForChanges,
  onReply,
}: GrowingListOptions<Row>) {
  const requestedCount = ref(firstSize)

  const list = useRows<Row>({
    cacheKey,
    waitsForChanges,
    requestedCount,
    onReply,
    merge: reuseUnchangedRows,
    async request(trigger) {
      stopGrowing()
      if (trigger === 'more') await growSoon()
      // The end of a short list has set `requestedCount` to its few rows: a refresh asks for more, so that new rows come, too.
      const pageSize = trigger === 'more' ? requestedCount.value || firstSize : Math.max(requestedCount.value, firstSize)
      return withTotalCount(load({ pageNum: 1, pageSize }), pageSize)
    },
  })

  /** Waits before the list grows; a refresh in that time takes the place of the growing. */
  const growSoon = () => new Promise<void>(resolve => startGrowing(resolve))
  const { start: startGrowing, stop: stopGrowing } = useTimeoutFn(
    (onGrown: () => void) => {
      const shownCount = list.rows.value.length
      const isAtEnd = list.total.value <= (endToast === 'withLastRows' ? shownCount + 10 : shownCount)
      if (isAtEnd) toast(lang('到底啦。。。'))
      if (endToast === 'withLastRows' || !isAtEnd) requestedCount.value = Math.min(shownCount + step, list.total.value)
      onGrown()
    },
    800,
    { immediate: false },
  )

  return {
    ...list,
    /** How many rows the next request asks for. */
    requestedCount,
    loadMore: () => void (list.pending.more || list.requestRows('more')),
  }
}

export type GrowingList<Row> = ReturnType<typeof useGrowingList<Row>>

/**
 * What most lists say: a refusal its reason; a pull down also whether it worked; and nothing when a list that was opened
 * or scrolled got no answer.
 */
export function toastListReply(reply: ListReply<unknown> | undefined, trigger: LoadTrigger, texts?: RefusalTexts) {
  const ok = succeeded(reply)
  if (trigger === 'refresh') toast(lang(ok ? '刷新成功' : '刷新失败'))
  if (!ok) toastRefusal(reply, texts)
}
