// Changes that the user has sent and that aren't answered yet. A list that is loaded meanwhile may still hold the old values:
// whoever has just raised a tariff from 0.85 to 1.11 and edits it again would find 0.85 in the form, and save that.
import { watch } from 'vue'
import { users } from '@/app/httpClient'
import { settledWithin } from '@/app/util/settledWithin'

/** By who makes them. The bank takes its time: only what it keeps, cards and accounts, waits for its changes. */
const open = { service: new Set<Promise<unknown>>(), bank: new Set<Promise<unknown>>() }
export type ChangedBy = keyof typeof open
// Nobody waits for the changes of the user before him: their answers never arrive.
watch(users, () => Object.values(open).forEach(changes => changes.clear()), { flush: 'sync' })

export function noteChange<Reply>(answer: Promise<Reply>, by: ChangedBy = 'service'): Promise<Reply> {
  open[by].add(answer)
  return answer.finally(() => open[by].delete(answer))
}

/**
 * Asks once no change is open. Nobody is kept from his pages for long, though: after five seconds it asks all the same, and `late`
 * gets the answers that are still out, since what comes may hold the old values.
 */
export async function afterOpenChanges<Reply>(
  ask: () => Promise<Reply>,
  late?: (answers: Promise<unknown>) => void,
  by: ChangedBy = 'service',
): Promise<Reply> {
  if (open[by].size) {
    const answers = Promise.allSettled(open[by])
    if (!(await settledWithin(5000, answers))) late?.(answers)
  }
  return ask()
}

/**
 * For what a form begins with and saves again as a whole: asks once all changes are answered. That takes no longer than a request may
 * take (`httpClient.ts`): then it counts as lost.
 */
export async function afterAllChanges<Reply>(ask: () => Promise<Reply>, by: ChangedBy = 'service'): Promise<Reply> {
  while (open[by].size) await Promise.allSettled(open[by])
  return ask()
}

/**
 * Cards and accounts are changed one after another: a binding that the network has kept back would replace the one that was sent
 * after it, and receive the money.
 */
export async function inTurn<Reply>(send: () => Promise<Reply>): Promise<Reply> {
  if (open.bank.size) await Promise.allSettled(open.bank)
  return send()
}
