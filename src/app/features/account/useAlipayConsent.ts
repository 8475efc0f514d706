import { promiseTimeout } from '@vueuse/core'
import { useWhileMounted } from '@/app/common/composables/whileMounted'
import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import type { AliAuthorisation } from '@/app/records/account'
import { asNumber } from '@/app/util/asNumber'
import { type AlipayAnswer, nativeModule, tryNative } from '@/host'

type Answer = AlipayAnswer | null | undefined

const readAuthInfo = () => new Promise<Answer>(resolve => nativeModule('alipay')?.getAlipayAuthInfo?.(resolve))

/**
 * Has the user allow something in Alipay: `requestConsent(request, onAllowed)`. The phone is asked again and again, with a pause
 * between, until it knows what the user did there. Leaving the page ends that, and so does the next request: otherwise two
 * requests would take the same consent.
 */
export function useAlipayConsent() {
  const whileMounted = useWhileMounted()
  let latestRequest = 0

  return async function requestConsent(request: string, onAllowed: (consent: AliAuthorisation) => unknown) {
    const requestNumber = ++latestRequest
    const hasOpened = tryNative(({ alipay }) => {
      alipay!.clearAlipayAuthInfo!()
      alipay!.jumpAlipayAuth!(request)
    })
    if (!hasOpened) return toast(lang('获取支付宝授权信息失败 '))
    let answer: Answer
    while (requestNumber === latestRequest && !(answer = await whileMounted(readAuthInfo())))
      await whileMounted(promiseTimeout(1000))
    if (requestNumber !== latestRequest) return
    const { resultStatus, memo, targetId, authCode } = answer!
    if (asNumber(resultStatus) !== 9000) return toast(lang('获取支付宝授权失败, ') + (memo ?? ''))
    await onAllowed({ state: targetId ?? '', code: authCode ?? '' })
  }
}
