// How the service answers.
import type { RefusalCode } from '@/app/errmsg'
import { parseTime, type Account, type World } from './world'

/** Answers one call. `me` is the account that is logged in. */
export type Method = (record: Record<string, any>, me: Account, world: World) => object
export type Service = Record<string, Method>

export const success = (fields: object = {}) => ({ success: 1, ...fields })

/** The service does what it was asked to, and its answer never arrives. */
export const noReply = {}

/** A refusal, with one of the codes that the app has texts for. */
export const refusal = (errmsg: RefusalCode | null = null, fields: object = {}) => ({ success: 0, errmsg, ...fields })

/** A call that tells what is bound. Where nothing is, it may refuse with this code (`nothingBoundAsRefusal`). */
export const refuseIfEmpty =
  (errmsg: 'NoBind' | 'NotExist' | 'NoData', method: Method): Method =>
  (record, me, world) => {
    const reply: { value?: object; listitem?: object[]; hasbind?: boolean } = method(record, me, world)
    const isEmpty = !reply.value && !reply.listitem?.length && !reply.hasbind
    return isEmpty && world.nothingBoundAsRefusal ? refusal(errmsg) : reply
  }

type PageQuery = { pageSize?: unknown; pageNum?: unknown }

/** A page of a history: the service doesn't count all its rows. */
export function listWithoutTotal<Row>(rows: Row[], { pageSize = rows.length, pageNum = 1 }: PageQuery = {}) {
  const size = Number(pageSize)
  const from = (Number(pageNum) - 1) * size
  return success({ listitem: rows.slice(from, from + size), pageSize: size })
}

/** A page of the rows, and how many there are. */
export const list = <Row>(rows: Row[], query?: PageQuery) => ({ ...listWithoutTotal(rows, query), TotalItemCount: rows.length })

/** The number of rows alone. */
export const countOnly =
  (method: Method): Method =>
  (record, me, world) =>
    method({ ...record, pageSize: 0 }, me, world)

/** Is the time in the period that was asked for? Periods may be open. */
export function isWithin({ starttime, endtime }: { starttime?: string; endtime?: string }, time: string | null | undefined) {
  const at = parseTime(time)
  return !(starttime && at < parseTime(starttime)) && !(endtime && at > parseTime(endtime))
}

/** A record without what only the service knows. */
export const omit = <Row extends object>(row: Row, ...names: (keyof Row & string)[]) =>
  Object.fromEntries(Object.entries(row).filter(([name]) => !names.includes(name as keyof Row & string)))

/** Ids and codes come as numbers or as text. */
export const isSameId = (one: unknown, other: unknown) => String(one) === String(other)
