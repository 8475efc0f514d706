// What can be paid for a room: money for energy and water into its wallet, or its rent. Each names its figures, what it asks
// for and its order; `RoomPayment.vue` draws and pays it.
import { toTime } from '@/app/filters'
import { lang } from '@/app/i18n/global'
import type { Amount } from '@/app/records/common'
import type { RoomDetailRecord, RoomOrder, RoomTime } from '@/app/records/room'
import { useStore } from '@/app/store'
import type { ServiceReply } from '@/app/store/call'
import { cents } from '@/app/util/money'
import type { RoomParams } from './detail'
import { orZero, type Fact } from './facts'

type Room = Partial<RoomDetailRecord>

export interface RoomPaymentKind {
  /** What the pages that pay by card call it. */
  chargeType: 'energeCharge' | 'rentCharge'
  /** Headed by the room with its address, not by its name alone. */
  showsPlace?: boolean
  facts: (room: Room) => Fact[]
  amountLabel: string
  /** Amounts to choose from; the first one is chosen when the page opens. */
  usual?: readonly number[]
  /** Why nothing can be paid, whatever the amount. */
  hindrance?: (room: Room) => string | false
  order: (amount: Amount, params: Partial<RoomParams>, room: Room) => Promise<(ServiceReply & RoomOrder) | undefined>
  /** What is known of the room once the payment is booked. Where nothing is, its figures go until it has loaded anew. */
  afterwards?: (paid: Amount, room: Room) => Room
}

const vendingtype = 8
const dayOf = (time?: RoomTime) => toTime(time, 'yyyy-MM-dd')
/** Where it takes two lines, they break between the days, not within one. */
const period = (from?: RoomTime, to?: RoomTime) => `${dayOf(from)}~\u200b${dayOf(to)}`.replace(/-/g, '-\u2060')

export const intoWallet: RoomPaymentKind = {
  chargeType: 'energeCharge',
  facts: room => [
    ['余额', orZero(room.remainValue, '元')],
    ['租金', orZero(room.rentMoney, '元')],
    ['预付', orZero(room.prepaid, '月 ')],
    ['房间地址', room.gisAddress || '--'],
    ['当前租户', room.accountName || '--'],
  ],
  amountLabel: '充值金额',
  usual: [50, 100, 200, 300, 400, 500],
  // A room's wallet bears the room's id.
  order: (amount, { accountType, roomId }) =>
    useStore().AC_CreateRoomOrder({ accountType, roomid: roomId!, amount, ewalletid: roomId!, vendingtype }),
  afterwards: (paid, { remainValue = 0 }) => ({ remainValue: cents(Number(remainValue) + Number(paid)) }),
}

export const rent: RoomPaymentKind = {
  chargeType: 'rentCharge',
  showsPlace: true,
  facts: room => [
    ['租金', `${room.rentMoney || 0}/${lang('月').trim()}`],
    ['协议起租日期', room.startTime || room.dueTime ? period(room.startTime, room.dueTime) : '--'],
    ['下次交租已缴纳金额', orZero(room.paidAmountMoney, '元')],
    ['下次交租总金额', orZero(room.totalAmountMoney, '元'), 'yellow'],
  ],
  amountLabel: '本次缴纳房租',
  hindrance: ({ agreementId }) => (agreementId ?? null) === null && '此房屋没有协议，无法进行房租缴纳！',
  order: (amount, { accountType, roomId }, { agreementId }) =>
    useStore().AC_CreateRentOrder({ accountType, roomid: roomId!, amount, agreementid: agreementId!, vendingtype }),
}

/** The service takes whole yuan, written in digits alone. */
export const reasonAgainstAmount = ({ hindrance }: RoomPaymentKind, amount: Amount, room: Room) =>
  /^\d+$/.test(String(amount)) ? hindrance?.(room) : '输入的充值金额必须为无符号整数！'
