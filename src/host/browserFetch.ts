import { giveUpAfter } from './giveUpAfter'
import type { HostFetch } from './types'

/** The browser's fetch with a time-out. A lost connection or a late answer gives a reply with `ok: false`; nothing is thrown. */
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

/** A browser refuses headers with letters that aren't Latin, and a phone's model may have some. */
const toLatinHeader = ([name, value]: [string, string]): [string, string] => [name, value.replace(/[^\x20-\xff]/g, '?')]
