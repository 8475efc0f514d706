import type { Id } from '@/app/records/common'
import { go } from '@/app/router'
import { useRechargeStore } from './useRechargeStore'

/** Supersedes the last order by Alipay: from then on, it is only reported if it has been paid. Opening `waterpay` doesn't. */
export function openElectricityRecharge(pointid: Id) {
  useRechargeStore().clearAlipayOrder()
  void go('openpay', { pointid })
}
