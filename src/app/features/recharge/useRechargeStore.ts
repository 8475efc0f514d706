// Follows each order until its outcome is known, and shows that on the recharge page or in a toast. The user may have left the
// page long before Alipay opens or the phone reports that they are back.
import { useEventListener } from '@vueuse/core'
import { defineStore } from 'pinia'
import { onScopeDispose } from 'vue'
import type { usePending } from '@/app/common/composables/usePending'
import { clearSavedStates, stateKeyPrefixes } from '@/app/common/composables/savedStates'
import { toast } from '@/app/toast'
import { userSwitchCount } from '@/app/httpClient'
import { lang } from '@/app/i18n/global'
import type { PayResultRecord } from '@/app/records/recharge'
import { readItem, setItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { asNumber } from '@/app/util/asNumber'
import { onHostEvent } from '@/host'
import { hasOutcome, type RechargeOutcome, pendingResult, rechargeOutcome, outcomeTitles } from './rechargeOutcome'

/** Outcomes to report at each stage. A late one must not be taken for the next order's. `unknown`: the service gave none. */
const reportedOutcomesByStage = {
  /** The service has accepted the order, but Alipay isn't open yet or couldn't be opened. */
  accepted: ['paid'],
  /** The user is in Alipay or back from it, or nothing has to be paid. */
  awaitingOutcome: ['paid', 'failed', 'processing', 'unknown'],
  /** The user has been told that the order is in progress. */
  processing: ['paid', 'failed'],
  /** Paid or failed. */
  finished: [],

  // An unfinished order may also get to one of these:

  /** Ordered on an earlier visit. The user may have been told that the order is in progress. */
  fromEarlierVisit: ['paid', 'failed', 'processing'],
  /** The user has started another payment since, and would take a failure for the outcome of that. */
  superseded: ['paid'],
} satisfies Record<string, (RechargeOutcome | 'unknown')[]>

/** An order that the service has accepted or, without a reply, may have accepted: then it has no number. */
interface PlacedOrder {
  orderNumber?: string | null
  methodLabel: '支付宝' | '虚拟充值'
  /** Only the store changes it. */
  stage: keyof typeof reportedOutcomesByStage
  hasOpenedAlipay?: boolean
  shouldLoadOutcome?: boolean
  isLoadingOutcome?: boolean
}

interface ResultPage {
  /** Blocks the page and "back" until the promise settles. */
  trackPending: ReturnType<typeof usePending>['trackPending']
  /** `isFirstReport`: the order was placed on this page, and the user is told about it for the first time. */
  onResult: (result: PayResultRecord, isFirstReport: boolean) => void
}

export const useRechargeStore = defineStore('recharges', () => {
  // These variables aren't state: the reset for the next user (`store/index.ts`) leaves them as they are, so `onAlipayReturn` has
  // to check whose order it is.

  /** At first, the one from an earlier run of the app: the storage has its number. */
  let lastAlipayOrder: PlacedOrder = { methodLabel: '支付宝', stage: 'fromEarlierVisit' }
  /** Identifies the user who placed it. 0, for an order from an earlier run, is the user who was logged in last. */
  let userSwitchCountAtOrder = 0
  let page: ResultPage | undefined
  let lastOrderOnPage: PlacedOrder | undefined

  // The stages of an order, from first to last

  function addOrder(order: PlacedOrder) {
    supersedeAlipayOrder()
    lastOrderOnPage = order
    return order
  }

  /** Nothing has to be paid: the caller asks for the outcome at once. */
  const addVirtualOrder = (orderNumber?: string | null) =>
    addOrder({ orderNumber, methodLabel: '虚拟充值', stage: 'awaitingOutcome' })

  /** Without `hasReturnEvent`, the store never learns that the user is back from Alipay, and doesn't follow the order. */
  function addAlipayOrder(orderNumber: string | null | undefined, hasReturnEvent: boolean) {
    const order = addOrder({ orderNumber, methodLabel: '支付宝', stage: 'accepted' })
    if (hasReturnEvent) {
      lastAlipayOrder = order
      userSwitchCountAtOrder = userSwitchCount.value
      void setItem('outtradeno', orderNumber)
      void setItem('outtradenostatus', 1)
    }
    return order
  }

  function onAlipayOpened(order: PlacedOrder) {
    order.stage = 'awaitingOutcome'
    order.hasOpenedAlipay = true
  }

  async function onAlipayReturn() {
    const order = lastAlipayOrder
    if (userSwitchCountAtOrder !== userSwitchCount.value) return
    order.orderNumber ??= await readStoredOrderNumber()
    // A user who comes back again during a request may have paid only now: another request follows.
    order.shouldLoadOutcome = true
    if (order.isLoadingOutcome) return
    order.isLoadingOutcome = true
    while (order.shouldLoadOutcome) {
      order.shouldLoadOutcome = false
      await reportOutcome(order)
    }
    order.isLoadingOutcome = false
  }
  onScopeDispose(
    onHostEvent('payResultBack', () => {
      if (!document.hidden) void onAlipayReturn()
    }),
  )
  useEventListener(document, 'visibilitychange', () => {
    // Some phones report a return only if the user taps Alipay's own button. Without a result, the user would pay again.
    if (!document.hidden && lastAlipayOrder.hasOpenedAlipay) void onAlipayReturn()
  })

  /** Asks the service for the outcome, and shows it if it is news to the user. */
  async function reportOutcome(order: PlacedOrder) {
    if (order.stage === 'finished') return
    const pageAtStart = page
    const replyReady = loadResult(order)
    // Blocks the page only once: a user who has read that the payment is pending must be free to do something else.
    const reply = await (pageAtStart && order.stage === 'awaitingOutcome' ? pageAtStart.trackPending(replyReady) : replyReady)
    const outcome = hasOutcome(reply) ? rechargeOutcome(reply) : 'unknown'
    const isFirstReport = awaitsFirstReport(order)
    const hasNews = (reportedOutcomesByStage[order.stage] as string[]).includes(outcome)
    if (outcome === 'paid' || outcome === 'failed') finish(order)
    else if (hasNews) order.stage = 'processing'
    if (!hasNews) return
    const result = hasOutcome(reply) ? reply : pendingResult()
    // Once another order has been placed on the page, the outcome of an older one goes into a toast.
    if (page && page === pageAtStart && (!lastOrderOnPage || lastOrderOnPage === order)) page.onResult(result, isFirstReport)
    else toastResult(order, result)
  }

  function finish(order: PlacedOrder) {
    order.stage = 'finished'
    if (order === lastAlipayOrder) void setItem('outtradenostatus', 0)
  }

  // What the user does before an order is finished

  /** Lets the page show results. Returns a function for when the user leaves it. */
  function registerPage(newPage: ResultPage) {
    page = newPage
    lastOrderOnPage = undefined
    // Placed on another page: its outcome must not clear the amount typed here.
    if (awaitsFirstReport(lastAlipayOrder)) lastAlipayOrder.stage = 'fromEarlierVisit'
    return function unregisterPage() {
      // The next recharge page may have registered before this one is gone.
      if (page === newPage) page = undefined
    }
  }

  /** For a user who starts another payment: from now on, the last order by Alipay is only reported if it has been paid. */
  function supersedeAlipayOrder() {
    if (lastAlipayOrder.stage !== 'finished') lastAlipayOrder.stage = 'superseded'
  }

  /** Also removes the last order by Alipay from the storage: after a restart of the app, it isn't reported at all. */
  function clearAlipayOrder() {
    supersedeAlipayOrder()
    void setItem('outtradenostatus', 0)
    void setItem('outtradeno', '')
  }

  return {
    addVirtualOrder,
    addAlipayOrder,
    onAlipayOpened,
    reportOutcome,
    registerPage,
    supersedeAlipayOrder,
    clearAlipayOrder,
  }
})

/** Placed on the open page, and the user hasn't been told the outcome. */
const awaitsFirstReport = ({ stage }: PlacedOrder) => stage === 'accepted' || stage === 'awaitingOutcome'

async function loadResult({ orderNumber }: PlacedOrder) {
  const systemid = orderNumber && (await readItem('menutype'))
  return systemid ? useStore().AC_PayResult({ out_trade_no: orderNumber, systemid }) : undefined
}

/** Undefined unless an unfinished order is stored. */
async function readStoredOrderNumber() {
  const [status, number] = await Promise.all((['outtradenostatus', 'outtradeno'] as const).map(readItem))
  return asNumber(status) === 1 && number ? number : undefined
}

/** Names method and amount, or it would seem to be about the payment that the user is making now. */
function toastResult({ methodLabel }: PlacedOrder, result: PayResultRecord) {
  const outcome = rechargeOutcome(result)
  // Otherwise the recharge page would still hold the amount, ready to be paid again.
  if (outcome !== 'failed') clearSavedStates(stateKeyPrefixes.paying)
  const { subject, meterinfo } = result
  const amount = meterinfo?.money && `${lang('缴纳金额：')}${meterinfo.money}${lang('元')}`
  toast([lang(methodLabel) + lang('：') + lang(outcomeTitles[outcome]), subject, amount].filter(Boolean).join('\n'), 3)
}
