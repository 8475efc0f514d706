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
    /** Shows the token. */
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

/** Sends nothing, but returns a refusal, if the user's role or the kind of meter isn't known. */
export async function payFor(hzmetertype: unknown, request: Omit<BankPayRequest, 'systemid'>) {
  const meter = payableMeter(hzmetertype)
  const reply = meter ? await withRole(systemid => meter.pay({ ...request, systemid })) : null
  return reply === null ? notSentReply() : reply
}
