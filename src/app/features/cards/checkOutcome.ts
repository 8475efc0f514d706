import type { BankCardRecord } from '@/app/records/bank'
import { type ListReply, type ServiceReply, succeeded } from '@/app/store/call'

interface ChangeOutcome {
  isDone: boolean
  reply?: ServiceReply
  /** There was no reply to the change, and the current state couldn't be loaded either. */
  isUnknown?: boolean
}

/** Finds out whether a change to cards or accounts worked. Without a reply, the current state decides. */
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
