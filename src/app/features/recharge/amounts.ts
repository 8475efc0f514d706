// Calculates and checks what a recharge costs. Money is in yuan.
import type { FormCheck } from '@/app/common/formChecks'
import type { ApportionFeeRecord } from '@/app/records/apportion'
import type { Amount, Id } from '@/app/records/common'
import { asNumber } from '@/app/util/asNumber'
import { isWellFormedAmount, normalizeAmount, roundToCents } from '@/app/util/money'

/** Exact to the cent. Text that isn't a number adds nothing: `requireWellFormedAmounts` keeps it from being paid. */
export const sum = (values: Amount[]) =>
  roundToCents(values.reduce<number>((total, value) => total + (roundToCents(value) || 0), 0))

/** For an amount that the user has finished typing. Clears text such as "1e4", which `normalizeAmount` would take for 10000. */
export const normalizeRechargeAmount = (text: string) =>
  /^[\d.,\s]*$/.test(text) ? normalizeAmount(text, isWellFormedAmount) : ''

/** In kWh or m³; null if the meter has no price. */
export const energyFor = (amount: Amount, price?: Amount) =>
  Number(price ?? 0) ? roundToCents(Number(amount) / Number(price)) || 0 : null

/** The unpaid fees that a meter owes for shared costs. */
export interface SharedCosts {
  /** Includes fees whose amount isn't known yet. */
  ids: Id[]
  total: number
  /** Very small costs stay unpaid, except on the older page (`paysSmallSharedCosts`). */
  isPayable: boolean
  /** These two leave out fees whose amount isn't known yet. */
  chargedCount: number
  firstChargedId?: Id
}

export const noSharedCosts: SharedCosts = { ids: [], total: 0, isPayable: false, chargedCount: 0 }

export function sharedCostsOf(rows: ApportionFeeRecord[]): SharedCosts {
  const charged = rows.filter(({ apvalue }) => asNumber(apvalue) !== null)
  const total = sum(charged.map(({ apvalue }) => apvalue!))
  return {
    ids: rows.map(({ apportionid }) => apportionid),
    total,
    isPayable: shouldPaySharedCosts(total),
    chargedCount: charged.length,
    firstChargedId: charged[0]?.apportionid,
  }
}

export const shouldPaySharedCosts = (total: Amount | undefined) => Number(total) >= 0.11

interface RechargeAmounts {
  /** For energy or water alone. */
  amount: Amount
  /** Rent and other money. */
  extras: Amount[]
  energy: number | null
  total: number
}

export type AmountCheck = FormCheck<RechargeAmounts>

const malformedText = '充值金额应大于0且最多为两位小数！'

export const requireAmount: AmountCheck = ({ amount }) => (amount === '' || amount === 0) && '充值金额不能为空'
export const requireWellFormedAmounts: AmountCheck = ({ amount, extras }) =>
  ![amount, ...extras.filter(Boolean)].every(isWellFormedAmount) && malformedText
/** For water: it has no minimum volume that would refuse "0". */
export const requirePositiveAmount: AmountCheck = ({ amount }) => !Number(amount) && malformedText
export const limitTotal: AmountCheck = ({ total }) => total > 10_000 && '单笔充值金额不能大于10000元'
export const requireElectricityPrice: AmountCheck = ({ energy }) => energy === null && '无对应的电价 '
export const requireWaterPrice: AmountCheck = ({ energy }) => energy === null && '无对应的水价 '
export const limitEnergy: AmountCheck = ({ energy }) =>
  energy !== null && ((energy < 0.1 && '充值电量不能低于0.1kWh') || (energy > 900_000 && '充值电量最多为900000kWh'))
