import type { Amount, Code, Id, Page } from './common'

export interface PriceRecord {
  priceid: Id
  pricename: string
  /** Yuan per kWh. */
  pricevalue: Amount
  remarks?: string | null
}

/** The same for water, in yuan per m³. */
export type WaterPriceRecord = PriceRecord

export interface PriceListQuery extends Page {
  priceid: 1
  pricename: ''
  pricetype: 0
  price: 1
  remarks: ''
}

export interface PriceEasyItem {
  priceid: Id
  priceshow: string
  pricevalue?: Amount
}

/** The allowed prices per kWh and per m³. */
export type PriceLimits = Partial<Record<'eleMin' | 'eleMax' | 'waterMin' | 'waterMax', Amount>>

export interface FixModeRecord {
  fixmid: Id
  fixmname?: string | null
  /** Yuan per period. */
  fixmvalue?: Amount
  /** 1: a period is a calendar month. 0: it is `enabledays` days. */
  monthly?: Code
  enabledays?: Amount
  /** How many days before the end the warning comes. */
  warndays?: Amount
  /** Days for which the meter still works after the end. */
  owndays?: Amount
  remarks?: string | null
}

export interface FixModeEasyItem {
  fixmid: Id
  infoshow: string
}

export interface FixModeRecharge {
  pointid: Id
  fixmid: Id
  /** Periods bought. */
  fixmcount: Amount
  totalmoney: Amount
  totaldays: Amount
  /** 8 iOS, 9 Android. */
  vendingtype: number
}
