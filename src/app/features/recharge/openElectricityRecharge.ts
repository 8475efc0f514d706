import type { Id } from '@/app/records/common'
import { go } from '@/app/router'
import { useRechargeStore } from './useRechargeStore'

/** For a new recharge: if the last one by Alipay fails, that isn't reported any more. Opening `waterpay` leaves that as it is. */
export function openElectricityRecharge(pointid: Id) {
  useRechargeStore().clearAlipayOrder()
  void go('openpay', { pointid })
}
