// The parameters of each screen. All may be missing, as any screen can be opened from the panel of `npm start`.
import type { Payee } from './records/account'
import type { BankCardRecord, BankPayRequest, CardRecharge, CertifyRecord } from './records/bank'
import type { Amount, Code, Id, NoFields } from './records/common'
import type { DeviceTreeNode } from './records/monitoring'
import type { NoticeRecord } from './records/notice'
import type { RoomDetailRecord, RoomOrder, RoomRecord } from './records/room'
import type { FixModeRecord, PriceRecord } from './records/tariff'
import type { ResetRequest } from './store/otherServerCalls'

export interface ScreenParams {
  // Meters
  detail: MeterParams & { cantokenrelay?: boolean | Code }
  waterdetail: MeterParams
  openpay: MeterParams
  waterpay: MeterParams
  pay: MeterParams
  fixedOpen: MeterParams
  history: MeterParams
  waterhistory: MeterParams
  iossearch: MeterParams
  watersearch: MeterParams
  search: MeterParams
  openeditmeter: MeterParams
  editmeter: MeterParams
  watermodify: MeterParams
  device: MeterParams

  // New meters
  openaddmeter: MeterNumberParams
  openaddappmeter: MeterNumberParams
  addmeter: MeterNumberParams
  addappmeter: MeterNumberParams
  addwater: MeterNumberParams
  'add-roomelec': RoomMeterParams
  addroomwater: RoomMeterParams

  // Costs that meters share
  appdetail: MeterParams
  apppaydetail: MeterParams
  appmodify: MeterParams & { page?: 'detail' | 'waterdetail' }
  'add-apportion': { pointid: Id; id: Id; idtype: Id; meterno?: string; metername?: string }
  APPobject: { pointidlist: Id[] }

  // Tariffs
  addprice: { priceLimit: PriceRange }
  addwaterprice: { priceLimit: PriceRange }
  modifyprice: PriceRecord & { priceLimit: PriceRange }
  modifywaterprice: PriceRecord & { priceLimit: PriceRange }
  ModifyFixedConsumption: FixModeRecord

  // Payments by card. `metername` names what is paid for
  banktest: CardPaymentParams & { metername?: string | null; parameters?: RoomToPay }
  opened: PayingPageParams & SavedCardParams
  Unopened: PayingPageParams
  payresult: Partial<BankPayRequest> & { hzmetertype: Code }
  PaymentCardList: { metername?: string | null }
  /** `rechargemode` is "bindcard" for a saved card. Otherwise, the user types one. */
  BankCardRecharge: { rechargemode?: string; paycardinfo?: PayCardInfo; cardtype?: string }
  banklist: { listtype: 0 | 1 }
  payment: { buttonIndex: number }

  // The wallet: cards, and the accounts that receive money
  AccountMenuBind: { mainid: Id }
  /** A card that pays, or the card or corporate account that receives the money. */
  BankCardDetail: { type: 'paycard' | 'person' | 'public'; bindinfo: Partial<PayCardInfo> }
  BankCardAdd: { Info: CertifyRecord }
  /** With `hasCard`, the account is bound already, and the user only types the amount that the bank has sent to it. */
  CorporateCard: { hasCard: boolean; Info?: CorporateInfo }
  /** `cardNum`: how many cards the account has. */
  bindings: SavedCardParams & { cardNum?: number }
  bindingmodify: Pick<SavedCardParams, 'key' | 'phoneno' | 'banknamevale'>
  verifyamount: CorporateAccountParams
  publicmodify: CorporateAccountParams
  waitmoney: Pick<BankCardRecord, 'customernm' | 'acccardno' | 'bankcode'>
  inforadd: Pick<Payee, 'bindtype'>
  openinforadd: Pick<Payee, 'bindtype'>
  informodify: Payee
  openinformodify: Payee

  // Rooms
  roominfo: Pick<RoomRecord, 'id' | 'idtype' | 'name' | 'rootid'>
  energy_recharge: RoomParams
  room_recharge: RoomParams
  energy_history: RoomParams
  wallet_history: RoomParams
  roomrent: LeaseParams
  roomrelet: LeaseParams
  roomdelay: LeaseParams
  rentdelay: LeaseParams
  roomprotocol: LeaseParams
  'add-address': { metername: string; meterno: string }

  // The user's account
  openperson: { mainid?: Id | null; buttontype?: Code }
  verificationAccount: ResetRequest
  resetPassword: ResetRequest & { phonenum: string }
  agreement: { former: number | null }
  LogoutResults: { submitted: boolean }

  // Texts
  noticedetail: Pick<NoticeRecord, 'id' | 'title' | 'brief'>
  noticeads: { cn_url: string }
  informationdetail: { type?: string | null; value?: Id }

  // Monitoring, and developers' samples
  'serch-ch': DeviceTreeNode
  'serch-th': DeviceTreeNode
  'serch-device': DeviceTreeNode
  'homeone-detail': { objId: Id; objType: Id }
  warndetail: { id: Id }
  canvas: { caseId: string }
  test: { el: string }
  Test: { el: string }
  Test1: { a: Id; b?: Id | null }
}

/** Screens that aren't listed, or are opened by their path, take no parameters. */
export type ParamsOf<Screen> = Screen extends keyof ScreenParams ? ScreenParams[Screen] : NoFields

export interface MeterParams {
  pointid: Id
  type?: Code
}

/** The allowed prices of a tariff; null until the service has sent them. */
export interface PriceRange {
  minPrice: Amount
  maxPrice: Amount
}

export interface MeterNumberParams {
  /** The scanned number, or "-1" if the user types it. */
  metername: string
  /** The number that the user typed in another form. */
  meterno?: string
  /** The form (a `MeterFormState`) that the user was filling in before this one took its place. */
  replacedForm?: object
}

export interface RoomMeterParams {
  roomId: Id
  roomType: Id
  accountType?: Code
}

/** A recharge to pay by card or, with a `chargeType`, a room's order. */
interface CardPaymentParams extends Partial<CardRecharge> {
  /** As in `hzmetertypes`. */
  hzmetertype?: Code
  /** An order of the shop. It is paid like a recharge of water. */
  shop?: boolean
  /** For a room's order: "energeCharge" or "rentCharge". */
  chargeType?: string
  roomId?: Id
}

/** For `opened` and `Unopened`, the pages that pay, from `banktest`, where the user chooses a card. */
export interface PayingPageParams extends CardPaymentParams {
  roomParams?: RoomToPay
  /** The user's electronic account at the bank: 0 not opened, 1 opened, missing if the bank hasn't told. */
  createaccount?: Code
}

/** `onAccepted` is called once the bank has accepted the payment. */
export interface RoomToPay {
  roomId?: Id
  orderInfo?: RoomOrder
  onAccepted?: () => void
}

/** A saved card, for `opened` and the older pages about cards. */
export interface SavedCardParams {
  /** The card's number. */
  key: string
  banknamevale?: string
  bank?: string
  cardType?: string
  customernm: string
  phoneno: string
  recstatus?: Code
}

/** A paying card, for the wallet's pages. Pass it by reference only, never in an address or through the storage. */
export interface PayCardInfo {
  bankcode: string
  bankname: string
  /** A `BankInfo` in JSON. */
  bankinfo: string
  phonenum: string
  cardnum: string
  /** 0: not verified. */
  cardstatus: BankCardRecord['paystatus']
  realname: string
  identitynum: string
  logohttp: string
}

/** A corporate account, for the wallet's pages. */
export type CorporateInfo = Record<'realname' | 'cardnum' | 'bankcode', string>

/** A corporate account, for the older pages. */
type CorporateAccountParams = Pick<BankCardRecord, 'customernm' | 'bankcode' | 'acccardno' | 'recstatus'>

export interface RoomParams {
  roomId: Id
  accountType?: Code
  /** The current lease, not a renewal. */
  agreementid?: Id | null
  /** The room as it was when the page was opened. */
  item?: RoomDetailRecord
}

interface LeaseParams {
  roomId: Id
  roomType?: Id
  accountType?: Code
  agreementId?: Id | null
  roomInfo?: RoomDetailRecord
}
