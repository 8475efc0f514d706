// Code and styles that are loaded when a screen needs them. Chromium never asks again for a file that an import() has lost, for as
// long as the app is open. So the build has each import() fetch its files first (build/fetchBeforeImport.ts) and find them in the cache.
import { giveUpAfter } from './giveUpAfter'

/** The server no longer has this file: a newer version has taken the place of the one that runs. */
class FileGoneError extends Error {
  constructor(readonly file: string) {
    super(`${file} is gone`)
  }
}

/** How long a file may take, ms: on a stalled connection nobody waits for ever. */
export const fileTimeout = 20_000

/** Those that have come and those on their way. */
const fileRequests = new Map<string, Promise<unknown>>()

/** Settles when all have come or are lost. A lost one is asked for again the next time. */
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
    // The error may be an old one: some servers let browsers keep errors as long as the files.
    if (response.status >= 400) response = await send('reload')
    // Not `ok`: what a phone app serves itself may come with the status 0.
    const hasFailed = response.status >= 400
    const isPage = response.headers.get('Content-Type')?.includes('text/html')
    if (response.status === 404 || (isPage && !hasFailed)) throw new FileGoneError(address)
    if (hasFailed) throw new Error(`${address}: ${response.status}`)
    // Only a file that has come as a whole is kept in the cache.
    await response.arrayBuffer()
  } catch (failure) {
    fileRequests.delete(address)
    throw failure
  } finally {
    cancelTimeout()
  }
}

/**
 * For what the user waits for: where a newer version has taken its place, the app starts anew with that. Once for each file, as a
 * server that lacks one for good would make it start for ever. `waitUntilRead` settles when nothing is left to read on the page.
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
