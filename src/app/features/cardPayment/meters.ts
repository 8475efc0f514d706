// The meters that can be paid for by card: where the payment goes, and the pages that belong to them.
import { askAs } from '@/app/features/roles/roles'
import type { BankPayRequest } from '@/app/records/bank'
import { useStore } from '@/app/store'
import { code } from '@/app/util/code'
import { notSent } from './payment'

const meters = {
  1: {
    pay: (request: BankPayRequest) => useStore().AC_HzPay(request),
    page: 'detail',
    recharge: 'openpay',
    /** Where the token shows. */
    records: 'iossearch',
  },
  2: {
    pay: (request: BankPayRequest) => useStore().AC_HzPayWater(request),
    page: 'waterdetail',
    recharge: 'waterpay',
    records: 'watersearch',
  },
} as const

/** `hzmetertype`: 1 electricity, 2 water. Undefined for any other. */
export const meterOf = (hzmetertype: unknown) => (meters as Record<number, (typeof meters)[1 | 2]>)[code(hzmetertype) ?? 0]

/** Pays in the role that the user acts in. Without a role, or for any other kind of meter, nothing is sent. */
export async function payFor(hzmetertype: unknown, request: Omit<BankPayRequest, 'systemid'>) {
  const meter = meterOf(hzmetertype)
  const reply = meter ? await askAs(systemid => meter.pay({ ...request, systemid })) : null
  return reply === null ? notSent() : reply
}
