// Why the service refused, in words.
import { toast } from './toast'
import { isTranslated, lang } from './i18n/global'
import type { ServiceReply } from './store/call'

/**
 * Two ways to pay don't read this table: by card the user reads the bank's own words (`cardPayment/useCardPayment.ts`), and a recharge of water
 * without a payment gives no reason (`showReason` in `recharge/rechargeKinds.ts`).
 */
const ErrmsgTable = {
  MeterExist: '电表已存在 ',
  NoAccount: '账户不存在 ',
  NoAuth: '无权限 ',
  NoLandAuth: '无房东权限 ',
  NoFranAuth: '无经销商权限 ',
  NoTenantAuth: '无房客权限 ',
  NotAgree: '未同意 ',
  FranchiserProtocol: '经销商协议 ',
  LandlordProtocol: '房东协议 ',
  TenantProtocol: '房客协议 ',
  ParamError: '参数错误 ',
  MeterNoError: '表号错误 ',
  NBIMEI: 'NB表需要IMEI ',
  NotSupport: '不支持 ',
  NotSupportTemporary: '临时不支持(暂时不支持) ',
  NotSupportPermanent: '永久不支持(已不再支持) ',
  NoMeter: '无此表 ',
  MeterOutOfControl: '无权操作此表(电表已存在但不在此账户下) ',
  NoPrice: '无对应的电价 ',
  NoBind: '无此收款信息 ',
  TokenNotFinish: 'token 未结束 ',
  PayNotFinish: '支付未结束 ',
  RollBack: '回滚 ',
  NoKmf: '无kmf信息 ',
  ApportionOperateNotSupport: '公摊表不支持此操作 ',
  NotMatchOrOutOfControl: '无匹配项或者无权控制 ',
}

/** Said when something was to be saved, changed or deleted and no answer came: that is no failure. */
export const noReplyText = '没有收到答复，操作可能已生效，请查看后再试'

/** Codes that only some screens know; they pass those they want as `extra`. */
export const extraErrors = {
  meterIllegal: { MeterIllegal: '电表表号错误 ' },
  passwordError: { PasswordError: '密码错误 ' },
  frequentOperation: { FrequentOperation: '操作过于频繁 1分钟内只能操作一次' },
  deviceExpired: { DeviceExpired: '清电量异常,请通过查询→实时数据查询刷新数据后再试一次(电表离线则无法清电量)' },
  recharge: {
    ApportionParamError: '公摊表参数错误 ',
    ParamOutOfRange: '充值金额输入范围错误',
    OutOfRangeByLand: '充值金额不在房东设置范围内 ',
  },
  water: {
    MeterExist: '水表已存在 ',
    MeterOutOfControl: '无权操作此表(水表已存在但不在此账户下) ',
    MeterIllegal: '水表表号错误 ',
  },
} as const

type CodesOf<Texts> = Texts extends object ? keyof Texts : never

/**
 * Why the service refuses, as far as the app knows: the codes with a text above, and three that need none. It may send others,
 * too, which are their own text.
 */
export type RefusalCode =
  keyof typeof ErrmsgTable | CodesOf<(typeof extraErrors)[keyof typeof extraErrors]> | 'Error' | 'NotExist' | 'NoData'

const hasText = <Texts extends object>(texts: Texts, errmsg: string): errmsg is keyof Texts & string =>
  Object.hasOwn(texts, errmsg)

function messageOf(errmsg: string, { extra = {}, omit }: RefusalTexts): string | undefined {
  if (hasText(extra, errmsg)) return extra[errmsg]
  return hasText(ErrmsgTable, errmsg) && !omit?.includes(errmsg) ? ErrmsgTable[errmsg] : undefined
}

/** The message of a code, in the language of the app; a code that nobody knows is its own message. */
export const geterrmsg = (errmsg: string, texts: RefusalTexts = {}) => translate(messageOf(errmsg, texts)) || errmsg

/** An empty text stays empty, which `lang` doesn't grant. A blank at the end stays, too: more words may follow. */
function translate(text?: string) {
  if (!text) return ''
  const words = lang(text)
  return text.endsWith(' ') && !words.endsWith(' ') ? `${words} ` : words
}

/**
 * What the bank or the service says in its own words (`errordetail`), which are Chinese. In English, known ones are translated;
 * before others stands `introText`, which says at least what has happened.
 */
export function translateServerText(words: unknown, introText = '') {
  const text = String(words ?? '')
  if (!isTranslated()) return text
  const key = text.trim().replace(/[。！!.]$/, '')
  const translation = key && lang(key)
  if (translation !== key) return translation
  return /[\u4e00-\u9fff]/.test(text) ? translate(introText) + text : text
}

export interface RefusalTexts {
  /** What failed ("删除失败 "): stands before the reason, and alone where there is none. */
  prefix?: string
  /** Codes that this screen knows beside the shared ones, with their texts. */
  extra?: Partial<Record<RefusalCode, string>>
  /** Shared codes that this screen doesn't know. */
  omit?: RefusalCode[]
  /** The whole text for a code that isn't known, in place of the code itself. */
  unknownCode?: string | ((errmsg: string) => string)
  /** The whole text for a refusal without a reason, be it a code or the service's own words. */
  noCode?: string
  /** The whole text for no reply at all. Silent unless given. */
  noReply?: string
  /** What a bank or a payment adds in `errordetail`: after the reason, without its Latin letters, or in place of the reason. */
  detail?: 'after' | 'instead'
  /** How long the toast stays. */
  seconds?: number
}

/** What to tell the user about a reply that isn't a success; empty where nothing is to be said. */
export function refusalText(reply: ServiceReply | undefined, texts: RefusalTexts = {}): string {
  const { prefix, unknownCode, noCode = prefix, noReply, detail } = texts
  if (!reply) return translate(noReply)
  const { errmsg, errordetail } = reply
  const withPrefix = (words: unknown) => translate(prefix) + translateServerText(words, prefix ? '' : '请求被拒绝：')
  // "Error" is no reason by itself: it says that the reason stands in the words beside it.
  const isReasonInDetail = !errmsg || (errmsg === 'Error' && detail !== 'after')
  if (errordetail && (detail === 'instead' || isReasonInDetail)) return withPrefix(errordetail)
  if (!errmsg) return translate(noCode)
  const addedText = detail === 'after' ? String(errordetail ?? '').replace(/[A-Za-z]/g, '') : ''
  if (errmsg === 'Error' && addedText.trim()) return withPrefix(addedText)
  if (unknownCode !== undefined && messageOf(errmsg, texts) === undefined)
    return typeof unknownCode === 'string' ? translate(unknownCode) : unknownCode(errmsg)
  return translate(prefix) + geterrmsg(errmsg, texts) + translateServerText(addedText)
}

/** For what was to be loaded: shows `refusalText` as a toast, and returns it. */
export function toastRefusal(reply: ServiceReply | undefined, texts?: RefusalTexts) {
  const text = refusalText(reply, texts)
  if (text) toast(text, texts?.seconds ?? (reply?.errmsg === 'DeviceExpired' ? 3 : 1))
  return text
}

export const toastNoReply = () => toast(lang(noReplyText))

/**
 * For what was sent, to be saved, changed or deleted: says why it was refused, or that no answer came. Pages that give no reason pass a
 * mere text.
 */
export function toastFailure(reply: ServiceReply | undefined, texts: string | RefusalTexts = {}) {
  if (!reply) toastNoReply()
  else if (typeof texts === 'string') toast(lang(texts))
  else toastRefusal(reply, texts)
}
