import type { RefusalCode } from '@/app/errmsg'
import { parseTime, type Account, type World } from './world'

/** `me` is the account that is logged in. */
export type Method = (record: Record<string, any>, me: Account, world: World) => object
export type Service = Record<string, Method>

export const success = (fields: object = {}) => ({ success: 1, ...fields })

/** For requests that are carried out, but whose reply gets lost. */
export const noReply = {}

export const refusal = (errmsg: RefusalCode | null = null, fields: object = {}) => ({ success: 0, errmsg, ...fields })

/** For calls that return what is bound. If nothing is, they refuse with this code while `nothingBoundAsRefusal` is set. */
export const refuseIfEmpty =
  (errmsg: 'NoBind' | 'NotExist' | 'NoData', method: Method): Method =>
  (record, me, world) => {
    const reply: { value?: object; listitem?: object[]; hasbind?: boolean } = method(record, me, world)
    const isEmpty = !reply.value && !reply.listitem?.length && !reply.hasbind
    return isEmpty && world.nothingBoundAsRefusal ? refusal(errmsg) : reply
  }

type PageQuery = { pageSize?: unknown; pageNum?: unknown }

/** A page without `TotalItemCount`: for histories, the service doesn't count all rows. */
export function listWithoutTotal<Row>(rows: Row[], { pageSize = rows.length, pageNum = 1 }: PageQuery = {}) {
  const size = Number(pageSize)
  const from = (Number(pageNum) - 1) * size
  return success({ listitem: rows.slice(from, from + size), pageSize: size })
}

export const list = <Row>(rows: Row[], query?: PageQuery) => ({ ...listWithoutTotal(rows, query), TotalItemCount: rows.length })

export const countOnly =
  (method: Method): Method =>
  (record, me, world) =>
    method({ ...record, pageSize: 0 }, me, world)

export function isWithin({ starttime, endtime }: { starttime?: string; endtime?: string }, time: string | null | undefined) {
  const at = parseTime(time)
  return !(starttime && at < parseTime(starttime)) && !(endtime && at > parseTime(endtime))
}

export const omit = <Row extends object>(row: Row, ...names: (keyof Row & string)[]) =>
  Object.fromEntries(Object.entries(row).filter(([name]) => !names.includes(name as keyof Row & string)))

/** Ids and codes come as numbers or as text. */
export const isSameId = (one: unknown, other: unknown) => String(one) === String(other)
