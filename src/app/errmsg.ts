// Texts that tell the user why the service refused something.
import { toast } from './toast'
import { isTranslated, lang } from './i18n/global'
import type { ServiceReply } from './store/call'

/**
 * Not used by card payments, which show the bank's own words (`useCardPayment.ts`), nor by virtual recharges that show no reason
 * (`showReason` in `rechargeConfigs.ts`).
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

export const noReplyText = '没有收到答复，操作可能已生效，请查看后再试'

/** Texts for codes that only some screens show. They are passed as `extra`. */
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

/** The codes that the app knows; the last three need no text. Other codes are shown as they are. */
export type RefusalCode =
  keyof typeof ErrmsgTable | CodesOf<(typeof extraErrors)[keyof typeof extraErrors]> | 'Error' | 'NotExist' | 'NoData'

const hasText = <Texts extends object>(texts: Texts, errmsg: string): errmsg is keyof Texts & string =>
  Object.hasOwn(texts, errmsg)

function messageOf(errmsg: string, { extra = {}, omit }: RefusalTexts): string | undefined {
  if (hasText(extra, errmsg)) return extra[errmsg]
  return hasText(ErrmsgTable, errmsg) && !omit?.includes(errmsg) ? ErrmsgTable[errmsg] : undefined
}

export const geterrmsg = (errmsg: string, texts: RefusalTexts = {}) => translate(messageOf(errmsg, texts)) || errmsg

/** Keeps an empty text, for which `lang` returns a placeholder, and a space at the end, as more words may follow. */
function translate(text?: string) {
  if (!text) return ''
  const words = lang(text)
  return text.endsWith(' ') && !words.endsWith(' ') ? `${words} ` : words
}

/**
 * For texts that the bank or the service has written (`errordetail`), which are Chinese. In English, translates those that are
 * known, and puts `introText` before the others.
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
  /** Says what failed ("删除失败 "). Shown before the reason, or alone if there is none. */
  prefix?: string
  /** Texts for further codes, or other texts for shared ones. */
  extra?: Partial<Record<RefusalCode, string>>
  /** Shared codes that this screen treats as unknown. */
  omit?: RefusalCode[]
  /** The whole text if the code is unknown. By default, the code itself is shown after `prefix`. */
  unknownCode?: string | ((errmsg: string) => string)
  /** The whole text if there is neither a code nor `errordetail`. */
  noCode?: string
  /** The whole text if there is no reply. By default, nothing is shown. */
  noReply?: string
  /** Shows `errordetail` after the reason (without Latin letters), or instead of it. By default, only if there is no reason. */
  showDetail?: 'afterReason' | 'insteadOfReason'
  /** How long the toast stays. */
  seconds?: number
}

/** Only for a reply that isn't a success. Returns "" if there is nothing to show. */
export function refusalText(reply: ServiceReply | undefined, texts: RefusalTexts = {}): string {
  const { prefix, unknownCode, noCode = prefix, noReply, showDetail } = texts
  if (!reply) return translate(noReply)
  const { errmsg, errordetail } = reply
  const withPrefix = (words: unknown) => translate(prefix) + translateServerText(words, prefix ? '' : '请求被拒绝：')
  // "Error" isn't a reason: it means that `errordetail` holds the reason.
  const isReasonInDetail = !errmsg || (errmsg === 'Error' && showDetail !== 'afterReason')
  if (errordetail && (showDetail === 'insteadOfReason' || isReasonInDetail)) return withPrefix(errordetail)
  if (!errmsg) return translate(noCode)
  const addedText = showDetail === 'afterReason' ? String(errordetail ?? '').replace(/[A-Za-z]/g, '') : ''
  if (errmsg === 'Error' && addedText.trim()) return withPrefix(addedText)
  if (unknownCode !== undefined && messageOf(errmsg, texts) === undefined)
    return typeof unknownCode === 'string' ? translate(unknownCode) : unknownCode(errmsg)
  return translate(prefix) + geterrmsg(errmsg, texts) + translateServerText(addedText)
}

/**
 * Shows in a toast why the service refused, and returns the text. A missing reply shows nothing unless `noReply` is given: after a
 * command, take `toastFailure`, or handle a missing reply yourself.
 */
export function toastRefusal(reply: ServiceReply | undefined, texts?: RefusalTexts) {
  const text = refusalText(reply, texts)
  if (text) toast(text, texts?.seconds ?? (reply?.errmsg === 'DeviceExpired' ? 3 : 1))
  return text
}

export const toastNoReply = () => toast(lang(noReplyText))

/**
 * For a command that failed: shows the reason in a toast or, without a reply, that it may have worked. Pages that show no reason
 * pass a text.
 */
export function toastFailure(reply: ServiceReply | undefined, texts: string | RefusalTexts = {}) {
  if (!reply) toastNoReply()
  else if (typeof texts === 'string') toast(lang(texts))
  else toastRefusal(reply, texts)
}
