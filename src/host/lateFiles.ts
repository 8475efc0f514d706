// Fetches the files of each import() before it runs (`build/fetchBeforeImport.ts`). If an import() itself fails to load a file,
// Chromium doesn't request that file again until the app restarts.
import { giveUpAfter } from './giveUpAfter'

/** The server no longer has this file: a newer version has replaced the running one. */
class FileGoneError extends Error {
  constructor(readonly file: string) {
    super(`${file} is gone`)
  }
}

export const fileTimeout = 20_000

/** Pending and loaded files. Failed ones are removed, so that they are requested again. */
const fileRequests = new Map<string, Promise<unknown>>()

export async function fetchFiles(addresses: string[]) {
  for (const address of addresses) if (!fileRequests.has(address)) fileRequests.set(address, fetchFile(address))
  const outcomes = await Promise.allSettled(addresses.map(address => fileRequests.get(address)!))
  for (const outcome of outcomes) if (outcome.status === 'rejected') throw outcome.reason
}

async function fetchFile(address: string) {
  const request = new AbortController()
  const cancelTimeout = giveUpAfter(fileTimeout, () => request.abort())
  try {
    const send = (cache?: RequestCache) => window.fetch(address, { cache, signal: request.signal })
    let response = await send()
    // The error may come from the browser's cache: some servers let browsers keep errors as long as files.
    if (response.status >= 400) response = await send('reload')
    // Not `ok`: files that the phone app itself serves may have the status 0.
    const hasFailed = response.status >= 400
    const isPage = response.headers.get('Content-Type')?.includes('text/html')
    if (response.status === 404 || (isPage && !hasFailed)) throw new FileGoneError(address)
    if (hasFailed) throw new Error(`${address}: ${response.status}`)
    // Browsers cache a file only once it has been read completely.
    await response.arrayBuffer()
  } catch (failure) {
    fileRequests.delete(address)
    throw failure
  } finally {
    cancelTimeout()
  }
}

/**
 * Reloads the app if the server has a newer version. Only once for each file, as one that is missing for good would cause endless
 * reloads, and after `waitUntilRead`, as a reload removes all toasts.
 */
export async function reloadIfOutdated(failure: unknown, waitUntilRead: () => Promise<unknown>): Promise<never> {
  if (!(failure instanceof FileGoneError) || !markFirstReload(failure.file)) throw failure
  await waitUntilRead()
  window.location.reload()
  return new Promise(() => {})
}

function markFirstReload(file: string) {
  const name = `gone:${file}`
  try {
    const isFirst = !sessionStorage.getItem(name)
    sessionStorage.setItem(name, 'yes')
    return isFirst
  } catch {
    return false
  }
}
