import { expect, test } from 'vitest'
import { toFeeType, toNormalFixed, toOrderPayTypeTrans, toOrderStatusTrans, formatTime } from './filters'

test.each([
  [3, '3.00'],
  ['12.5', '12.50'],
  [0.125, '0.13'],
  [1.005, '1.01'],
  [-0.125, '-0.13'],
  [0, '0.00'],
  ['', '0.00'],
  [null, '--'],
  [undefined, '--'],
  [NaN, '--'],
  ['abc', 'NaN'],
])('formats %s as %s', (value, text) => expect(toNormalFixed(value)).toBe(text))

test('finds states and payment methods by number only, and fees also by text', () => {
  expect([toOrderStatusTrans(2), toOrderStatusTrans('2')]).toEqual(['支付成功', '订单已关闭'])
  expect([toOrderPayTypeTrans(128), toOrderPayTypeTrans(5)]).toEqual(['虚拟支付', '未知'])
  expect([toFeeType('3141'), toFeeType(5), toFeeType(), toFeeType('')]).toEqual(['房租', undefined, '未知', undefined])
})

test('formats times, and returns other texts as they are', () => {
  expect([formatTime('2026-05-04 10:00:00', 'hh:mm'), formatTime('soon'), formatTime(null)]).toEqual(['10:00', 'soon', '--'])
  const then = new Date(2026, 4, 4, 10).getTime()
  expect([then, String(then)].map(time => formatTime(time, 'hh:mm'))).toEqual(['10:00', '10:00'])
})
