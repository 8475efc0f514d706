import { expect, test } from 'vitest'
import { effectScope } from 'vue'
import { usePagedList } from './usePagedList'

function open(initial: number[], { hasTotal = false } = {}) {
  const service = { rows: initial, isReachable: true }
  const requestedPages: string[] = []
  const load = async ({ pageNum, pageSize }: { pageNum: number; pageSize: number }) => {
    requestedPages.push(`${pageNum}/${pageSize}`)
    const listitem = service.rows.slice((pageNum - 1) * pageSize, pageNum * pageSize)
    return service.isReachable ? { success: '1', listitem, ...(hasTotal && { TotalItemCount: service.rows.length }) } : undefined
  }
  const addedCounts: number[] = []
  const onReply = (_: unknown, __: unknown, added: number) => void addedCounts.push(added)
  const list = effectScope().run(() => usePagedList<number>({ load, pageSize: 2, onReply }))!
  const loadMore = async () => {
    list.loadMore()
    await new Promise(resolve => setTimeout(resolve))
  }
  return { service, requestedPages, addedCounts, list, loadMore, shownRows: () => list.rows.value }
}

test('loads page after page, tries a failed one again, and starts again at a refresh', async () => {
  const { service, requestedPages, addedCounts, list, loadMore, shownRows } = open([5, 4, 3, 2, 1])
  await list.load()
  expect(list.total.value, 'more may follow').toBeGreaterThan(2)
  service.isReachable = false
  await loadMore()
  expect([shownRows(), list.hasFailed.value]).toEqual([[5, 4], true])
  service.isReachable = true
  for (let attempt = 0; attempt < 3; attempt++) await loadMore()
  expect([shownRows(), list.total.value]).toEqual([[5, 4, 3, 2, 1], 5])
  expect(addedCounts.slice(2)).toEqual([2, 1, 0])

  // The end of the list loads no further page during a refresh.
  requestedPages.length = 0
  const refreshed = list.refresh()
  list.loadMore()
  await refreshed
  expect([shownRows(), requestedPages]).toEqual([[5, 4], ['1/2']])
})

test.each<[string, boolean, number[], number[]]>([
  ['added', false, [7, 6, 5, 4, 3, 2, 1], [7, 6, 5, 4, 3, 2]],
  ['removed', true, [6, 5, 3, 2, 1], [6, 5, 3, 2, 1]],
])('loads all pages again if a row was %s since the last page', async (_, hasTotal, newRows, expectedRows) => {
  const { service, requestedPages, list, loadMore, shownRows } = open([6, 5, 4, 3, 2, 1], { hasTotal })
  await list.load()
  await loadMore()
  expect(requestedPages).toEqual(['1/2', '2/2'])
  service.rows = newRows
  await loadMore()
  expect(shownRows()).toEqual(expectedRows)
})
