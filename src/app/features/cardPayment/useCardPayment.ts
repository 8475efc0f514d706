// Pays by card: one payment at a time, whichever page sends it.
import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { clearSavedStates, stateKeyPrefixes } from '@/app/common/composables/savedStates'
import { useBlockBack } from '@/app/useBackHandler'
import { useTimedLock } from '@/app/common/composables/useTimedLock'
import { useIsMounted } from '@/app/common/composables/useIsMounted'
import { toast } from '@/app/toast'
import { translateServerText } from '@/app/errmsg'
import { useRechargeStore } from '@/app/features/recharge/useRechargeStore'
import { lang } from '@/app/i18n/global'
import { isNavigating, preload } from '@/app/router'
import type { ServiceReply } from '@/app/store/call'
import { openBills } from './openAfterPayment'
import { paymentOutcome, type PaymentOutcome } from './paymentOutcome'

/** A pending payment outlives its page, and blocks all others. */
const useBankStore = defineStore('bank', () => ({ isPaying: ref(false) }))

export interface PaymentTexts {
  /** Shown before the bank's reason. */
  refusedText?: string
  noReplyText?: readonly [text: string, seconds?: number]
}

export function useCardPayment(
  { refusedText, noReplyText = ['交易处理中,前往查看操作记录!'] }: PaymentTexts = {},
  onOutcomeUnknown = openBills,
) {
  const bankStore = useBankStore()
  const rechargeStore = useRechargeStore()
  const isMounted = useIsMounted()
  const lock = useTimedLock(3000)
  const isPending = ref(false)
  const refusal = ref('')
  /** Set after a payment. If the next page fails to open, another tap opens it instead of paying again. */
  let openNext: (() => unknown) | undefined
  // One of these pages follows: preload them in case the network fails during the payment.
  for (const screen of ['payment', 'iossearch', 'watersearch'] as const) preload(screen)
  useBlockBack(() => isPending.value)

  /** Sends nothing if another payment is pending or was just sent, or if the user is leaving and would miss the outcome. */
  async function pay(send: () => Promise<ServiceReply | undefined>, onPaid: () => unknown): Promise<PaymentOutcome | undefined> {
    if (isNavigating.value) return undefined
    if (openNext) return void (await openNext())
    if (bankStore.isPaying || !lock.tryLock()) return undefined
    bankStore.isPaying = isPending.value = true
    const reply = await send().finally(() => (bankStore.isPaying = false))
    const outcome = paymentOutcome(reply)
    if (outcome !== 'refused') {
      // Otherwise the recharge page would still hold the amount, ready to be paid again.
      clearSavedStates(stateKeyPrefixes.paying)
      // Otherwise the late failure of an earlier recharge by Alipay would look like the outcome of this payment.
      rechargeStore.supersedeAlipayOrder()
    }
    if (outcome === 'unknown') toast(lang(noReplyText[0]), noReplyText[1])
    else if (outcome !== 'paid') {
      const reason = translateServerText(reply!.errordetail, '银行拒绝付款：')
      const defaultText = reason ? '' : '充值失败!'
      const ownText = (outcome === 'refused' && refusedText) || defaultText
      const messages = [ownText && lang(ownText), reason].filter(Boolean)
      messages.forEach(text => toast(text))
      refusal.value = messages.join(' ')
    }
    if (outcome !== 'refused' && isMounted()) {
      openNext = outcome === 'paid' ? onPaid : onOutcomeUnknown
      await openNext()
    } else if (outcome === 'paid') toast(lang('支付成功！'))
    isPending.value = false
    return outcome
  }

  return {
    pay,
    refusal,
    /** Stays true until the next page has opened. */
    isPending,
    isBlocked: computed(() => bankStore.isPaying || lock.isLocked.value),
  }
}
