// What became of a payment by card. One rule for every page that pays: no answer is neither a payment nor a failure.
import { type ServiceReply, succeeded } from '@/app/store/call'
import { code } from '@/app/util/code'

export type Outcome =
  | 'paid'
  /** The bank is still at it. */
  | 'processing'
  /** The bank says why. The form stays, to be put right and sent again. */
  | 'refused'
  /** Nobody knows. The records will tell. */
  | 'open'

/** What the bank says, in these very words, instead of a refusal. */
const stillAtIt = '交易处理中，请等待成功通知或稍后发起查询'

/** Whether the bank's word on a recorded payment, which may be shorter, says that it is still at it. */
export const saysStillAtIt = (words: string | null | undefined) => !!words && stillAtIt.startsWith(words)

export function outcomeOf(reply: ServiceReply | undefined): Outcome {
  if (!reply || code(reply.success) === null) return 'open'
  if (succeeded(reply)) return 'paid'
  return reply.errordetail === stillAtIt ? 'processing' : 'refused'
}
