import type { Page } from '@/app/records/common'
import { type ListReply, succeeded } from '@/app/store/call'
import { code } from '@/app/util/code'
import { type RowsOptions, useRows } from './rows'

interface AppendedListOptions<Row> extends Pick<RowsOptions<Row>, 'answered'> {
  /**
   * Asks for one page. null: the request could not be made, say because the role isn't known. There is no toast then, but a
   * list without rows offers to load again.
   */
  load: (page: Page) => Promise<ListReply<Row> | undefined | null>
  pageSize?: number
}

/**
 * A list that is asked for page by page: at its end it asks for the next one and adds its rows, and a refresh begins anew.
 * A page that didn't come is asked for again. When the list has ended, `answered` tells the user.
 */
export function useAppendedList<Row>({ load, pageSize = 10, answered }: AppendedListOptions<Row>) {
  /** The last page that has come. */
  let page = 0
  let anew = false

  async function next(): Promise<ListReply<Row> | undefined | null> {
    const reply = await load({ pageNum: page + 1, pageSize })
    const count = succeeded(reply) ? code(reply.TotalItemCount) : null
    // Rows have come or gone since the last page: this one would repeat some of those on show, or leave some out.
    anew = page > 0 && count !== null && count !== list.total.value
    return anew ? load({ pageNum: 1, pageSize: pageSize * (page + 1) }) : reply
  }

  const list = useRows<Row>({
    ask: occasion => (occasion === 'more' ? next() : load({ pageNum: 1, pageSize })),
    take: (shown, came, occasion) => (occasion === 'more' && !anew ? [...shown, ...came] : came),
    answered(reply, occasion) {
      if (succeeded(reply)) {
        page = occasion === 'more' ? page + 1 : 1
        // The service doesn't count every history: after a full page there may be more.
        if (code(reply.TotalItemCount) === null && reply.listitem?.length === pageSize) list.total.value = Infinity
      }
      answered?.(reply, occasion)
    },
  })

  /** While a request is under way, the end of the list asks for no further page. */
  const busy = () => Object.values(list.underWay).some(Boolean)
  return { ...list, more: () => void (busy() || list.ask('more')) }
}
