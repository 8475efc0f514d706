import { expect, test } from 'vitest'
import type { Amount, Code } from '@/app/records/common'
import { validateFixedMode, displayedMonthDays, periodDays, multiply } from './fixedModes'

const validMode = { fixmname: '', warndays: '3', owndays: '' }

test.each([
  [{}, undefined],
  [{ fixmname: '二'.repeat(20) }, undefined],
  [{ fixmname: '二'.repeat(21), warndays: '' }, '模式名称应不超过20个字符'],
  [{ warndays: '' }, '提前告警天数不能小于3天'],
  [{ warndays: '2', owndays: '-1' }, '提前告警天数不能小于3天'],
  [{ warndays: '三' }, '提前告警天数不能小于3天'],
  [{ owndays: '-1' }, '可欠费使用天数不能小于0'],
  [{ owndays: undefined }, undefined],
])('a mode with %j gives the error %j', (changes, error) => expect(validateFixedMode({ ...validMode, ...changes })).toBe(error))

test.each<[Code | undefined, Amount]>([
  [0, 7],
  ['0', 7],
  ['', 7],
  [1, 29],
  [null, 29],
  [undefined, 29],
])('with `monthly` %j a recharge in a leap February pays for %d days', (monthly, days) => {
  const now = new Date(2028, 1, 10)
  expect(periodDays({ monthly, enabledays: 7 }, now)).toBe(days)
  expect(displayedMonthDays(now)).toBe(28)
})

test.each<[Amount, Amount | undefined, number]>([
  ['3', 12.5, 37.5],
  ['1.5', '12.5', 18.75],
  ['3', 0.333, 1],
  ['', 30, 0],
  ['abc', 30, 0],
  [1, undefined, 0],
])('%j periods of %j make %d', (count, each, total) => expect(multiply(count, each)).toBe(total))
