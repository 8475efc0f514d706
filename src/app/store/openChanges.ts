// Changes that the user has sent and that aren't answered yet. A list that is loaded meanwhile may still hold the old values:
// whoever has just raised a tariff from 0.85 to 1.11 and edits it again would find 0.85 in the form, and save that.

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

/** A number that grows with each change: it tells whoever has kept it whether something has been changed since. */
export const changesSoFar = () => count

/** Asks once no change is open, however long that takes: a request is given up after 16 seconds at the latest (`httpClient.ts`). */
export async function afterOpenChanges<Reply>(ask: () => Promise<Reply>): Promise<Reply> {
  while (open.size) await Promise.allSettled(open)
  return ask()
}
