// The way to the service. A request goes out through the phone's own fetch; the reply is taken out of its envelope.
// Whatever goes wrong (no connection, no answer within 15 s, a refusal of the server, a body that is no envelope)
// comes back as nothing at all: `undefined`. Screens need to know only that.
import { ref } from 'vue'
import { hostFetch, giveUpAfter, type HostReply, type HostRequest } from '@/host'
import { environment } from './environment'
import { getItem } from './storageHelper'
import { debugLog } from './util/debugLog'
import { onlyWhile } from './util/onlyWhile'

const timeout = 15000

/** The phone's fetch has a time-out of its own; the one here is for a phone that never answers. */
const send = (request: HostRequest) =>
  new Promise<HostReply | undefined>(resolve => {
    const cancelTimeout = giveUpAfter(timeout + 1000, () => resolve(undefined))
    hostFetch({ ...request, timeout, type: 'json' }, reply => {
      cancelTimeout()
      normalizeLists(reply?.data)
      resolve(reply)
    })
  })

/** What the service's records call their lists: `listitem`, `aplist`, `menutypelist` … */
const listNamePattern = /list(item)?$/i

/** A list may come with a `null` among its rows, and an empty one as "". Mended here, neither breaks a screen. */
function normalizeLists(data: unknown) {
  if (typeof data !== 'object' || data === null) return
  if (Array.isArray(data)) for (let at = data.length; at--;) if (data[at] === null) data.splice(at, 1)
  const record = data as Record<string, unknown>
  for (const [name, value] of Object.entries(record))
    if (value === '' && listNamePattern.test(name)) record[name] = []
    else normalizeLists(value)
}

let root: string = environment.HOSTHOME
export const setServerRoot = (address: string) => void (root = address)

/** Sent with every request until the next login empties them. */
let currentHeaders: Record<string, string> = {}
export const commonHeaders = {
  /** Headers are texts; a phone may tell its version as a number. */
  set(headers: Record<string, string | number>) {
    for (const [name, value] of Object.entries(headers)) currentHeaders[name] = String(value)
  },
  clear: () => void (currentHeaders = {}),
}

/**
 * Counts the users of this run: it grows when somebody else logs in than the last time. What outlives its page and waits for answers has to
 * begin anew then, as stores do (`store/index.ts`).
 */
export const userSwitchCount = ref(0)

/**
 * What was asked for one user never arrives for the next one, so nothing that follows it happens: he isn't told of the former user's
 * payment, and a change that waited for an answer doesn't go out in his name.
 */
function createSameUserGuard() {
  const countAtStart = userSwitchCount.value
  return onlyWhile(
    () => userSwitchCount.value === countAtStart,
    () => debugLog(() => 'reply dropped: another user has logged in'),
  )
}

interface ReplyEnvelope {
  code?: number | string
  data?: unknown
  msg?: string
}

/**
 * Posts a record to a path below the server's root or to an address of its own. The token of this run's login goes along, or,
 * before there is one, the stored token, for which the request waits. The request for a login (`isLogin`) takes along nothing of the
 * former one, which lasts until the new one is there.
 */
export async function post<Reply>(path: string, record?: object, { isLogin = false } = {}): Promise<Reply | undefined> {
  const whileSameUser = createSameUserGuard()
  const url = /^https?:/.test(path) ? path : `${root}/${path}`
  const headers: Record<string, string> = {
    Accept: 'application/json',
    ...(isLogin ? { HTTP_ACCESS_TOKEN: '' } : currentHeaders),
  }
  const body = record && JSON.stringify(record)
  if (body) headers['Content-Type'] = 'application/json'
  // With a login of its own, a tab never takes the stored token: somebody else may have logged in in another tab since.
  if (headers.HTTP_ACCESS_TOKEN === undefined) {
    const token = await whileSameUser(getItem('token').catch(() => undefined))
    if (token !== undefined) headers.HTTP_ACCESS_TOKEN = token
  }

  const reply = await whileSameUser(send({ method: 'POST', url, headers, body }).catch(() => undefined))
  const envelope = reply?.data as ReplyEnvelope | undefined
  if (!reply?.ok || reply.status !== 200 || Number(envelope?.code) !== 200) return undefined
  return (envelope!.data ?? undefined) as Reply | undefined
}

/** A GET to a side server: no token, no headers, no envelope. Fails with the status text when the reply is not ok. */
export async function get<Reply>(url: string, query: Record<string, string> = {}): Promise<Reply> {
  const search = new URLSearchParams(query).toString()
  const reply = await createSameUserGuard()(send({ method: 'GET', url: search ? `${url}?${search}` : url, headers: {} }))
  if (!reply?.ok) throw reply?.statusText ?? ''
  return reply.data as Reply
}
