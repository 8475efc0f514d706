import type { ServiceReply, ValueReply } from '@/app/store/call'

interface RowsReply<Row> extends ServiceReply {
  /** For the tree of places. Devices and alarms come as `listItem`. */
  listitem?: Row[] | null
  listItem?: Row[] | null
  total?: number | string | null
}

export interface RowsWithTotal<Row> {
  rows: Row[]
  /** The service's own count: it may send fewer rows. */
  total: number | string
}

/** For `useRecord`. A reply without `success` has succeeded if it has a list. */
export async function asRowsWithTotal<Row>(
  request: Promise<RowsReply<Row> | undefined>,
): Promise<ValueReply<RowsWithTotal<Row>> | undefined> {
  const reply = await request
  if (!reply) return undefined
  const list = reply.listItem ?? reply.listitem
  const rows = list ?? []
  return { ...reply, success: reply.success ?? (list ? 1 : 0), value: { rows, total: reply.total ?? rows.length } }
}
