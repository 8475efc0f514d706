// What became of a change to the user's cards and accounts.
import type { BankCardRecord } from '@/app/records/bank'
import { type ListReply, type ServiceReply, succeeded } from '@/app/store/call'

interface Outcome {
  done: boolean
  reply?: ServiceReply
  /** Nobody can tell: neither the answer came, nor what there is now. */
  open?: boolean
}

/** Until its answer has come, nobody knows what there is. */
let last: Promise<unknown> = Promise.resolve()

export function asChange<Reply>(change: Promise<Reply>) {
  last = change
  return change
}

/** Asks once the last change is answered: who has left its page early is told what there is since, not what there was. */
export const afterChange = <Reply>(ask: () => Promise<Reply>) => last.then(ask)

/** What there is now tells whether a change has happened whose answer was lost. */
export async function lookUp<Now extends ServiceReply>(
  look: () => Promise<Now | undefined>,
  happened: (now: Now) => boolean,
): Promise<Outcome> {
  const now = await look()
  const known = succeeded(now)
  return { done: known && happened(now), open: !known }
}

/** Waits for the answer to a change, and looks it up where that is lost. */
export async function becameOf<Now extends ServiceReply>(
  change: Promise<ServiceReply | undefined>,
  ...lost: Parameters<typeof lookUp<Now>>
): Promise<Outcome> {
  const reply = await asChange(change)
  return reply ? { done: succeeded(reply), reply } : lookUp(...lost)
}

export const isListed = (cardnum: string, { listitem }: ListReply<BankCardRecord>) =>
  !!listitem?.some(({ acccardno }) => String(acccardno) === cardnum)
