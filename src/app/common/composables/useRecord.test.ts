import { expect, onTestFinished, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { trackChange } from '@/app/store/pendingChanges'
import { useRecord } from './useRecord'

type Reply = { success: number; value?: { name: string } | null } | undefined | null

/** The test sends the replies by calling `answers`. */
function open(mustBeCurrent = false) {
  const answers: ((reply: Reply) => Promise<void>)[] = []
  const scope = effectScope()
  const load = () =>
    new Promise<Reply>(resolve =>
      answers.push(reply => {
        resolve(reply)
        return new Promise(done => setTimeout(done))
      }),
    )
  const record = scope.run(() => useRecord<{ name: string }>({ load, mustBeCurrent, onReply: () => {} }))!
  return { record, answers, scope }
}
const createReply = (name: string) => ({ success: 1, value: { name } })

test.each<[string, Reply]>([
  ['a missing reply', undefined],
  ['a request that was not sent', null],
  ['a refusal', { success: 0 }],
  ['a success without a record', { success: 1, value: null }],
  ['a success with an empty record', { success: 1, value: {} as never }],
])('fails after %s, and can load again', async (_, reply) => {
  const { record, answers } = open()
  void record.load()
  expect(record.state).toBe('loading')
  await answers[0]!(reply)
  expect(record.state).toBe('failed')
  void record.load()
  expect(record.state).toBe('loading')
  await answers[1]!(createReply('A'))
  expect([record.state, record.data]).toEqual(['loaded', { name: 'A' }])
  void record.load()
  await answers[2]!(reply)
  expect(record.data, 'keeps the last record').toEqual({ name: 'A' })
})

test('ignores replies to all but the latest request', async () => {
  const { record, answers, scope } = open()
  void record.load()
  const newer = record.clearAndLoad()
  await answers[1]!(createReply('new'))
  await answers[0]!(createReply('old'))
  expect(record.data).toEqual({ name: 'new' })
  await expect(newer).resolves.toEqual({ name: 'new' })

  void record.clearAndLoad()
  expect(record.data, 'hides the outdated record').toBeUndefined()
  scope.stop()
  await answers[2]!(createReply('too late'))
  expect(record.data).toBeUndefined()
})

test('keeps patched fields when an older reply arrives', async () => {
  const { record, answers } = open()
  void record.load()
  await answers[0]!(createReply('old'))
  void record.load()
  record.patch({ name: 'new' })
  await answers[1]!(createReply('old'))
  expect(record.data).toEqual({ name: 'new' })
  void record.load()
  await answers[2]!(createReply('newer'))
  expect(record.data).toEqual({ name: 'newer' })
})

test.each([
  ['after five seconds, and again after the reply', false, 1, 2],
  ['only after the reply if a form edits the record', true, 0, 1],
])('during a pending change, loads %s', async (_, mustBeCurrent, countBefore, countAfter) => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const { record, answers } = open(mustBeCurrent)
  let answerChange!: () => void
  void trackChange(new Promise<void>(resolve => (answerChange = resolve)))
  void record.load()
  await vi.advanceTimersByTimeAsync(5000)
  expect(answers).toHaveLength(countBefore)
  answerChange()
  await vi.advanceTimersByTimeAsync(0)
  expect(answers).toHaveLength(countAfter)
})
