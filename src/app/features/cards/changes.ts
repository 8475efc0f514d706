// What became of a change to the user's cards and accounts.
import type { BankCardRecord } from '@/app/records/bank'
import { type ListReply, type ServiceReply, succeeded } from '@/app/store/call'

interface Outcome {
  done: boolean
  reply?: ServiceReply
  /** It isn't known whether it was done: neither the change was answered, nor the question what there is now. */
  open?: boolean
}

/** Where the answer to a change is lost, `look` asks for what there is now, and `happened` says whether that shows the change. */
export async function becameOf<Now extends ServiceReply>(
  change: Promise<ServiceReply | undefined>,
  look: () => Promise<Now | undefined>,
  happened: (now: Now) => boolean,
): Promise<Outcome> {
  const reply = await change
  if (reply) return { done: succeeded(reply), reply }
  const now = await look()
  const known = succeeded(now)
  return { done: known && happened(now), open: !known }
}

export const isListed = (cardnum: string, { listitem }: ListReply<BankCardRecord>) =>
  !!listitem?.some(({ acccardno }) => String(acccardno) === String(cardnum))
