// Orders recharges by Alipay and virtual recharges, one at a time.
import { onScopeDispose, shallowRef } from 'vue'
import { usePending } from '@/app/common/composables/usePending'
import { useBlockBack } from '@/app/useBackHandler'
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
import { rechargeFailedText, type RechargeConfig } from './rechargeConfigs'
import type { Order } from './orders'
import { rechargeOutcome } from './rechargeOutcome'
import { useRechargeStore } from './useRechargeStore'

type Reply = ServiceReply & RechargeReply

interface Events {
  /** The service hasn't accepted an order: the meter or its shared costs may have changed since they were loaded. */
  onRefused: () => void
  /** The user is told about an order for the first time, and it hasn't failed: its amounts must not be paid again. */
  onAmountsUsed: () => void
}

/** Between the order, Alipay and the outcome, the user may tap, go back, look at another app or order again. */
export function useRechargePayment(config: RechargeConfig, { onRefused, onAmountsUsed }: Events) {
  const rechargeStore = useRechargeStore()
  const result = shallowRef<PayResultRecord>()

  const { trackPending, isPending } = usePending()
  // Users who leave Alipay by the phone's back key often press it several times. The last press would close the result unread.
  const backLock = useTimedLock(1000)
  useBlockBack(() => isPending.value || backLock.isLocked.value)

  const unregisterPage = rechargeStore.registerPage({
    trackPending,
    onResult(newResult, isFirstReport) {
      result.value = newResult
      backLock.lock()
      if (isFirstReport && rechargeOutcome(newResult) !== 'failed') onAmountsUsed()
    },
  })
  onScopeDispose(unregisterPage)
  /** The result of an earlier order would pass for the outcome of a new one. */
  const clearResult = () => (result.value = undefined)

  const cooldown = useTimedLock(config.cooldown)

  async function send(order: Order, noRoleText: string): Promise<Reply | undefined | null> {
    if (isNavigating.value || isPending.value || cooldown.isLocked.value) return null
    const cooldownEnd = Date.now() + config.cooldown
    const reply = await trackPending(withRole(systemid => config.sendOrder({ ...order, systemid })))
    // At least 3 s: for 2 s after its reply, the service takes an equal order for a repeat by the browser, and replies the same.
    if (config.cooldown) cooldown.lock(Math.max(cooldownEnd - Date.now(), 3000))
    if (reply === null) toast(lang(noRoleText))
    return reply
  }

  async function orderVirtually(order: Order) {
    const reply = await send(order, config.virtualRecharge.noRoleText)
    if (reply === null) return
    const isDone = asNumber(reply?.success) === RechargeCode.DoneWithoutPayment
    if (reply && !succeeded(reply) && !isDone) {
      if (config.virtualRecharge.showReason) toastRefusal(reply, config.refusalTexts)
      else toast(lang(rechargeFailedText))
      return onRefused()
    }
    const placedOrder = rechargeStore.addVirtualOrder(isDone ? reply!.outtradeno : undefined)
    clearResult()
    await rechargeStore.reportOutcome(placedOrder)
  }

  /** Resolves with whether an order was sent, even if it has failed. */
  async function orderByAlipay(order: Order): Promise<boolean> {
    if (isPending.value) return false
    const isInstalled = await trackPending(checkAlipayInstalled())
    if (!isInstalled) {
      toast(lang(isInstalled === undefined ? '支付宝没有响应  请稍后再试' : '未安装支付宝APP!, 请下载安装后重试!'))
      return false
    }
    const reply = await send(order, '充值失败!')
    if (reply === null) return false
    if (succeeded(reply)) await openAlipay(reply)
    else {
      const reason = config.orderErrorTexts?.[asNumber(reply?.success) ?? 0]
      if (reason) toast(lang(rechargeFailedText) + lang(reason))
      // No reply is a failure here: without the link to Alipay, nothing can have been paid.
      else toastRefusal(reply, config.refusalTexts)
      onRefused()
    }
    return true
  }

  async function openAlipay({ outtradeno, value }: Reply) {
    const { open, hasReturnEvent } = config.alipay
    const placedOrder = rechargeStore.addAlipayOrder(outtradeno, hasReturnEvent)
    clearResult()
    if (!value) return toast(lang(rechargeFailedText) + lang('生成支付二维码失败'))
    // Phones don't open Alipay while another app is in front.
    if (document.hidden) await trackPending(waitForVisibilityChange())
    if (!open(value)) return toast(lang('支付失败! ') + lang('请更新APP!'))
    rechargeStore.onAlipayOpened(placedOrder)
    // Until Alipay is in front, the user can't leave: they would miss the token, or pay again by card.
    if (hasReturnEvent) void trackPending(waitForAlipay())
  }

  return {
    orderByAlipay,
    orderVirtually,
    /** For the page's own steps before a payment: they block all orders. */
    trackPending,
    result,
    isLocked: cooldown.isLocked,
    isPending,
  }
}

/** Undefined if the phone doesn't reply in time. A later reply is ignored: the user has given up by then. */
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
