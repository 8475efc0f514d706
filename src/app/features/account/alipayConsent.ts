import { promiseTimeout } from '@vueuse/core'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import type { AliAuthorisation } from '@/app/records/account'
import { code } from '@/app/util/code'
import { type AlipayAnswer, native, tryNative } from '@/host'

type Answer = AlipayAnswer | null | undefined

const answerOfPhone = () => new Promise<Answer>(answer => native('alipay')?.getAlipayAuthInfo?.(answer))

/**
 * Has the user allow something in Alipay: `ask(request, allowed)`. The phone is asked again and again, with a pause between,
 * until it knows what the user did there. Leaving the page ends that, and so does the next `ask`: otherwise two
 * requests would take the same consent.
 */
export function useAlipayConsent() {
  const whileHere = useWhileHere()
  let latest = 0

  return async function ask(request: string, allowed: (consent: AliAuthorisation) => unknown) {
    const mine = ++latest
    const opened = tryNative(({ alipay }) => {
      alipay!.clearAlipayAuthInfo!()
      alipay!.jumpAlipayAuth!(request)
    })
    if (!opened) return toast(lang('获取支付宝授权信息失败 '))
    let answer: Answer
    while (mine === latest && !(answer = await whileHere(answerOfPhone()))) await whileHere(promiseTimeout(1000))
    if (mine !== latest) return
    const { resultStatus, memo, targetId, authCode } = answer!
    if (code(resultStatus) !== 9000) return toast(lang('获取支付宝授权失败, ') + (memo ?? ''))
    await allowed({ state: targetId ?? '', code: authCode ?? '' })
  }
}
