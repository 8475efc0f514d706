// The recharge that a card is to pay: energy or water for one meter, and what is owed beside. Money is in yuan.
import { minFee, sum } from '@/app/features/recharge/amounts'
import type { CardPurchase } from '@/app/records/bank'
import type { Amount, Code } from '@/app/records/common'
import { parsePaydevtype, type UtilityKind } from '@/app/records/utilityKinds'
import { parseRecord } from '@/app/util/parseRecord'

/** Picks the fields of a meter's recharge out of what the card chooser gets and passes on. */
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

/** All that the card pays, exact to the cent. If nothing is owed beside the recharge, `money` stays as it was typed. */
export function totalOf({ money, ...rest }: CardPurchase): Amount {
  const extras = [rest.apmoney, rest.rent, rest.othermoney].map(part => part ?? null)
  return sum(extras) ? sum([money, ...extras]) : money
}

/** What the recharge pages leave in the storage for the paying-card list (`bankRechargeData`). */
interface StoredRecharge extends CardPurchase {
  paydevtype: Code
}

/** Undefined if the storage holds no recharge, or one without a meter. */
export function parseStoredRecharge(text: string): { utility: UtilityKind; purchase: CardPurchase } | undefined {
  const stored = parseRecord<StoredRecharge>(text)
  if (!stored?.pointid) return undefined
  const { paydevtype, pointid, money, maxapid, apmoney, apcount, rent, othermoney } = stored
  // Shared costs too small to be asked for aren't paid along.
  const shared = Number(apmoney) >= minFee && { maxapid, apmoney, apcount: apcount ?? 0 }
  return {
    utility: parsePaydevtype(paydevtype),
    purchase: { pointid, money, ...shared, rent: rent || 0, othermoney: Number(othermoney) || 0 },
  }
}
