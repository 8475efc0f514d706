// Bank cards and accounts at the partner bank. Amounts are in yuan.
import type { Amount, ByRole, Code, Id } from './common'

export interface BankInfo {
  /** "DC" debit card, "CC" credit card. */
  cardType: string
  /** The bank's code, also for its logo and its name in `bankname.ts`. */
  bank: string
  bankname: string
}

export interface CardLookupRecord {
  /** Whether it is a card's number. */
  validated?: boolean
  bank?: string
  cardType?: string
}

/** A card or a corporate account. Each call returns only some of the fields. */
export interface BankCardRecord {
  /** Number of the card or account. */
  acccardno?: string | null
  /** The holder. */
  customernm?: string | null
  /** The holder's ID number. */
  certifid?: string | null
  /** The phone number that the bank has for the card. */
  phoneno?: string | null
  /** Interbank number of a corporate account; a card has `bankinfo` instead. */
  bankcode?: string | null
  /** A `BankInfo` as JSON text. */
  bankinfo?: string | null
  /** 1 personal card, 2 corporate account. */
  type?: Code
  /** As a receiving account: 0 no, 1 waits for the amount check, 2 yes, 3 binding failed. */
  recstatus?: Code
  /** As a paying card: 0 not verified. */
  paystatus?: Code
  /** The binding with the bank: 0 none, 1 bound, 2 waits for the amount check. */
  status?: Code
}

/** The certified holder of an account. */
export interface CertifyRecord {
  customernm?: string | null
  certifid?: string | null
  /** The bank's electronic account: 0 not opened, 1 opened. */
  createaccount?: Code
  /** "01" person, any other a company. */
  certtype?: string | null
}

interface CardHolder {
  phonenum: string
  realname: string
  identitynum?: string
  cardnum: string
}

interface SmsConfirmation {
  msgid: string
  smscode: string
}

export interface PayCardRequest extends CardHolder {
  bankinfo: BankInfo
}

/** For a card that receives the user's money. */
export interface PrivateBindRequest extends CardHolder, SmsConfirmation {
  bankinfo?: BankInfo
  remarks?: string
}

/** For a corporate account that receives the user's money. Older pages send none of the optional fields. */
export interface PublicBindRequest {
  realname: string
  cardnum: string
  bankcode: string
  legalrepre?: string
  legalrepreid?: string
  /** "C" company, "P" individual business. */
  entitytype?: string
  /** Social credit code. */
  unitsoccode?: string
  agentname?: string
  agentid?: string
}

/** A recharge that is paid by card. Its fields mean the same as in `RechargeRequest`. */
export interface CardRecharge {
  pointid: Id
  money: Amount
  maxapid?: Id
  apmoney?: Amount
  apcount?: number
  rent?: Amount
  othermoney?: Amount
}

export interface BankPayRequest extends CardRecharge, CardHolder, SmsConfirmation, ByRole {
  bankinfo?: BankInfo
  orderid?: 0
}

export interface PaySmsRequest extends ByRole {
  phonenum: string
  /** The total. */
  money: Amount
  pointid: Id
  /** 2: the code is for a payment. */
  forwhat?: 2
}

export interface BindSmsRequest {
  phonenum: string
  /** 5: the code is for binding a card. */
  forwhat: 5
  systemid?: Code
}
