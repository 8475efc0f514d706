// Calculates and checks what a recharge costs. Money is in yuan.
import type { ApportionFeeRecord } from '@/app/records/apportion'
import type { Amount, Id } from '@/app/records/common'
import { asNumber } from '@/app/util/asNumber'
import { roundToCents, normalizeAmount } from '@/app/util/money'

/** Exact to the cent. Text that isn't a number adds nothing: the check `wellFormed` keeps it from being paid. */
export const sum = (values: Amount[]) =>
  roundToCents(values.reduce<number>((total, value) => total + (roundToCents(value) || 0), 0))

/** At most two decimals, no sign, no extra zeros in front. */
export const isAmount = (value: Amount) => /^(0|[1-9]\d*(\.\d\d?)?|\d\.\d\d?)$/.test(String(value))

/** For an amount that the user has finished typing. Clears text such as "1e4", which `normalizeAmount` would take for 10000. */
export const normalizeRechargeAmount = (text: string) => (/^[\d.,\s]*$/.test(text) ? normalizeAmount(text, isAmount) : '')

/** In kWh or m³; null if the meter has no price. */
export const energyFor = (amount: Amount, price?: Amount) =>
  Number(price ?? 0) ? roundToCents(Number(amount) / Number(price)) || 0 : null

/** The unpaid fees that a meter owes for shared costs. */
export interface SharedCosts {
  /** Includes fees whose amount isn't known yet. */
  ids: Id[]
  total: number
  /** The number of fees with an amount, and the first of them. */
  count: number
  firstId?: Id
}

export const noSharedCosts: SharedCosts = { ids: [], total: 0, count: 0 }

export function sharedCostsOf(rows: ApportionFeeRecord[]): SharedCosts {
  const charged = rows.filter(({ apvalue }) => asNumber(apvalue) !== null)
  return {
    ids: rows.map(({ apportionid }) => apportionid),
    total: sum(charged.map(({ apvalue }) => apvalue!)),
    count: charged.length,
    firstId: charged[0]?.apportionid,
  }
}

/** Whether a recharge also pays the meter's shared costs: very small ones stay unpaid. */
export const shouldPaySharedCosts = (total: Amount | undefined) => Number(total) >= 0.11

interface RechargeAmounts {
  amount: Amount
  extras: Amount[]
  energy: number | null
  total: number
}

const checks = {
  entered: ({ amount }: RechargeAmounts) => (amount === '' || amount === 0) && '充值金额不能为空',
  wellFormed: ({ amount, extras }: RechargeAmounts) =>
    ![amount, ...extras.filter(Boolean)].every(isAmount) && '充值金额应大于0且最多为两位小数！',
  /** For water: it has no minimum volume that would refuse "0". */
  positive: ({ amount }: RechargeAmounts) => !Number(amount) && '充值金额应大于0且最多为两位小数！',
  total: ({ total }: RechargeAmounts) => total > 10_000 && '单笔充值金额不能大于10000元',
  price: ({ energy }: RechargeAmounts) => energy === null && '无对应的电价 ',
  waterPrice: ({ energy }: RechargeAmounts) => energy === null && '无对应的水价 ',
  energy: ({ energy }: RechargeAmounts) =>
    energy !== null && ((energy < 0.1 && '充值电量不能低于0.1kWh') || (energy > 900_000 && '充值电量最多为900000kWh')),
}
export type AmountCheck = keyof typeof checks

export const validateAmounts = (amounts: RechargeAmounts, names: AmountCheck[]) =>
  names.map(name => checks[name](amounts)).find(Boolean) || ''
