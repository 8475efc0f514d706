import { expect, test } from 'vitest'
import { lang as en } from './en'
import { lang as fr } from './fr'

test('no text is empty', () => {
  expect(Object.entries({ ...en, ...fr }).filter(([, text]) => !text)).toEqual([])
})

test.each([
  ['元', ' '],
  ['元/吨', '  '],
  ['元/度', 'yuan/degree'],
  ['语言', 'language'],
  ['  修改', '  Edit'],
  ['首    页', 'Home'],
  ['退出', 'Sign out'],
  ['退 出', 'Exit'],
  [' 加载中 ', ' loading '],
  ['删除失败 ', 'Delete failure '],
  ['确认删除该电表', 'Confirm that the meter is deleted'],
  ['确认删除该电表' + ' '.repeat(16), 'Confirm the meter is deleted'],
  ['确认清除该电表电量' + ' '.repeat(12), 'Confirm to clear the meter    '],
  ['当月用电量\n(不含当日)', 'Month'],
  ['添加电表成功\n', 'Adding a meter successfully\n'],
  ['首页', undefined],
])('translates %j as %j', (key, text) => {
  expect(en[key]).toBe(text)
})

// The files become one table: of two translations of a text, only one would be shown, on all screens.
test('translates a text the same way in every file', () => {
  const files = import.meta.glob<typeof en>(['./en/*.ts', '!./en/index.ts'], { eager: true, import: 'lang' })
  const overruled = Object.values(files).flatMap(file => Object.entries(file).filter(([key, text]) => text !== en[key]))
  expect(overruled).toEqual([])
})

// Screens put a reason, a number or a name right behind these texts.
test('ends a text with a space if another one follows it', () => {
  const withoutEndBlank = Object.entries(en).filter(([key, text]) => /(失败 |失败! |：)$/.test(key) && !text.endsWith(' '))
  expect(withoutEndBlank).toEqual([])
})

// If a limit changes in a Chinese text, its English must change, too.
test('keeps the numbers of a Chinese text in its English', () => {
  const numbers = (text: string): string[] => text.match(/\d+(\.\d+)?/g) ?? []
  const hasNumbersInWords = /24点|请输电表号11/
  const withMissingNumbers = Object.entries(en).filter(([key, text]) =>
    numbers(key).some(number => !numbers(text).includes(number)),
  )
  expect(withMissingNumbers.filter(([key]) => !hasNumbersInWords.test(key))).toEqual([])
})
