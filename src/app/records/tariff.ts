// What energy costs: tariffs and fixed-consumption modes.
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

/** Lists of tariffs want five fields that never change. */
export interface PriceListQuery extends Page {
  priceid: 1
  pricename: ''
  pricetype: 0
  price: 1
  remarks: ''
}

/** A tariff to choose from a list. */
export interface PriceEasyItem {
  priceid: Id
  priceshow: string
  pricevalue?: Amount
}

/** What tariffs may cost, as the service tells it. */
export type PriceLimits = Partial<Record<'eleMin' | 'eleMax' | 'waterMin' | 'waterMax', Amount>>

/** The range of one kind of tariff. Null until the service has told. */
export interface PriceLimitRecord {
  minPrice: Amount
  maxPrice: Amount
}

/** Energy paid by the period instead of by the kWh. */
export interface FixModeRecord {
  fixmid: Id
  fixmname?: string | null
  /** Yuan per period. */
  fixmvalue?: Amount
  /** 1: a period is a calendar month. 0: it is `enabledays` days. */
  monthly?: Code
  enabledays?: Amount
  /** Days of warning before the end. */
  warndays?: Amount
  /** Days the meter may still be used after it. */
  owndays?: Amount
  remarks?: string | null
}

/** A mode to choose from a list. */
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
