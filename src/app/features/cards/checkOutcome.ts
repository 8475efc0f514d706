// What became of a change to the user's cards and accounts.
import type { BankCardRecord } from '@/app/records/bank'
import { type ListReply, type ServiceReply, succeeded } from '@/app/store/call'

interface ChangeOutcome {
  done: boolean
  reply?: ServiceReply
  /** It isn't known whether it was done: neither the change was answered, nor the question what there is now. */
  isUnknown?: boolean
}

/** Where the answer to a change is lost, `loadCurrent` asks for what there is now, and `showsChange` says whether that shows the change. */
export async function checkOutcome<Now extends ServiceReply>(
  change: Promise<ServiceReply | undefined>,
  loadCurrent: () => Promise<Now | undefined>,
  showsChange: (now: Now) => boolean,
): Promise<ChangeOutcome> {
  const reply = await change
  if (reply) return { done: succeeded(reply), reply }
  const now = await loadCurrent()
  const isKnown = succeeded(now)
  return { done: isKnown && showsChange(now), isUnknown: !isKnown }
}

export const isListed = (cardnum: string, { listitem }: ListReply<BankCardRecord>) =>
  !!listitem?.some(({ acccardno }) => String(acccardno) === String(cardnum))
