// What became of a change to the user's cards and accounts.
import type { BankCardRecord } from '@/app/records/bank'
import { type ListReply, type ServiceReply, succeeded } from '@/app/store/call'

interface Outcome {
  done: boolean
  reply?: ServiceReply
  /** It isn't known whether it was done: neither the change was answered, nor the question what there is now. */
  open?: boolean
}

/** For a change whose answer was lost: `look` asks for what there is now, and `happened` says whether that shows the change. */
export async function lookUp<Now extends ServiceReply>(
  look: () => Promise<Now | undefined>,
  happened: (now: Now) => boolean,
): Promise<Outcome> {
  const now = await look()
  const known = succeeded(now)
  return { done: known && happened(now), open: !known }
}

/** Waits for the answer to a change; where that is lost, looks up whether it has happened. */
export async function becameOf<Now extends ServiceReply>(
  change: Promise<ServiceReply | undefined>,
  ...lost: Parameters<typeof lookUp<Now>>
): Promise<Outcome> {
  const reply = await change
  return reply ? { done: succeeded(reply), reply } : lookUp(...lost)
}

export const isListed = (cardnum: string, { listitem }: ListReply<BankCardRecord>) =>
  !!listitem?.some(({ acccardno }) => String(acccardno) === String(cardnum))
