// What became of an order, by what the service says of it.
import { lang } from '@/app/i18n/global'
import type { PayResultRecord } from '@/app/records/recharge'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { code } from '@/app/util/code'

/** Shown while it isn't known what became of an order: its text sends the user to the records. */
export const openResult = (): PayResultRecord => ({ status: 0, subject: lang('操作处理中 前往操作记录查询页面查看') })

/** Whether a reply says what became of the order. */
export const isTold = (reply?: ServiceReply & PayResultRecord): reply is PayResultRecord =>
  succeeded(reply) && (code(reply.status) !== null || !!reply.listitem?.length)

export function resultOf({ status, listitem }: PayResultRecord): 'paid' | 'open' | 'failed' {
  // What has been bought has been paid, even when the status is missing.
  const state = code(status) ?? (listitem?.length ? 2 : 0)
  return state === 2 ? 'paid' : state === 0 || state === 1 ? 'open' : 'failed'
}
