import { shouldPaySharedCosts, sum } from '@/app/features/recharge/amounts'
import type { StoredRecharge } from '@/app/features/recharge/orders'
import type { CardRecharge } from '@/app/records/bank'
import type { Amount } from '@/app/records/common'
import { parsePaydevtype, type UtilityKind } from '@/app/records/utilityKinds'
import { parseRecord } from '@/app/util/parseRecord'

export const cardRechargeOf = ({
  pointid,
  money,
  maxapid,
  apmoney,
  apcount,
  rent,
  othermoney,
}: Partial<CardRecharge>): CardRecharge => ({
  pointid: pointid!,
  money: money!,
  maxapid,
  apmoney,
  apcount,
  rent,
  othermoney,
})

/** Exact to the cent. If nothing else is owed, `money` stays as it was typed. */
export function totalOf({ money, ...rest }: CardRecharge): Amount {
  const extras = [rest.apmoney, rest.rent, rest.othermoney].map(part => part ?? null)
  return sum(extras) ? sum([money, ...extras]) : money
}

/** Undefined if the storage holds no recharge, or one without a meter. */
export function parseStoredRecharge(text: string): { utility: UtilityKind; recharge: CardRecharge } | undefined {
  const stored = parseRecord<StoredRecharge>(text)
  if (!stored?.pointid) return undefined
  const { paydevtype, pointid, money, maxapid, apmoney, apcount, rent, othermoney } = stored
  const sharedCosts = shouldPaySharedCosts(apmoney) && { maxapid, apmoney, apcount: apcount ?? 0 }
  return {
    utility: parsePaydevtype(paydevtype),
    recharge: { pointid, money, ...sharedCosts, rent: rent || 0, othermoney: Number(othermoney) || 0 },
  }
}
