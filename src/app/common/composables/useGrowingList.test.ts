import { beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { toasts } from '@/app/toast'
import { type GrowingListOptions, useGrowingList } from './useGrowingList'

beforeEach(() => {
  vi.useFakeTimers()
  toasts.length = 0
})

/** A list of so many rows, and the sizes that it was asked for; those at which the user heard of the end are negative. */
function open(rows: number, options: Partial<GrowingListOptions<number>>, counts = true) {
  const sizes: number[] = []
  const reply = { success: 1, TotalItemCount: counts ? rows : null }
  const answer = { load: (size: number) => Promise.resolve({ ...reply, listitem: Array(size).fill(0) }) }
  const load = ({ pageSize }: { pageSize: number }) => {
    sizes.push(toasts.length ? -pageSize : pageSize)
    toasts.length = 0
    return answer.load(Math.min(pageSize, rows)) as never
  }
  const list = effectScope().run(() => useGrowingList<number>({ endToast: 'after', ...options, load }))!
  return { list, sizes, answer, more: () => (list.loadMore(), vi.advanceTimersByTimeAsync(800)) }
}

test.each<[string, number, Partial<GrowingListOptions<number>>, number[]]>([
  ['meters', 37, { endToast: 'after' }, [10, 20, 30, 37, -37]],
  ['tenants', 20, { endToast: 'after', firstSize: 15 }, [15, 20, -20]],
  ['messages', 25, { endToast: 'with' }, [10, 20, -25, -25]],
  ['a short month', 7, { endToast: 'with' }, [10, -7, -7]],
  ['tariffs', 21, { endToast: 'with', step: 11 }, [10, 21, -21]],
  ['more tariffs', 25, { endToast: 'with', step: 11 }, [10, 21, -25]],
])('%s grow to %i', async (_, rows, options, expected) => {
  const { list, sizes, more } = open(rows, options)
  await list.load()
  while (sizes.length < expected.length) await more()
  expect(sizes).toEqual(expected)
})

test.each<['with' | 'after', number[]]>([
  ['with', [10, 20, 30, -24]],
  ['after', [10, 20, 30, -30]],
])('a list that the service does not count grows to its last row, too (%s)', async (endToast, expected) => {
  const { list, sizes, more } = open(24, { endToast }, false)
  await list.load()
  while (sizes.length < expected.length) await more()
  expect(sizes).toEqual(expected)
  expect(list.rows.value).toHaveLength(24)
})

test('a failure keeps the rows; a later request takes the place of one that is still out', async () => {
  const { list, sizes, answer, more } = open(7, { endToast: 'with' })
  await list.load()
  await more()
  answer.load = () => Promise.resolve(undefined as never)
  await list.refresh()
  expect(list.rows.value).toHaveLength(7)
  expect(sizes.at(-1)).toBe(10)

  let late!: (reply: never) => void
  answer.load = () => new Promise(resolve => (late = resolve))
  const first = list.load()
  answer.load = () => Promise.resolve({ success: 1, TotalItemCount: 1, listitem: [0] })
  list.loadMore()
  await list.load()
  late({ success: 1, listitem: [] } as never)
  await first
  expect(list.rows.value).toHaveLength(1)
  const asked = sizes.length
  await vi.advanceTimersByTimeAsync(800)
  expect(sizes).toHaveLength(asked)
})
