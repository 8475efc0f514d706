// Buying energy or water, and the bills of it. Money is in yuan unless told otherwise.
import type { Amount, ByRole, Code, Id } from './common'

export interface RechargeRequest extends ByRole {
  /** Missing when the meter could not be read. */
  pointid?: Id
  bindtype: 1
  mode: 2
  /** The energy or water alone. */
  money: Amount
  /** As in `Paymethod` (`features/recharge/orders.ts`); 1 also where nothing is paid. */
  paymethod: 9 | 1
  /** 1: without a payment. */
  fakepay?: 1
  /** `apportionid` of the shared-cost fees paid along; the next three are their sum, their number and the first of them. */
  aplist?: Id[]
  apmoney?: Amount
  apcount?: number
  maxapid?: Id
  rent: Amount
  othermoney: Amount
}

export interface RechargeReply {
  /** What the phone's Alipay module takes. */
  value?: string | null
  /** The order's number. */
  outtradeno?: string | null
}

export interface PayResultRecord {
  /** 2 paid, 0 and 1 in progress, any other failed. */
  status?: Code
  subject?: string | null
  /** What was bought, with the tokens for the meter. */
  listitem?: BoughtItem[] | null
  meterinfo?: OrderMeterInfo | null
}

export interface BoughtItem {
  meterno?: string | null
  /** Per kWh or m³. */
  price?: Amount
  /** In m³ for a water meter. */
  kwh?: Amount
  money?: Amount
  /** 20 digits. */
  token?: string | null
}

/** What an order was for. Rows of bills carry it as JSON text. */
export interface OrderMeterInfo {
  meterno?: string | null
  metername?: string | null
  /** Energy or water. */
  money?: Amount
  /** Shared costs. */
  apmoney?: Amount
  /** Rent. */
  mrent?: Amount
  othermoney?: Amount
  /** The shared-cost fees in it. */
  aplist?: Id[] | null
}

/** A row of the monthly receipts and payments by Alipay. */
export interface MoneyRecord {
  createtime?: string | null
  metername?: string | null
  meterno?: string | null
  /**
   * 0 electricity, 1 rent, 2 water, 5 shared electricity, 6 other, 9 several fees of an electricity meter,
   * 10 several fees of a water meter.
   */
  feetype?: Code
  money?: Amount
  kwh?: Amount
  /** Of a receipt: 4 received. */
  transFlag?: Code
  transFlagDesc?: string | null
  /** The amount received. */
  transFee?: Amount
  /** Of a payment: 0 unpaid, 2 paid, 3 failed. */
  status?: Code
  /** 1 PC web, 6 app, 7 mobile web. */
  vendingtype?: Code
  subject?: string | null
  totalAmount?: Amount
}

/** The same by bank card. */
export interface BankMoneyRecord {
  createtime?: string | null
  /** 0 unpaid, 2 paid, 3 failed. */
  status?: Code
  /** In fen. */
  txnamt?: Amount
  /** What the bank keeps of it, in fen. */
  txnfee?: Amount
  /** An `OrderMeterInfo` as JSON text. */
  meterinfo?: string | null
  metername?: string | null
  /** What the bank said: show the first that isn't empty. */
  uptrespmsg?: string | null
  uptrespcode?: string | null
  respmsg?: string | null
  vendingtype?: Code
}

export interface OrderRecord extends Omit<OrderMeterInfo, 'mrent' | 'aplist'> {
  createtime?: string | null
  /** 0 unpaid, 2 paid, 3 failed, 11 cancelled. */
  status?: Code
  /** An `OrderMeterInfo` as JSON text. A row without it may carry the parts itself. */
  meterinfo?: string | null
  rent?: Amount
  /** 1 Alipay, 2 bank card, 4 InterSwitch, 128 without a payment, 129 the same for a fixed period, 256 technician's token. */
  ordertype?: Code
  /** 0 unknown, 1 PC web, 6 app, 7 mobile web, 8 iOS, 9 Android. */
  vendingtype?: Code
}
