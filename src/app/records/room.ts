// Rented rooms with their addresses, devices, leases and money (in yuan). The service calls a lease an agreement.
import type { Amount, ByRole, Code, Id, Page, ServiceTime } from './common'

/** Identifies a room or an address, by both fields together. */
export interface TypedId {
  id: Id
  idtype: Id
}

export interface ByAccount {
  accountType?: Code
}

export interface RoomRecord extends TypedId {
  rootid?: Id | null
  name?: string | null
  address?: string | null
  /** 0 not rented, 1 tenant bound, 2 rented, 3 deleted, 4 waits for the tenant's answer. */
  status?: Code
  devicecount?: Amount
  rentmoney?: Amount
  /** The room's meter: the next four are as in `MeterRecord`. */
  metertype?: Code
  mstatus?: Code
  meterno?: string | null
  metername?: string | null
}

export interface RoomListQuery extends Page, ByRole {
  searchType: Code
  searchValue: string
  sortType?: Code
  vendingtype: 88
}

export interface RoomCountRecord {
  RoomCount?: Amount
  DeviceCount?: Amount
  MeterCount?: Amount
  WaterCount?: Amount
}

export interface RoomDetailRecord {
  roomDisc?: string | null
  /** 0 not rented, 2 rented, 4 waits for the tenant's answer. */
  roomStatus?: Code
  gisAddress?: string | null
  /** The tenant. */
  accountId?: string | null
  accountName?: string | null
  /** What is left for energy and water. */
  remainValue?: Amount
  agreementId?: Id | null
  /** Per month. */
  rentMoney?: Amount
  /** Months paid in advance. */
  prepaid?: Amount
  startTime?: ServiceTime
  dueTime?: ServiceTime
  /** The next rent: its last day, its amount, what is paid of it and what is overdue. */
  timeOfPayment?: ServiceTime
  totalAmountMoney?: Amount
  paidAmountMoney?: Amount
  unPaidAmountMoney?: Amount
}

/** A meter in a room. */
export interface RoomDeviceRecord {
  /** 0 electricity, 1 water. */
  devicetype: Code
  pointid: Id
  type?: Code
  metername?: string | null
  /** Shown as the meter's number. */
  commaddress?: string | null
  /** What remains, in kWh or tonnes. */
  enablevalue?: Amount
  /** 1: the supply is on. */
  ctrlstatus?: Code
}

export interface RoomDeviceRequest extends TypedId {
  meterno: string
  metername: string
  warnvalue: Amount
  remark: string
  priceid: Id
  ispostpaid: boolean
  devicetype: 0 | 1
  /** The concentrator of a 485 meter. */
  rtuid?: Id | null
  vendingtype: 9
}

export interface SharedDeviceRequest extends TypedId {
  meterno: string
  metername: string
  priceid: Id
  vendingtype: 1
  isppd: 0
  ispostpaid: true
}

/** A new address, or a room at one: `objectid` and `objecttype` are then the address's `id` and `idtype`. */
export interface PhysicsStructRecord {
  isroot: boolean
  isroom: boolean
  /** Name. */
  disc: string
  objectid?: Id
  objecttype?: Id
  addressinfo: AddressInfo
}

export interface AddressInfo {
  /** Hours from UTC. */
  timezone?: number
  /** Province, city, district and detail, joined by "/". */
  address?: string
  /** Of the district. */
  addresscode?: string
}

export interface RootAddressRecord extends TypedId {
  name: string
  addressinfo?: AddressInfo | null
}

export interface RtuRecord {
  rtuid: Id
  disc?: string | null
  commaddress?: string | null
  /** Where it stands. */
  address?: string | null
}

/** Asks the tenant to accept a lease, a renewal or a check-out. */
export interface AgreementMessage {
  messageId: Id
  /** 1 rental, 2 renewal, 3 check-out. */
  type?: Code
  /** Per month. */
  rentMoney?: Amount
  startTime?: ServiceTime
  dueTime?: ServiceTime
}

export interface AgreementRecord {
  /** The lease's name. */
  agreementDisc?: string | null
  /** 1 in force, 2 not yet, 3 renewal in force, 4 ended, 5 failed. */
  status?: Code
  startTime?: ServiceTime
  dueTime?: ServiceTime
  /** When the next rent is due. */
  paymentTime?: ServiceTime
  /** What is due then, for all months that are paid at once. */
  rentMoney?: Amount
}

interface AgreementTerms {
  agreementDisc: string | null | undefined
  startTime: ServiceTime
  /** The room's `id`. */
  objectId: Id
  /** Per month. */
  rentMoney: Amount
  /** Months paid in advance. */
  prepaid: Amount
}

/** Without `obj` and `lease`, the tenant pays no rent through the app. */
export interface RentOutRequest extends TypedId {
  type: 1
  /** The tenant's phone number. */
  tenantaccountid: string
  /** `objectType` is the room's `idtype`. */
  obj?: AgreementTerms & { objectType: Id }
  /** Months. */
  lease?: Amount
}

export interface RenewalRequest {
  type: 2
  obj: AgreementTerms
  /** Months. */
  lease: Amount
}

/** An order for a room's energy, water or rent, to be paid by card or without a payment. */
export interface RoomOrder {
  orderid?: Id
  paymoney?: Amount
}

export interface WalletChangeRecord {
  createtime?: ServiceTime
  /** 1 recharge, 2 for a device, 3 for a shared cost, 9 check-out; 11, 12 and 13 pay back 1, 2 and 3. */
  changetype?: Code
  /** Negative if money goes out. */
  changevalue?: Amount
  totalafter?: Amount
  info?: string | null
}

export interface RentPaymentRecord {
  createtime?: ServiceTime
  /** 0 unpaid, 1 in progress, 2 paid, 3 cancelled, 7 no right, 8 timed out, 9 error, 12 without a payment. */
  status?: Code
  totalmoney?: Amount
  paymoney?: Amount
}
