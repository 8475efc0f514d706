// What became of an order, by what the service says of it.
import { lang } from '@/app/i18n/global'
import type { PayResultRecord } from '@/app/records/recharge'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { asNumber } from '@/app/util/asNumber'

/** Shown while it isn't known what became of an order: its text sends the user to the records. */
export const pendingResult = (): PayResultRecord => ({ status: 0, subject: lang('操作处理中 前往操作记录查询页面查看') })

/** Whether a reply says what became of the order. */
export const hasOutcome = (reply?: ServiceReply & PayResultRecord): reply is PayResultRecord =>
  succeeded(reply) && (asNumber(reply.status) !== null || !!reply.listitem?.length)

export const outcomeTitles = { paid: '充值成功！', processing: '充值处理中！', failed: '充值失败！' }
export type RechargeOutcome = keyof typeof outcomeTitles

export function rechargeOutcome({ status, listitem }: PayResultRecord): RechargeOutcome {
  // What has been bought has been paid, even when the status is missing.
  const state = asNumber(status) ?? (listitem?.length ? 2 : 0)
  return state === 2 ? 'paid' : state === 0 || state === 1 ? 'processing' : 'failed'
}

/**
 * Which outcomes are news, by what the user knows of the order; `unknown`: the question got no answer. Phones say late, twice or never
 * that he is back from Alipay. So he may hear of one order while he pays the next, and must never take the one for the other.
 */
const reportedOutcomesByStage = {
  /** The service has taken the order. Alipay isn't open yet, or couldn't be opened. */
  ordered: ['paid'],
  /** He is in Alipay, or back from there. Or nothing has to be paid. */
  awaited: ['paid', 'failed', 'processing', 'unknown'],
  /** The user has read that it is being processed. */
  processing: ['paid', 'failed'],
  /** He ordered it on an earlier visit, and may have read that it is open. */
  earlier: ['paid', 'failed', 'processing'],
  /** Likewise, but he has paid otherwise since, and would take a failure for the outcome of that. */
  overtaken: ['paid'],
  /** Paid or not, nothing more comes of it. */
  finished: [],
} satisfies Record<string, (RechargeOutcome | 'unknown')[]>

export type RechargeStage = keyof typeof reportedOutcomesByStage

export const shouldReport = (outcome: RechargeOutcome | 'unknown', stage: RechargeStage) =>
  (reportedOutcomesByStage[stage] as string[]).includes(outcome)
