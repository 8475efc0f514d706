// Changes that the user has sent and that aren't answered yet. A list that is loaded meanwhile may still hold the old values:
// whoever has just raised a tariff from 0.85 to 1.11 and edits it again would find 0.85 in the form, and save that.
import { watch } from 'vue'
import { userSwitchCount } from '@/app/httpClient'
import { isSettledWithin } from '@/app/util/isSettledWithin'

/** By who makes them. The bank takes its time: only what it keeps, cards and accounts, waits for its changes. */
const pendingChanges = { service: new Set<Promise<unknown>>(), bank: new Set<Promise<unknown>>() }
export type ChangedBy = keyof typeof pendingChanges
// Nobody waits for the changes of the user before him: their answers never arrive.
watch(userSwitchCount, () => Object.values(pendingChanges).forEach(changes => changes.clear()), { flush: 'sync' })

export function trackChange<Reply>(promise: Promise<Reply>, changedBy: ChangedBy = 'service'): Promise<Reply> {
  pendingChanges[changedBy].add(promise)
  return promise.finally(() => pendingChanges[changedBy].delete(promise))
}

/**
 * Asks once no change is open. Nobody is kept from his pages for long, though: after five seconds it asks all the same, and `onLateReplies`
 * gets the answers that are still out, since what comes may hold the old values.
 */
export async function afterPendingChanges<Reply>(
  request: () => Promise<Reply>,
  onLateReplies?: (lateReplies: Promise<unknown>) => void,
  changedBy: ChangedBy = 'service',
): Promise<Reply> {
  if (pendingChanges[changedBy].size) {
    const replies = Promise.allSettled(pendingChanges[changedBy])
    if (!(await isSettledWithin(5000, replies))) onLateReplies?.(replies)
  }
  return request()
}

/**
 * For what a form begins with and saves again as a whole: asks once all changes are answered. That takes no longer than a request may
 * take (`httpClient.ts`): then it counts as lost.
 */
export async function afterAllChanges<Reply>(request: () => Promise<Reply>, changedBy: ChangedBy = 'service'): Promise<Reply> {
  while (pendingChanges[changedBy].size) await Promise.allSettled(pendingChanges[changedBy])
  return request()
}

/**
 * Cards and accounts are changed one after another: a binding that the network has kept back would replace the one that was sent
 * after it, and receive the money.
 */
export async function afterBankChanges<Reply>(send: () => Promise<Reply>): Promise<Reply> {
  if (pendingChanges.bank.size) await Promise.allSettled(pendingChanges.bank)
  return send()
}
