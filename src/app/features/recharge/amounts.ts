// What a recharge comes to, and which amounts may be paid. Money is in yuan.
import type { ApportionFeeRecord } from '@/app/records/apportion'
import type { Amount, Id } from '@/app/records/common'
import { asNumber } from '@/app/util/asNumber'
import { roundToCents, normalizeAmount } from '@/app/util/money'

/** Exact to the cent. A text that is no number adds nothing; `wellFormed` keeps it from being paid. */
export const sum = (values: Amount[]) =>
  roundToCents(values.reduce<number>((total, value) => total + (roundToCents(value) || 0), 0))

/** Two decimals at most, no sign, no needless zeros in front. */
export const isAmount = (value: Amount) => /^(0|[1-9]\d*(\.\d\d?)?|\d\.\d\d?)$/.test(String(value))

/** What a typed amount becomes when its field is left. "1e4" is no amount: the field is emptied. */
export const normalizeRechargeAmount = (text: string) => (/^[\d.,\s]*$/.test(text) ? normalizeAmount(text, isAmount) : '')

/** The kWh or m³ that an amount buys; null where the meter has no price. */
export const energyFor = (amount: Amount, price?: Amount) =>
  Number(price ?? 0) ? roundToCents(Number(amount) / Number(price)) || 0 : null

/** The shared costs that a meter owes. */
export interface Fees {
  /** All of them, also those that aren't worked out yet. */
  ids: Id[]
  total: number
  /** How many have an amount, and the first that has. */
  count: number
  first?: Id
}

export const noFees: Fees = { ids: [], total: 0, count: 0 }

export function feesOf(rows: ApportionFeeRecord[]): Fees {
  const charged = rows.filter(({ apvalue }) => asNumber(apvalue) !== null)
  return {
    ids: rows.map(({ apportionid }) => apportionid),
    total: sum(charged.map(({ apvalue }) => apvalue!)),
    count: charged.length,
    first: charged[0]?.apportionid,
  }
}

/** Shared costs that come to less than this aren't paid with a recharge. */
export const minFee = 0.11

export interface Payment {
  amount: Amount
  /** Rent and other money. */
  extras: Amount[]
  /** The kWh or m³ that the amount buys; null if the meter has no price. */
  energy: number | null
  total: number
}

/** Each answers what is wrong with a payment, if anything is. */
const checks = {
  entered: ({ amount }: Payment) => (amount === '' || amount === 0) && '充值金额不能为空',
  wellFormed: ({ amount, extras }: Payment) =>
    ![amount, ...extras.filter(Boolean)].every(isAmount) && '充值金额应大于0且最多为两位小数！',
  /** For water, which has no least volume that would refuse "0". */
  positive: ({ amount }: Payment) => !Number(amount) && '充值金额应大于0且最多为两位小数！',
  total: ({ total }: Payment) => total > 10_000 && '单笔充值金额不能大于10000元',
  price: ({ energy }: Payment) => energy === null && '无对应的电价 ',
  waterPrice: ({ energy }: Payment) => energy === null && '无对应的水价 ',
  energy: ({ energy }: Payment) =>
    energy !== null && ((energy < 0.1 && '充值电量不能低于0.1kWh') || (energy > 900_000 && '充值电量最多为900000kWh')),
}
export type AmountCheck = keyof typeof checks

/** The first reason against a payment; empty where there is none. */
export const validatePayment = (payment: Payment, names: AmountCheck[]) =>
  names.map(name => checks[name](payment)).find(Boolean) || ''
