import type { Page } from '@/app/records/common'
import { type ListReply, succeeded } from '@/app/store/call'
import { asNumber } from '@/app/util/asNumber'
import { isDeepEqual } from '@/app/util/isDeepEqual'
import { withTotalCount, type LoadTrigger, useRows } from './useRows'

interface PagedListOptions<Row> {
  load: (page: Page) => Promise<ListReply<Row> | undefined | null>
  pageSize?: number
  /** At the end of the list, `addedCount` is 0. */
  onReply?: (reply: ListReply<Row> | undefined, trigger: LoadTrigger, addedCount: number) => void
}

/** Loads page after page as the user scrolls. If a page fails to load, the next scroll to the end loads it again. */
export function usePagedList<Row>({ load, pageSize = 10, onReply }: PagedListOptions<Row>) {
  const loadPage = (pageNum: number, size = pageSize) => withTotalCount(load({ pageNum, pageSize: size }), size)

  /** A new payment, for example, moves rows to the next page: then this loads all pages again. */
  async function withNextPage(): Promise<ListReply<Row> | undefined | null> {
    const shownRows = list.rows.value
    const page = Math.ceil(shownRows.length / pageSize) + 1
    const next = await loadPage(page)
    if (!succeeded(next)) return next
    const newRows = next.listitem ?? []
    const haveMoved =
      (asNumber(next.TotalItemCount) ?? list.total.value) !== list.total.value ||
      newRows.some(row => shownRows.some(other => isDeepEqual(other, row)))
    return haveMoved ? loadPage(1, page * pageSize) : { ...next, listitem: [...shownRows, ...newRows] }
  }

  let addedCount = 0
  const list = useRows<Row>({
    request: trigger => (trigger === 'more' ? withNextPage() : loadPage(1)),
    merge(shownRows, newRows) {
      addedCount = newRows.length - shownRows.length
      return newRows
    },
    onReply: (reply, trigger) => onReply?.(reply, trigger, addedCount),
  })

  const isBusy = () => Object.values(list.pending).some(Boolean)
  return { ...list, loadMore: () => void (isBusy() || list.requestRows('more')) }
}
