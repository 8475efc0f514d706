// What each screen can be handed when it is opened, by its name. A screen that isn't listed takes nothing. Any may be opened
// without, from the phone's panel, say: to its page, each parameter is one that may be missing.
import type { Payee } from './records/account'
import type { BankCardRecord, BankPayRequest, CardPurchase, CertifyRecord } from './records/bank'
import type { Code, Id, NoFields } from './records/common'
import type { DeviceTreeNode } from './records/monitoring'
import type { NoticeRecord } from './records/notice'
import type { RoomDetailRecord, RoomOrder, RoomRecord } from './records/room'
import type { FixModeRecord, PriceLimitRecord, PriceRecord } from './records/tariff'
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
  addprice: { priceLimit: PriceLimitRecord }
  addwaterprice: { priceLimit: PriceLimitRecord }
  modifyprice: PriceRecord & { priceLimit: PriceLimitRecord }
  modifywaterprice: PriceRecord & { priceLimit: PriceLimitRecord }
  ModifyFixedConsumption: FixModeRecord

  // Payments by card. `metername` tells the user what is paid for
  banktest: CardPaymentParams & { metername?: string | null; parameters?: RoomToPay }
  opened: PayingPageParams & SavedCardParams
  Unopened: PayingPageParams
  payresult: Partial<BankPayRequest> & { hzmetertype: Code }
  PaymentCardList: { metername?: string | null }
  /** A saved card where `rechargemode` is "bindcard", else one that is typed in. */
  BankCardRecharge: { rechargemode?: string; paycardinfo?: PayCardInfo; cardtype?: string }
  banklist: { listtype: 0 | 1 }
  payment: { buttonIndex: number }

  // The wallet: cards, and the accounts that receive money
  AccountMenuBind: { mainid: Id }
  /** A card that pays, or the card or corporate account that receives the money. */
  BankCardDetail: { type: 'paycard' | 'person' | 'public'; bindinfo: Partial<PayCardInfo> }
  BankCardAdd: { Info: CertifyRecord }
  /** With `hasCard` the account is bound already: only the amount has to be typed that the bank has sent to it. */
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

/** What a screen takes; nothing where it isn't listed, or is opened by its path. */
export type ParamsOf<Screen> = Screen extends keyof ScreenParams ? ScreenParams[Screen] : NoFields

export interface MeterParams {
  pointid: Id
  type?: Code
}

/** The number of a new meter. */
export interface MeterNumberParams {
  /** What was scanned, or "-1" for a number that is typed. */
  metername: string
  /** What was typed before. */
  meterno?: string
  /** The form (a `MeterFormState`) that the user was filling in before this one took its place. */
  replacedForm?: object
}

/** The room that a new meter goes into. */
interface RoomMeterParams {
  roomId: Id
  roomType: Id
  accountType?: Code
}

/** What is to be paid by card: a meter's recharge or, with a `chargeType`, a room's order. */
interface CardPaymentParams extends Partial<CardPurchase> {
  /** As in `hzmetertypes`. */
  hzmetertype?: Code
  /** An order of the shop's, which is paid like water for a meter. */
  shop?: boolean
  /** Of a room's order: "energeCharge" or "rentCharge". */
  chargeType?: string
  roomId?: Id
}

/** What the card chooser passes on to the pages that pay. */
export interface PayingPageParams extends CardPaymentParams {
  roomParams?: RoomToPay
  /** The bank's electronic account: 0 not opened, 1 opened; nothing where the bank hasn't told. */
  createaccount?: Code
}

/** A room's order. `onAccepted` is called once the bank has taken the payment. */
export interface RoomToPay {
  roomId?: Id
  orderInfo?: RoomOrder
  onAccepted?: () => void
}

/** A saved card, as the older card pages hand it on. */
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

/** A paying card, as the wallet hands it on: by reference, never by way of an address or the storage. */
export interface PayCardInfo {
  bankcode: string
  bankname: string
  /** As the service has it: a `BankInfo` as JSON text. */
  bankinfo: string
  phonenum: string
  cardnum: string
  /** 0: not verified. */
  cardstatus: BankCardRecord['paystatus']
  realname: string
  identitynum: string
  logohttp: string
}

/** A corporate account, as the wallet hands it on. */
export type CorporateInfo = Record<'realname' | 'cardnum' | 'bankcode', string>

/** The same, as the older pages do. */
type CorporateAccountParams = Pick<BankCardRecord, 'customernm' | 'bankcode' | 'acccardno' | 'recstatus'>

/** Pages about the money of a room. */
export interface RoomParams {
  roomId: Id
  /** The role, as it is stored. */
  accountType?: Code
  /** The agreement in force. */
  agreementid?: Id | null
  /** The room as it was when the page was opened. */
  item?: RoomDetailRecord
}

/** Pages about the lease of a room. */
interface LeaseParams {
  roomId: Id
  roomType?: Id
  accountType?: Code
  /** The agreement in force. */
  agreementId?: Id | null
  /** The room as it was when the page was opened. */
  roomInfo?: RoomDetailRecord
}
