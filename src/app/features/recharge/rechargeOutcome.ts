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

/** Outcomes to report at each stage. A late one must not be taken for the next order's. `unknown`: the service gave none. */
const reportedOutcomesByStage = {
  /** The service has accepted the order, but Alipay isn't open yet or couldn't be opened. */
  ordered: ['paid'],
  /** The user is in Alipay or back from it, or nothing has to be paid. */
  awaited: ['paid', 'failed', 'processing', 'unknown'],
  /** The user has been told that the order is in progress. */
  processing: ['paid', 'failed'],
  /** Ordered on an earlier visit. The user may have been told that the order is in progress. */
  earlier: ['paid', 'failed', 'processing'],
  /** The user has started another payment since, and would take a failure for the outcome of that. */
  superseded: ['paid'],
  /** Paid or failed. */
  finished: [],
} satisfies Record<string, (RechargeOutcome | 'unknown')[]>

export type RechargeStage = keyof typeof reportedOutcomesByStage

export const shouldReport = (outcome: RechargeOutcome | 'unknown', stage: RechargeStage) =>
  (reportedOutcomesByStage[stage] as string[]).includes(outcome)
