// The landlord's own Alipay account, which receives what tenants pay by Alipay. Landlords confirm each binding and unbinding in
// Alipay. Only older bindings, made by account and name, are removed without that.
import { usePending } from '@/app/common/composables/usePending'
import { useRecord } from '@/app/common/composables/useRecord'
import { useWhileMounted } from '@/app/common/composables/useWhileMounted'
import { toast } from '@/app/toast'
import { toastNoReply } from '@/app/errmsg'
import { lang } from '@/app/i18n/global'
import type { AliBindRecord } from '@/app/records/account'
import { useStore } from '@/app/store'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { useAlipayConsent } from './useAlipayConsent'

export type AlipayBinding = 'none' | 'allowed' | 'older'
export function alipayBindingOf({ hasbind, isold }: AliBindRecord): AlipayBinding {
  if (!hasbind) return 'none'
  return isold ? 'older' : 'allowed'
}

const noRequestText = '获取支付宝授权信息失败 '

export function useAlipayAccount() {
  const store = useStore()
  const { trackPending, isPending } = usePending()
  const requestConsent = useAlipayConsent()
  const whileMounted = useWhileMounted()

  /** Loaded in advance, so that a tap on "bind" opens Alipay at once. */
  let bindRequest: string | null | undefined
  let latestRequest: Promise<unknown> | undefined
  async function preloadBindRequest() {
    const request = (latestRequest = store.AC_AliPreBindApp({}))
    const reply = await request
    // The service only accepts the consent to the latest request.
    if (request === latestRequest) bindRequest = reply?.sdkstr
  }

  const account = useRecord<AliBindRecord>({
    // If nothing is bound, loading prepares a binding, which would cancel a pending one.
    mustBeCurrent: true,
    async load() {
      const reply = await store.AC_AliBindInfo({})
      // A refusal without a reason means that nothing is bound. One with a reason doesn't say what is bound.
      const isRefused = !!reply?.errmsg && reply.hasbind === undefined
      return reply && { ...reply, success: isRefused ? 0 : 1, value: reply }
    },
    onReply(reply) {
      if (reply?.value && alipayBindingOf(reply.value) !== 'allowed') void preloadBindRequest()
    },
  })

  /** Shows the outcome, and loads what is bound now. If there was no reply, only that shows what has happened. */
  function reportChange(reply: ServiceReply | undefined, change: 'bound' | 'unbound') {
    // The request can be used only once.
    bindRequest = undefined
    void account.clearAndLoad()
    if (!reply) return toastNoReply()
    const texts = change === 'bound' ? ['绑定支付宝成功 ', '绑定支付宝失败 '] : ['解绑支付宝成功 ', '解绑支付宝失败 ']
    toast(lang(texts[succeeded(reply) ? 0 : 1]!) + ((change === 'unbound' && reply.errmsg) || ''))
  }

  function bind() {
    if (bindRequest)
      return requestConsent(bindRequest, async consent =>
        reportChange(await trackPending(store.AC_AliConfirmBind(consent)), 'bound'),
      )
    toast(lang(noRequestText))
    void preloadBindRequest()
  }

  async function unbindAllowed() {
    const reply = await trackPending(whileMounted(store.AC_AliPreUnBindApp({})))
    if (!succeeded(reply)) return toast(lang('解绑支付宝失败 ') + (reply?.errmsg ?? ''))
    if (!reply.sdkstr) return toast(lang(noRequestText))
    await requestConsent(reply.sdkstr, async consent =>
      reportChange(await trackPending(store.AC_AliConfirmUnBind(consent)), 'unbound'),
    )
  }

  async function unbindOlder({ oldinfo }: AliBindRecord) {
    const { bindaccount, bindrealname } = oldinfo ?? {}
    const olderAccount = { bindaccount: bindaccount ?? '', bindrealname: bindrealname ?? '' }
    reportChange(await trackPending(store.AC_AliUnBindOld(olderAccount)), 'unbound')
  }

  async function unbind() {
    if (!account.data) return
    if (alipayBindingOf(account.data) === 'older') await unbindOlder(account.data)
    else await unbindAllowed()
  }

  return {
    account,
    isPending,
    bind,
    unbind,
  }
}
