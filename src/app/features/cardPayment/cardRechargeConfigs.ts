import { withRole } from '@/app/features/roles/roles'
import type { BankPayRequest } from '@/app/records/bank'
import { parseHzmetertype } from '@/app/records/utilityKinds'
import { useStore } from '@/app/store'
import { notSentReply } from './paymentOutcome'

export const cardRechargeConfigs = {
  electricity: {
    sendPayment: (request: BankPayRequest) => useStore().AC_HzPay(request),
    detailScreen: 'detail',
    rechargeScreen: 'openpay',
    /** Shows the token. */
    recordsScreen: 'iossearch',
  },
  water: {
    sendPayment: (request: BankPayRequest) => useStore().AC_HzPayWater(request),
    detailScreen: 'waterdetail',
    rechargeScreen: 'waterpay',
    recordsScreen: 'watersearch',
  },
} as const

/** Undefined for a code that is neither electricity nor water. */
export function cardRechargeConfigOf(hzmetertype: unknown) {
  const utility = parseHzmetertype(hzmetertype)
  return utility && cardRechargeConfigs[utility]
}

/** Sends nothing, but returns a refusal, if the user's role or the kind of meter isn't known. */
export async function payRecharge(hzmetertype: unknown, request: Omit<BankPayRequest, 'systemid'>) {
  const config = cardRechargeConfigOf(hzmetertype)
  const reply = config ? await withRole(systemid => config.sendPayment({ ...request, systemid })) : null
  return reply === null ? notSentReply() : reply
}
