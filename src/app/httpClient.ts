// The way to the service. A request goes out through the phone's own fetch; the reply is taken out of its envelope.
// Whatever goes wrong (no connection, no answer within 15 s, a refusal of the server, a body that is no envelope)
// comes back as nothing at all: `undefined`. Screens need to know only that.
import axios, { AxiosHeaders, type AxiosAdapter, type AxiosResponse } from 'axios'
import { fetch, type HostReply, type HostRequest } from '@/host'
import { environment } from './environment'
import { getItem } from './storageHelper'

const timeout = 15000

/** The phone's fetch has a time-out of its own; the one here is for a phone that never answers. */
const ask = (request: HostRequest) =>
  new Promise<HostReply | undefined>(resolve => {
    const silence = setTimeout(resolve, timeout + 1000)
    fetch({ ...request, timeout, type: 'json' }, reply => {
      clearTimeout(silence)
      resolve(reply)
    })
  })

const overHost: AxiosAdapter = async config => {
  const reply = await ask({
    method: config.method!.toUpperCase(),
    url: axios.getUri(config),
    headers: AxiosHeaders.from(config.headers).toJSON() as Record<string, string>,
    body: config.data,
  })
  if (!reply?.ok) throw new Error(reply?.statusText)
  return { ...reply, config, headers: {} } as AxiosResponse
}

export const http = axios.create({
  baseURL: environment.HOSTHOME,
  adapter: overHost,
  headers: { common: { Accept: 'application/json' } },
})

/** Sent with every request until the next login empties them. */
const common = http.defaults.headers.common as Record<string, string>
export const commonHeaders = {
  set: (headers: Record<string, string>) => void Object.assign(common, headers),
  clear: () => Object.keys(common).forEach(name => delete common[name]),
}

export const setServerRoot = (root: string) => void (http.defaults.baseURL = root)

/** The stored login token goes with every request; the request waits until the phone has looked for one. */
http.interceptors.request.use(async config => {
  await getItem('token').then(
    token => config.headers.set('HTTP_ACCESS_TOKEN', token),
    () => undefined,
  )
  return config
})

interface ReplyEnvelope {
  code?: number | string
  data?: unknown
  msg?: string
}

export async function post<Reply>(path: string, record?: object): Promise<Reply | undefined> {
  try {
    const { status, data: envelope } = await http.post<ReplyEnvelope | undefined>(path || '/', record)
    if (status !== 200 || Number(envelope?.code) !== 200) return undefined
    return (envelope!.data ?? undefined) as Reply | undefined
  } catch {
    return undefined
  }
}

/** A GET to a side server: no token, no headers, no envelope. Fails with the status text when the reply is not ok. */
export async function get<Reply>(url: string, query: Record<string, string> = {}): Promise<Reply> {
  const search = new URLSearchParams(query).toString()
  const reply = await ask({ method: 'GET', url: search ? `${url}?${search}` : url, headers: {} })
  if (!reply?.ok) throw reply?.statusText ?? ''
  return reply.data as Reply
}
