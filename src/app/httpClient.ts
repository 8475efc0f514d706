import { ref } from 'vue'
import { hostFetch, giveUpAfter, type HostReply, type HostRequest } from '@/host'
import { environment } from './environment'
import { getItem } from './storageHelper'
import { debugLog } from './util/debugLog'
import { onlyWhile } from './util/onlyWhile'

const timeout = 15000

/** The phone's fetch has a timeout of its own. This one is for phones that never reply. */
const send = (request: HostRequest) =>
  new Promise<HostReply | undefined>(resolve => {
    const cancelTimeout = giveUpAfter(timeout + 1000, () => resolve(undefined))
    hostFetch({ ...request, timeout, type: 'json' }, reply => {
      cancelTimeout()
      normalizeLists(reply?.data)
      resolve(reply)
    })
  })

const listNamePattern = /list(item)?$/i

/** The service sends "" for some empty lists, and null among the rows of others. Both would break screens. */
function normalizeLists(data: unknown) {
  if (typeof data !== 'object' || data === null) return
  if (Array.isArray(data)) {
    // From the end, as each removal moves the rows after it.
    for (let index = data.length - 1; index >= 0; index--) if (data[index] === null) data.splice(index, 1)
  }
  const record = data as Record<string, unknown>
  for (const [name, value] of Object.entries(record))
    if (value === '' && listNamePattern.test(name)) record[name] = []
    else normalizeLists(value)
}

let root: string = environment.HOSTHOME
export function setServerRoot(address: string) {
  root = address
}

/** Sent by `post` until the next login. */
let currentHeaders: Record<string, string> = {}
export const commonHeaders = {
  set(headers: Record<string, string | number>) {
    for (const [name, value] of Object.entries(headers)) currentHeaders[name] = String(value)
  },
  clear() {
    currentHeaders = {}
  },
}

/** Grows when another user logs in. Code that outlives its page must reset itself then, as stores do (`store/index.ts`). */
export const userSwitchCount = ref(0)

/**
 * Stops replies once another user has logged in, so that the code after `await` never runs: it might show them the previous
 * user's payment, or send a waiting change in their name.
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
 * Posts to a path below the server's root, or to a full address. Returns undefined if no valid reply arrives, for any reason.
 * `isLogin`: leaves out the headers of the previous login, which stays valid until the new one succeeds.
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
  // Uses the stored token only until this tab has a login: later, another user may have logged in in another tab.
  if (headers.HTTP_ACCESS_TOKEN === undefined) {
    const token = await whileSameUser(getItem('token').catch(() => undefined))
    if (token !== undefined) headers.HTTP_ACCESS_TOKEN = token
  }

  const reply = await whileSameUser(send({ method: 'POST', url, headers, body }).catch(() => undefined))
  const envelope = reply?.data as ReplyEnvelope | undefined
  if (!reply?.ok || reply.status !== 200 || Number(envelope?.code) !== 200) return undefined
  return (envelope!.data ?? undefined) as Reply | undefined
}

/** For other servers. Sends no headers, and rejects with the status text if the reply isn't ok. */
export async function get<Reply>(url: string, query: Record<string, string> = {}): Promise<Reply> {
  const search = new URLSearchParams(query).toString()
  const reply = await createSameUserGuard()(send({ method: 'GET', url: search ? `${url}?${search}` : url, headers: {} }))
  if (!reply?.ok) throw reply?.statusText ?? ''
  return reply.data as Reply
}
