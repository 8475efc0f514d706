// How the service answers.
import type { RefusalCode } from '@/app/errmsg'
import { readStamp, type Account, type World } from './world'

/** Answers one call. `me` is the account that is logged in. */
export type Method = (record: Record<string, any>, me: Account, world: World) => object
export type Service = Record<string, Method>

export const done = (fields: object = {}) => ({ success: 1, ...fields })

/** The service does what it was asked to, and its answer never arrives. */
export const silence = {}

/** A refusal, with one of the codes that the app has texts for. */
export const refused = (errmsg: RefusalCode | null = null, fields: object = {}) => ({ success: 0, errmsg, ...fields })

/** A call that tells what is bound. Where nothing is, it may refuse with this code (`nothingBoundAsRefusal`). */
export const bound =
  (errmsg: 'NoBind' | 'NotExist' | 'NoData', method: Method): Method =>
  (record, me, world) => {
    const reply: { value?: object; listitem?: object[]; hasbind?: boolean } = method(record, me, world)
    const nothing = !reply.value && !reply.listitem?.length && !reply.hasbind
    return nothing && world.nothingBoundAsRefusal ? refused(errmsg) : reply
  }

type Page = { pageSize?: unknown; pageNum?: unknown }

/** A page of a history: the service doesn't count all its rows. */
export function page<Row>(rows: Row[], { pageSize = rows.length, pageNum = 1 }: Page = {}) {
  const size = Number(pageSize)
  const from = (Number(pageNum) - 1) * size
  return done({ listitem: rows.slice(from, from + size), pageSize: size })
}

/** A page of the rows, and how many there are. */
export const list = <Row>(rows: Row[], query?: Page) => ({ ...page(rows, query), TotalItemCount: rows.length })

/** The number of rows alone. */
export const counted =
  (method: Method): Method =>
  (record, me, world) =>
    method({ ...record, pageSize: 0 }, me, world)

/** Is the time in the period that was asked for? Periods may be open. */
export function within({ starttime, endtime }: { starttime?: string; endtime?: string }, time: string | null | undefined) {
  const at = readStamp(time)
  return !(starttime && at < readStamp(starttime)) && !(endtime && at > readStamp(endtime))
}

/** A record without what only the service knows. */
export const without = <Row extends object>(row: Row, ...names: (keyof Row & string)[]) =>
  Object.fromEntries(Object.entries(row).filter(([name]) => !names.includes(name as keyof Row & string)))

/** Ids and codes come as numbers or as text. */
export const same = (one: unknown, other: unknown) => String(one) === String(other)
