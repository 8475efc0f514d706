// Shows the outcome of recharges, on the recharge page or in a toast. The user may have left the page long before Alipay opens or
// the phone reports that they are back.
import { useEventListener } from '@vueuse/core'
import { defineStore } from 'pinia'
import { onScopeDispose } from 'vue'
import type { usePending } from '@/app/common/composables/usePending'
import { clearSavedPages, savedStatePrefixes } from '@/app/common/composables/savedPages'
import { toast } from '@/app/toast'
import { userSwitchCount } from '@/app/httpClient'
import { lang } from '@/app/i18n/global'
import type { PayResultRecord } from '@/app/records/recharge'
import { readItem, setItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { asNumber } from '@/app/util/asNumber'
import { onHostEvent } from '@/host'
import { shouldReport, hasOutcome, type RechargeStage, pendingResult, rechargeOutcome, outcomeTitles } from './rechargeOutcome'

export interface AcceptedRecharge {
  orderNumber?: string | null
  methodLabel: '支付宝' | '虚拟充值'
  stage: RechargeStage
  /** The phone reports when the user is back from Alipay: the store then loads and shows the outcome. */
  isReturnReported?: boolean
  hasOpenedAlipay?: boolean
  shouldLoadOutcome?: boolean
  isLoadingOutcome?: boolean
}

interface ResultPage {
  /** Blocks the page and "back" until the promise settles. */
  trackPending: ReturnType<typeof usePending>['trackPending']
  /** `isFirstReport`: the recharge was ordered on this page, and the user is told about it for the first time. */
  onResult: (result: PayResultRecord, isFirstReport: boolean) => void
}

export const useRechargeStore = defineStore('recharges', () => {
  // These variables aren't state: the reset for the next user (`store/index.ts`) leaves them as they are, so `onAlipayReturn` has
  // to check whose recharge it is.

  /** At first, the one from an earlier run of the app: the storage has its number. */
  let lastAlipayRecharge: AcceptedRecharge = { methodLabel: '支付宝', stage: 'earlier' }
  /** Identifies the user who ordered it. 0, for a recharge from an earlier run, is the user who was logged in last. */
  let userSwitchCountAtOrder = 0
  let page: ResultPage | undefined
  let lastRechargeOnPage: AcceptedRecharge | undefined

  /** For a user who starts another payment: from now on, the last recharge by Alipay is only reported if it has succeeded. */
  function supersedeAlipayRecharge() {
    if (lastAlipayRecharge.stage !== 'finished') lastAlipayRecharge.stage = 'superseded'
  }

  function finish(recharge: AcceptedRecharge) {
    recharge.stage = 'finished'
    if (recharge === lastAlipayRecharge) void setItem('outtradenostatus', 0)
  }

  /** Asks the service for the outcome, and shows it if it is news to the user. */
  async function reportOutcome(recharge: AcceptedRecharge) {
    if (recharge.stage === 'finished') return
    const pageAtStart = page
    const replyReady = loadResult(recharge)
    // Blocks the page only once: a user who has read that the payment is pending must be free to do something else.
    const reply = await (pageAtStart && recharge.stage === 'awaited' ? pageAtStart.trackPending(replyReady) : replyReady)
    const outcome = hasOutcome(reply) ? rechargeOutcome(reply) : 'unknown'
    const isFirstReport = awaitsFirstOutcome(recharge)
    const hasNews = shouldReport(outcome, recharge.stage)
    if (outcome === 'paid' || outcome === 'failed') finish(recharge)
    else if (hasNews) recharge.stage = 'processing'
    if (!hasNews) return
    const result = hasOutcome(reply) ? reply : pendingResult()
    // Once another recharge has been ordered on the page, the outcome of an older one goes into a toast.
    if (page && page === pageAtStart && (!lastRechargeOnPage || lastRechargeOnPage === recharge))
      page.onResult(result, isFirstReport)
    else toastResult(recharge, result)
  }

  async function onAlipayReturn() {
    const recharge = lastAlipayRecharge
    if (userSwitchCountAtOrder !== userSwitchCount.value) return
    recharge.orderNumber ??= await readStoredOrderNumber()
    // A user who comes back again during a request may have paid only now: another request follows.
    recharge.shouldLoadOutcome = true
    if (recharge.isLoadingOutcome) return
    recharge.isLoadingOutcome = true
    while (recharge.shouldLoadOutcome) {
      recharge.shouldLoadOutcome = false
      await reportOutcome(recharge)
    }
    recharge.isLoadingOutcome = false
  }
  const stopListening = onHostEvent('payResultBack', () => {
    if (!document.hidden) void onAlipayReturn()
  })
  onScopeDispose(stopListening)
  useEventListener(document, 'visibilitychange', () => {
    // Some phones report a return only if the user taps Alipay's own button. Without a result, the user would pay again.
    if (!document.hidden && lastAlipayRecharge.hasOpenedAlipay) void onAlipayReturn()
  })

  return {
    registerPage(newPage: ResultPage) {
      page = newPage
      lastRechargeOnPage = undefined
      // Ordered on another page: its outcome must not clear the amount typed here.
      if (awaitsFirstOutcome(lastAlipayRecharge)) lastAlipayRecharge.stage = 'earlier'
      onScopeDispose(() => void (page === newPage && (page = undefined)))
    },
    reportOutcome,
    addRecharge(recharge: AcceptedRecharge) {
      supersedeAlipayRecharge()
      lastRechargeOnPage = recharge
      if (!recharge.isReturnReported) return
      lastAlipayRecharge = recharge
      userSwitchCountAtOrder = userSwitchCount.value
      void setItem('outtradeno', recharge.orderNumber)
      void setItem('outtradenostatus', 1)
    },
    supersedeAlipayRecharge,
    /** Also removes that recharge from the storage: after a restart of the app, it isn't reported at all. */
    clearAlipayRecharge() {
      supersedeAlipayRecharge()
      void setItem('outtradenostatus', 0)
      void setItem('outtradeno', '')
    },
  }
})

/** Ordered on the open page, and the user hasn't been told the outcome. */
const awaitsFirstOutcome = ({ stage }: AcceptedRecharge) => stage === 'ordered' || stage === 'awaited'

async function loadResult({ orderNumber }: AcceptedRecharge) {
  const systemid = orderNumber && (await readItem('menutype'))
  return systemid ? useStore().AC_PayResult({ out_trade_no: orderNumber, systemid }) : undefined
}

/** Undefined if the user has been told the outcome. */
async function readStoredOrderNumber() {
  const [status, number] = await Promise.all((['outtradenostatus', 'outtradeno'] as const).map(readItem))
  return asNumber(status) === 1 && number ? number : undefined
}

/** Names method and amount, or it would seem to be about the payment that the user is making now. */
function toastResult({ methodLabel }: AcceptedRecharge, result: PayResultRecord) {
  const outcome = rechargeOutcome(result)
  // Otherwise the recharge page would still hold the amount, ready to be paid again.
  if (outcome !== 'failed') clearSavedPages(savedStatePrefixes.paying)
  const { subject, meterinfo } = result
  const amount = meterinfo?.money && `${lang('缴纳金额：')}${meterinfo.money}${lang('元')}`
  toast([lang(methodLabel) + lang('：') + lang(outcomeTitles[outcome]), subject, amount].filter(Boolean).join('\n'), 3)
}
