import { promiseTimeout } from '@vueuse/core'
import { useWhileMounted } from '@/app/common/composables/useWhileMounted'
import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import type { AliAuthorisation } from '@/app/records/account'
import { asNumber } from '@/app/util/asNumber'
import { type AlipayAnswer, callNative, nativeModule } from '@/host'

/** Empty until the user has decided. */
type Decision = AlipayAnswer | null | undefined

const readDecision = () => new Promise<Decision>(resolve => nativeModule('alipay')?.getAlipayAuthInfo?.(resolve))

/**
 * Opens Alipay, then asks the phone every second whether the user has given their consent. It stops if the user leaves the page,
 * or at the next request: otherwise two requests would use the same consent.
 */
export function useAlipayConsent() {
  const whileMounted = useWhileMounted()
  let latestRequest = 0

  return async function requestConsent(request: string, onAllowed: (consent: AliAuthorisation) => unknown) {
    const requestNumber = ++latestRequest
    const isLatest = () => requestNumber === latestRequest
    const hasOpened = callNative('alipay', 'clearAlipayAuthInfo') && callNative('alipay', 'jumpAlipayAuth', request)
    if (!hasOpened) return toast(lang('获取支付宝授权信息失败 '))
    let decision: Decision
    while (isLatest() && !decision) {
      decision = await whileMounted(readDecision())
      if (!decision) await whileMounted(promiseTimeout(1000))
    }
    if (!isLatest() || !decision) return
    const { resultStatus, memo, targetId, authCode } = decision
    if (asNumber(resultStatus) !== 9000) return toast(lang('获取支付宝授权失败, ') + (memo ?? ''))
    await onAllowed({ state: targetId ?? '', code: authCode ?? '' })
  }
}
