// Pays by card, whichever page does it: one payment at a time, and the same rule for what becomes of it.
import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { clearSavedPages, savedStatePrefixes } from '@/app/common/composables/savedPages'
import { useBlockBack } from '@/app/closeOnBack'
import { useTimedLock } from '@/app/common/composables/useTimedLock'
import { useIsMounted } from '@/app/common/composables/whileMounted'
import { toast } from '@/app/toast'
import { translateServerText } from '@/app/errmsg'
import { useRechargeStore } from '@/app/features/recharge/useRechargeStore'
import { lang } from '@/app/i18n/global'
import { dropHistory, isNavigating, preload, replace } from '@/app/router'
import type { ScreenName } from '@/app/routes'
import type { ParamsOf } from '@/app/screenParams'
import type { ServiceReply } from '@/app/store/call'
import { paymentOutcome, type PaymentOutcome } from './paymentOutcome'

/** Whether a payment is out that has no answer yet. It outlives the page that sent it, and holds back every other one. */
const useBankStore = defineStore('bank', () => ({ isPaying: ref(false) }))

export interface PaymentTexts {
  /** Stands before the bank's reason. */
  refusedText?: string
  /** No answer has come. */
  noReplyText?: readonly [text: string, seconds?: number]
}

/** The answer to a payment that the app itself refuses to send. */
export const notSentReply = (reason = '充值失败!'): ServiceReply => ({ success: 0, errordetail: lang(reason) })

/** Opens the page that follows a payment. "Back" skips the lists of cards: from there the user would pay the same again. */
export async function openAfterPayment<Screen extends ScreenName>(to: Screen, params: ParamsOf<Screen>) {
  await replace(to, params)
  dropHistory(['/banktest', '/paymentcardlist'])
}

/** The bills by bank card: where payments show that have no meter, or whose outcome isn't known yet. */
export const openBills = () => openAfterPayment('payment', { buttonIndex: 2 })

export function useCardPayment(
  { refusedText, noReplyText = ['交易处理中,前往查看操作记录!'] }: PaymentTexts = {},
  onOutcomeUnknown = openBills,
) {
  const bankStore = useBankStore()
  const rechargeStore = useRechargeStore()
  const isMounted = useIsMounted()
  const lock = useTimedLock(3000)
  const isPending = ref(false)
  /** Why the last payment was refused, for the form. */
  const refusal = ref('')
  /** Opens the page that follows the payment. Once it is set, a tap pays nothing: it opens that page, should it not have opened. */
  let openNext: (() => unknown) | undefined
  // These pages may follow. They are loaded ahead, so that they open even if the network fails during the payment.
  for (const screen of ['payment', 'iossearch', 'watersearch'] as const) preload(screen)
  useBlockBack(() => isPending.value)

  /**
   * Sends a payment and says what became of it. Undefined: nothing was sent, because another payment is out or has just been
   * sent, or because the user is leaving the page and wouldn't hear the outcome. After a success `onPaid` opens the next page,
   * after an open outcome `onOutcomeUnknown` the one where it will show.
   */
  async function pay(send: () => Promise<ServiceReply | undefined>, onPaid: () => unknown): Promise<PaymentOutcome | undefined> {
    if (isNavigating.value) return undefined
    if (openNext) return void (await openNext())
    if (bankStore.isPaying || !lock.tryLock()) return undefined
    bankStore.isPaying = isPending.value = true
    const reply = await send().finally(() => (bankStore.isPaying = false))
    const outcome = paymentOutcome(reply)
    // If the user goes back to the recharge page, the amount must not stand there still, ready to be paid again.
    if (outcome !== 'refused') {
      clearSavedPages(savedStatePrefixes.paying)
      rechargeStore.markOvertaken()
    }
    if (outcome === 'unknown') toast(lang(noReplyText[0]), noReplyText[1])
    else if (outcome !== 'paid') {
      const reason = translateServerText(reply!.errordetail, '银行拒绝付款：')
      const ownText = outcome === 'refused' && refusedText ? refusedText : reason ? '' : '充值失败!'
      const messages = [ownText && lang(ownText), reason].filter(Boolean)
      messages.forEach(text => toast(text))
      refusal.value = messages.join(' ')
    }
    if (outcome !== 'refused' && isMounted()) await (openNext = outcome === 'paid' ? onPaid : onOutcomeUnknown)()
    else if (outcome === 'paid') toast(lang('支付成功！'))
    isPending.value = false
    return outcome
  }

  return {
    pay,
    refusal,
    /** The bank hasn't answered yet, or the page that follows is still on its way. */
    isPending,
    /** Nothing can be paid now: a payment is out, here or elsewhere, or has just been sent. */
    isBlocked: computed(() => bankStore.isPaying || lock.isLocked.value),
  }
}
