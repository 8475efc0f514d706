// What `BillsOfMonth.vue` lists, and how it behaves.
import { withRole } from '@/app/features/roles/roles'
import type { BankMoneyRecord, MoneyRecord, OrderRecord } from '@/app/records/recharge'
import { Menutype } from '@/app/resources'
import { readItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { type ListReply, emptyList } from '@/app/store/call'
import { asNumber } from '@/app/util/asNumber'
import {
  alipayPaymentEntry,
  alipayReceiptEntry,
  cardPaymentEntry,
  cardReceiptEntry,
  type BillEntry,
  orderEntry,
} from './billEntries'

interface Tab {
  title: string
  load: (month: { pageSize: number; starttime: string; endtime: string }) => Promise<ListReply<BillEntry> | undefined | null>
}

export interface BillConfig {
  /** Follows the month: "2018-9账单". */
  titleSuffix: string
  /** With a single one, the page shows no tabs. */
  tabs: Tab[]
  /** Shown if there is no reply, or a refusal without a reason. */
  failedText: string
  /** Shows no toast for a missing reply: the page opens after a payment, and the toast about that must stay. */
  followsPayment?: boolean
  /** Keeps the number of rows when the user steps to another month. */
  keepRowCount?: boolean
  /** Clears the list of a tab when the user opens the other one. */
  clearsOnSwitch?: boolean
  /** Each use of this button, or of the steps to another month, disables both for three seconds. */
  hasRefreshButton?: boolean
}

async function toEntries<Row>(request: Promise<ListReply<Row> | undefined>, toEntry: (row: Row) => BillEntry) {
  const reply = await request
  return reply && { ...reply, listitem: reply.listitem?.map(toEntry) }
}

const [alipayTitle, bankCardTitle] = ['支付宝账单', '银行卡账单']
const byMonth = { sortType: 13 } as const
const firstPage = { pageNum: 1 }

export const receipts: BillConfig = {
  titleSuffix: '账单',
  failedText: '请求失败',
  clearsOnSwitch: true,
  tabs: [
    {
      title: alipayTitle,
      // Only landlords receive money by Alipay.
      load: month =>
        withRole(async role =>
          role === Menutype.Landlord
            ? toEntries<MoneyRecord>(useStore().AC_RecieveList({ ...month, ...byMonth }), alipayReceiptEntry)
            : emptyList,
        ),
    },
    {
      title: bankCardTitle,
      load: month => toEntries<BankMoneyRecord>(useStore().AC_HzRecieveList({ ...month, ...firstPage }), cardReceiptEntry),
    },
  ],
}

export const payments: BillConfig = {
  titleSuffix: '账单',
  failedText: '请求失败',
  followsPayment: true,
  keepRowCount: true,
  hasRefreshButton: true,
  tabs: [
    {
      title: alipayTitle,
      load: month =>
        withRole(async systemid => {
          // The service has no such list for dealers.
          if (systemid === Menutype.Franchiser) return emptyList
          const language = asNumber(await readItem('languagetype'))
          return toEntries<MoneyRecord>(useStore().AC_PayList({ ...month, ...byMonth, systemid }), row =>
            alipayPaymentEntry(row, language),
          )
        }),
    },
    {
      title: bankCardTitle,
      load: month =>
        withRole(() => toEntries<BankMoneyRecord>(useStore().AC_HzPayList({ ...month, ...firstPage }), cardPaymentEntry)),
    },
  ],
}

const failedText = '请求失败!'

export const orders: BillConfig = {
  titleSuffix: '记录',
  failedText,
  keepRowCount: true,
  tabs: [
    {
      title: '订单列表',
      load: month =>
        withRole(
          systemid => toEntries<OrderRecord>(useStore().AC_TaskOrderList({ ...month, ...byMonth, systemid }), orderEntry),
          failedText,
        ),
    },
  ],
}
