// The meters that can be paid for by card: where the payment goes, and the pages that belong to them.
import { withRole } from '@/app/features/roles/roles'
import type { BankPayRequest } from '@/app/records/bank'
import { parseHzmetertype } from '@/app/records/utilityKinds'
import { useStore } from '@/app/store'
import { notSentReply } from './useCardPayment'

export const payableMeters = {
  electricity: {
    pay: (request: BankPayRequest) => useStore().AC_HzPay(request),
    detailScreen: 'detail',
    rechargeScreen: 'openpay',
    /** Where the token shows. */
    recordsScreen: 'iossearch',
  },
  water: {
    pay: (request: BankPayRequest) => useStore().AC_HzPayWater(request),
    detailScreen: 'waterdetail',
    rechargeScreen: 'waterpay',
    recordsScreen: 'watersearch',
  },
} as const

/** Undefined for a code that is neither electricity nor water. */
export function payableMeter(hzmetertype: unknown) {
  const utility = parseHzmetertype(hzmetertype)
  return utility && payableMeters[utility]
}

/** Pays in the role that the user acts in. Without a role, or for any other kind of meter, nothing is sent. */
export async function payFor(hzmetertype: unknown, request: Omit<BankPayRequest, 'systemid'>) {
  const meter = payableMeter(hzmetertype)
  const reply = meter ? await withRole(systemid => meter.pay({ ...request, systemid })) : null
  return reply === null ? notSentReply() : reply
}
