// What the service and the bank-card pages are told of a recharge.
import type { CardPurchase } from '@/app/records/bank'
import type { Amount, Id } from '@/app/records/common'
import type { RechargeRequest } from '@/app/records/recharge'
import { paydevtypes } from '@/app/records/utilityKinds'
import { type Fees, minFee } from './amounts'

export interface Purchase {
  pointid: Id
  /** As it was typed, or the number on a button. */
  money: Amount
  fees: Fees
  rent: Amount
  othermoney: Amount
}

/** How a recharge is paid. `RechargePage.vue` offers the ways and says what each does; the bills name them by `paymentMethods`. */
export const Paymethod = { Card: 1, Alipay: 9 } as const

export type Order = Omit<RechargeRequest, 'systemid'>

/** What is sent, or stored, for each way to recharge. A field that is undefined is left out. */
export interface OrderBuilders {
  alipay: (purchase: Purchase) => Order
  /** A virtual recharge: nothing is paid, though one of electricity names the way to pay that was chosen last. */
  virtual: (purchase: Purchase, paymethod: Order['paymethod']) => Order
  /** Left in the storage for the pages that pay by bank card. */
  card?: (purchase: Purchase) => object
}

const orderFields = ({ pointid, money }: Purchase) => ({ pointid, bindtype: 1, mode: 2, money }) as const

/** Shared costs below `minFee` are left out; only an order by Alipay still names their number and the first of them. */
function feeFields({ ids: aplist, total: apmoney, count: apcount, first: maxapid }: Fees) {
  const allFields = { aplist, apmoney, apcount, maxapid }
  return apmoney >= minFee ? { alipay: allFields, other: allFields } : { alipay: { apcount, maxapid }, other: {} }
}

/** What a payment by card tells of the shared costs: the first of them, their sum and their number. */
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

/** Names the shared costs, however small, and leaves their sum to the service. */
const rentFields = ({ fees, rent, othermoney }: Purchase) => ({ aplist: fees.ids, rent, othermoney })

export const rentOrderBuilders: OrderBuilders = {
  alipay: purchase => ({ ...orderFields(purchase), paymethod: Paymethod.Alipay, ...rentFields(purchase) }),
  virtual: purchase => ({ ...orderFields(purchase), paymethod: 1, fakepay: 1, ...rentFields(purchase) }),
}
