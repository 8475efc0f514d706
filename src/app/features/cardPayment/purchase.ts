// A recharge paid by card: energy or water for one meter, and what else the tenant owes. In yuan.
import { minFee, sum } from '@/app/features/recharge/amounts'
import type { CardPurchase } from '@/app/records/bank'
import type { Amount, Code } from '@/app/records/common'
import { parsePaydevtype, type UtilityKind } from '@/app/records/utilityKinds'
import { parseRecord } from '@/app/util/parseRecord'

export const purchaseOf = ({
  pointid,
  money,
  maxapid,
  apmoney,
  apcount,
  rent,
  othermoney,
}: Partial<CardPurchase>): CardPurchase => ({
  pointid: pointid!,
  money: money!,
  maxapid,
  apmoney,
  apcount,
  rent,
  othermoney,
})

/** Exact to the cent. If nothing else is owed, `money` stays as it was typed. */
export function totalOf({ money, ...rest }: CardPurchase): Amount {
  const extras = [rest.apmoney, rest.rent, rest.othermoney].map(part => part ?? null)
  return sum(extras) ? sum([money, ...extras]) : money
}

/** The recharge pages store this as `bankRechargeData`, for the list of paying cards. */
interface StoredRecharge extends CardPurchase {
  paydevtype: Code
}

/** Undefined if the storage holds no recharge, or one without a meter. */
export function parseStoredRecharge(text: string): { utility: UtilityKind; purchase: CardPurchase } | undefined {
  const stored = parseRecord<StoredRecharge>(text)
  if (!stored?.pointid) return undefined
  const { paydevtype, pointid, money, maxapid, apmoney, apcount, rent, othermoney } = stored
  // Shared costs below the minimum aren't paid.
  const shared = Number(apmoney) >= minFee && { maxapid, apmoney, apcount: apcount ?? 0 }
  return {
    utility: parsePaydevtype(paydevtype),
    purchase: { pointid, money, ...shared, rent: rent || 0, othermoney: Number(othermoney) || 0 },
  }
}
