/*
 * Runs pollAnalysis through lists of prepared replies, without a service or real waiting. One test
 * body serves all rows: it compares the outcome, which is either an analysis or a failedText, and
 * then the number of requests and pauses.
 */
import { expect, test, vi } from 'vitest'
import { pollAnalysis } from './useAnalysis'
import { switchToChinese } from '../../../../tests/switchToChinese'

switchToChinese()

const busyReply = { success: 1, svrstatus: { result: 1, status: 0 } }
const datalist = { listitem: [{ name: '空调', value: 2 }], yunit: 'kWh' }
const sumlist = [{ name: '总用电量', value: '2kWh' }]
/**
 * Here success is text, in the busy reply a number, and both must be accepted. Of the suggestions,
 * only the first reaches the analysis.
 */
const doneReply = { success: '1', suggestlist: ['省电', '更多'], sumlist, datalist }
const analysis = { chart: datalist, summary: sumlist, suggestion: '省电' }

// Several rows go on after the reply that should end the polling: one request too many would take
// the next reply and change the counts.
test.each([
  ['a reply at once', [doneReply], analysis],
  ['an analysis that takes a while', [busyReply, busyReply, doneReply], analysis],
  ['an analysis that takes too long', [busyReply, busyReply, busyReply, doneReply], { failedText: '获取数据超时!' }],
  [
    'a failure during the analysis',
    [busyReply, { success: 1, svrstatus: { result: 0, status: 0 } }, doneReply],
    { failedText: '获取数据失败!' },
  ],
  ['a refusal', [{ success: 0, errmsg: 'NoAuth' }, doneReply], { failedText: '获取数据失败:NoAuth' }],
  ['a missing reply', [busyReply, undefined, doneReply], { failedText: '获取数据异常!' }],
  ['a missing result', [{ success: 1, svrstatus: { result: 1, status: 1 } }, doneReply], { failedText: '获取数据异常!' }],
  ['a result that comes with a status', [{ ...doneReply, svrstatus: { result: '1', status: '1' } }], analysis],
  ['a result without figures', [{ success: 1, suggestlist: [] }], { chart: {}, summary: [], suggestion: '' }],
])('handles %s', async (_, replies, outcome) => {
  const remainingReplies = [...replies]
  const [request, pause] = [vi.fn(async () => remainingReplies.shift()), vi.fn(async () => undefined)]
  expect(await pollAnalysis(request, pause)).toEqual(outcome)
  // One busy reply before a failure gives 2 requests and 1 pause. With three busy ones, the
  // minimum keeps the requests at 3.
  const busyCount = replies.slice(0, 3).filter(reply => reply === busyReply).length
  expect([request.mock.calls.length, pause.mock.calls.length]).toEqual([Math.min(busyCount + 1, 3), busyCount])
})
