// Bank cards and corporate accounts as the service has them, and what the app shows of them.
import { banknames } from './bankname'
import { environment } from '@/app/environment'
import { type RefusalTexts, toastRefusal } from '@/app/errmsg'
import { lang } from '@/app/i18n/global'
import type { BankCardRecord, BankInfo } from '@/app/records/bank'
import type { CorporateInfo, PayCardInfo, SavedCardParams } from '@/app/screenParams'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { BANK_LOGOS } from '@/app/otherServers'
import { asNumber } from '@/app/util/asNumber'
import { parseRecord } from '@/app/util/parseRecord'

export const isPersonal = ({ type }: BankCardRecord) => asNumber(type) === 1
export const isCorporate = ({ type }: BankCardRecord) => asNumber(type) === 2

/** A toast for a refusal, in the bank's own words where there are some; for no reply, if `noReply` is given. Returns its text. */
export function toastBankRefusal(reply: ServiceReply | null | undefined, texts?: RefusalTexts) {
  if (succeeded(reply)) return ''
  const fallbackText = texts?.prefix ?? '请求失败!'
  return toastRefusal(reply ?? undefined, { detail: 'instead', unknownCode: fallbackText, noCode: fallbackText, ...texts })
}

/** Empty for a bank that the app doesn't know. */
export const bankNameOf = (bank: string | undefined) => banknames.find(({ title }) => title === bank)?.value ?? ''

/** A bank's name in the user's language. The service is sent the Chinese one. */
export const translateBankName = (name: string) => name && lang(name)

export const bankLogo = (bank: string) => `${environment.RESOURCEHOME}/bank_logo/${bank}.png`
/** The lists of paying cards and the wallet have a picture server of their own. */
export const bankLogoInLists = (bank: string) => `${BANK_LOGOS}/${bank}.png`

/** The bank of a card; undefined for a corporate account, or where the service knows none. */
export const bankInfoOf = ({ bankinfo }: BankCardRecord) => parseRecord<BankInfo>(bankinfo)

const cardTypeLabels: Record<string, string> = { DC: '储蓄卡', CC: '信用卡' }

/** By `recstatus`: how a card or account stands as the one that receives money. */
const stateLabels: Record<number, string> = { 1: '信息待验证', 2: '收款卡', 3: '绑卡失败' }

/**
 * What a list shows of a card or a corporate account, for `lang`; undefined for anything else. In a list to pay with (`forPayment`),
 * only the card that receives money has a mark.
 */
export function cardRowOf(card: BankCardRecord, forPayment = false) {
  const state = asNumber(card.recstatus) ?? 0
  const mark = forPayment && state !== 2 ? undefined : stateLabels[state]
  if (isCorporate(card)) return { name: card.customernm ?? '', mark, kind: '对公账号' }
  if (!isPersonal(card)) return undefined
  const { bank, bankname = '', cardType = '' } = bankInfoOf(card) ?? {}
  return {
    name: bankname,
    mark: state === 1 ? undefined : mark,
    kind: cardTypeLabels[cardType] ?? '',
    logo: bank && bankLogo(bank),
  }
}

/** What the older card pages are handed about a personal card. */
export function savedCardParams(card: BankCardRecord): SavedCardParams {
  const { acccardno, phoneno, recstatus, customernm } = card
  const { bankname, cardType, bank } = bankInfoOf(card) ?? {}
  return { key: acccardno!, banknamevale: bankname, phoneno: phoneno!, recstatus, customernm: customernm!, cardType, bank }
}

export function payCardInfo(card: BankCardRecord): PayCardInfo {
  const { bank = '', bankname = '' } = bankInfoOf(card) ?? {}
  return {
    bankcode: bank,
    bankname,
    bankinfo: card.bankinfo ?? '',
    phonenum: card.phoneno ?? '',
    cardnum: card.acccardno ?? '',
    cardstatus: card.paystatus,
    realname: card.customernm ?? '',
    identitynum: card.certifid ?? '',
    logohttp: bankLogoInLists(bank),
  }
}

export const corporateInfo = ({ customernm, acccardno, bankcode }: BankCardRecord): CorporateInfo => ({
  realname: customernm ?? '',
  cardnum: acccardno ?? '',
  bankcode: bankcode ?? '',
})

/** A corporate account receives money once its owner has told the amount of the bank's test transfer. */
export const isVerified = (account?: BankCardRecord) => asNumber(account?.recstatus) === 2
export const isRefused = ({ recstatus }: BankCardRecord) => asNumber(recstatus) === 3
