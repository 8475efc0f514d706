import type { Page } from '@/app/records/common'
import { type ListReply, succeeded } from '@/app/store/call'
import { asNumber } from '@/app/util/asNumber'
import { isDeepEqual } from '@/app/util/isDeepEqual'
import { withTotalCount, type LoadTrigger, useRows } from './useRows'

interface PagedListOptions<Row> {
  /**
   * Asks for one page. null: the request could not be made, say because the role isn't known. There is no toast then, but a
   * list without rows offers to load again.
   */
  load: (page: Page) => Promise<ListReply<Row> | undefined | null>
  pageSize?: number
  /** Tells the user how it went, and how many rows the list has got more. */
  onReply?: (reply: ListReply<Row> | undefined, trigger: LoadTrigger, addedCount: number) => void
}

/**
 * A list that is asked for page by page: at its end it asks for the next one and adds its rows, and a refresh begins anew.
 * A page that didn't come is asked for again. When the list has ended, `onReply` tells the user.
 */
export function usePagedList<Row>({ load, pageSize = 10, onReply }: PagedListOptions<Row>) {
  const loadPage = (pageNum: number, size = pageSize) => withTotalCount(load({ pageNum, pageSize: size }), size)

  /** The rows on show and the next page. What is booked or paid meanwhile moves rows from page to page: then all come anew. */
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

  /** While a request is under way, the end of the list asks for no further page. */
  const isBusy = () => Object.values(list.pending).some(Boolean)
  return { ...list, loadMore: () => void (isBusy() || list.requestRows('more')) }
}
