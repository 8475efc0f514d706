import { asNumber } from '@/app/util/asNumber'
import { commonHeaders, post } from '@/app/httpClient'
import { Menutype } from '@/app/resources'
import { type ChangeGroup, afterBankChanges, trackChange } from './pendingChanges'

export interface ServiceReply {
  /** 1: done. The other codes depend on the call. */
  success?: number | string
  /** The code of a refusal; `errmsg.ts` has its text. */
  errmsg?: string | null
  /** The reason in words. */
  errordetail?: string | null
}

export const succeeded = <Reply extends ServiceReply>(
  reply: Reply | null | undefined,
): reply is Reply & { success: number | string } => asNumber(reply?.success) === 1

export interface ListReply<Row> extends ServiceReply {
  listitem?: Row[] | null
  TotalItemCount?: number | string | null
}

/** Returned instead of a request if a list can't have rows, for example the rents of a room without a lease. */
export const emptyList = { success: 1, listitem: [], TotalItemCount: 0 }

export interface ValueReply<Value> extends ServiceReply {
  value?: Value | null
}

/** Lets `useRecord` load a whole list: `value` holds its rows, or what `convert` makes of them. */
export async function asValueReply<Row, Value = Row[]>(
  promise: Promise<ListReply<Row> | undefined>,
  convert: (rows: Row[]) => Value = rows => rows as Value,
): Promise<ValueReply<Value> | undefined> {
  const reply = await promise
  return reply && { ...reply, value: convert(reply.listitem ?? []) }
}

const nothingBoundCodes: unknown[] = ['NoBind', 'NotExist', 'NoData']
export const isNothingBound = (reply?: ServiceReply) => nothingBoundCodes.includes(reply?.errmsg)

/** For a call that asks what is bound: if nothing is, the service refuses, and this returns a success without a value. */
export const emptyIfNone =
  <Request, Reply extends ServiceReply>(send: (record: Request) => Promise<Reply | undefined>) =>
  async (record: Request): Promise<Reply | undefined> => {
    const reply = await send(record)
    return !succeeded(reply) && isNothingBound(reply) ? ({ success: 1 } as Reply) : reply
  }

/** Counts a reply with a list as a success, even with an empty one, whatever its `success` says. */
export const successIfRows =
  <Request, Reply extends ListReply<unknown>>(send: (record: Request) => Promise<Reply | undefined>) =>
  async (record: Request): Promise<Reply | undefined> => {
    const reply = await send(record)
    return reply?.listitem ? { ...reply, success: 1 } : reply
  }

type Path<Request> = string | ((record: Request) => string)

/** `path`: "Service/method", a path that begins with "service/", a full address, or "" for the server's root. */
export function call<Request extends object | void = void, Reply extends object = ServiceReply>(
  path: Path<Request>,
  { withEmptyServiceHeader = false } = {},
) {
  return (record: Request): Promise<Reply | undefined> => {
    // Some services need an empty `service` header. All later requests send it, too, until the next login.
    if (withEmptyServiceHeader) commonHeaders.set({ service: '' })
    return post<Reply>(fullPath(typeof path === 'string' ? path : path(record)), record ?? undefined)
  }
}

let commandCounter = 0
/** Grows when a command is sent and when its reply arrives: rows that were loaded before may be outdated. */
export const commandCount = () => commandCounter

interface CommandOptions {
  emptyReplyIsSuccess?: boolean
  withEmptyServiceHeader?: boolean
}

/**
 * A call that changes data, or moves money or energy, each time it is sent. A reply without `success`, `errmsg` and `errordetail`
 * counts as no reply: the command may have worked.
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
 * A command that changes what a form may load and save again, so not a payment or a command to a meter. Loading waits for the
 * reply (`pendingChanges.ts`).
 */
export function change<Request extends object, Reply extends ServiceReply = ServiceReply>(
  path: string,
  group?: ChangeGroup,
  options?: CommandOptions,
) {
  const send = command<Request, Reply>(path, options)
  return (record: Request) => trackChange(group === 'bank' ? afterBankChanges(() => send(record)) : send(record), group)
}

const fullPath = (path: string) => (!path || /^(service\/|https?:)/.test(path) ? path : `service/razovazi/${path}`)

interface RolePaths {
  landlord: string
  tenant: string
  admin?: string
  /** For dealers and unknown roles; by default the server's root. */
  other?: string
}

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

/** For the room and order services, which take the role as `accountType`. */
export const pathByAccountType =
  ({ landlord, tenant }: { landlord: string; tenant: string }) =>
  (record: { accountType?: number | string | null } | void) =>
    asNumber(record?.accountType) === Menutype.Landlord ? landlord : tenant
