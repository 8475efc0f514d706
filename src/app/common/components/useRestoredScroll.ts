import { nextTick, type ShallowRef, watch } from 'vue'
import type { RowList } from '@/app/common/composables/useRows'

/** Scrolls the first rows to where the user had left the list. */
export function useRestoredScroll<Row>(list: RowList<Row>, scroller: Readonly<ShallowRef<HTMLElement | null>>) {
  watch(
    list.rows,
    async (_, previousRows) => {
      if (previousRows?.length || !list.rows.value.length || !list.getScrollTop()) return
      await nextTick()
      if (scroller.value) scroller.value.scrollTop = list.getScrollTop()
    },
    { immediate: true },
  )
}
