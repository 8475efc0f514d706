import type { CardPurchase } from '@/app/records/bank'
import type { Amount, Id } from '@/app/records/common'
import type { RechargeRequest } from '@/app/records/recharge'
import { paydevtypes } from '@/app/records/utilityKinds'
import { type Fees, minFee } from './amounts'

export interface Purchase {
  pointid: Id
  money: Amount
  fees: Fees
  rent: Amount
  othermoney: Amount
}

/** `paymethod` of a recharge. Bills have other codes for it (`ordertype`). */
export const Paymethod = { Card: 1, Alipay: 9 } as const

export type Order = Omit<RechargeRequest, 'systemid'>

/** Fields that are undefined are neither sent nor stored. */
export interface OrderBuilders {
  alipay: (purchase: Purchase) => Order
  /** For electricity, `paymethod` is the method that was chosen last, though nothing is paid. */
  virtual: (purchase: Purchase, paymethod: Order['paymethod']) => Order
  /** Stored for the card pages. */
  card?: (purchase: Purchase) => object
}

const orderFields = ({ pointid, money }: Purchase) => ({ pointid, bindtype: 1, mode: 2, money }) as const

/** Leaves out shared costs below `minFee`. Only orders by Alipay still hold their number and the first of them. */
function feeFields({ ids: aplist, total: apmoney, count: apcount, first: maxapid }: Fees) {
  const allFields = { aplist, apmoney, apcount, maxapid }
  return apmoney >= minFee ? { alipay: allFields, other: allFields } : { alipay: { apcount, maxapid }, other: {} }
}

export const cardFeeFields = ({ total: apmoney, count: apcount, first: maxapid }: Fees): Partial<CardPurchase> =>
  apmoney >= minFee ? { maxapid, apmoney, apcount } : {}

const noRent = { rent: 0, othermoney: 0 }

export const electricityOrderBuilders: OrderBuilders = {
  alipay: purchase => ({ ...orderFields(purchase), paymethod: Paymethod.Alipay, ...feeFields(purchase.fees).alipay, ...noRent }),
  virtual: (purchase, paymethod) => ({
    ...orderFields(purchase),
    paymethod,
    fakepay: 1,
    ...feeFields(purchase.fees).other,
    ...noRent,
  }),
  card({ pointid, money, fees }) {
    const { maxapid, apcount, apmoney } = cardFeeFields(fees)
    return { paydevtype: paydevtypes.electricity, money, maxapid, pointid, apcount, ...noRent, apmoney }
  },
}

/** Water has no shared costs. */
export const waterOrderBuilders: OrderBuilders = {
  alipay: purchase => ({ ...orderFields(purchase), paymethod: Paymethod.Alipay, aplist: [], rent: null, othermoney: 0 }),
  virtual: purchase => ({ ...orderFields(purchase), paymethod: 1, fakepay: 1, aplist: [], rent: null, othermoney: '' }),
  card: ({ pointid, money }) => ({ paydevtype: paydevtypes.water, money, pointid, apmoney: null, rent: null, othermoney: '' }),
}

/** Lists all shared costs, however small, and leaves their sum to the service. */
const rentFields = ({ fees, rent, othermoney }: Purchase) => ({ aplist: fees.ids, rent, othermoney })

export const rentOrderBuilders: OrderBuilders = {
  alipay: purchase => ({ ...orderFields(purchase), paymethod: Paymethod.Alipay, ...rentFields(purchase) }),
  virtual: purchase => ({ ...orderFields(purchase), paymethod: 1, fakepay: 1, ...rentFields(purchase) }),
}
