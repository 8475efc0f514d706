import { expect, test } from 'vitest'
import type { Amount } from '@/app/records/common'
import { validateMinPayment } from './minPayment'

test.each<[Amount, string | undefined]>([
  [0, undefined],
  ['50', undefined],
  [null, '最小金额不能为空!'],
  ['', '最小金额不能为空!'],
  ['-3', '最小金额异常'],
  [12.5, '最小金额必须为非负整数！'],
  ['05', '最小金额必须为非负整数！'],
])('a minimum payment of %j gives the error %j', (value, error) => expect(validateMinPayment(value)).toBe(error))
