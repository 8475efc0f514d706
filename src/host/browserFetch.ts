import type { HostFetch } from './types'

/** The browser's fetch with a time-out. A lost connection or a late answer is a reply that is not ok, never a failure. */
export const browserFetch: HostFetch = (request, answer) => {
  const { method, url, headers, body, timeout = 15000 } = request
  window
    .fetch(url, { method, headers, body, signal: AbortSignal.timeout(timeout) })
    .then(async response => ({
      status: response.status,
      statusText: response.statusText,
      ok: response.ok,
      data: await response.json().catch(() => undefined),
    }))
    .catch((error: Error) => ({ status: 0, statusText: error.name, ok: false }))
    .then(answer)
}
