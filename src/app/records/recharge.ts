// Recharges and their bills. Money is in yuan, except in `BankMoneyRecord`.
import type { Amount, ByRole, Code, Id } from './common'

export interface RechargeRequest extends ByRole {
  pointid: Id
  bindtype: 1
  mode: 2
  /** For energy or water alone. */
  money: Amount
  /** `Paymethod` in `features/recharge/orders.ts`; sent even if nothing is paid. */
  paymethod: 9 | 1
  /** 1: without a payment. */
  fakepay?: 1
  /** The shared costs that are paid along, by their `apportionid`. */
  aplist?: Id[]
  /** Their sum. */
  apmoney?: Amount
  /** How many of them have an amount. */
  apcount?: number
  /** The first of those, not the highest id. */
  maxapid?: Id
  rent: Amount
  othermoney: Amount
}

export interface RechargeReply {
  /** Opens Alipay. */
  value?: string | null
  /** The order's number. */
  outtradeno?: string | null
}

export interface PayResultRecord {
  /** 2 paid, 0 and 1 in progress, any other failed. */
  status?: Code
  subject?: string | null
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
  token?: string | null
}

/** What an order was for. */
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
  aplist?: Id[] | null
}

/** A receipt or a payment by Alipay. */
export interface MoneyRecord {
  createtime?: string | null
  metername?: string | null
  meterno?: string | null
  /** 0 electricity, 1 rent, 2 water, 5 shared electricity, 6 other, 9 several electricity fees, 10 several water fees. */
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

/** A receipt or a payment by bank card. */
export interface BankMoneyRecord {
  createtime?: string | null
  /** 0 unpaid, 2 paid, 3 failed. */
  status?: Code
  /** In fen. */
  txnamt?: Amount
  /** The bank's fee, in fen. */
  txnfee?: Amount
  /** An `OrderMeterInfo` as JSON text. */
  meterinfo?: string | null
  metername?: string | null
  /** The bank's message: the first of these that isn't empty. */
  uptrespmsg?: string | null
  uptrespcode?: string | null
  respmsg?: string | null
  vendingtype?: Code
}

export interface OrderRecord extends Omit<OrderMeterInfo, 'mrent' | 'aplist'> {
  createtime?: string | null
  /** 0 unpaid, 2 paid, 3 failed, 11 cancelled. */
  status?: Code
  /** An `OrderMeterInfo` as JSON text. Rows without it may have its fields themselves. */
  meterinfo?: string | null
  rent?: Amount
  /** 1 Alipay, 2 bank card, 4 InterSwitch, 128 without a payment, 129 the same for a fixed period, 256 technician's token. */
  ordertype?: Code
  /** 0 unknown, 1 PC web, 6 app, 7 mobile web, 8 iOS, 9 Android. */
  vendingtype?: Code
}
