// Bank cards and accounts at the partner bank. Amounts are in yuan unless told otherwise.
import type { Amount, ByRole, Code, Id } from './common'

export interface BankInfo {
  /** "DC" debit card, "CC" credit card. */
  cardType: string
  /** The bank's code: names its logo, and its row in the bank-name table. */
  bank: string
  bankname: string
}

/** What the public look-up knows of a card number. */
export interface CardLookupRecord {
  /** Whether it is a card's number. */
  validated?: boolean
  bank?: string
  cardType?: string
}

/** A card or a corporate account. Each call answers some of the fields. */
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
  /** Of the account's binding with the bank: 0 none, 1 bound, 2 waits for the amount check. */
  status?: Code
}

/** Who the account belongs to, as certified. */
export interface CertifyRecord {
  customernm?: string | null
  /** ID number. */
  certifid?: string | null
  /** The bank's electronic account: 0 not opened, 1 opened. */
  createaccount?: Code
  /** "01" person, any other a company. */
  certtype?: string | null
}

/** With what somebody proves that a card is his. */
interface CardHolder {
  phonenum: string
  realname: string
  identitynum?: string
  cardnum: string
}

/** What a text message confirms: its id, and the code that the user typed. */
interface SmsConfirmation {
  msgid: string
  smscode: string
}

export interface PayCardRequest extends CardHolder {
  bankinfo: BankInfo
}

/** Makes a card the one that receives the user's money. */
export interface PrivateBindRequest extends CardHolder, SmsConfirmation {
  bankinfo?: BankInfo
  remarks?: string
}

/** The same for a corporate account. The newer form also names who stands for the company. */
export interface PublicBindRequest {
  realname: string
  cardnum: string
  /** Interbank number. */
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

/** The recharge of one meter, and what is owed beside. The amounts are those of `RechargeRequest`. */
export interface CardPurchase {
  pointid: Id
  money: Amount
  maxapid?: Id
  apmoney?: Amount
  apcount?: number
  rent?: Amount
  othermoney?: Amount
}

/** Pays a recharge by card. */
export interface BankPayRequest extends CardPurchase, CardHolder, SmsConfirmation, ByRole {
  bankinfo?: BankInfo
  orderid?: 0
}

export interface PaySmsRequest extends ByRole {
  phonenum: string
  /** All that is to be paid. */
  money: Amount
  pointid: Id
  /** What the code is for: 2 a payment. */
  forwhat?: 2
}

export interface BindSmsRequest {
  phonenum: string
  /** What the code is for: 5 binding a card. */
  forwhat: 5
  systemid?: Code
}
