import { useTimeoutFn } from '@vueuse/core'
import { ref } from 'vue'
import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import type { ListReply } from '@/app/store/call'
import { isDeepEqual } from '@/app/util/isDeepEqual'
import { withTotalCount, type RowsOptions, useRows } from './useRows'

export interface GrowingListOptions<Row> extends Pick<RowsOptions<Row>, 'stateKey' | 'mustBeCurrent' | 'onReply'> {
  load: (page: { pageNum: 1; pageSize: number }) => Promise<ListReply<Row> | undefined | null>
  firstSize?: number
  step?: number
  /** When a toast reports the end: while the last rows load, or if the user scrolls on after them, which loads all rows again. */
  endToast: 'withLastRows' | 'afterLastRows'
}

/** Keeps the objects of unchanged rows, so that Vue doesn't draw them again. */
const reuseUnchangedRows = <Row>(shownRows: Row[], newRows: Row[]) =>
  newRows.map((row, index) => (isDeepEqual(shownRows[index], row) ? shownRows[index]! : row))

/** Loads more rows as the user scrolls, always from the first one on: each reply replaces all rows. */
export function useGrowingList<Row>({
  load,
  firstSize = 10,
  step = 10,
  endToast,
  stateKey,
  mustBeCurrent,
  onReply,
}: GrowingListOptions<Row>) {
  const requestedCount = ref(firstSize)

  const list = useRows<Row>({
    stateKey,
    mustBeCurrent,
    requestedCount,
    onReply,
    merge: reuseUnchangedRows,
    async request(trigger) {
      stopDelay()
      if (trigger === 'more') {
        await new Promise<void>(resolve => startDelay(resolve))
        growRequestedCount()
      }
      // At the end of a short list, `requestedCount` equals its length. A refresh must ask for more, or it would miss new rows.
      const pageSize = trigger === 'more' ? requestedCount.value || firstSize : Math.max(requestedCount.value, firstSize)
      return withTotalCount(load({ pageNum: 1, pageSize }), pageSize)
    },
  })

  /** More rows are requested 800 ms after the loading sign has appeared. A refresh in the meantime replaces that request. */
  const { start: startDelay, stop: stopDelay } = useTimeoutFn((onEnd: () => void) => onEnd(), 800, { immediate: false })

  function growRequestedCount() {
    const shownCount = list.rows.value.length
    // 10 rows, whatever the `step`: users have always seen the toast then.
    const isAtEnd = list.total.value <= (endToast === 'withLastRows' ? shownCount + 10 : shownCount)
    if (isAtEnd) toast(lang('到底啦。。。'))
    if (endToast === 'withLastRows' || !isAtEnd) requestedCount.value = Math.min(shownCount + step, list.total.value)
  }

  return {
    ...list,
    requestedCount,
    loadMore() {
      if (!list.pending.more) void list.requestRows('more')
    },
  }
}

export type GrowingList<Row> = ReturnType<typeof useGrowingList<Row>>
