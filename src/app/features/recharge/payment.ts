// Orders a recharge that is paid by Alipay, or not at all. One at a time.
import { useTimeoutFn } from '@vueuse/core'
import { shallowRef } from 'vue'
import { useAnswers } from '@/app/common/composables/answers'
import { useBackWaiting } from '@/app/closedByBack'
import { useTimedLock } from '@/app/common/composables/timedLock'
import { toast } from '@/app/toast'
import { toastRefusal } from '@/app/errmsg'
import { askAs } from '@/app/features/roles/roles'
import { lang } from '@/app/i18n/global'
import type { PayResultRecord, RechargeReply } from '@/app/records/recharge'
import { leaving } from '@/app/router'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { code } from '@/app/util/code'
import { alipayInFront, sightChanges } from '@/app/util/inFront'
import { isIOS, native } from '@/host'
import { failed, type RechargeKind } from './kinds'
import type { Order } from './orders'
import { resultOf } from './outcome'
import { type Taken, useRecharges } from './recharges'

type Reply = ServiceReply & RechargeReply

interface Events {
  /** The service hasn't taken an order: the meter or its shared costs may have changed since the page was opened. */
  refused: () => void
  /** The user hears for the first time of an order that hasn't failed: its amounts mustn't be paid again. */
  spent: () => void
}

/**
 * A recharge by Alipay is ordered, Alipay comes to the front, the user is back, he is told what became of it (`recharges.ts`). In between he
 * may tap, go back, look at another app or order the next one.
 */
export function usePayment(kind: RechargeKind, { refused, spent }: Events) {
  const recharges = useRecharges()
  const result = shallowRef<PayResultRecord>()

  /** Orders, and questions about them to the phone and the service, that have no answer yet. */
  const { answerTo, awaited } = useAnswers()
  /** Whoever leaves Alipay by the phone's back key presses it often: the last press would close the result unread. */
  const { isPending: justTold, start: startReading } = useTimeoutFn(() => {}, 1000, { immediate: false })
  useBackWaiting(() => awaited.value || justTold.value)

  recharges.toldBy({
    answerTo,
    tell(told, first) {
      result.value = told
      startReading()
      if (first && resultOf(told) !== 'failed') spent()
    },
  })

  const pause = useTimedLock(kind.pause)

  /**
   * Sends an order. null: nothing was sent, because the last order has no answer yet or was sent just now, because the user is
   * leaving the page, or because his role isn't known.
   */
  async function send(order: Order, unread: string): Promise<Reply | undefined | null> {
    if (leaving.value || awaited.value || pause.locked.value) return null
    const next = Date.now() + kind.pause
    const reply = await answerTo(askAs(systemid => kind.order({ ...order, systemid })))
    // After a slow answer, too: an equal order that comes at once would pass for the same one (`docs/operating.md`).
    if (kind.pause) pause.start(Math.max(next - Date.now(), 3000))
    if (reply === null) toast(lang(unread))
    return reply
  }

  function take(order: Taken, kept = false) {
    recharges.take(order, kept)
    // What is still on show of an earlier one would pass for the outcome of this one.
    result.value = undefined
    return order
  }

  async function virtually(order: Order) {
    const reply = await send(order, kind.virtual.unread)
    if (reply === null) return
    const success = code(reply?.success)
    if (reply && success !== 1 && success !== 1001) {
      toastRefusal(kind.virtual.tellsWhy ? reply : undefined, kind.refusal)
      return refused()
    }
    await recharges.follow(take({ number: success === 1001 ? reply!.outtradeno : undefined, way: '虚拟充值', known: 'awaited' }))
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
    const order = take({ number: outtradeno, way: '支付宝', known: 'ordered' }, !!kind.choice)
    if (!value) return toast(lang(failed) + lang('生成支付二维码失败'))
    // While the user looks at another app, no phone lets Alipay open over that.
    if (document.hidden) await answerTo(sightChanges())
    if (!kind.openAlipay(value)) return toast(lang('支付失败! ') + lang('请更新APP!'))
    order.known = 'awaited'
    order.opened = true
    // Until Alipay is in front, nobody leaves: he would miss the token, or pay once more by card.
    if (kind.choice) void answerTo(alipayInFront())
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
