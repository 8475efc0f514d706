import { lang } from '@/app/i18n/global'
import type { PayResultRecord } from '@/app/records/recharge'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { asNumber } from '@/app/util/asNumber'

/** Shown if the outcome isn't known. Its text sends the user to the records. */
export const pendingResult = (): PayResultRecord => ({ status: 0, subject: lang('操作处理中 前往操作记录查询页面查看') })

export const hasOutcome = (reply?: ServiceReply & PayResultRecord): reply is PayResultRecord =>
  succeeded(reply) && (asNumber(reply.status) !== null || !!reply.listitem?.length)

export const outcomeTitles = { paid: '充值成功！', processing: '充值处理中！', failed: '充值失败！' }
export type RechargeOutcome = keyof typeof outcomeTitles

export function rechargeOutcome({ status, listitem }: PayResultRecord): RechargeOutcome {
  // If the status is missing, an order with bought items has been paid.
  const state = asNumber(status) ?? (listitem?.length ? 2 : 0)
  if (state === 2) return 'paid'
  return state === 0 || state === 1 ? 'processing' : 'failed'
}
