import { asNumber } from '@/app/util/asNumber'
import { commonHeaders, post } from '@/app/httpClient'
import { Menutype } from '@/app/resources'
import { type ChangedBy, afterBankChanges, trackChange } from './pendingChanges'

/** What every reply of the service has in common. */
export interface ServiceReply {
  /** 1: done. Other codes mean something per call. */
  success?: number | string
  /** A symbolic reason for a refusal (errmsg.ts has the texts). */
  errmsg?: string | null
  /** A reason in words. */
  errordetail?: string | null
}

/** The service has done what it was asked for. A refusal is no success, and neither is a lost answer. */
export const succeeded = <Reply extends ServiceReply>(
  reply: Reply | null | undefined,
): reply is Reply & { success: number | string } => asNumber(reply?.success) === 1

export interface ListReply<Row> extends ServiceReply {
  listitem?: Row[] | null
  TotalItemCount?: number | string | null
}

/** The reply for a list that can't have rows (rents of a room without an agreement): the service isn't asked for it. */
export const emptyList = { success: 1, listitem: [], TotalItemCount: 0 }

export interface ValueReply<Value> extends ServiceReply {
  value?: Value | null
}

/** A list that a page is about as a whole, for `useRecord`: its rows, or what `convert` makes of them. */
export async function asValueReply<Row, Value = Row[]>(
  promise: Promise<ListReply<Row> | undefined>,
  convert: (rows: Row[]) => Value = rows => rows as Value,
): Promise<ValueReply<Value> | undefined> {
  const reply = await promise
  return reply && { ...reply, value: convert(reply.listitem ?? []) }
}

/** What the service says, instead of an answer, where nothing is bound yet. */
const nothingBoundCodes: unknown[] = ['NoBind', 'NotExist', 'NoData']
export const isNothingBound = (reply?: ServiceReply) => nothingBoundCodes.includes(reply?.errmsg)

/** A call that asks what is bound. Where nothing is, the service refuses: here that becomes a success without a value. */
export const emptyIfNone =
  <Request, Reply extends ServiceReply>(send: (record: Request) => Promise<Reply | undefined>) =>
  async (record: Request): Promise<Reply | undefined> => {
    const reply = await send(record)
    return !succeeded(reply) && isNothingBound(reply) ? ({ success: 1 } as Reply) : reply
  }

/** A call whose reply is a success if it brings rows, whatever its `success` says. */
export const successIfRows =
  <Request, Reply extends ListReply<unknown>>(send: (record: Request) => Promise<Reply | undefined>) =>
  async (record: Request): Promise<Reply | undefined> => {
    const reply = await send(record)
    return reply?.listitem ? { ...reply, success: 1 } : reply
  }

type Path<Request> = string | ((record: Request) => string)

/**
 * One call of the service. It posts the record unchanged and settles with the reply, or with undefined when the call
 * failed, whatever the reason; it never rejects. Once somebody else has logged in it no longer settles (`httpClient.ts`).
 *
 * A path is written "Service/method", as in `standin/service/`, which has to know it, too. One that starts with "service/" or is
 * an absolute address is used as it is, and an empty one is the server's root.
 */
export function call<Request extends object | void = void, Reply extends object = ServiceReply>(
  path: Path<Request>,
  { withEmptyServiceHeader = false } = {},
) {
  return (record: Request): Promise<Reply | undefined> => {
    // Some services want an empty `service` header. It stays on all later requests until the next login.
    if (withEmptyServiceHeader) commonHeaders.set({ service: '' })
    return post<Reply>(fullPath(typeof path === 'string' ? path : path(record)), record ?? undefined)
  }
}

let commandCounter = 0
/** A number that grows when a command is sent and when it is answered: rows that were loaded before may be old. */
export const commandCount = () => commandCounter

interface CommandOptions {
  /** An answer that tells nothing means here that it was done. */
  emptyReplyIsSuccess?: boolean
  withEmptyServiceHeader?: boolean
}

/**
 * A call that does something, once for each wish: it changes data, or moves money or energy. An answer that tells neither how it went
 * nor why it was refused is as good as none: it may have been done.
 */
export function command<Request extends object, Reply extends ServiceReply = ServiceReply>(
  path: Path<Request>,
  { emptyReplyIsSuccess = false, ...options }: CommandOptions = {},
) {
  const send = call<Request, Reply>(path, options)
  return async (record: Request) => {
    commandCounter++
    const reply = await send(record)
    commandCounter++
    const hasOutcome = emptyReplyIsSuccess || asNumber(reply?.success) !== null || reply?.errmsg || reply?.errordetail
    return hasOutcome ? reply : undefined
  }
}

/**
 * A command that changes accounts, meters, rooms or tariffs. Until it is answered, pages wait with what they load
 * (`pendingChanges.ts`). Not for payments, commands to a meter and the like: they change nothing that a form could save again.
 */
export function change<Request extends object, Reply extends ServiceReply = ServiceReply>(
  path: string,
  changedBy?: ChangedBy,
  options?: CommandOptions,
) {
  const send = command<Request, Reply>(path, options)
  return (record: Request) => trackChange(changedBy === 'bank' ? afterBankChanges(() => send(record)) : send(record), changedBy)
}

const fullPath = (path: string) => (!path || /^(service\/|https?:)/.test(path) ? path : `service/razovazi/${path}`)

interface RolePaths {
  landlord: string
  tenant: string
  /** The landlord's path unless given. */
  admin?: string
  /** For a dealer or an unknown role: the server's root unless given. */
  other?: string
}

/** The path for the role in the record's `systemid`. */
export const pathByRole =
  ({ landlord, tenant, admin = landlord, other = '' }: RolePaths) =>
  (record: { systemid?: number | string | null } | void) => {
    switch (asNumber(record?.systemid)) {
      case Menutype.Landlord:
        return landlord
      case Menutype.Tenant:
        return tenant
      case Menutype.Admin:
        return admin
      default:
        return other
    }
  }

/** Room and order services take the role as `accountType`: whoever is no landlord is a tenant. */
export const pathByAccountType =
  ({ landlord, tenant }: { landlord: string; tenant: string }) =>
  (record: { accountType?: number | string | null } | void) =>
    asNumber(record?.accountType) === Menutype.Landlord ? landlord : tenant
