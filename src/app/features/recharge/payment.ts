// How a recharge is paid, by Alipay or without a payment, and what became of it. One order at a time.
import { useEventListener } from '@vueuse/core'
import { onScopeDispose, shallowRef } from 'vue'
import { useAnswers } from '@/app/common/composables/answers'
import { useBackWaiting } from '@/app/common/composables/closedByBack'
import { useTimedLock } from '@/app/common/composables/timedLock'
import { toast } from '@/app/common/toast'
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
import { isTold, openResult, outcomeOf } from './outcome'

type Reply = ServiceReply & RechargeReply

/** `refused`: the service didn't take an order, perhaps for something that has changed since the page was opened. */
export function usePayment(kind: RechargeKind, refused: () => void) {
  const store = useStore()
  const result = shallowRef<PayResultRecord>()

  /** Orders, and questions about them to the phone and the service, that have no answer yet. */
  const { answerTo, awaited } = useAnswers()
  useBackWaiting(() => awaited.value)

  const pause = useTimedLock(kind.pause)

  /**
   * Sends no second order while one has no answer yet, nor soon after the last one, nor for somebody who is leaving. null:
   * nothing was sent.
   */
  async function send(order: Order, unread: string): Promise<Reply | undefined | null> {
    if (leaving.value || awaited.value || !pause.take()) return null
    const reply = await answerTo(askAs(systemid => kind.order({ ...order, systemid })))
    if (reply === null) toast(lang(unread))
    return reply
  }

  /** Settles with whether the service has answered, whatever it was. */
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
      // No answer is a failure here: without the link nothing can have been paid.
      else toastRefusal(reply, kind.refusal)
      refused()
    }
    return true
  }

  /** The order with which the user is in Alipay, or was, and hasn't been told what became of it. */
  let paying: { order?: string | null } | undefined

  function handOver({ outtradeno, value }: Reply) {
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
    if (success === 1001) await showResult(reply!.outtradeno ?? '')
    else if (!reply || success === 1) result.value = openResult()
    else {
      toastRefusal(kind.virtual.tellsWhy ? reply : undefined, kind.refusal)
      refused()
    }
  }

  async function showResult(out_trade_no: string) {
    const ask = (systemid: string) => (systemid ? store.AC_PayResult({ out_trade_no, systemid }) : undefined)
    const reply = await answerTo(readItem('menutype').then(ask))
    if (isTold(reply)) return outcomeOf((result.value = reply))
    result.value ??= openResult()
  }

  /** As it was stored, perhaps by an earlier visit. */
  async function lastOrder() {
    const [status, order] = await Promise.all(['outtradenostatus', 'outtradeno'].map(readItem))
    return code(status) === 1 ? order : ''
  }

  let asking = false
  async function backFromAlipay() {
    if (asking) return
    asking = true
    const order = paying?.order || (await lastOrder())
    const outcome = order && (await showResult(order))
    // The phone may say twice that its user is back. He has read of this payment then, and may be typing the next one.
    if (outcome === 'paid') void setItem('outtradenostatus', 0)
    if (!order && paying) result.value ??= openResult()
    paying = undefined
    asking = false
  }
  if (kind.choice) {
    onScopeDispose(onHostEvent('payResultBack', backFromAlipay))
    // Who comes back by another way than Alipay's own button may find a phone that says nothing, and would pay again.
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

/** Undefined when the phone doesn't say. What it says later no longer counts: the user has given up by then. */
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
