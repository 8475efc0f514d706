// How a recharge is paid, by Alipay or without a payment, and what became of it. One order at a time.
import { promiseTimeout, useEventListener } from '@vueuse/core'
import { onScopeDispose, shallowRef, watch } from 'vue'
import { useAnswers } from '@/app/common/composables/answers'
import { useBackWaiting } from '@/app/closedByBack'
import { useTimedLock } from '@/app/common/composables/timedLock'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { toast } from '@/app/toast'
import { toastRefusal } from '@/app/errmsg'
import { useBank } from '@/app/features/cardPayment/payment'
import { askAs } from '@/app/features/roles/roles'
import { lang } from '@/app/i18n/global'
import type { PayResultRecord, RechargeReply } from '@/app/records/recharge'
import { leaving } from '@/app/router'
import { readItem, setItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { code } from '@/app/util/code'
import { isIOS, native, onHostEvent } from '@/host'
import { failed, type RechargeKind } from './kinds'
import type { Order } from './orders'
import { isTold, openResult, resultOf } from './outcome'

type Reply = ServiceReply & RechargeReply

/** An order that the service has taken. */
interface Taken {
  number?: string | null
  /** The user waits for its result: he has gone to Alipay with it, or it needs no payment. */
  awaited?: boolean
  /** He has been told what became of it, and perhaps that it is still open. */
  told?: boolean
  /** Paid or not, no later question brings anything else. */
  settled?: boolean
}

interface Events {
  /** The service hasn't taken an order: the meter or its shared costs may have changed since the page was opened. */
  refused: () => void
  /** The user is told of an order for the first time, and it hasn't failed: its amounts mustn't be paid again. */
  spent: () => void
}

/**
 * By Alipay a recharge is ordered, Alipay comes to the front, the user is back, he is told what became of it. In between he may tap, go
 * back, look at another app or order again, and phones say late, twice or never that he is back. So what is told belongs to one order:
 * an answer counts while `last` is what it was when the question was sent.
 */
export function usePayment(kind: RechargeKind, { refused, spent }: Events) {
  const store = useStore()
  const bank = useBank()
  const whileHere = useWhileHere()
  const result = shallowRef<PayResultRecord>()

  /** The order that was taken last from this page. */
  let last: Taken | undefined
  function take(order: Taken) {
    last = order
    bank.hasPaid = false
    result.value = undefined
  }

  /** Orders, and questions about them to the phone and the service, that have no answer yet. */
  const { answerTo, awaited } = useAnswers()
  useBackWaiting(() => awaited.value)

  watch(result, told => {
    if (!told) return
    // Whoever leaves Alipay by the phone's back key, or is impatient, presses it often: the last press would close the result unread.
    void answerTo(promiseTimeout(1000))
    if (!last || last.told) return
    last.told = true
    if (resultOf(told) !== 'failed') spent()
  })

  const pause = useTimedLock(kind.pause)

  /**
   * Sends an order. null: nothing was sent, because the last order has no answer yet or was sent just now, because the user is
   * leaving the page, or because his role isn't known.
   */
  async function send(order: Order, unread: string): Promise<Reply | undefined | null> {
    if (leaving.value || awaited.value || !pause.take()) return null
    const next = Date.now() + kind.pause
    const reply = await answerTo(askAs(systemid => kind.order({ ...order, systemid })))
    // After a slow answer, too: an equal order that comes at once would pass for the same one (`docs/operating.md`).
    pause.free()
    if (kind.pause) pause.take(Math.max(next - Date.now(), 3000))
    if (reply === null) toast(lang(unread))
    return reply
  }

  async function virtually(order: Order) {
    const reply = await send(order, kind.virtual.unread)
    if (reply === null) return
    const success = code(reply?.success)
    if (reply && success !== 1 && success !== 1001) {
      toastRefusal(kind.virtual.tellsWhy ? reply : undefined, kind.refusal)
      return refused()
    }
    take({ number: success === 1001 ? reply!.outtradeno : undefined, awaited: true })
    await showResult()
  }

  /** Settles with whether an order was sent, whatever became of it. */
  async function byAlipay(order: Order): Promise<boolean> {
    if (awaited.value) return false
    const has = await answerTo(hasAlipay())
    if (!has) {
      toast(lang(has === undefined ? '支付宝没有响应  请稍后再试' : '未安装支付宝APP!, 请下载安装后重试!'))
      return false
    }
    const reply = await send(order, '充值失败!')
    if (reply === null) return false
    if (succeeded(reply)) await openAlipay(reply)
    else {
      const reason = kind.reasons?.[code(reply?.success) ?? 0]
      if (reason) toast(lang(failed) + lang(reason))
      // No answer is a failure here: without the link to Alipay nothing can have been paid.
      else toastRefusal(reply, kind.refusal)
      refused()
    }
    return true
  }

  async function openAlipay({ outtradeno, value }: Reply) {
    const order: Taken = { number: outtradeno }
    take(order)
    if (kind.choice) {
      void setItem('outtradeno', outtradeno)
      void setItem('outtradenostatus', 1)
    }
    if (!value) return toast(lang(failed) + lang('生成支付二维码失败'))
    // The user looks at another app while the service takes its time: no phone lets Alipay open over that.
    if (document.hidden) await answerTo(inSight())
    if (!kind.openAlipay(value)) return toast(lang('支付失败! ') + lang('请更新APP!'))
    order.awaited = true
    if (kind.choice) void answerTo(inFront())
  }

  /** Alipay is in front, or the user is back from there. */
  let cameUp = () => {}
  /**
   * Alipay takes a moment to come to the front. Who went back meanwhile, or on to his cards, would hear nowhere that he has paid there,
   * and pay again.
   */
  const inFront = () => new Promise<void>(resolve => void setTimeout((cameUp = resolve), 5000))

  /** Asks what became of the last order, and tells it. */
  async function showResult() {
    const order = last
    const number = order ? !order.settled && order.number : await storedOrder()
    const ask = (systemid: string) => (systemid ? store.AC_PayResult({ out_trade_no: number as string, systemid }) : undefined)
    const reply = number ? await answerTo(whileHere(readItem('menutype').then(ask))) : undefined
    if (last !== order) return
    if (isTold(reply)) {
      const outcome = resultOf(reply)
      // After a payment by card, the failure of the order before it would pass for its outcome.
      if (outcome !== 'failed' || !bank.hasPaid) result.value = reply
      if (outcome !== 'open') settle(order)
    } else if (order?.awaited) result.value ??= openResult()
    if (order) order.awaited = false
  }

  /** Later words about it count no more: the user has seen its result, and may be typing the next amount. */
  function settle(order?: Taken) {
    if (order) order.settled = true
    if (kind.choice) void setItem('outtradenostatus', 0)
  }

  let asking = false
  /** The phone has said once more that the user is back: the payment may have gone through after the question was sent. */
  let saidAgain = false
  async function backFromAlipay() {
    cameUp()
    saidAgain = asking
    if (asking) return
    asking = true
    do {
      saidAgain = false
      await showResult()
    } while (saidAgain && !last?.settled)
    asking = false
  }
  if (kind.choice) {
    onScopeDispose(onHostEvent('payResultBack', backFromAlipay))
    // Some phones don't say that the user is back if he hasn't used Alipay's own button. Without a result he would pay again.
    useEventListener(document, 'visibilitychange', () => {
      cameUp()
      if (last?.awaited && !document.hidden) void backFromAlipay()
    })
  }

  return {
    byAlipay,
    virtually,
    /** For the page's own waits on the way to a payment: no order is sent meanwhile. */
    answerTo,
    result,
    /** Too soon after the last order for another one. */
    locked: pause.locked,
    busy: awaited,
  }
}

/** The order that was stored last, by an earlier visit; empty if it is settled. */
async function storedOrder() {
  const [status, order] = await Promise.all((['outtradenostatus', 'outtradeno'] as const).map(readItem))
  return code(status) === 1 ? order : ''
}

/** Settles when the user is back in the app. */
const inSight = () => new Promise(resolve => document.addEventListener('visibilitychange', resolve, { once: true }))

/** Undefined when the phone doesn't answer in time. A later answer doesn't count: the user has given up by then. */
const hasAlipay = () =>
  new Promise<boolean | undefined>(answer => {
    const phone = native('alipay')
    if (isIOS()) answer(true)
    else if (!phone?.hasAlipayApp) answer(false)
    else {
      setTimeout(answer, 5000)
      phone.hasAlipayApp(has => answer(!!has))
    }
  })
