// What became of a recharge, and who tells it: the recharge page that is open, or a toast. Alipay may open, and the phone may say that
// the user is back, when he has long gone on to another page.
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

/** A recharge that the service has taken. */
export interface AcceptedRecharge {
  orderNumber?: string | null
  methodLabel: '支付宝' | '虚拟充值'
  stage: RechargeStage
  /** The phone was told to open Alipay for it. */
  hasOpenedAlipay?: boolean
  /** How often the phone has said that the user is back since the service was asked last: he may have paid only after that. */
  returnCount?: number
}

interface ResultPage {
  track: ReturnType<typeof usePending>['track']
  /** `isFirstReport`: the user hears of this recharge, which he has ordered here, for the first time. */
  onResult: (result: PayResultRecord, isFirstReport: boolean) => void
}

export const useRechargeStore = defineStore('recharges', () => {
  /** The last one by Alipay. Until one is ordered it is that of an earlier run: the storage has its number. */
  let lastAlipayRecharge: AcceptedRecharge = { methodLabel: '支付宝', stage: 'earlier' }
  /** Which user's it is, as `userSwitchCount` counts them. One of an earlier run belongs to the first. */
  let userSwitchCountAtOrder = 0
  let page: ResultPage | undefined
  /** The last one that was ordered on this page. */
  let lastRechargeOnPage: AcceptedRecharge | undefined

  /** The user has paid otherwise since. */
  function markOvertaken() {
    if (lastAlipayRecharge.stage !== 'finished') lastAlipayRecharge.stage = 'overtaken'
  }

  function finish(recharge: AcceptedRecharge) {
    recharge.stage = 'finished'
    if (recharge === lastAlipayRecharge) void setItem('outtradenostatus', 0)
  }

  /** Asks the service what became of a recharge, and tells what is news to the user. */
  async function reportOutcome(recharge: AcceptedRecharge) {
    if (recharge.stage === 'finished') return
    const pageAtStart = page
    const replyReady = loadResult(recharge)
    // Who has read that it is open isn't kept from what he does by now.
    const reply = await (pageAtStart && recharge.stage === 'awaited' ? pageAtStart.track(replyReady) : replyReady)
    const outcome = hasOutcome(reply) ? rechargeOutcome(reply) : 'unknown'
    const isFirstReport = awaitsFirstOutcome(recharge)
    const hasNews = shouldReport(outcome, recharge.stage)
    if (outcome === 'paid' || outcome === 'failed') finish(recharge)
    else if (hasNews) recharge.stage = 'processing'
    if (!hasNews) return
    const result = hasOutcome(reply) ? reply : pendingResult()
    // What the page shows belongs to the latest one.
    if (page && page === pageAtStart && (!lastRechargeOnPage || lastRechargeOnPage === recharge))
      page.onResult(result, isFirstReport)
    else toastResult(recharge, result)
  }

  async function onAlipayReturn() {
    const recharge = lastAlipayRecharge
    if (userSwitchCountAtOrder !== userSwitchCount.value) return
    recharge.orderNumber ??= await readStoredOrderNumber()
    recharge.returnCount = (recharge.returnCount ?? 0) + 1
    if (recharge.returnCount > 1) return
    do {
      recharge.returnCount = 1
      await reportOutcome(recharge)
    } while (recharge.returnCount > 1)
    recharge.returnCount = 0
  }
  const stopListening = onHostEvent('payResultBack', () => {
    if (!document.hidden) void onAlipayReturn()
  })
  onScopeDispose(stopListening)
  useEventListener(document, 'visibilitychange', () => {
    // Some phones don't say that the user is back if he hasn't used Alipay's own button. Without a word he would pay again.
    if (!document.hidden && lastAlipayRecharge.hasOpenedAlipay) void onAlipayReturn()
  })

  return {
    /** From now on, until it is left, this page tells what became of recharges. */
    registerPage(newPage: ResultPage) {
      page = newPage
      lastRechargeOnPage = undefined
      // What was ordered on another one is none of its own.
      if (awaitsFirstOutcome(lastAlipayRecharge)) lastAlipayRecharge.stage = 'earlier'
      onScopeDispose(() => void (page === newPage && (page = undefined)))
    },
    reportOutcome,
    /** The service has taken a recharge. `hasCallback`: one by Alipay, of which the phone will say that the user is back. */
    addRecharge(recharge: AcceptedRecharge, hasCallback = false) {
      markOvertaken()
      lastRechargeOnPage = recharge
      if (!hasCallback) return
      lastAlipayRecharge = recharge
      userSwitchCountAtOrder = userSwitchCount.value
      void setItem('outtradeno', recharge.orderNumber)
      void setItem('outtradenostatus', 1)
    },
    markOvertaken,
    /** The user begins anew: the storage no longer names the last one by Alipay. */
    clearAlipayRecharge() {
      markOvertaken()
      void setItem('outtradenostatus', 0)
      void setItem('outtradeno', '')
    },
  }
})

/** The user has ordered it on the page that is open, and hasn't heard of it yet. */
const awaitsFirstOutcome = ({ stage }: AcceptedRecharge) => stage === 'ordered' || stage === 'awaited'

async function loadResult({ orderNumber }: AcceptedRecharge) {
  const systemid = orderNumber && (await readItem('menutype'))
  return systemid ? useStore().AC_PayResult({ out_trade_no: orderNumber, systemid }) : undefined
}

/** Undefined if the user knows what became of it. */
async function readStoredOrderNumber() {
  const [status, number] = await Promise.all((['outtradenostatus', 'outtradeno'] as const).map(readItem))
  return asNumber(status) === 1 && number ? number : undefined
}

/** Without the way and the amount it might pass for the payment that the user makes just now. */
function toastResult({ methodLabel }: AcceptedRecharge, result: PayResultRecord) {
  const outcome = rechargeOutcome(result)
  // The amount must not stand on the recharge page still, ready to be paid again.
  if (outcome !== 'failed') clearSavedPages(savedStatePrefixes.paying)
  const { subject, meterinfo } = result
  const amount = meterinfo?.money && `${lang('缴纳金额：')}${meterinfo.money}${lang('元')}`
  toast([lang(methodLabel) + lang('：') + lang(outcomeTitles[outcome]), subject, amount].filter(Boolean).join('\n'), 3)
}
