import { expect, test } from 'vitest'
import { emptyForm, tariffGiven } from './form'

test.each([
  [0.85, false],
  [null, false],
  [0, '请选择电价! '],
  ['', '请选择电价! '],
])('a meter with the price %j needs a tariff: %s', (price, fault) => {
  const form = { ...emptyForm(false), meter: { pointid: 1, price } }
  expect(tariffGiven(form)).toBe(fault)
  expect(tariffGiven({ ...form, record: { priceid: 7 } })).toBe(false)
})
