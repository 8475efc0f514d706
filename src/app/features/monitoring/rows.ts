import type { ServiceReply, ValueReply } from '@/app/store/call'

interface RowsReply<Row> extends ServiceReply {
  /** The tree spells it like all other services, devices and alarms don't. */
  listitem?: Row[] | null
  listItem?: Row[] | null
  total?: number | string | null
}

export interface Found<Row> {
  rows: Row[]
  /** As the service counts them; it may send fewer. */
  total: number | string
}

/** What the monitoring service has found, for `useRecord`. Not every answer of it says that it succeeded: the rows do. */
export async function found<Row>(answer: Promise<RowsReply<Row> | undefined>): Promise<ValueReply<Found<Row>> | undefined> {
  const reply = await answer
  const rows = reply?.listItem ?? reply?.listitem
  return reply && { ...reply, success: rows ? 1 : 0, value: rows && { rows, total: reply.total ?? '' } }
}
