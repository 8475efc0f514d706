import { lang } from '@/app/i18n/global'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { asNumber } from '@/app/util/asNumber'

export type PaymentOutcome =
  | 'paid'
  | 'processing'
  | 'refused'
  /** No reply, or an empty one: the payment may have been made. */
  | 'unknown'

/**
 * The bank's exact words (`errordetail`) while it is still handling a payment. With any other text, the payment counts as
 * refused, and the user may pay again.
 */
const processingText = '交易处理中，请等待成功通知或稍后发起查询'

/** For the bank's note on a recorded payment, which may hold only the beginning of this text. */
export const isProcessingText = (text: string | null | undefined) => !!text && processingText.startsWith(text)

/** Stands for the reply if nothing was sent. */
export const notSentReply = (reason = '充值失败!'): ServiceReply => ({ success: 0, errordetail: lang(reason) })

export function paymentOutcome(reply: ServiceReply | undefined): PaymentOutcome {
  // A refusal may hold nothing but its reason.
  if (!reply || (asNumber(reply.success) === null && !reply.errmsg && !reply.errordetail)) return 'unknown'
  if (succeeded(reply)) return 'paid'
  return reply.errordetail === processingText ? 'processing' : 'refused'
}
