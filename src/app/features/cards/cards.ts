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

/** Shows why the bank refused, in its own words if it gives any. Without a reply, shows only `noReply`. Returns the text. */
export function toastBankRefusal(reply: ServiceReply | null | undefined, texts?: RefusalTexts) {
  if (succeeded(reply)) return ''
  const fallbackText = texts?.prefix ?? '请求失败!'
  return toastRefusal(reply ?? undefined, {
    showDetail: 'insteadOfReason',
    unknownCode: fallbackText,
    noCode: fallbackText,
    ...texts,
  })
}

export const bankNameOf = (bank: string | undefined) => banknames.find(({ title }) => title === bank)?.value ?? ''

/** For display only: the service gets the Chinese name. */
export const translateBankName = (name: string) => name && lang(name)

export const bankLogo = (bank: string) => `${environment.RESOURCEHOME}/bank_logo/${bank}.png`
/** The wallet and the lists of paying cards use another picture server. */
export const bankLogoInLists = (bank: string) => `${BANK_LOGOS}/${bank}.png`

/** Undefined for a corporate account, or if the service doesn't know the bank. */
export const bankInfoOf = ({ bankinfo }: BankCardRecord) => parseRecord<BankInfo>(bankinfo)

const cardTypeLabels: Record<string, string> = { DC: '储蓄卡', CC: '信用卡' }

/** By `recstatus`. */
const stateLabels: Record<number, string> = { 1: '信息待验证', 2: '收款卡', 3: '绑卡失败' }

/** Texts for `lang`. Undefined for other kinds of records. `forPayment` marks only the card that receives money. */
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

/** A corporate account can receive money after its owner has entered the amount of the bank's test transfer. */
export const isVerified = (account?: BankCardRecord) => asNumber(account?.recstatus) === 2
export const isRefused = ({ recstatus }: BankCardRecord) => asNumber(recstatus) === 3
