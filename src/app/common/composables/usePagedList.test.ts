import { expect, test } from 'vitest'
import { effectScope } from 'vue'
import { usePagedList } from './usePagedList'

/** A list over a service that has these rows, and gives two at a time. */
function open(initial: number[], { counts = false } = {}) {
  const service = { rows: initial, answers: true }
  const requestedPages: string[] = []
  const load = async ({ pageNum, pageSize }: { pageNum: number; pageSize: number }) => {
    requestedPages.push(`${pageNum}/${pageSize}`)
    const listitem = service.rows.slice((pageNum - 1) * pageSize, pageNum * pageSize)
    return service.answers ? { success: '1', listitem, ...(counts && { TotalItemCount: service.rows.length }) } : undefined
  }
  const addedCounts: number[] = []
  const onReply = (_: unknown, __: unknown, added: number) => void addedCounts.push(added)
  const list = effectScope().run(() => usePagedList<number>({ load, pageSize: 2, onReply }))!
  const more = async () => (list.loadMore(), await new Promise(resolve => setTimeout(resolve)))
  return { service, requestedPages, addedCounts, list, more, shown: () => list.rows.value }
}

test('pages follow each other; one that failed is asked for again, and a refresh begins anew', async () => {
  const { service, requestedPages, addedCounts, list, more, shown } = open([5, 4, 3, 2, 1])
  await list.load()
  expect(list.total.value, 'more may follow').toBeGreaterThan(2)
  service.answers = false
  await more()
  expect([shown(), list.hasFailed.value]).toEqual([[5, 4], true])
  service.answers = true
  for (let pull = 0; pull < 3; pull++) await more()
  expect([shown(), list.total.value]).toEqual([[5, 4, 3, 2, 1], 5])
  expect(addedCounts.slice(2)).toEqual([2, 1, 0])

  // During a refresh the end of the list asks for no further page.
  requestedPages.length = 0
  const refreshed = list.refresh()
  list.loadMore()
  await refreshed
  expect([shown(), requestedPages]).toEqual([[5, 4], ['1/2']])
})

test.each<[string, boolean, number[], number[]]>([
  ['stands twice when one has come', false, [7, 6, 5, 4, 3, 2, 1], [7, 6, 5, 4, 3, 2]],
  ['is left out when one has gone of those that the service counts', true, [6, 5, 3, 2, 1], [6, 5, 3, 2, 1]],
])('no row %s since the last page', async (_, counts, now, expected) => {
  const { service, requestedPages, list, more, shown } = open([6, 5, 4, 3, 2, 1], { counts })
  await list.load()
  await more()
  expect(requestedPages).toEqual(['1/2', '2/2'])
  service.rows = now
  await more()
  expect(shown()).toEqual(expected)
})
