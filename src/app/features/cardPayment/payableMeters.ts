// The meters that can be paid for by card: where the payment goes, and the pages that belong to them.
import { withRole } from '@/app/features/roles/roles'
import type { BankPayRequest } from '@/app/records/bank'
import { useStore } from '@/app/store'
import { asNumber } from '@/app/util/asNumber'
import { notSentReply } from './useCardPayment'

const payableMeters = {
  1: {
    pay: (request: BankPayRequest) => useStore().AC_HzPay(request),
    detailScreen: 'detail',
    rechargeScreen: 'openpay',
    /** Where the token shows. */
    recordsScreen: 'iossearch',
  },
  2: {
    pay: (request: BankPayRequest) => useStore().AC_HzPayWater(request),
    detailScreen: 'waterdetail',
    rechargeScreen: 'waterpay',
    recordsScreen: 'watersearch',
  },
} as const

/** `hzmetertype`: 1 electricity, 2 water. Undefined for any other. */
export const payableMeter = (hzmetertype: unknown) =>
  (payableMeters as Record<number, (typeof payableMeters)[1 | 2]>)[asNumber(hzmetertype) ?? 0]

/** Pays in the role that the user acts in. Without a role, or for any other kind of meter, nothing is sent. */
export async function payFor(hzmetertype: unknown, request: Omit<BankPayRequest, 'systemid'>) {
  const meter = payableMeter(hzmetertype)
  const reply = meter ? await withRole(systemid => meter.pay({ ...request, systemid })) : null
  return reply === null ? notSentReply() : reply
}
