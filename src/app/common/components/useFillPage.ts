import { type MaybeComputedElementRef, useResizeObserver } from '@vueuse/core'
import { type ShallowRef, watch } from 'vue'
import type { RowList } from '@/app/common/composables/useRows'
import { waitTwoFrames } from '@/app/util/waitTwoFrames'

/**
 * Loads more rows if the user can't scroll for them: all rows fit on the page, or the user has come back to the end of a list that
 * has grown since.
 */
export function useFillPage<Row>(
  list: RowList<Row>,
  scroller: Readonly<ShallowRef<HTMLElement | null>>,
  content: MaybeComputedElementRef,
) {
  /** If a request brings no new rows, it isn't repeated. */
  let rowCountAtRequest = 0
  watch(
    () => list.pending.load,
    () => (rowCountAtRequest = 0),
  )

  function fillPage() {
    // `loadMore` would replace the pending request.
    if (Object.values(list.pending).some(Boolean)) return
    const { scrollTop = 0, clientHeight = 0, scrollHeight = 0 } = scroller.value ?? {}
    const canScrollDown = scrollHeight > scrollTop + clientHeight + 10
    const rowCount = list.rows.value.length
    if (!clientHeight || canScrollDown || rowCount === rowCountAtRequest || rowCount >= list.total.value) return
    rowCountAtRequest = rowCount
    list.loadMore()
  }

  /** Rows get their real height only when drawn. */
  const fillPageOnceDrawn = () => waitTwoFrames().then(fillPage)
  watch(list.rows, fillPageOnceDrawn, { flush: 'post' })
  useResizeObserver(content, fillPageOnceDrawn)
}
