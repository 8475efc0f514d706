// What became of a payment by card. One rule for every page that pays: no answer is neither a payment nor a failure.
import { type ServiceReply, succeeded } from '@/app/store/call'
import { asNumber } from '@/app/util/asNumber'

export type PaymentOutcome =
  | 'paid'
  /** The bank is still handling the payment. */
  | 'processing'
  /** The bank says why. The form stays, to be put right and sent again. */
  | 'refused'
  /** No answer has come. The records will tell what became of the payment. */
  | 'unknown'

/** The reason that the bank gives, in these very words, when it hasn't refused the payment but is still handling it. */
const processingText = '交易处理中，请等待成功通知或稍后发起查询'

/** The same of the bank's note on a recorded payment, which may hold only the beginning of these words. */
export const isProcessingText = (text: string | null | undefined) => !!text && processingText.startsWith(text)

export function paymentOutcome(reply: ServiceReply | undefined): PaymentOutcome {
  // A refusal may give its reason alone.
  if (!reply || (asNumber(reply.success) === null && !reply.errmsg && !reply.errordetail)) return 'unknown'
  if (succeeded(reply)) return 'paid'
  return reply.errordetail === processingText ? 'processing' : 'refused'
}
