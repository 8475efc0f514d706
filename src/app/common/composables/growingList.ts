import { useTimeoutFn } from '@vueuse/core'
import { ref } from 'vue'
import { toast } from '@/app/toast'
import { toastRefusal, type RefusalTexts } from '@/app/errmsg'
import { lang } from '@/app/i18n/global'
import { type ListReply, succeeded } from '@/app/store/call'
import { isSame } from '@/app/util/isSame'
import { counted, type Occasion, type RowsOptions, useRows } from './rows'

export type { Occasion } from './rows'

export interface GrowingListOptions<Row> extends Pick<RowsOptions<Row>, 'keptAs' | 'fillsForms' | 'answered'> {
  /**
   * Asks for the first rows. null: the request could not be made, say because the role isn't known. There is no toast then, but
   * a list without rows offers to load again.
   */
  load: (page: { pageNum: 1; pageSize: number }) => Promise<ListReply<Row> | undefined | null>
  firstSize?: number
  /** How many rows more each time. */
  step?: number
  /**
   * When the user hears that the end is reached. `with`: while the last rows load. `after`: only at the next pull, which loads the
   * same rows once more.
   */
  end: 'with' | 'after'
}

/** Rows that haven't changed stay the same objects, so that Vue doesn't draw them again. */
const renewed = <Row>(before: Row[], rows: Row[]) => rows.map((row, index) => (isSame(before[index], row) ? before[index]! : row))

/** A list that grows as the user scrolls: it always asks from the first row on, each time for more. A reply replaces all rows. */
export function useGrowingList<Row>({
  load,
  firstSize = 10,
  step = 10,
  end,
  keptAs,
  fillsForms,
  answered,
}: GrowingListOptions<Row>) {
  const size = ref(firstSize)

  const list = useRows<Row>({
    keptAs,
    fillsForms,
    extent: size,
    answered,
    take: renewed,
    async ask(occasion) {
      stopGrowing()
      if (occasion === 'more') await growSoon()
      // The end of a short list has set `size` to its few rows: a refresh asks for more, so that new rows come, too.
      const pageSize = occasion === 'more' ? size.value || firstSize : Math.max(size.value, firstSize)
      return counted(load({ pageNum: 1, pageSize }), pageSize)
    },
  })

  /** Waits before the list grows; a refresh in that time takes the place of the growing. */
  const growSoon = () => new Promise<void>(grown => startGrowing(grown))
  const { start: startGrowing, stop: stopGrowing } = useTimeoutFn(
    (grown: () => void) => {
      const shown = list.rows.value.length
      const atEnd = list.total.value <= (end === 'with' ? shown + 10 : shown)
      if (atEnd) toast(lang('到底啦。。。'))
      if (end === 'with' || !atEnd) size.value = Math.min(shown + step, list.total.value)
      grown()
    },
    800,
    { immediate: false },
  )

  return {
    ...list,
    /** How many rows the next request asks for. */
    size,
    more: () => void (list.underWay.more || list.ask('more')),
  }
}

export type GrowingList<Row> = ReturnType<typeof useGrowingList<Row>>

/**
 * What most lists say: a refusal its reason; a pull down also whether it worked; and nothing when a list that was opened
 * or scrolled got no answer.
 */
export function sayHowItWent(reply: ListReply<unknown> | undefined, occasion: Occasion, texts?: RefusalTexts) {
  const ok = succeeded(reply)
  if (occasion === 'refresh') toast(lang(ok ? '刷新成功' : '刷新失败'))
  if (!ok) toastRefusal(reply, texts)
}
