// What each screen can be handed when it is opened, by its name. A screen that isn't listed takes nothing. Any may be opened
// without, from the phone's panel, say, so `useParams` gives its page each parameter as one that may be missing.
import type { BankPayRequest, CardPurchase } from './records/bank'
import type { Code, Id } from './records/common'
import type { RoomDetailRecord, RoomOrder, RoomRecord } from './records/room'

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

/** A room's order. `onAccepted` is called once the bank has taken the payment. */
export interface RoomToPay {
  roomId?: Id
  orderInfo?: RoomOrder
  onAccepted?: () => void
}

/** What the card chooser passes on to the pages that pay. */
export interface PayingPageParams extends CardPaymentParams {
  roomParams?: RoomToPay
  /** The bank's electronic account: 0 not opened, 1 opened; nothing where the bank hasn't told. */
  createaccount?: Code
}

/** A saved card. */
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
  roomInfo?: RoomDetailRecord
}

/** Forms for a new meter in a room. */
interface RoomMeterFormParams {
  roomId: Id
  roomType: Id
  accountType?: Code
}

export interface ScreenParams {
  // Payments by card
  banktest: CardPaymentParams & {
    /** Tells the user what is paid for: a meter or a room. */
    metername?: string | null
    parameters?: RoomToPay
  }
  opened: PayingPageParams & SavedCardParams
  Unopened: PayingPageParams
  payresult: Partial<BankPayRequest> & { hzmetertype: Code }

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
  'add-roomelec': RoomMeterFormParams
  addroomwater: RoomMeterFormParams
}

export type ParamsOf<To> = To extends keyof ScreenParams ? ScreenParams[To] : To extends object ? To : Record<string, unknown>
