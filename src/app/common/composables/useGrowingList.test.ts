import { beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { toasts } from '@/app/toast'
import { type GrowingListOptions, useGrowingList } from './useGrowingList'

beforeEach(() => {
  vi.useFakeTimers()
  toasts.length = 0
})

/** `requestedSizes` are negative if a toast had said before that this was the end. */
function open(rows: number, options: Partial<GrowingListOptions<number>>, hasTotal = true) {
  const requestedSizes: number[] = []
  const reply = { success: 1, TotalItemCount: hasTotal ? rows : null }
  const service = { load: (size: number) => Promise.resolve({ ...reply, listitem: Array(size).fill(0) }) }
  const load = ({ pageSize }: { pageSize: number }) => {
    requestedSizes.push(toasts.length ? -pageSize : pageSize)
    toasts.length = 0
    return service.load(Math.min(pageSize, rows)) as never
  }
  const list = effectScope().run(() => useGrowingList<number>({ endToast: 'afterLastRows', ...options, load }))!
  const loadMore = () => {
    list.loadMore()
    return vi.advanceTimersByTimeAsync(800)
  }
  return { list, requestedSizes, service, loadMore }
}

test.each<[string, number, Partial<GrowingListOptions<number>>, number[]]>([
  ['meters', 37, { endToast: 'afterLastRows' }, [10, 20, 30, 37, -37]],
  ['tenants', 20, { endToast: 'afterLastRows', firstSize: 15 }, [15, 20, -20]],
  ['messages', 25, { endToast: 'withLastRows' }, [10, 20, -25, -25]],
  ['bills', 7, { endToast: 'withLastRows' }, [10, -7, -7]],
  ['tariffs', 21, { endToast: 'withLastRows', step: 11 }, [10, 21, -21]],
  ['tariffs', 25, { endToast: 'withLastRows', step: 11 }, [10, 21, -25]],
])('loads more %s, up to all %i', async (_, rows, options, expected) => {
  const { list, requestedSizes, loadMore } = open(rows, options)
  await list.load()
  while (requestedSizes.length < expected.length) await loadMore()
  expect(requestedSizes).toEqual(expected)
})

test.each<['withLastRows' | 'afterLastRows', number[]]>([
  ['withLastRows', [10, 20, 30, -24]],
  ['afterLastRows', [10, 20, 30, -30]],
])('loads all rows of a list that the service does not count (%s)', async (endToast, expected) => {
  const { list, requestedSizes, loadMore } = open(24, { endToast }, false)
  await list.load()
  while (requestedSizes.length < expected.length) await loadMore()
  expect(requestedSizes).toEqual(expected)
  expect(list.rows.value).toHaveLength(24)
})

test('keeps the rows if a request fails, and ignores replies to outdated requests', async () => {
  const { list, requestedSizes, service, loadMore } = open(7, { endToast: 'withLastRows' })
  await list.load()
  await loadMore()
  service.load = () => Promise.resolve(undefined as never)
  await list.refresh()
  expect(list.rows.value).toHaveLength(7)
  expect(requestedSizes.at(-1)).toBe(10)

  let answerLate!: (reply: never) => void
  service.load = () => new Promise(resolve => (answerLate = resolve))
  const firstLoad = list.load()
  service.load = () => Promise.resolve({ success: 1, TotalItemCount: 1, listitem: [0] })
  list.loadMore()
  await list.load()
  answerLate({ success: 1, listitem: [] } as never)
  await firstLoad
  expect(list.rows.value).toHaveLength(1)
  const requestCount = requestedSizes.length
  await vi.advanceTimersByTimeAsync(800)
  expect(requestedSizes).toHaveLength(requestCount)
})
