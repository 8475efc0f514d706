import { describe, expect, test } from 'vitest'
import { regions } from '@/app/common/data/data4city'
import { pickerResult, preselect, turnWheel, wheelLists, type WheelSettings } from './wheels'

const settings = (type: string, more: Partial<WheelSettings> = {}): WheelSettings => ({
  type,
  dataset: [],
  yearSection: [1949, 2026],
  linkageColumn: 2,
  ...more,
})
const start = [0, 0, 0]
/** Returns what "确定" reports after these turns, each a wheel and the index of its new entry. */
function pick(chosenFrom: WheelSettings, titles: string, ...turns: [number, number][]) {
  const chosen = turns.reduce(
    (places, [wheel, place]) => turnWheel(chosenFrom.type, places, wheel, place),
    preselect(chosenFrom, start, titles),
  )
  return pickerResult(wheelLists(chosenFrom, chosen), chosen)
}

const area = settings('area', { dataset: regions })
const codes = settings('single', { dataset: [{ title: '+1', value: 1 }, { title: '+86', value: 86 }, { title: '+852' }] })
const date = settings('date', { yearSection: [2020, 2026] })
const span = settings('section', {
  dataset: [
    [{ title: 'a' }, { title: 'b' }],
    [{ title: 'c' }, { title: 'd' }],
  ],
})

test.each<[string, WheelSettings, string, [number, number][], string, string]>([
  ['finds a region by its titles', area, '河北省 石家庄市 桥西区', [], '河北省 石家庄市 桥西区', '13 1301 130104'],
  [
    'resets city and district when the province changes',
    area,
    '河北省 石家庄市 桥西区',
    [[0, 3]],
    '山西省 太原市 小店区',
    '14 1401 140105',
  ],
  ['keeps the other wheels when the district changes', area, '河北省 唐山市', [[2, 1]], '河北省 唐山市 路北区', '13 1302 130203'],
  [
    'chooses the first city and district if the city is unknown',
    area,
    '河北省 没有 桥西区',
    [],
    '河北省 石家庄市 长安区',
    '13 1301 130102',
  ],
  ['reports the value of an area code', codes, '+86', [], '+86', '86'],
  ['reports the title of an entry without a value', codes, '+852', [], '+852', '+852'],
  ['finds a leap day', date, '2024 02 29', [], '2024 02 29', '2024 2 29'],
  ['resets month and day when the year changes', date, '2024 02 29', [[0, 0]], '2026 01 01', '2026 1 1'],
  ['keeps the minutes when the hour changes', settings('time'), '07 30', [[0, 8]], '08 30', '8 30'],
  ['turns two separate lists', span, 'b d', [[0, 0]], 'a d', 'a d'],
  [
    'shows the cities of a province on a second wheel',
    settings('linkage', { dataset: regions }),
    '河北省',
    [[1, 1]],
    '河北省 唐山市',
    '13 1302',
  ],
])('%s', (_, chosenFrom, titles, turns, title, value) => {
  expect(pick(chosenFrom, titles, ...turns)).toMatchObject({ title, value })
})

describe('pickerResult', () => {
  test('leaves out the children of an entry, and reports null for an empty wheel', () => {
    const lonely = settings('linkage', { dataset: [{ title: 'a', value: 1, children: [] }] })
    expect(pick(lonely, '')).toEqual({
      titles: ['a', null],
      values: [1, null],
      title: 'a ',
      value: '1 ',
      checked: [{ title: 'a', value: 1 }, null],
    })
  })

  test('reports an empty text for an entry without a title', () => {
    expect(pick(settings('single', { dataset: [{}] }), '')).toMatchObject({ titles: [''], values: [''] })
  })
})

test('lists the latest year first, and takes a bound of 0 for this year or 1949', () => {
  const years = (yearSection: number[]) => wheelLists(settings('date', { yearSection }), start)[0]!.map(year => year.value)
  expect(years([2024, 2026])).toEqual([2026, 2025, 2024])
  expect(years([0, 0])).toHaveLength(new Date().getFullYear() - 1949 + 1)
  expect(years([])).toEqual([])
})
