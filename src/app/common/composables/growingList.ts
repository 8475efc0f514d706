import { useTimeoutFn } from '@vueuse/core'
import { computed, reactive, readonly, ref, shallowRef } from 'vue'
import { toast } from '@/app/common/toast'
import { toastRefusal, type RefusalTexts } from '@/app/errmsg'
import { lang } from '@/app/i18n/global'
import type { ListReply } from '@/app/store/call'
import { code } from '@/app/util/code'
import { useWhileHere } from './whileHere'

/** Why a list was asked for: opened, pulled down, or scrolled to its end. */
export type Occasion = 'load' | 'refresh' | 'more'

export interface GrowingListOptions<Row> {
  /** Asks for the first rows. null: the request could not be made, which is neither success nor failure. */
  load: (page: { pageNum: 1; pageSize: number }) => Promise<ListReply<Row> | undefined | null>
  firstSize?: number
  /** How many rows more each time. */
  step?: number
  /**
   * When the user hears that the end is reached: `with` the request that brings the last ten rows, or only `after` it,
   * when there was nothing more to bring; the same rows are asked for once more then.
   */
  end: 'with' | 'after'
  /** Tells the user how it went. */
  answered?: (reply: ListReply<Row> | undefined, occasion: Occasion) => void
}

/**
 * A list that grows as the user scrolls: it always asks from the first row on, each time for more, and a reply replaces
 * all rows. When a request fails the rows stay; a late reply never replaces a newer one.
 */
export function useGrowingList<Row>({ load, firstSize = 10, step = 10, end, answered }: GrowingListOptions<Row>) {
  const rows = shallowRef<Row[]>([])
  const total = ref(0)
  const size = ref(firstSize)
  const loaded = ref(false)
  const failed = ref(false)
  const underWay = reactive<Record<Occasion, boolean>>({ load: false, refresh: false, more: false })
  const whileHere = useWhileHere()
  let latest = 0

  async function ask(occasion: Occasion) {
    const request = ++latest
    // It takes the place of all that was under way.
    cancelGrowth()
    Object.assign(underWay, { load: false, refresh: false, more: false, [occasion]: true })
    // A short list leaves a small size behind, but new rows have to find room.
    const pageSize = occasion === 'more' ? size.value || firstSize : Math.max(size.value, firstSize)
    const reply = await whileHere(load({ pageNum: 1, pageSize }))
    if (request !== latest) return
    underWay[occasion] = false
    loaded.value = true
    if (reply === null) return
    failed.value = code(reply?.success) !== 1
    if (!failed.value) {
      rows.value = reply!.listitem ?? []
      total.value = code(reply!.TotalItemCount) ?? rows.value.length
    }
    answered?.(reply, occasion)
  }

  const { start: growSoon, stop: cancelGrowth } = useTimeoutFn(
    () => {
      const shown = rows.value.length
      const atEnd = total.value <= (end === 'with' ? shown + 10 : shown)
      if (atEnd) toast(lang('到底啦。。。'))
      if (end === 'with' || !atEnd) size.value = Math.min(shown + step, total.value)
      void ask('more')
    },
    800,
    { immediate: false },
  )

  function more() {
    if (underWay.more) return
    underWay.more = true
    growSoon()
  }

  return {
    rows,
    total,
    /** How many rows the next request asks for. */
    size,
    /** The first request is over, however it went: before, an empty list isn't known to be empty. */
    loaded: computed(() => loaded.value),
    /** The last request brought no rows to believe: without any, nobody knows whether there are some. */
    failed: computed(() => failed.value),
    underWay: readonly(underWay),
    load: () => ask('load'),
    refresh: () => ask('refresh'),
    more,
  }
}

export type GrowingList<Row> = ReturnType<typeof useGrowingList<Row>>

/**
 * What most lists say: a refusal its reason; a pull down also whether it worked; and nothing when a list that was opened
 * or scrolled got no answer.
 */
export function sayHowItWent(reply: ListReply<unknown> | undefined, occasion: Occasion, texts?: RefusalTexts) {
  const ok = code(reply?.success) === 1
  if (occasion === 'refresh') toast(lang(ok ? '刷新成功' : '刷新失败'))
  if (!ok) toastRefusal(reply, texts)
}
