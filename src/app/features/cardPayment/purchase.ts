// The recharge that a card is to pay: energy or water for one meter, and what is owed beside. Money is in yuan.
import { leastFee, sum } from '@/app/features/recharge/amounts'
import type { BankPayRequest } from '@/app/records/bank'
import type { Amount, Code } from '@/app/records/common'
import { code } from '@/app/util/code'
import { recordIn } from '@/app/util/json'

export type CardPurchase = Pick<BankPayRequest, 'pointid' | 'money' | 'maxapid' | 'apmoney' | 'apcount' | 'rent' | 'othermoney'>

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
export function totalOf({ money, ...more }: CardPurchase): Amount {
  const beside = [more.apmoney, more.rent, more.othermoney].map(part => part ?? null)
  return sum(beside) ? sum([money, ...beside]) : money
}

/** What the recharge pages leave in the storage for the paying-card list (`bankRechargeData`). */
interface HandOver extends CardPurchase {
  /** 0 electricity, any other water. */
  paydevtype: Code
}

/** Undefined if the storage holds no recharge, or one without a meter. */
export function handedOver(text: string): { hzmetertype: 1 | 2; purchase: CardPurchase } | undefined {
  const left = recordIn<HandOver>(text)
  if (!left?.pointid) return undefined
  const { paydevtype, pointid, money, maxapid, apmoney, apcount, rent, othermoney } = left
  // Shared costs too small to be asked for aren't paid along.
  const shared = Number(apmoney) >= leastFee && { maxapid, apmoney, apcount: apcount ?? 0 }
  return {
    hzmetertype: code(paydevtype) === 0 ? 1 : 2,
    purchase: { pointid, money, ...shared, rent: rent || 0, othermoney: Number(othermoney) || 0 },
  }
}
