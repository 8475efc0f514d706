import { expect, test } from 'vitest'
import { effectScope } from 'vue'
import { useAppendedList } from './appendedList'

/** A list over a service that has these rows, and gives two at a time. */
function open(initial: number[], { counts = false } = {}) {
  const service = { rows: initial, answers: true }
  const asked: string[] = []
  const load = async ({ pageNum, pageSize }: { pageNum: number; pageSize: number }) => {
    asked.push(`${pageNum}/${pageSize}`)
    const listitem = service.rows.slice((pageNum - 1) * pageSize, pageNum * pageSize)
    return service.answers ? { success: '1', listitem, ...(counts && { TotalItemCount: service.rows.length }) } : undefined
  }
  const told: number[] = []
  const answered = (_: unknown, __: unknown, added: number) => void told.push(added)
  const list = effectScope().run(() => useAppendedList<number>({ load, pageSize: 2, answered }))!
  const more = async () => (list.more(), await new Promise(settled => setTimeout(settled)))
  return { service, asked, told, list, more, shown: () => list.rows.value }
}

test('pages follow each other; one that failed is asked for again, and a refresh begins anew', async () => {
  const { service, asked, told, list, more, shown } = open([5, 4, 3, 2, 1])
  await list.load()
  expect(list.total.value, 'more may follow').toBeGreaterThan(2)
  service.answers = false
  await more()
  expect([shown(), list.failed.value]).toEqual([[5, 4], true])
  service.answers = true
  for (let pull = 0; pull < 3; pull++) await more()
  expect([shown(), list.total.value]).toEqual([[5, 4, 3, 2, 1], 5])
  expect(told.slice(2)).toEqual([2, 1, 0])

  // During a refresh the end of the list asks for no further page.
  asked.length = 0
  const refreshed = list.refresh()
  list.more()
  await refreshed
  expect([shown(), asked]).toEqual([[5, 4], ['1/2']])
})

test.each<[string, boolean, number[], number[]]>([
  ['stands twice when one has come', false, [7, 6, 5, 4, 3, 2, 1], [7, 6, 5, 4, 3, 2]],
  ['is left out when one has gone of those that the service counts', true, [6, 5, 3, 2, 1], [6, 5, 3, 2, 1]],
])('no row %s since the last page', async (_, counts, now, expected) => {
  const { service, asked, list, more, shown } = open([6, 5, 4, 3, 2, 1], { counts })
  await list.load()
  await more()
  expect(asked).toEqual(['1/2', '2/2'])
  service.rows = now
  await more()
  expect(shown()).toEqual(expected)
})
