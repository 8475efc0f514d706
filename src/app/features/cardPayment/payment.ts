// Pays by card, whichever page does it: one payment at a time, and the same rule for what becomes of it.
import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { forgetPages, pagesFor } from '@/app/common/composables/asLeft'
import { useBackWaiting } from '@/app/closedByBack'
import { useTimedLock } from '@/app/common/composables/timedLock'
import { useStillHere } from '@/app/common/composables/whileHere'
import { toast } from '@/app/toast'
import { theirWords } from '@/app/errmsg'
import { useRecharges } from '@/app/features/recharge/recharges'
import { lang } from '@/app/i18n/global'
import { forgetWay, leaving, prepare, replace } from '@/app/router'
import type { ScreenName } from '@/app/routes'
import type { ServiceReply } from '@/app/store/call'
import { outcomeOf, type Outcome } from './outcome'

/** Whether a payment is out that has no answer yet. It outlives the page that sent it, and holds back every other one. */
const useBank = defineStore('bank', () => ({ paying: ref(false) }))

export interface PaymentTexts {
  /** Stands before the bank's reason. */
  refused?: string
  /** No answer has come. */
  open?: readonly [text: string, seconds?: number]
}

/** The answer to a payment that the app itself refuses to send. */
export const notSent = (reason = '充值失败!'): ServiceReply => ({ success: 0, errordetail: lang(reason) })

/** Opens the page that follows a payment. "Back" skips the lists of cards: from there the user would pay the same again. */
export async function leadOn(to: ScreenName, params: Record<string, unknown>) {
  await replace(to, params)
  forgetWay(['/banktest', '/paymentcardlist'])
}

/** The bills by bank card: where payments show that have no meter, or whose outcome isn't known yet. */
export const toBills = () => leadOn('payment', { buttonIndex: 2 })

export function useCardPayment({ refused, open = ['交易处理中,前往查看操作记录!'] }: PaymentTexts = {}, lookUp = toBills) {
  const bank = useBank()
  const recharges = useRecharges()
  const stillHere = useStillHere()
  const lock = useTimedLock(3000)
  const underWay = ref(false)
  /** Why the last payment was refused, for the form. */
  const refusal = ref('')
  /** Opens the page that follows the payment. Once it is set, a tap pays nothing: it opens that page, should it not have opened. */
  let after: (() => unknown) | undefined
  // These pages may follow. They are loaded ahead, so that they open even if the network fails during the payment.
  for (const screen of ['payment', 'iossearch', 'watersearch'] as const) prepare(screen)
  useBackWaiting(() => underWay.value)

  /**
   * Sends a payment and says what became of it. Undefined: nothing was sent, because another payment is out or has just been
   * sent, or because the user is leaving the page and wouldn't hear the outcome. After a success `paid` opens the next page,
   * after an open outcome `lookUp` the one where it will show.
   */
  async function pay(send: () => Promise<ServiceReply | undefined>, paid: () => unknown): Promise<Outcome | undefined> {
    if (leaving.value) return undefined
    if (after) return void (await after())
    if (bank.paying || !lock.take()) return undefined
    bank.paying = underWay.value = true
    const reply = await send().finally(() => (bank.paying = false))
    const outcome = outcomeOf(reply)
    // If the user goes back to the recharge page, the amount must not stand there still, ready to be paid again.
    if (outcome !== 'refused') {
      forgetPages(pagesFor.paying)
      recharges.overtake()
    }
    if (outcome === 'open') toast(lang(open[0]), open[1])
    else if (outcome !== 'paid') {
      const reason = theirWords(reply!.errordetail, '银行拒绝付款：')
      const own = outcome === 'refused' && refused ? refused : reason ? '' : '充值失败!'
      const words = [own && lang(own), reason].filter(Boolean)
      words.forEach(text => toast(text))
      refusal.value = words.join(' ')
    }
    if (outcome !== 'refused' && stillHere()) await (after = outcome === 'paid' ? paid : lookUp)()
    else if (outcome === 'paid') toast(lang('支付成功！'))
    underWay.value = false
    return outcome
  }

  return {
    pay,
    refusal,
    /** The bank hasn't answered yet, or the page that follows is still on its way. */
    underWay,
    /** Nothing can be paid now: a payment is out, here or elsewhere, or has just been sent. */
    held: computed(() => bank.paying || lock.locked.value),
  }
}
