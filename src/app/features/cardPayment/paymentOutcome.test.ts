import { expect, test } from 'vitest'
import { paymentOutcome } from './paymentOutcome'

test.each([
  [{ success: 1 }, 'paid'],
  [{ success: '1', errordetail: '余额不足' }, 'paid'],
  [{ success: 0, errordetail: '交易处理中，请等待成功通知或稍后发起查询' }, 'processing'],
  [{ success: 0, errordetail: '交易处理中' }, 'refused'],
  [{ success: 0, errordetail: '余额不足' }, 'refused'],
  [{ success: 0 }, 'refused'],
  [{ errordetail: '余额不足' }, 'refused'],
  [undefined, 'unknown'],
  // Without `success` and without a reason, a reply counts as none.
  [{}, 'unknown'],
  [{ success: '' }, 'unknown'],
])('the reply %j means %s', (reply, outcome) => expect(paymentOutcome(reply)).toBe(outcome))
