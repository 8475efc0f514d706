import { expect, test } from 'vitest'
import type { Amount } from '@/app/records/common'
import { validateTariff, normalizePrice } from './prices'
import { electricityTariffs, waterTariffs } from './tariffConfigs'

const limits = { minPrice: 0.5, maxPrice: '3' }
const unlimited = { minPrice: null, maxPrice: null }
const rangeLabel = '电价设置范围'
const decimalsText = '电价金额输入应为数字且小数点后不超过2位！'

test.each<[Amount, typeof limits | typeof unlimited, string | undefined]>([
  ['0.5', limits, undefined],
  [3, limits, undefined],
  ['0.49', limits, rangeLabel],
  ['3.001', limits, rangeLabel],
  ['', limits, rangeLabel],
  ['1.234', limits, decimalsText],
  [1.234, limits, decimalsText],
  ['01', limits, decimalsText],
  ['1.', limits, decimalsText],
  [' 1', limits, decimalsText],
  ['abc', limits, decimalsText],
  ['99999.99', unlimited, undefined],
  ['', unlimited, '电价必须大于0'],
  ['-1', unlimited, '电价必须大于0'],
  ['0', { minPrice: 0, maxPrice: 3 } as never, '电价必须大于0'],
  ['0', { minPrice: '0', maxPrice: 3 } as never, undefined],
])('an electricity price of %j within the limits %j gives the error %j', (pricevalue, within, error) =>
  expect(validateTariff({ pricename: '', pricevalue }, within, electricityTariffs)).toBe(error),
)

test.each<[string, Amount, string | undefined]>([
  ['', '', '水价名称不能为空!'],
  ['二'.repeat(21), '', '水价名称应不超过20个字符'],
  ['二'.repeat(20), '', '水价金额不能为空!'],
  ['热水', 0, '水价金额不能为空!'],
  ['热水', '0', '水价设置范围'],
  ['热水', '2.50', undefined],
])('a water tariff with the name %j and the price %j gives the error %j', (pricename, pricevalue, error) =>
  expect(validateTariff({ pricename, pricevalue }, limits, waterTariffs)).toBe(error),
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
