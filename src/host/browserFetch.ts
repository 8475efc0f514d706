import { giveUpAfter } from './giveUpAfter'
import type { HostFetch } from './types'

export const browserFetch: HostFetch = ({ method, url, headers = {}, body, timeout = 15000 }, answer) => {
  const request = new AbortController()
  const cancelTimeout = giveUpAfter(timeout, () => request.abort())
  void window
    .fetch(url, { method, headers: Object.entries(headers).map(toLatinHeader), body, signal: request.signal })
    .then(async response => ({
      status: response.status,
      statusText: response.statusText,
      ok: response.ok,
      data: await response.json().catch(() => undefined),
    }))
    .catch((error: Error) => ({ status: 0, statusText: error.name, ok: false }))
    .finally(cancelTimeout)
    .then(answer)
}

/** Browsers refuse headers with characters beyond Latin-1, and the phone's model name may have some. */
const toLatinHeader = ([name, value]: [string, string]): [string, string] => [name, value.replace(/[^\x20-\xff]/g, '?')]
