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

/** What the monitoring service has found, for `useRecord`. An answer that doesn't say whether it succeeded has when it has rows. */
export async function found<Row>(answer: Promise<RowsReply<Row> | undefined>): Promise<ValueReply<Found<Row>> | undefined> {
  const reply = await answer
  if (!reply) return undefined
  const list = reply.listItem ?? reply.listitem
  const rows = list ?? []
  return { ...reply, success: reply.success ?? (list ? 1 : 0), value: { rows, total: reply.total ?? rows.length } }
}
