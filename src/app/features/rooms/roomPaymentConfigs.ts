import { formatTime } from '@/app/filters'
import { lang } from '@/app/i18n/global'
import type { Amount, ServiceTime } from '@/app/records/common'
import type { RoomDetailRecord, RoomOrder } from '@/app/records/room'
import type { RoomParams } from '@/app/screenParams'
import { useStore } from '@/app/store'
import type { ServiceReply } from '@/app/store/call'
import { roomVendingtype } from '@/app/store/roomCalls'
import { roundToCents } from '@/app/util/money'
import { withUnitOrZero, type Fact } from './roomFacts'

type Room = Partial<RoomDetailRecord>

export interface RoomPaymentConfig {
  /** Tells the card pages that they pay a room's order, not a meter's recharge. */
  chargeType: 'energeCharge' | 'rentCharge'
  /** In the heading, beside the room's name. */
  showAddress?: boolean
  facts: (room: Room) => Fact[]
  amountLabel: string
  /** The first one is chosen when the page opens. */
  presetAmounts?: readonly number[]
  validateRoom?: (room: Room) => string | false
  createOrder: (amount: Amount, params: Partial<RoomParams>, room: Room) => Promise<(ServiceReply & RoomOrder) | undefined>
  /** Returns the room's new figures after a booked payment. Without this function, the room loads again. */
  roomAfterPayment?: (paid: Amount, room: Room) => Room
}

const formatDay = (time?: ServiceTime) => formatTime(time, 'yyyy-MM-dd')
/** Lets a line break between the two dates, but not within them. */
const formatPeriod = (from?: ServiceTime, to?: ServiceTime) =>
  `${formatDay(from)}~\u200b${formatDay(to)}`.replace(/-/g, '-\u2060')

export const walletPayment: RoomPaymentConfig = {
  chargeType: 'energeCharge',
  facts: room => [
    ['余额', withUnitOrZero(room.remainValue, '元')],
    ['租金', withUnitOrZero(room.rentMoney, '元')],
    ['预付', withUnitOrZero(room.prepaid, '月 ')],
    ['房间地址', room.gisAddress || '--'],
    ['当前租户', room.accountName || '--'],
  ],
  amountLabel: '充值金额',
  presetAmounts: [50, 100, 200, 300, 400, 500],
  // A room's wallet has the id of the room.
  createOrder: (amount, { accountType, roomId }) =>
    useStore().AC_CreateRoomOrder({ accountType, roomid: roomId!, amount, ewalletid: roomId!, vendingtype: roomVendingtype }),
  roomAfterPayment: (paid, { remainValue = 0 }) => ({ remainValue: roundToCents(Number(remainValue) + Number(paid)) }),
}

export const rentPayment: RoomPaymentConfig = {
  chargeType: 'rentCharge',
  showAddress: true,
  facts: room => [
    ['租金', `${room.rentMoney || 0}/${lang('月').trim()}`],
    ['协议起租日期', room.startTime || room.dueTime ? formatPeriod(room.startTime, room.dueTime) : '--'],
    ['下次交租已缴纳金额', withUnitOrZero(room.paidAmountMoney, '元')],
    ['下次交租总金额', withUnitOrZero(room.totalAmountMoney, '元'), 'yellow'],
  ],
  amountLabel: '本次缴纳房租',
  validateRoom: ({ agreementId }) => (agreementId ?? null) === null && '此房屋没有协议，无法进行房租缴纳！',
  createOrder: (amount, { accountType, roomId }, { agreementId }) =>
    useStore().AC_CreateRentOrder({
      accountType,
      roomid: roomId!,
      amount,
      agreementid: agreementId!,
      vendingtype: roomVendingtype,
    }),
}

/** The service takes only whole yuan, in digits. */
export const validateRoomPayment = ({ validateRoom }: RoomPaymentConfig, amount: Amount, room: Room) =>
  /^\d+$/.test(String(amount)) ? validateRoom?.(room) : '输入的充值金额必须为无符号整数！'
