import { expect, test } from 'vitest'
import { effectScope } from 'vue'
import { useAppendedList } from './appendedList'

test('pages follow each other; one that failed is asked for again, and a refresh begins anew', async () => {
  const asked: number[] = []
  let answer = (page: number): object | undefined => ({ success: 1, listitem: [page, page] })
  const load = async ({ pageNum }: { pageNum: number }) => (asked.push(pageNum), answer(pageNum))
  const list = effectScope().run(() => useAppendedList<number>({ load, pageSize: 2 }))!
  const more = async () => (list.more(), await new Promise(settled => setTimeout(settled)))

  await list.load()
  await more()
  answer = () => undefined
  await more()
  expect(list.rows.value).toEqual([1, 1, 2, 2])
  expect(list.total.value, 'more may be missing').toBeGreaterThan(4)
  answer = page => ({ success: '1', listitem: page < 4 ? [page] : null })
  await more()
  await more()
  await more()
  expect(asked).toEqual([1, 2, 3, 3, 4, 5])
  expect(list.rows.value).toEqual([1, 1, 2, 2, 3])
  expect(list.total.value).toBe(5)

  // During a refresh the end of the list asks for no further page.
  const refreshed = list.refresh()
  list.more()
  await refreshed
  await more()
  expect(asked.slice(6)).toEqual([1, 2])
  expect(list.rows.value).toEqual([1, 2])
})

test('rows that come or go between two pages are neither shown twice nor left out', async () => {
  let rows = [5, 4, 3, 2, 1]
  const load = async ({ pageNum, pageSize }: { pageNum: number; pageSize: number }) => ({
    success: 1,
    listitem: rows.slice((pageNum - 1) * pageSize, pageNum * pageSize),
    TotalItemCount: rows.length,
  })
  const list = effectScope().run(() => useAppendedList<number>({ load, pageSize: 2 }))!
  const more = async () => (list.more(), await new Promise(settled => setTimeout(settled)))

  await list.load()
  rows = [6, ...rows]
  await more()
  expect(list.rows.value).toEqual([6, 5, 4, 3])
  rows = [6, 5, 3, 2, 1]
  await more()
  expect(list.rows.value).toEqual([6, 5, 3, 2, 1])
})
