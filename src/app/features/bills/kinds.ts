// The lists of money and orders by month: what each asks for, and how it behaves.
import { askAs } from '@/app/features/roles/roles'
import type { BankMoneyRecord, MoneyRecord, OrderRecord } from '@/app/records/recharge'
import { Menutype } from '@/app/resources'
import { readItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { type ListReply, nothing } from '@/app/store/call'
import { code } from '@/app/util/code'
import { alipayPayment, alipayReceipt, cardPayment, cardReceipt, type Entry, order } from './entries'

interface Bill {
  title: string
  /** Asks for the first rows of a month; null when nobody is logged in. */
  ask: (month: { pageSize: number; starttime: string; endtime: string }) => Promise<ListReply<Entry> | undefined | null>
}

export interface BillsKind {
  /** What the rows are, after the month: "2018-9账单". */
  word: string
  /** One, or two to choose from. */
  bills: Bill[]
  /** Said when there is no answer, or a refusal without a reason. */
  failed: string
  /** Opened after a payment, of which the user has just been told. A list that doesn't load says so on the page alone. */
  followsPayment?: boolean
  /** When the user steps to another month, the list keeps the length that it has grown to. */
  staysGrown?: boolean
  /** When the user turns to the other bill, this one forgets its rows and begins anew the next time. */
  forgets?: boolean
  /** Has a button that asks again; after it, and after a step to another month, both rest for three seconds. */
  refreshes?: boolean
}

async function entries<Row>(answer: Promise<ListReply<Row> | undefined>, entry: (row: Row) => Entry) {
  const reply = await answer
  return reply && { ...reply, listitem: reply.listitem?.map(entry) }
}

const [alipay, bankCard] = ['支付宝账单', '银行卡账单']
const byMonth = { sortType: 13 } as const
const firstPage = { pageNum: 1 }

export const receipts: BillsKind = {
  word: '账单',
  failed: '请求失败',
  forgets: true,
  bills: [
    {
      title: alipay,
      // Only landlords receive money by Alipay.
      ask: month =>
        askAs(async role =>
          role === Menutype.Landlord
            ? entries<MoneyRecord>(useStore().AC_RecieveList({ ...month, ...byMonth }), alipayReceipt)
            : nothing,
        ),
    },
    {
      title: bankCard,
      ask: month => entries<BankMoneyRecord>(useStore().AC_HzRecieveList({ ...month, ...firstPage }), cardReceipt),
    },
  ],
}

export const payments: BillsKind = {
  word: '账单',
  failed: '请求失败',
  followsPayment: true,
  staysGrown: true,
  refreshes: true,
  bills: [
    {
      title: alipay,
      ask: month =>
        askAs(async systemid => {
          // The service has no such list for dealers.
          if (systemid === Menutype.Franchiser) return nothing
          const language = code(await readItem('languagetype'))
          return entries<MoneyRecord>(useStore().AC_PayList({ ...month, ...byMonth, systemid }), row =>
            alipayPayment(row, language),
          )
        }),
    },
    {
      title: bankCard,
      ask: month => askAs(() => entries<BankMoneyRecord>(useStore().AC_HzPayList({ ...month, ...firstPage }), cardPayment)),
    },
  ],
}

const failed = '请求失败!'

export const orders: BillsKind = {
  word: '记录',
  failed,
  staysGrown: true,
  bills: [
    {
      title: '订单列表',
      ask: month =>
        askAs(systemid => entries<OrderRecord>(useStore().AC_TaskOrderList({ ...month, ...byMonth, systemid }), order), failed),
    },
  ],
}
