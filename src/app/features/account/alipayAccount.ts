// The landlord's own Alipay account, which receives what tenants pay by Alipay. He allows each binding and unbinding in Alipay.
// An older binding, which is no more than an account and a name, is removed without that.
import { useAnswers } from '@/app/common/composables/answers'
import { useRecord } from '@/app/common/composables/record'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { toast } from '@/app/toast'
import { toastUnanswered } from '@/app/errmsg'
import { lang } from '@/app/i18n/global'
import type { AliBindRecord } from '@/app/records/account'
import { useStore } from '@/app/store'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { useAlipayConsent } from './alipayConsent'

export type AlipayBinding = 'none' | 'allowed' | 'older'
export const alipayBindingOf = ({ hasbind, isold }: AliBindRecord): AlipayBinding =>
  !hasbind ? 'none' : isold ? 'older' : 'allowed'

const noRequest = '获取支付宝授权信息失败 '

export function useAlipayAccount() {
  const store = useStore()
  const { answerTo, awaited } = useAnswers()
  const askConsent = useAlipayConsent()
  const whileHere = useWhileHere()

  /** The request for binding an account. It is fetched ahead, since the tap on "bind" opens Alipay at once. */
  let bindRequest: string | null | undefined
  let latest: Promise<unknown> | undefined
  async function prepare() {
    const asked = (latest = store.AC_AliPreBindApp({}))
    const reply = await asked
    // With the latest request the service forgets those before: what is allowed by an older one isn't bound.
    if (asked === latest) bindRequest = reply?.sdkstr
  }

  const account = useRecord<AliBindRecord>({
    // Where nothing is bound yet, a binding is prepared, which would end one that is still on its way.
    fillsForm: true,
    async load() {
      const reply = await store.AC_AliBindInfo({})
      // A refusal without a reason means that no account is bound; one with a reason tells nothing of what is bound.
      const refused = !!reply?.errmsg && reply.hasbind === undefined
      return reply && { ...reply, success: refused ? 0 : 1, value: reply }
    },
    answered: reply => void (reply?.value && alipayBindingOf(reply.value) !== 'allowed' && prepare()),
  })

  /** Tells the user how it went, and loads what is bound now. Without an answer, that shows how it went. */
  function conclude(reply: ServiceReply | undefined, wanted: 'bound' | 'unbound') {
    // The request can be used only once.
    bindRequest = undefined
    void account.renew()
    if (!reply) return toastUnanswered()
    const texts = wanted === 'bound' ? ['绑定支付宝成功 ', '绑定支付宝失败 '] : ['解绑支付宝成功 ', '解绑支付宝失败 ']
    toast(lang(texts[succeeded(reply) ? 0 : 1]!) + ((wanted === 'unbound' && reply.errmsg) || ''))
  }

  function bind() {
    if (bindRequest)
      return askConsent(bindRequest, async consent => conclude(await answerTo(store.AC_AliConfirmBind(consent)), 'bound'))
    toast(lang(noRequest))
    void prepare()
  }

  async function unbindAllowed() {
    const reply = await answerTo(whileHere(store.AC_AliPreUnBindApp({})))
    if (!succeeded(reply)) return toast(lang('解绑支付宝失败 ') + (reply?.errmsg ?? ''))
    if (!reply.sdkstr) return toast(lang(noRequest))
    await askConsent(reply.sdkstr, async consent => conclude(await answerTo(store.AC_AliConfirmUnBind(consent)), 'unbound'))
  }

  async function unbindOlder({ oldinfo }: AliBindRecord) {
    const { bindaccount, bindrealname } = oldinfo ?? {}
    const account = { bindaccount: bindaccount ?? '', bindrealname: bindrealname ?? '' }
    conclude(await answerTo(store.AC_AliUnBindOld(account)), 'unbound')
  }

  return {
    account,
    /** A binding or an unbinding has no answer yet: the page takes no second one. */
    underWay: awaited,
    bind,
    unbind: () => account.value && (alipayBindingOf(account.value) === 'older' ? unbindOlder(account.value) : unbindAllowed()),
  }
}
