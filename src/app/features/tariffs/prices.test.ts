import { expect, test } from 'vitest'
import type { Amount } from '@/app/records/common'
import { validateTariff, validateMinPayment, type PriceRules, normalizePrice } from './prices'
import { switchToChinese } from '../../../../tests/switchToChinese'

switchToChinese()

const electricity: PriceRules = { noun: '电价', unit: '元/度', nameAndPriceRequired: false }
const water: PriceRules = { noun: '水价', unit: '元/m³', nameAndPriceRequired: true }
const limits = { minPrice: 0.5, maxPrice: '3' }
const unlimited = { minPrice: null, maxPrice: null }
const rangeText = '电价设置范围0.5-3元/度'
const decimalsText = '电价金额输入应为数字且小数点后不超过2位！'

test.each<[Amount, typeof limits | typeof unlimited, string]>([
  ['0.5', limits, ''],
  [3, limits, ''],
  ['0.49', limits, rangeText],
  ['3.001', limits, rangeText],
  ['', limits, rangeText],
  ['1.234', limits, decimalsText],
  [1.234, limits, decimalsText],
  ['01', limits, decimalsText],
  ['1.', limits, decimalsText],
  [' 1', limits, decimalsText],
  ['abc', limits, decimalsText],
  ['99999.99', unlimited, ''],
  ['', unlimited, '电价必须大于0'],
  ['-1', unlimited, '电价必须大于0'],
  ['0', { minPrice: 0, maxPrice: 3 } as never, '电价必须大于0'],
  ['0', { minPrice: '0', maxPrice: 3 } as never, ''],
])('an electricity price of %j within the limits %j gives the error %j', (pricevalue, within, error) =>
  expect(validateTariff({ pricename: '', pricevalue }, within, electricity)).toBe(error),
)

test.each<[string, Amount, string]>([
  ['', '', '水价名称不能为空!'],
  ['二'.repeat(21), '', '水价名称应不超过20个字符'],
  ['二'.repeat(20), '', '水价金额不能为空!'],
  ['热水', 0, '水价金额不能为空!'],
  ['热水', '0', '水价设置范围0.5-3元/m³'],
  ['热水', '2.50', ''],
])('a water tariff with the name %j and the price %j gives the error %j', (pricename, pricevalue, error) =>
  expect(validateTariff({ pricename, pricevalue }, limits, water)).toBe(error),
)

test.each([
  ['1.50', '1.50'],
  ['0.125', '0.125'],
  ['12.345', '12.345'],
  ['10.50', 10.5],
  ['007', 7],
  ['7.', 7],
  ['', 0],
  ['-1', ''],
  ['.', ''],
])('corrects the typed price %j to %j', (typed, becomes) => expect(normalizePrice(typed)).toBe(becomes))

test.each<[Amount, string]>([
  [0, ''],
  ['50', ''],
  [null, '最小金额不能为空!'],
  ['', '最小金额不能为空!'],
  ['-3', '最小金额异常'],
  [12.5, '最小金额必须为非负整数！'],
  ['05', '最小金额必须为非负整数！'],
])('a minimum payment of %j gives the error %j', (value, error) => expect(validateMinPayment(value)).toBe(error))
