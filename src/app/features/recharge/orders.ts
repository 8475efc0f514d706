import type { CardRecharge } from '@/app/records/bank'
import type { Amount, Code, Id } from '@/app/records/common'
import type { RechargeRequest } from '@/app/records/recharge'
import { paydevtypes } from '@/app/records/utilityKinds'
import type { SharedCosts } from './amounts'

/** What the user pays for, whatever the method. */
export interface Recharge {
  pointid: Id
  /** For energy or water alone. */
  money: Amount
  sharedCosts: SharedCosts
  rent: Amount
  othermoney: Amount
}

/** `paymethod` of a recharge. Bills have other codes for it (`ordertype`). */
export const Paymethod = { Card: 1, Alipay: 9 } as const

/** The request for a recharge. `useRechargePayment` adds the user's role. */
export type Order = Omit<RechargeRequest, 'systemid'>

/** A recharge to pay by card. The recharge pages store it as `bankRechargeData`, for `BankCardRecharge`. */
export interface StoredRecharge extends CardRecharge {
  /** As in `paydevtypes`. */
  paydevtype: Code
}

/** Fields that are undefined are neither sent nor stored. */
export interface OrderBuilders {
  alipay: (recharge: Recharge) => Order
  /** Nothing is paid, but the service gets a `paymethod`: for electricity the one that was chosen last, otherwise the card. */
  virtual: (recharge: Recharge, paymethod: Order['paymethod']) => Order
  /** Not an order yet: the card pages send it. */
  card?: (recharge: Recharge) => StoredRecharge
  /** Pays shared costs that aren't `isPayable`, too: the page has to add them to the total. */
  paysSmallSharedCosts?: boolean
}

const orderFields = ({ pointid, money }: Recharge) => ({ pointid, bindtype: 1, mode: 2, money }) as const

const sharedCostFields = ({ isPayable, ids, total, chargedCount, firstChargedId }: SharedCosts) =>
  isPayable ? { aplist: ids, apmoney: total, apcount: chargedCount, maxapid: firstChargedId } : {}

/** For payments by card, which have no `aplist`. */
export const cardSharedCostFields = ({ isPayable, total, chargedCount, firstChargedId }: SharedCosts): Partial<CardRecharge> =>
  isPayable ? { maxapid: firstChargedId, apmoney: total, apcount: chargedCount } : {}

const noRent = { rent: 0, othermoney: 0 }

export const electricityOrderBuilders: OrderBuilders = {
  alipay: recharge => ({
    ...orderFields(recharge),
    paymethod: Paymethod.Alipay,
    ...sharedCostFields(recharge.sharedCosts),
    // Only orders by Alipay hold these two even if the shared costs aren't paid.
    apcount: recharge.sharedCosts.chargedCount,
    maxapid: recharge.sharedCosts.firstChargedId,
    ...noRent,
  }),
  virtual: (recharge, paymethod) => ({
    ...orderFields(recharge),
    paymethod,
    fakepay: 1,
    ...sharedCostFields(recharge.sharedCosts),
    ...noRent,
  }),
  card({ pointid, money, sharedCosts }) {
    // The stored text has its fields in this order.
    const { maxapid, apcount, apmoney } = cardSharedCostFields(sharedCosts)
    return { paydevtype: paydevtypes.electricity, money, maxapid, pointid, apcount, ...noRent, apmoney }
  },
}

/** Water has no shared costs. */
export const waterOrderBuilders: OrderBuilders = {
  alipay: recharge => ({ ...orderFields(recharge), paymethod: Paymethod.Alipay, aplist: [], rent: null, othermoney: 0 }),
  virtual: recharge => ({
    ...orderFields(recharge),
    paymethod: Paymethod.Card,
    fakepay: 1,
    aplist: [],
    rent: null,
    othermoney: '',
  }),
  card: ({ pointid, money }) => ({ paydevtype: paydevtypes.water, money, pointid, apmoney: null, rent: null, othermoney: '' }),
}

/** Lists all shared costs, and leaves their sum to the service. */
const rentFields = ({ sharedCosts, rent, othermoney }: Recharge) => ({ aplist: sharedCosts.ids, rent, othermoney })

export const rentOrderBuilders: OrderBuilders = {
  paysSmallSharedCosts: true,
  alipay: recharge => ({ ...orderFields(recharge), paymethod: Paymethod.Alipay, ...rentFields(recharge) }),
  virtual: recharge => ({ ...orderFields(recharge), paymethod: Paymethod.Card, fakepay: 1, ...rentFields(recharge) }),
}
