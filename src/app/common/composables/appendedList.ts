import type { Page } from '@/app/records/common'
import { type ListReply, succeeded } from '@/app/store/call'
import { code } from '@/app/util/code'
import { isSame } from '@/app/util/isSame'
import { counted, type Occasion, useRows } from './rows'

interface AppendedListOptions<Row> {
  /**
   * Asks for one page. null: the request could not be made, say because the role isn't known. There is no toast then, but a
   * list without rows offers to load again.
   */
  load: (page: Page) => Promise<ListReply<Row> | undefined | null>
  pageSize?: number
  /** Tells the user how it went, and how many rows the list has got more. */
  answered?: (reply: ListReply<Row> | undefined, occasion: Occasion, added: number) => void
}

/**
 * A list that is asked for page by page: at its end it asks for the next one and adds its rows, and a refresh begins anew.
 * A page that didn't come is asked for again. When the list has ended, `answered` tells the user.
 */
export function useAppendedList<Row>({ load, pageSize = 10, answered }: AppendedListOptions<Row>) {
  const ask = (pageNum: number, size = pageSize) => counted(load({ pageNum, pageSize: size }), size)

  /** The rows on show and the next page. What is booked or paid meanwhile moves rows from page to page: then all come anew. */
  async function withNextPage(): Promise<ListReply<Row> | undefined | null> {
    const shown = list.rows.value
    const page = Math.ceil(shown.length / pageSize) + 1
    const next = await ask(page)
    if (!succeeded(next)) return next
    const came = next.listitem ?? []
    const haveMoved =
      (code(next.TotalItemCount) ?? list.total.value) !== list.total.value ||
      came.some(row => shown.some(other => isSame(other, row)))
    return haveMoved ? ask(1, page * pageSize) : { ...next, listitem: [...shown, ...came] }
  }

  let added = 0
  const list = useRows<Row>({
    ask: occasion => (occasion === 'more' ? withNextPage() : ask(1)),
    take: (shown, came) => ((added = came.length - shown.length), came),
    answered: (reply, occasion) => answered?.(reply, occasion, added),
  })

  /** While a request is under way, the end of the list asks for no further page. */
  const busy = () => Object.values(list.underWay).some(Boolean)
  return { ...list, more: () => void (busy() || list.ask('more')) }
}
