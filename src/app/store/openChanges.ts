// Changes that the user has sent and that aren't answered yet. What is asked for meanwhile would come as it was before them:
// a tariff of 1.11 still costs 0.85 then, and whoever edits it again would set the old price back.
import { giveUpAfter } from '@/host'

const patience = 5000

const open = new Set<Promise<unknown>>()
let count = 0

export function noteChange<Reply>(answer: Promise<Reply>): Promise<Reply> {
  open.add(answer)
  count++
  return answer.finally(() => {
    open.delete(answer)
    count++
  })
}

/** Differs from what it was before if something has been changed since. */
export const changesSoFar = () => count

/** Asks once the open changes are answered; a lost answer is waited for no longer than five seconds. */
export async function afterOpenChanges<Reply>(ask: () => Promise<Reply>): Promise<Reply> {
  if (open.size)
    await new Promise<void>(goOn => {
      const answered = giveUpAfter(patience, goOn)
      void Promise.allSettled(open).then(() => (answered(), goOn()))
    })
  return ask()
}
