// What has changed a room's wallet, and the payments of its rent. The service sends the latest first.
import { formatTime } from '@/app/filters'
import type { Page } from '@/app/records/common'
import type { RentPaymentRecord, WalletChangeRecord } from '@/app/records/room'
import type { RoomParams } from '@/app/screenParams'
import { useStore } from '@/app/store'
import { type ListReply, emptyList } from '@/app/store/call'
import { roomVendingtype } from '@/app/store/roomCalls'
import { asNumber } from '@/app/util/asNumber'
import { type Fact, withUnit } from './roomFacts'

export interface HistoryRow {
  title: string
  badge: string
  tone: 'teal' | 'red' | 'yellow'
  facts: Fact[]
  /** The service's own words. */
  note?: string | null
}

export interface RoomHistoryConfig<Row> {
  load: (page: Page, params: Partial<RoomParams>) => Promise<ListReply<Row> | undefined>
  toRow: (record: Row) => HistoryRow
}

const changeTexts = new Map([
  [1, '充值'],
  [2, '设备扣费'],
  [3, '公摊扣费'],
  [9, '退租'],
  [11, '充值退款'],
  [12, '设备退款'],
  [13, '公摊退款'],
])

const timeFormat = 'yyyy-MM-dd hh:mm'

export const walletHistory: RoomHistoryConfig<WalletChangeRecord> = {
  load: (page, { roomId, accountType }) => useStore().AC_RoomWalletChangeRecordList({ roomid: roomId!, accountType, ...page }),
  toRow({ changetype, changevalue, totalafter, info, createtime }) {
    const isMoneyIn = Number(changevalue) > 0
    return {
      title: changeTexts.get(asNumber(changetype) ?? 0) ?? '',
      badge: `${isMoneyIn ? '+' : ''}${changevalue ?? '--'}`,
      tone: isMoneyIn ? 'teal' : 'red',
      facts: [
        ['余额', withUnit(totalafter, '元')],
        ['时间', formatTime(createtime, timeFormat)],
      ],
      note: info,
    }
  },
}

const paymentStateTexts = new Map([
  [0, '未付款'],
  [1, '交易进行中'],
  [2, '交易成功'],
  [3, '交易取消'],
  [7, '无权限'],
  [8, '交易超时'],
  [9, '交易出错'],
  [12, '虚拟充值'],
])

export const rentHistory: RoomHistoryConfig<RentPaymentRecord> = {
  load: async (page, { roomId, accountType, agreementid }) =>
    agreementid
      ? useStore().AC_QueryRoomRechargeRecord({
          accountType,
          roomid: roomId!,
          ...page,
          vendingtype: roomVendingtype,
          agreementid,
        })
      : emptyList,
  toRow: ({ status, totalmoney, paymoney, createtime }) => ({
    title: formatTime(createtime, timeFormat),
    badge: paymentStateTexts.get(asNumber(status) ?? -1) ?? String(status ?? '--'),
    tone: asNumber(status) === 2 ? 'teal' : 'yellow',
    facts: [
      ['订单金额', withUnit(totalmoney, '元')],
      ['支付金额', withUnit(paymoney, '元')],
    ],
  }),
}
