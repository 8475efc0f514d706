// Changes that the user has sent and that aren't answered yet. A list that is loaded meanwhile may still hold the old values:
// whoever has just raised a tariff from 0.85 to 1.11 and edits it again would find 0.85 in the form, and save that.
import { settledWithin } from '@/app/util/settledWithin'

const open = new Set<Promise<unknown>>()

export function noteChange<Reply>(answer: Promise<Reply>): Promise<Reply> {
  open.add(answer)
  return answer.finally(() => open.delete(answer))
}

/**
 * Asks once no change is open. Nobody is kept from his pages for long, though: after five seconds it asks all the same, and `late`
 * gets the answers that are still out, since what comes may hold the old values.
 */
export async function afterOpenChanges<Reply>(
  ask: () => Promise<Reply>,
  late?: (answers: Promise<unknown>) => void,
): Promise<Reply> {
  if (open.size) {
    const answers = Promise.allSettled(open)
    if (!(await settledWithin(5000, answers))) late?.(answers)
  }
  return ask()
}
