// Converts the service's receipts, payments and orders to rows of a bill.
import { translateServerText } from '@/app/errmsg'
import { isProcessingText } from '@/app/features/cardPayment/paymentOutcome'
import { toNormalFixed } from '@/app/filters'
import type { Amount, Code } from '@/app/records/common'
import type { BankMoneyRecord, MoneyRecord, OrderMeterInfo, OrderRecord } from '@/app/records/recharge'
import { asNumber } from '@/app/util/asNumber'
import { parseRecord } from '@/app/util/parseRecord'

/**
 * A coloured word about progress, either for a whole entry or beside one of its lines.
 */
export interface EntryState {
  label: string
  tone?: 'red' | 'blue' | 'teal'
}

/** For example "房租：800元". Everything but `value` gets translated. */
export interface BillFact {
  label?: string
  value?: unknown
  unit?: string
  /**
   * Shown instead of `value` for text that needs translation, in pieces that are translated one by
   * one.
   */
  words?: string[]
  emphasised?: boolean
}

/**
 * `facts` may be empty: a receipt that hasn't arrived still has a line for its state.
 */
export interface EntryLine {
  facts: BillFact[]
  state?: EntryState
}

export interface BillEntry {
  time?: string | null
  state?: EntryState
  /** The meter, as "name:number". */
  meter?: string
  lines: EntryLine[]
}

/**
 * Partial, so that a lookup by an unknown code has to deal with undefined.
 */
type ByCode<Value> = Partial<Record<number, Value>>
/**
 * Codes may come as text: "0" finds the entry for 0. A missing or unreadable code becomes -1,
 * which no table here contains, so it isn't mistaken for 0, which has a meaning in several tables.
 */
const findByCode = <Value>(table: ByCode<Value>, value: Code | undefined) => table[asNumber(value) ?? -1]

const meterLabel = ({ metername, meterno }: Pick<OrderMeterInfo, 'metername' | 'meterno'>) =>
  `${metername || '--'}:${meterno ?? ''}`

/** By `feetype`. */
const feeLabels: ByCode<string> = {
  0: '电费',
  1: '房租',
  2: '水费',
  5: '公摊电费',
  6: '其他费用',
  9: '电表复合费用',
  10: '水表复合费用',
}
/**
 * Zero is a real code here, so compare with it rather than testing whether the fee type is truthy.
 */
const electricityFeeType = 0

const channelLabels: ByCode<string> = { 1: '电脑网站', 6: 'APP', 7: '手机网站' }
/** Orders name more channels than payments do. */
const allChannelLabels: typeof channelLabels = { ...channelLabels, 0: '未知', 8: 'iOS', 9: 'Android' }

/**
 * Puts "--" in place of null or undefined. A zero stays, so callers that want to hide it must pass
 * null.
 */
const amountFact = (label: string, value: unknown, unit = '元'): BillFact => ({ label, value: value ?? '--', unit })
const mainAmountFact = (label: string, value: unknown): BillFact => ({ ...amountFact(label, value), emphasised: true })

/**
 * Returns a list, empty if the first word is missing, so that callers can spread it among their
 * lines. Just the first word is tested; the others must be there if it is.
 */
const optionalLine = (label: string, ...words: (string | undefined)[]): EntryLine[] =>
  words[0] ? [{ facts: [{ label, words: words as string[] }] }] : []

/**
 * Uses "||", so that an empty message also falls through to the next source. With no message but
 * the code "00", the code is shown.
 */
const bankMessage = ({ uptrespmsg, uptrespcode, respmsg }: BankMoneyRecord) => uptrespmsg || uptrespcode || respmsg
const bankLine = (label: string, row: BankMoneyRecord): EntryLine => ({
  facts: [{ label, value: translateServerText(bankMessage(row)) }],
})

/**
 * Shared by receipts and payments by card. The meter's name comes from the row and its number from
 * the parsed `meterinfo`; without the latter, the entry has no meter.
 */
const entryHead = (row: BankMoneyRecord, states: ByCode<EntryState>, info?: OrderMeterInfo) => ({
  time: row.createtime,
  state: findByCode(states, row.status),
  meter: info && meterLabel({ metername: row.metername, meterno: info.meterno }),
})

/** Always shows what the energy costs, other parts only if the order has them. */
function breakdownLines({ money, apmoney, mrent, othermoney }: OrderMeterInfo): EntryLine[] {
  // Leaves out zero as well as missing or unreadable amounts, since none of them is a cost.
  const optionalFact = (label: string, value: Amount | undefined): BillFact[] =>
    asNumber(value) ? [amountFact(label, value)] : []
  // An energy cost of 0 shows as "--". The filter drops the second line if there is neither rent
  // nor another cost: rent 0 and other costs null leave just the first.
  return [
    { facts: [amountFact('电费：', asNumber(money) ? money : null), ...optionalFact('公摊费：', apmoney)] },
    { facts: [...optionalFact('房租：', mrent), ...optionalFact('其他：', othermoney)] },
  ].filter(({ facts }) => facts.length)
}

// Money that came in

/** By `transFlag`. */
const flagTones: ByCode<EntryState['tone']> = { 0: 'red', 3: 'red', 4: 'blue', 11: 'blue', 12: 'blue', 100: 'teal' }
const receivedFlag = 4

/**
 * Electricity also shows the energy in kWh, and its label has no colon: "电费85元 电量100kWh", but
 * "水费：30元". A fee type without a label, such as 4, adds no line.
 */
function feeLines({ feetype, money, kwh }: MoneyRecord): EntryLine[] {
  const label = findByCode(feeLabels, feetype)
  if (!label) return []
  if (asNumber(feetype) !== electricityFeeType) return [{ facts: [amountFact(`${label}：`, money)] }]
  return [{ facts: [amountFact(label, money), amountFact('电量', kwh, 'kWh')] }]
}

/**
 * States the amount only once the money has arrived. Until then the first line carries just the
 * service's description of the transfer, if it sent one.
 */
export function alipayReceiptEntry(row: MoneyRecord): BillEntry {
  const { createtime, transFlag, transFlagDesc, transFee } = row
  return {
    time: createtime,
    meter: meterLabel(row),
    lines: [
      {
        facts: asNumber(transFlag) === receivedFlag ? [mainAmountFact('收款金额：', transFee)] : [],
        state: transFlagDesc ? { label: transFlagDesc, tone: findByCode(flagTones, transFlag) } : undefined,
      },
      ...feeLines(row),
    ],
  }
}

const cardReceiptStates: ByCode<EntryState> = {
  2: { label: '成功', tone: 'teal' },
  3: { label: '失败', tone: 'teal' },
}

/**
 * Keeps null apart from 0, so that an unknown amount ends up as "--" and not as a payment of
 * nothing. Rounds to whole fen before dividing: 1005 gives 10.05.
 */
const toYuan = (fen: Amount | undefined) => (asNumber(fen) === null ? null : Math.round(asNumber(fen)!) / 100)
/**
 * What is left after the bank's fee, still in fen. A missing fee counts as 0, but a missing amount
 * stays null.
 */
const netFen = ({ txnamt, txnfee }: BankMoneyRecord) =>
  asNumber(txnamt) === null ? null : asNumber(txnamt)! - (asNumber(txnfee) ?? 0)

export function cardReceiptEntry(row: BankMoneyRecord): BillEntry {
  return {
    ...entryHead(row, cardReceiptStates, parseRecord(row.meterinfo)),
    lines: [{ facts: [mainAmountFact('收款金额：', toNormalFixed(toYuan(netFen(row))))] }, bankLine('交易结果：', row)],
  }
}

// Money that went out

const paymentStates: ByCode<EntryState> = {
  0: { label: '未付款', tone: 'red' },
  2: { label: '已付款', tone: 'teal' },
  3: { label: '付款失败', tone: 'teal' },
}

/** By `languagetype`. The order's subject is always Chinese, so English shows the amount instead. */
const paidFactByLanguage: ByCode<(row: MoneyRecord) => BillFact> = {
  // The subject goes into `value`, which isn't translated.
  1: ({ subject }) => ({ value: subject }),
  2: ({ totalAmount }) => ({ label: '充值金额：', value: totalAmount }),
}

export function alipayPaymentEntry(row: MoneyRecord, language: number | null): BillEntry {
  // May be undefined, and so may `toPaidFact`. Each leaves out its own line, so an unknown fee
  // type or a language that was never stored doesn't spoil the rest.
  const fee = findByCode(feeLabels, row.feetype)
  const toPaidFact = findByCode(paidFactByLanguage, language)
  return {
    time: row.createtime,
    state: findByCode(paymentStates, row.status),
    lines: [
      ...(fee ? [{ facts: [{ words: [fee], emphasised: true }] }] : []),
      ...optionalLine('付款渠道', findByCode(channelLabels, row.vendingtype)),
      ...(toPaidFact ? [{ facts: [toPaidFact(row)] }] : []),
    ],
  }
}

/** Shown while the bank is still handling a payment: if it looked unpaid, the user would pay again. */
const processingState: EntryState = { label: '交易进行中', tone: 'blue' }

export function cardPaymentEntry(row: BankMoneyRecord): BillEntry {
  const info = parseRecord<OrderMeterInfo>(row.meterinfo)
  // Tests the bank's message before `bankLine` translates it. Just the text for status 0 is
  // replaced, in a copy of the table: a payment with status 3 still shows as failed, whatever the
  // message says.
  const states = isProcessingText(bankMessage(row)) ? { ...paymentStates, 0: processingState } : paymentStates
  return {
    ...entryHead(row, states, info),
    lines: [
      { facts: [mainAmountFact('付款金额：', toYuan(row.txnamt))] },
      ...(info ? breakdownLines(info) : []),
      ...optionalLine('付款渠道', findByCode(channelLabels, row.vendingtype)),
      bankLine('详情：', row),
    ],
  }
}

// Orders

const orderStates: ByCode<EntryState> = {
  0: { label: '未付款', tone: 'red' },
  2: { label: '已付款', tone: 'blue' },
  3: { label: '付款失败', tone: 'teal' },
  11: { label: '订单取消', tone: 'teal' },
}

/** By `ordertype`. */
const paymentMethods: ByCode<string[]> = {
  1: ['支付宝'],
  2: ['银行卡'],
  4: ['InterSwitch'],
  128: ['虚拟充值'],
  129: ['虚拟充值', '(', '固定消费', ')'],
  256: ['技术token'],
}

/**
 * Unlike entries for cards, takes the name of the meter from the same place as its number and
 * costs. In the fallback, `rent` must be renamed to `mrent`, or `breakdownLines` would leave out
 * the rent.
 */
export function orderEntry(row: OrderRecord): BillEntry {
  // Some rows hold the parts in fields of their own, not in `meterinfo`.
  const info = parseRecord<OrderMeterInfo>(row.meterinfo) ?? { ...row, mrent: row.rent }
  return {
    time: row.createtime,
    state: findByCode(orderStates, row.status),
    meter: meterLabel(info),
    lines: [
      ...breakdownLines(info),
      ...optionalLine('支付方式', ...(findByCode(paymentMethods, row.ordertype) ?? [])),
      ...optionalLine('付款渠道', findByCode(allChannelLabels, row.vendingtype)),
    ],
  }
}
