// What became of a change to the user's cards and accounts.
import type { BankCardRecord } from '@/app/records/bank'
import { type ListReply, type ServiceReply, succeeded } from '@/app/store/call'

interface ChangeOutcome {
  isDone: boolean
  reply?: ServiceReply
  /** It isn't known whether it was done: neither the change was answered, nor the question what there is now. */
  isUnknown?: boolean
}

/** Where the answer to a change is lost, `loadCurrent` asks for what there is now, and `showsChange` says whether that shows the change. */
export async function checkOutcome<Current extends ServiceReply>(
  change: Promise<ServiceReply | undefined>,
  loadCurrent: () => Promise<Current | undefined>,
  showsChange: (current: Current) => boolean,
): Promise<ChangeOutcome> {
  const reply = await change
  if (reply) return { isDone: succeeded(reply), reply }
  const current = await loadCurrent()
  const isKnown = succeeded(current)
  return { isDone: isKnown && showsChange(current), isUnknown: !isKnown }
}

export const isListed = (cardnum: string, { listitem }: ListReply<BankCardRecord>) =>
  !!listitem?.some(({ acccardno }) => String(acccardno) === String(cardnum))
