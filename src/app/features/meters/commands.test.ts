import { expect, test } from 'vitest'
import { reasonAgainstLimit, reasonAgainstSwitching, supplyIn } from './commands'

const range = '功率门限应在1000-99999范围内'
const multiple = '功率门限应为10的倍数'

test.each([
  ['1000', undefined],
  ['99990', undefined],
  ['', range],
  ['999', range],
  ['100000', range],
  ['1005', multiple],
  ['1000.5', multiple],
  ['2kW', multiple],
  ['0x7D0', multiple],
  ['1e4', multiple],
])('a limit of %j', (typed, reason) => expect(reasonAgainstLimit(typed)).toBe(reason))

const [landlord, tenant] = [21, 22]
const used = '剩余电量过低 不能操作'

test.each([
  [landlord, { metertype: 10, enablevalue: 0 }, undefined],
  [landlord, { metertype: 17, enablevalue: null }, used],
  [landlord, { metertype: 17, enablevalue: 0.1, landrelay: 0 }, undefined],
  [tenant, { metertype: 10, enablevalue: '0' }, used],
  [tenant, { metertype: 10, enablevalue: 5, landrelay: 0 }, '房东已拉闸 房客无权控制'],
  [tenant, { metertype: 10, enablevalue: 5, landrelay: null }, undefined],
  [tenant, { metertype: 10, enablevalue: -1, landrelay: 1 }, undefined],
])('role %s switches %o: %s', (role, meter, reason) =>
  expect(reasonAgainstSwitching(role, { pointid: 1, ...meter })).toBe(reason),
)

test.each([
  ['{"CtrlStatus":0}', 0],
  ['{"CtrlStatus":"1","PF":0.97}', 1],
  ['{"PF":0.97}', null],
  ['null', null],
  ['offline', null],
  [undefined, null],
])('the reading %s tells %s', (reading, supply) => expect(supplyIn(reading)).toBe(supply))
