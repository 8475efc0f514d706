/*
 * Feeds analyse with prepared replies in place of the service. Each row gives a title, the replies
 * in order and the outcome expected. The pause resolves at once, so nothing really waits, and both
 * functions are mocks whose calls are counted.
 */
import { expect, test, vi } from 'vitest'
import { analyse } from './analysis'
import { inChinese } from '../../../../tests/chinese'

inChinese()

const busy = { success: 1, svrstatus: { result: 1, status: 0 } }
const datalist = { listitem: [{ name: '空调', value: 2 }], yunit: 'kWh' }
const sumlist = [{ name: '总用电量', value: '2kWh' }]
const done = { success: '1', suggestlist: ['省电', '更多'], sumlist, datalist }
const found = { chart: datalist, summary: sumlist, suggestion: '省电' }

test.each([
  ['an answer at once', [done], found],
  ['an analysis that takes a while', [busy, busy, done], found],
  ['an analysis that takes too long', [busy, busy, busy, done], { failed: '获取数据超时!' }],
  ['a failure on the way', [busy, { success: 1, svrstatus: { result: 0, status: 0 } }, done], { failed: '获取数据失败!' }],
  ['a refusal', [{ success: 0, errmsg: 'NoAuth' }, done], { failed: '获取数据失败:NoAuth' }],
  ['no answer', [busy, undefined, done], { failed: '获取数据异常!' }],
  ['an end without a result', [{ success: 1, svrstatus: { result: 1, status: 1 } }, done], { failed: '获取数据异常!' }],
  ['an end that comes with the result', [{ ...done, svrstatus: { result: '1', status: '1' } }], found],
  ['a result without figures', [{ success: 1, suggestlist: [] }], { chart: {}, summary: [], suggestion: '' }],
])('%s', async (_, replies, outcome) => {
  // A copy, because shift empties it while `replies` is still needed for the count below.
  const left = [...replies]
  const [ask, pause] = [vi.fn(async () => left.shift()), vi.fn(async () => undefined)]
  expect(await analyse(ask, pause)).toEqual(outcome)
  // At most three replies are ever asked for, and each busy one is followed by a pause. Two busy
  // replies and a result make 3 requests and 2 pauses; three busy ones make 3 and 3.
  const still = replies.slice(0, 3).filter(reply => reply === busy).length
  expect([ask.mock.calls.length, pause.mock.calls.length]).toEqual([Math.min(still + 1, 3), still])
})
