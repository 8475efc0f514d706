// How a recharge is paid, by Alipay or without a payment, and what became of it. One order at a time.
import { useEventListener } from '@vueuse/core'
import { onScopeDispose, shallowRef } from 'vue'
import { useAnswers } from '@/app/common/composables/answers'
import { useBackWaiting } from '@/app/closedByBack'
import { useTimedLock } from '@/app/common/composables/timedLock'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { toast } from '@/app/toast'
import { toastRefusal } from '@/app/errmsg'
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

/**
 * `refused` is called when the service hasn't taken an order: the meter or its shared costs may have changed since the page was
 * opened.
 */
export function usePayment(kind: RechargeKind, refused: () => void) {
  const store = useStore()
  const whileHere = useWhileHere()
  const result = shallowRef<PayResultRecord>()

  /** Orders, and questions about them to the phone and the service, that have no answer yet. */
  const { answerTo, awaited } = useAnswers()
  useBackWaiting(() => awaited.value)

  const pause = useTimedLock(kind.pause)

  /**
   * Sends an order. null: nothing was sent, because the last order has no answer yet or was sent just now, because the user is
   * leaving the page, or because his role isn't known.
   */
  async function send(order: Order, unread: string): Promise<Reply | undefined | null> {
    if (leaving.value || awaited.value || !pause.take()) return null
    const reply = await answerTo(askAs(systemid => kind.order({ ...order, systemid })))
    if (reply === null) toast(lang(unread))
    return reply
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
    if (succeeded(reply)) handOver(reply)
    else {
      const reason = kind.reasons?.[code(reply?.success) ?? 0]
      if (reason) toast(lang(failed) + lang(reason))
      // No answer is a failure here: without the link to Alipay nothing can have been paid.
      else toastRefusal(reply, kind.refusal)
      refused()
    }
    return true
  }

  /** The order that the user has gone to Alipay with, until he is told what became of it. */
  let paying: { order?: string | null } | undefined

  /**
   * How many orders the service has taken. Some phones say late that the user is back, and some answers are late: what is told of a
   * former order then must never pass for the outcome of the next one, or he would pay that twice.
   */
  let taken = 0
  function take() {
    taken++
    result.value = paying = undefined
    if (kind.choice) void setItem('outtradenostatus', 0)
  }

  function handOver({ outtradeno, value }: Reply) {
    take()
    if (kind.choice) {
      void setItem('outtradeno', outtradeno)
      void setItem('outtradenostatus', 1)
    }
    if (!value) toast(lang(failed) + lang('生成支付二维码失败'))
    else if (!kind.openAlipay(value)) toast(lang('支付失败! ') + lang('请更新APP!'))
    else paying = { order: outtradeno }
  }

  async function virtually(order: Order) {
    const reply = await send(order, kind.virtual.unread)
    if (reply === null) return
    const success = code(reply?.success)
    if (!reply || success === 1 || success === 1001) take()
    if (success === 1001) await showResult(reply!.outtradeno ?? '')
    else if (!reply || success === 1) result.value = openResult()
    else {
      toastRefusal(kind.virtual.tellsWhy ? reply : undefined, kind.refusal)
      refused()
    }
  }

  /** Tells whether the order is settled, paid or not: no later question brings anything else. */
  async function showResult(out_trade_no: string, asked = taken) {
    const ask = (systemid: string) => (systemid ? store.AC_PayResult({ out_trade_no, systemid }) : undefined)
    const reply = await answerTo(whileHere(readItem('menutype').then(ask)))
    if (taken !== asked) return
    if (isTold(reply)) return resultOf((result.value = reply)) !== 'open'
    result.value ??= openResult()
  }

  /** The order that was stored last, perhaps by an earlier visit; empty if it is settled. */
  async function lastOrder() {
    const [status, order] = await Promise.all((['outtradenostatus', 'outtradeno'] as const).map(readItem))
    return code(status) === 1 ? order : ''
  }

  let asking = false
  /** The phone has said once more that the user is back: the payment may have gone through after the question was sent. */
  let saidAgain = false
  async function backFromAlipay() {
    saidAgain = asking
    if (asking) return
    asking = true
    let asked, order, settled
    do {
      saidAgain = false
      asked = taken
      order = paying?.order || (await lastOrder())
      settled = order && (await showResult(order, asked))
    } while (saidAgain && (!settled || taken !== asked))
    asking = false
    if (taken !== asked) return
    // Later words count no more: the user has seen this result, and may be typing the next amount.
    if (settled) void setItem('outtradenostatus', 0)
    if (!order && paying) result.value ??= openResult()
    paying = undefined
  }
  if (kind.choice) {
    onScopeDispose(onHostEvent('payResultBack', backFromAlipay))
    // Some phones don't say that the user is back if he hasn't used Alipay's own button. Without a result he would pay again.
    useEventListener(document, 'visibilitychange', () => paying && !document.hidden && void backFromAlipay())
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
