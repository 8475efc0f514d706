import { type ComponentPublicInstance, nextTick, ref, type ShallowRef, watch } from 'vue'
import type { RowList } from '@/app/common/composables/useRows'
import { waitTwoFrames } from '@/app/util/waitTwoFrames'

/**
 * Loads more rows when the user scrolls to the end: once, until they scroll away or more rows come. After a reply without new rows,
 * the loading sign disappears and the list scrolls back to its end by itself: that must not load again.
 */
export function useLoadAtEnd<Row>(
  list: RowList<Row>,
  scroller: Readonly<ShallowRef<HTMLElement | null>>,
  failedHint: Readonly<ShallowRef<ComponentPublicInstance | null>>,
) {
  let canLoadMore = true
  watch(
    () => list.rows.value.length,
    () => (canLoadMore = true),
  )

  function loadAtEnd({ scrollTop, clientHeight, scrollHeight }: HTMLElement) {
    const isAtEnd = scrollTop > 0 && scrollTop + clientHeight > scrollHeight - 30
    if (isAtEnd && canLoadMore) {
      canLoadMore = false
      list.loadMore()
    } else if (!list.pending.more) canLoadMore = !isAtEnd
  }

  // If the next rows fail to load, a hint says so, and scrolling to the end tries again. But not before the hint is drawn: until
  // then the list scrolls by itself, and would retry for ever without a network.
  const hasLoadMoreFailed = ref(false)
  watch(
    () => list.pending.more,
    async isLoadingMore => {
      const hasFailed = !isLoadingMore && list.hasFailed.value && !list.pending.load && !list.pending.refresh
      // A complete list loads at its end, too. If that fails, no rows are missing.
      hasLoadMoreFailed.value = hasFailed && list.rows.value.length < list.total.value
      if (!hasLoadMoreFailed.value) return
      const { scrollTop = 0, clientHeight = 0, scrollHeight = 0 } = scroller.value ?? {}
      await nextTick()
      // The hint is just below the edge: scroll to it, unless the user has scrolled up in the meantime.
      if (scrollTop + clientHeight > scrollHeight - 100) failedHint.value?.$el.scrollIntoView({ block: 'nearest' })
      await waitTwoFrames()
      canLoadMore = true
    },
  )
  watch(list.hasFailed, hasFailed => {
    if (!hasFailed) hasLoadMoreFailed.value = false
  })

  return { loadAtEnd, hasLoadMoreFailed }
}
