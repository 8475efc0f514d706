import { expect, test } from 'vitest'
import { dayChart, monthChart } from './options'

test('gives a slice and its legend the same text, with value and unit', () => {
  const items = { A: 2, 其它: '1.5', 冰箱: 0, 照明: '' }
  const listitem = Object.entries(items).map(([name, value]) => ({ name, value }))
  const { legend, series } = dayChart({ listitem, yunit: 'kWh' }) as any
  const names = ['A  2.00  kWh', `其它${' '.repeat(15)}1.50  kWh`, '冰箱  0.00  kWh', '照明  --  kWh']
  expect(legend.data).toEqual(names)
  expect(series[0].data).toEqual(names.map((name, at) => ({ name, value: listitem[at]!.value })))
})

test('draws the days of a month as a line, in the order of the reply', () => {
  const listitem = [2, 1].map(day => ({ name: `${day}`, value: day * 10 }))
  expect(monthChart({ listitem, yunit: 'kWh' })).toMatchObject({ xAxis: [{ data: ['2', '1'] }], series: [{ data: [20, 10] }] })
})

test.each([{}, { yunit: 'kWh' }, { listitem: null }])('draws nothing for %j', data => {
  for (const chart of [dayChart, monthChart]) expect(chart(data).series).toMatchObject([{ data: [] }])
})
