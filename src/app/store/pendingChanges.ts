// Delays loading while a change is pending: a form might load the old values and save them again.
import { watch } from 'vue'
import { userSwitchCount } from '@/app/httpClient'
import { isSettledWithin } from '@/app/util/isSettledWithin'

/** The bank is slow: only what loads cards and accounts waits for its changes. */
const pendingChanges = { service: new Set<Promise<unknown>>(), bank: new Set<Promise<unknown>>() }
export type ChangeGroup = keyof typeof pendingChanges
// Replies to the previous user's changes never arrive.
watch(userSwitchCount, () => Object.values(pendingChanges).forEach(changes => changes.clear()), { flush: 'sync' })

export function trackChange<Reply>(promise: Promise<Reply>, group: ChangeGroup = 'service'): Promise<Reply> {
  pendingChanges[group].add(promise)
  return promise.finally(() => pendingChanges[group].delete(promise))
}

/** Waits for pending changes, but only 5 s: then `onLateReplies` gets the missing replies, so that the caller can load again. */
export async function afterChangesOrTimeout<Reply>(
  request: () => Promise<Reply>,
  onLateReplies?: (lateReplies: Promise<unknown>) => void,
  group: ChangeGroup = 'service',
): Promise<Reply> {
  if (pendingChanges[group].size) {
    const replies = Promise.allSettled(pendingChanges[group])
    if (!(await isSettledWithin(5000, replies))) onLateReplies?.(replies)
  }
  return request()
}

/** For what a form saves again as a whole: loads only once no change is pending (at the latest when the requests time out). */
export async function afterAllChanges<Reply>(request: () => Promise<Reply>, group: ChangeGroup = 'service'): Promise<Reply> {
  while (pendingChanges[group].size) await Promise.allSettled(pendingChanges[group])
  return request()
}

/** Sends bank changes one after another: a binding delayed by the network might replace a later one, and receive the money. */
export async function afterBankChanges<Reply>(send: () => Promise<Reply>): Promise<Reply> {
  if (pendingChanges.bank.size) await Promise.allSettled(pendingChanges.bank)
  return send()
}
