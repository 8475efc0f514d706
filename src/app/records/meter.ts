import type { ApportionEntry } from './apportion'
import type { Amount, Code, Id, Page } from './common'

/** An electricity meter in full. Energy is in kWh, money in yuan. */
export interface MeterRecord {
  pointid: Id
  meterid?: Id | null
  /** 11 characters. */
  meterno?: string | null
  metername?: string | null
  /** 9: an apportion meter. */
  type?: Code
  /** -1 unknown, 0 keypad, 10 WiFi, 11 GPRS single-phase, 12 NB, 13 NB water, 17 GPRS three-phase. 1 to 19 are on a network. */
  metertype?: Code
  /** 0 electricity, 1 water. */
  devicetype?: Code

  /** The concentrator that connects it to the network. */
  rtuid?: Id | null
  /** Its address there. */
  commaddress?: string | null

  /** What remains of the prepaid energy. */
  enablevalue?: Amount
  /** When that was read. */
  enabletime?: string | null
  /** Energy counted so far. */
  totalvalue?: Amount
  /** Warn when less than this remains. */
  warnkwh?: Amount

  /** Yuan per kWh. */
  price?: Amount
  priceid?: Id | null
  monthrent?: Amount
  /** Rent still to be paid. */
  remain?: Amount

  /** 1 online, 0 and -1 offline. */
  mstatus?: Code
  /** 1: the supply is on. */
  ctrlstatus?: Code
  /** 0: the landlord has switched the supply off, and the tenant may not switch it on. */
  landrelay?: Code
  /** Whether token commands switch the relay. If not, only the landlord can switch it, remotely. */
  cantokenrelay?: boolean | Code
  /** 1: can be recharged without a payment. */
  canfake?: Code

  /** The last task: 0 waiting, 1 in progress, 2 finished; null if there is none. */
  optstatus?: Code
  /** Its result: 1 success, 0 failure, null unknown. */
  excret?: Code

  /** The meter's fixed-consumption mode, with the fields of `FixModeRecord`. */
  fixmid?: Id | null
  fixmname?: string | null
  fixmvalue?: Amount
  monthly?: Code
  enabledays?: Amount
  /** The end of the current period. */
  fixexpiretime?: string | null

  /** The shared costs in force; "" if there are none. */
  currentapportionsetting?: ApportionEntry[] | '' | null
  /** Used if none are in force. */
  apportionsetting?: ApportionEntry[] | '' | null

  /** The tenant: a Chinese mobile number, or area code, "_" and number. Older accounts have only one of the next two. */
  useraccountid?: string | null
  useraccid?: string | null
  username?: string | null
  userid?: Id | null

  /** Province, city, district and detail joined by "/", or free text in the edition abroad. */
  installaddress?: string | null
  /** Of the district. */
  addresscode?: string | null
  /** Hours from UTC; null counts as 8. */
  timezone?: Code
  longitude?: Amount
  /** Latitude. */
  dimension?: Amount
  /** Holds the IMEI of an NB meter. */
  remark?: string | null
}

/** The same in m³ and yuan per m³. */
export type WaterMeterRecord = MeterRecord

export type MeterListItem = Pick<
  MeterRecord,
  | 'pointid'
  | 'type'
  | 'metername'
  | 'meterno'
  | 'metertype'
  | 'mstatus'
  | 'enablevalue'
  | 'warnkwh'
  | 'optstatus'
  | 'excret'
  | 'cantokenrelay'
> & {
  /** 1: another control mode, shown by an icon. */
  ctrlmodel?: Code
}

export interface MeterListQuery extends Page {
  /** What to search: 0 meter numbers, 1 names. */
  searchType: Code
  searchValue: string
  /** 0 by number, 1 by name; 10 and 11 the same, descending. */
  sortType: Code
  type: 0
  warnflag: 0
  /** The `type`s of the wanted meters; all by default. */
  typelist?: number[]
  /** The `userid`s of the tenants whose meters are wanted. */
  tenantidlist?: Id[]
}

/** A short row to choose from, like all `…EasyItem`s. */
export interface MeterEasyItem {
  pointid: Id
  metershow: string
}

export interface AddMeterRequest {
  meterno: string
  metername: string
  installaddress: string
  addresscode?: string
  timezone?: string
  remark: string
  /** The tenant, as in `MeterRecord.useraccountid`. Both fields hold the same. */
  username: string
  usernickname: string
  priceid: Id
  monthrent: 0
  warnkwh: Amount
  iscreate: 1

  /** The next four are for apportion meters; others send false, 1, 1 and no list. */
  isapportion: boolean
  /** `type` of `ApportionEntry`. */
  aptype: number
  /** `calctime` of `ApportionEntry`. */
  aptimenum: number
  /** Meters that share the cost. */
  pointidlist?: Id[]

  fixmid?: Id | null
  /** Start of the first fixed-consumption period, as "Dec 22, 2026 00:00:00 AM". */
  firstdate?: string | null
}

/** Fields that no form shows are sent back unchanged. */
export interface MeterUpdateRequest extends Pick<
  MeterRecord,
  | 'pointid'
  | 'meterid'
  | 'metername'
  | 'installaddress'
  | 'addresscode'
  | 'timezone'
  | 'warnkwh'
  | 'monthrent'
  | 'longitude'
  | 'dimension'
  | 'priceid'
  | 'fixmid'
  | 'remark'
  | 'username'
> {
  usernickname?: string | null
}

export interface TenantRecord {
  userid: Id
  /** 0, like `userid`, if the tenant has no account yet. */
  mainid?: Id
  loginid?: string | null
  phone?: string | null
  /** The number of meters by `devicetype`: 0 electricity, 1 water. */
  listitem?: { devicetype: Code; count: number }[] | null
}
