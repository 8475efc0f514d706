import { useTimeoutFn } from '@vueuse/core'
import { computed, onScopeDispose, reactive, readonly, ref, shallowRef } from 'vue'
import { toast } from '@/app/common/toast'
import { toastRefusal, type RefusalTexts } from '@/app/errmsg'
import { lang } from '@/app/i18n/global'
import type { ListReply } from '@/app/store/call'
import { code } from '@/app/util/code'
import { asLeft, leave } from './asLeft'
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
  /**
   * Under this name the list is left, with its rows and its place, and found again by whoever comes back to it. A searched
   * list has a name for each search: another search begins anew.
   */
  keptAs?: string | (() => string)
  /** Tells the user how it went. */
  answered?: (reply: ListReply<Row> | undefined, occasion: Occasion) => void
}

interface Left<Row> {
  rows: Row[]
  total: number
  size: number
  place: number
}

/** Rows that a reply leaves as they were stay the same ones, so that they need not be drawn again. */
const renewed = <Row>(before: Row[], rows: Row[]) => rows.map((row, index) => (isSame(before[index], row) ? before[index]! : row))

function isSame(before: unknown, after: unknown): boolean {
  if (before === after) return true
  if (!before || !after || typeof before !== 'object' || typeof after !== 'object') return false
  const [old, fresh] = [before, after] as Record<string, unknown>[]
  const fields = Object.keys(fresh!)
  return fields.length === Object.keys(old!).length && fields.every(field => isSame(old![field], fresh![field]))
}

/**
 * A list that grows as the user scrolls: it always asks from the first row on, each time for more, and a reply replaces
 * all rows. When a request fails the rows stay; a late reply never replaces a newer one.
 */
export function useGrowingList<Row>({ load, firstSize = 10, step = 10, end, keptAs, answered }: GrowingListOptions<Row>) {
  const rows = shallowRef<Row[]>([])
  const total = ref(0)
  const size = ref(firstSize)
  const loaded = ref(false)
  const failed = ref(false)
  const underWay = reactive<Record<Occasion, boolean>>({ load: false, refresh: false, more: false })
  /** How far the user has scrolled. */
  let place = 0
  const whileHere = useWhileHere()
  let latest = 0

  const name = () => (typeof keptAs === 'function' ? keptAs() : keptAs)
  function findAgain() {
    const left = name() && asLeft<Left<Row>>(name()!)
    if (!left) return
    rows.value = left.rows
    total.value = left.total
    size.value = left.size
    place = left.place
  }
  onScopeDispose(() => {
    if (!name() || !rows.value.length) return
    leave(name()!, { rows: rows.value, total: total.value, size: size.value, place } satisfies Left<Row>)
  })

  async function ask(occasion: Occasion) {
    const request = ++latest
    if (request === 1) findAgain()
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
      rows.value = renewed(rows.value, reply!.listitem ?? [])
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
    place: () => place,
    scrolledTo: (top: number) => void (place = top),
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
