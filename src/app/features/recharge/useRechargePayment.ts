// Orders a recharge that is paid by Alipay, or not at all. One at a time.
import { useTimeoutFn } from '@vueuse/core'
import { shallowRef } from 'vue'
import { usePending } from '@/app/common/composables/usePending'
import { useBlockBack } from '@/app/closeOnBack'
import { useTimedLock } from '@/app/common/composables/useTimedLock'
import { toast } from '@/app/toast'
import { toastRefusal } from '@/app/errmsg'
import { withRole } from '@/app/features/roles/roles'
import { lang } from '@/app/i18n/global'
import type { PayResultRecord, RechargeReply } from '@/app/records/recharge'
import { isNavigating } from '@/app/router'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { RechargeCode } from '@/app/store/rechargeCalls'
import { asNumber } from '@/app/util/asNumber'
import { waitForAlipay, waitForVisibilityChange } from '@/app/util/visibility'
import { isIOS, nativeModule } from '@/host'
import { rechargeFailedText, type RechargeKind } from './rechargeKinds'
import type { Order } from './orders'
import { rechargeOutcome } from './rechargeOutcome'
import { type AcceptedRecharge, useRechargeStore } from './useRechargeStore'

type Reply = ServiceReply & RechargeReply

interface Events {
  /** The service hasn't taken an order: the meter or its shared costs may have changed since the page was opened. */
  onRefused: () => void
  /** The user hears for the first time of an order that hasn't failed: its amounts mustn't be paid again. */
  onAmountsUsed: () => void
}

/**
 * A recharge by Alipay is ordered, Alipay comes to the front, the user is back, he is told what became of it (`useRechargeStore.ts`). In between he
 * may tap, go back, look at another app or order the next one.
 */
export function useRechargePayment(kind: RechargeKind, { onRefused, onAmountsUsed }: Events) {
  const rechargeStore = useRechargeStore()
  const result = shallowRef<PayResultRecord>()

  /** Orders, and questions about them to the phone and the service, that have no answer yet. */
  const { track, isPending } = usePending()
  /** Whoever leaves Alipay by the phone's back key presses it often: the last press would close the result unread. */
  const { isPending: isReading, start: startReading } = useTimeoutFn(() => {}, 1000, { immediate: false })
  useBlockBack(() => isPending.value || isReading.value)

  rechargeStore.registerPage({
    track,
    onResult(newResult, isFirstReport) {
      result.value = newResult
      startReading()
      if (isFirstReport && rechargeOutcome(newResult) !== 'failed') onAmountsUsed()
    },
  })

  const cooldown = useTimedLock(kind.cooldown)

  /**
   * Sends an order. null: nothing was sent, because the last order has no answer yet or was sent just now, because the user is
   * leaving the page, or because his role isn't known.
   */
  async function send(order: Order, noRoleText: string): Promise<Reply | undefined | null> {
    if (isNavigating.value || isPending.value || cooldown.isLocked.value) return null
    const cooldownEnd = Date.now() + kind.cooldown
    const reply = await track(withRole(systemid => kind.sendOrder({ ...order, systemid })))
    // After a slow answer, too: an equal order that comes at once would pass for the same one (`docs/operating.md`).
    if (kind.cooldown) cooldown.lock(Math.max(cooldownEnd - Date.now(), 3000))
    if (reply === null) toast(lang(noRoleText))
    return reply
  }

  function addRecharge(order: AcceptedRecharge, hasCallback = false) {
    rechargeStore.addRecharge(order, hasCallback)
    // What is still on show of an earlier one would pass for the outcome of this one.
    result.value = undefined
    return order
  }

  async function orderVirtually(order: Order) {
    const reply = await send(order, kind.virtual.noRoleText)
    if (reply === null) return
    const isDone = asNumber(reply?.success) === RechargeCode.DoneWithoutPayment
    if (reply && !succeeded(reply) && !isDone) {
      toastRefusal(kind.virtual.showReason ? reply : undefined, kind.refusalTexts)
      return onRefused()
    }
    await rechargeStore.reportOutcome(
      addRecharge({ orderNumber: isDone ? reply!.outtradeno : undefined, methodLabel: '虚拟充值', stage: 'awaited' }),
    )
  }

  /** Settles with whether an order was sent, whatever became of it. */
  async function orderByAlipay(order: Order): Promise<boolean> {
    if (isPending.value) return false
    const isInstalled = await track(checkAlipayInstalled())
    if (!isInstalled) {
      toast(lang(isInstalled === undefined ? '支付宝没有响应  请稍后再试' : '未安装支付宝APP!, 请下载安装后重试!'))
      return false
    }
    const reply = await send(order, '充值失败!')
    if (reply === null) return false
    if (succeeded(reply)) await openAlipay(reply)
    else {
      const reason = kind.orderErrorTexts?.[asNumber(reply?.success) ?? 0]
      if (reason) toast(lang(rechargeFailedText) + lang(reason))
      // No answer is a failure here: without the link to Alipay nothing can have been paid.
      else toastRefusal(reply, kind.refusalTexts)
      onRefused()
    }
    return true
  }

  async function openAlipay({ outtradeno, value }: Reply) {
    const order = addRecharge({ orderNumber: outtradeno, methodLabel: '支付宝', stage: 'ordered' }, !!kind.paymentChoice)
    if (!value) return toast(lang(rechargeFailedText) + lang('生成支付二维码失败'))
    // While the user looks at another app, no phone lets Alipay open over that.
    if (document.hidden) await track(waitForVisibilityChange())
    if (!kind.openAlipay(value)) return toast(lang('支付失败! ') + lang('请更新APP!'))
    order.stage = 'awaited'
    order.hasOpenedAlipay = true
    // Until Alipay is in front, nobody leaves: he would miss the token, or pay once more by card.
    if (kind.paymentChoice) void track(waitForAlipay())
  }

  return {
    orderByAlipay,
    orderVirtually,
    /** For the page's own waits on the way to a payment: no order is sent meanwhile. */
    track,
    result,
    /** Too soon after the last order for another one. */
    isLocked: cooldown.isLocked,
    isPending,
  }
}

/** Undefined when the phone doesn't answer in time. A later answer doesn't count: the user has given up by then. */
const checkAlipayInstalled = () =>
  new Promise<boolean | undefined>(resolve => {
    const phone = nativeModule('alipay')
    if (isIOS()) resolve(true)
    else if (!phone?.hasAlipayApp) resolve(false)
    else {
      setTimeout(resolve, 5000)
      phone.hasAlipayApp(isInstalled => resolve(!!isInstalled))
    }
  })
