import { expect, test, vi } from 'vitest'
import { checkFirstDate, emptyForm, checkTariff } from './meterFormState'

test.each([
  [0.85, false],
  [null, false],
  [0, '请选择电价! '],
  ['', '请选择电价! '],
])('a meter with the price %j and no chosen tariff gives the error %s', (price, error) => {
  const form = { ...emptyForm(false), meter: { pointid: 1, price } }
  expect(checkTariff(form)).toBe(error)
  expect(checkTariff({ ...form, record: { priceid: 7 } })).toBe(false)
})

test.each([
  [undefined, false],
  [null, false],
  ['2026-12-31', '首次结算日期应大于今天! '],
  ['2027-01-01', false],
])('on New Year’s Eve, fixed consumption from %s gives the error %s', (firstdate, error) => {
  vi.useFakeTimers({ now: new Date(2026, 11, 31, 23) })
  expect(checkFirstDate({ ...emptyForm(false), record: { firstdate } })).toBe(error)
  vi.useRealTimers()
})
