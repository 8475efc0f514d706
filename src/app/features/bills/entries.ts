// What a row of a bill or of the order list tells. Money is in yuan unless told otherwise, and shown as it came.
import { theirWords } from '@/app/errmsg'
import { saysStillAtIt } from '@/app/features/cardPayment/outcome'
import { toNormalFixed } from '@/app/filters'
import type { Amount, Code } from '@/app/records/common'
import type { BankMoneyRecord, MoneyRecord, OrderMeterInfo, OrderRecord } from '@/app/records/recharge'
import { code } from '@/app/util/code'
import { recordIn } from '@/app/util/json'

/** How something stands, in a word of the app's or of the service's. */
export interface State {
  word: string
  tone?: 'red' | 'blue' | 'teal'
}

/** "房租：800元". Labels, units and words are translated, what came from the service isn't. */
export interface BillFact {
  label?: string
  value?: unknown
  unit?: string
  words?: string[]
  /** The fact that people look for first. */
  main?: boolean
}

export interface Line {
  facts: BillFact[]
  /** Stands beside the facts. */
  state?: State
}

export interface Entry {
  time?: string | null
  /** Stands beside the time. */
  state?: State
  /** The meter, as "name:number". */
  meter?: string
  lines: Line[]
}

type ByCode<Value> = Partial<Record<number, Value>>
/** Nothing for a code that the table lacks. */
const known = <Value>(table: ByCode<Value>, value: Code | undefined) => table[code(value) ?? -1]

const meterOf = ({ metername, meterno }: Pick<OrderMeterInfo, 'metername' | 'meterno'>) => `${metername || '--'}:${meterno ?? ''}`

/** By `feetype`. */
const fees: ByCode<string> = {
  0: '电费',
  1: '房租',
  2: '水费',
  5: '公摊电费',
  6: '其他费用',
  9: '电表复合费用',
  10: '水表复合费用',
}
const electricity = 0

const waysIn: ByCode<string> = { 1: '电脑网站', 6: 'APP', 7: '手机网站' }
/** Orders name more channels than payments do. */
const allWaysIn: typeof waysIn = { ...waysIn, 0: '未知', 8: 'iOS', 9: 'Android' }

/** A value that the service has left out shows as "--", not as a unit alone. */
const figure = (label: string, value: unknown, unit = '元'): BillFact => ({ label, value: value ?? '--', unit })
const mainFigure = (label: string, value: unknown): BillFact => ({ ...figure(label, value), main: true })

/** No line where there is no word. */
const lineOf = (label: string, ...words: (string | undefined)[]): Line[] =>
  words[0] ? [{ facts: [{ label, words: words as string[] }] }] : []

/** What the bank said of a payment. */
const bankWords = ({ uptrespmsg, uptrespcode, respmsg }: BankMoneyRecord) => uptrespmsg || uptrespcode || respmsg
const bankLine = (label: string, row: BankMoneyRecord): Line => ({ facts: [{ label, value: theirWords(bankWords(row)) }] })

/** When a payment by card was made, how it stands, and for which meter. */
const headOf = (row: BankMoneyRecord, states: ByCode<State>, info?: OrderMeterInfo) => ({
  time: row.createtime,
  state: known(states, row.status),
  meter: info && meterOf({ metername: row.metername, meterno: info.meterno }),
})

/** The parts of an order. Nothing is said of those that it lacks. */
function breakdown({ money, apmoney, mrent, othermoney }: OrderMeterInfo): Line[] {
  const part = (label: string, value: Amount | undefined): BillFact[] => (code(value) ? [figure(label, value)] : [])
  return [
    { facts: [figure('电费：', code(money) ? money : null), ...part('公摊费：', apmoney)] },
    { facts: [...part('房租：', mrent), ...part('其他：', othermoney)] },
  ].filter(({ facts }) => facts.length)
}

// Money that came in

/** By `transFlag`. */
const flagTones: ByCode<State['tone']> = { 0: 'red', 3: 'red', 4: 'blue', 11: 'blue', 12: 'blue', 100: 'teal' }
const received = 4

export function alipayReceipt(row: MoneyRecord): Entry {
  const { createtime, transFlag, transFlagDesc, transFee, money, kwh } = row
  const fee = known(fees, row.feetype)
  const isElectricity = code(row.feetype) === electricity
  return {
    time: createtime,
    meter: meterOf(row),
    lines: [
      {
        facts: code(transFlag) === received ? [mainFigure('收款金额：', transFee)] : [],
        state: transFlagDesc ? { word: transFlagDesc, tone: known(flagTones, transFlag) } : undefined,
      },
      ...(fee ? [{ facts: isElectricity ? [figure(fee, money), figure('电量', kwh, 'kWh')] : [figure(`${fee}：`, money)] }] : []),
    ],
  }
}

const cardReceiptStates: ByCode<State> = {
  2: { word: '成功', tone: 'teal' },
  3: { word: '失败', tone: 'teal' },
}

/** Fen in yuan; null if there is no amount. */
const yuan = (fen: Amount | undefined) => (code(fen) === null ? null : Math.round(code(fen)!) / 100)
/** What is left when the bank has taken its part, in fen. */
const net = ({ txnamt, txnfee }: BankMoneyRecord) => (code(txnamt) === null ? null : code(txnamt)! - (code(txnfee) ?? 0))

export function cardReceipt(row: BankMoneyRecord): Entry {
  return {
    ...headOf(row, cardReceiptStates, recordIn(row.meterinfo)),
    lines: [{ facts: [mainFigure('收款金额：', toNormalFixed(yuan(net(row))))] }, bankLine('交易结果：', row)],
  }
}

// Money that went out

const paymentStates: ByCode<State> = {
  0: { word: '未付款', tone: 'red' },
  2: { word: '已付款', tone: 'teal' },
  3: { word: '付款失败', tone: 'teal' },
}

/** What was paid, by the language of the app: the order's subject is Chinese, and whoever reads English gets the amount. */
const whatWasPaid: ByCode<(row: MoneyRecord) => BillFact> = {
  1: ({ subject }) => ({ value: subject }),
  2: ({ totalAmount }) => ({ label: '充值金额：', value: totalAmount }),
}

export function alipayPayment(row: MoneyRecord, language: number | null): Entry {
  const fee = known(fees, row.feetype)
  const what = known(whatWasPaid, language)
  return {
    time: row.createtime,
    state: known(paymentStates, row.status),
    lines: [
      ...(fee ? [{ facts: [{ words: [fee], main: true }] }] : []),
      ...lineOf('付款渠道', known(waysIn, row.vendingtype)),
      ...(what ? [{ facts: [what(row)] }] : []),
    ],
  }
}

/** While the bank is still handling a payment, it isn't shown as unpaid: the user would pay it again. */
const underWay: State = { word: '交易进行中', tone: 'blue' }

export function cardPayment(row: BankMoneyRecord): Entry {
  const info = recordIn<OrderMeterInfo>(row.meterinfo)
  const states = saysStillAtIt(bankWords(row)) ? { ...paymentStates, 0: underWay } : paymentStates
  return {
    ...headOf(row, states, info),
    lines: [
      { facts: [mainFigure('付款金额：', yuan(row.txnamt))] },
      ...(info ? breakdown(info) : []),
      ...lineOf('付款渠道', known(waysIn, row.vendingtype)),
      bankLine('详情：', row),
    ],
  }
}

// Orders

const orderStates: ByCode<State> = {
  0: { word: '未付款', tone: 'red' },
  2: { word: '已付款', tone: 'blue' },
  3: { word: '付款失败', tone: 'teal' },
  11: { word: '订单取消', tone: 'teal' },
}

/** By `ordertype`. */
const waysToPay: ByCode<string[]> = {
  1: ['支付宝'],
  2: ['银行卡'],
  4: ['InterSwitch'],
  128: ['虚拟充值'],
  129: ['虚拟充值', '(', '固定消费', ')'],
  256: ['技术token'],
}

export function order(row: OrderRecord): Entry {
  // Some rows hold the parts in fields of their own, not in `meterinfo`.
  const info = recordIn<OrderMeterInfo>(row.meterinfo) ?? { ...row, mrent: row.rent }
  return {
    time: row.createtime,
    state: known(orderStates, row.status),
    meter: meterOf(info),
    lines: [
      ...breakdown(info),
      ...lineOf('支付方式', ...(known(waysToPay, row.ordertype) ?? [])),
      ...lineOf('付款渠道', known(allWaysIn, row.vendingtype)),
    ],
  }
}
