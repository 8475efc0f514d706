import { expect, test } from 'vitest'
import { validatePowerLimit, validateSwitching, parseSupply } from './commandChecks'

const rangeText = '功率门限应在1000-99999范围内'
const multipleText = '功率门限应为10的倍数'

test.each([
  ['1000', undefined],
  ['99990', undefined],
  ['', rangeText],
  ['999', rangeText],
  ['100000', rangeText],
  ['1005', multipleText],
  ['1000.5', multipleText],
  ['2kW', multipleText],
  ['0x7D0', multipleText],
  ['1e4', multipleText],
])('a power limit of %j gives the error %s', (typed, reason) => expect(validatePowerLimit(typed)).toBe(reason))

const [landlord, tenant] = [21, 22]
const lowEnergyText = '剩余电量过低 不能操作'

test.each([
  [landlord, { metertype: 10, enablevalue: 0 }, undefined],
  [landlord, { metertype: 17, enablevalue: null }, lowEnergyText],
  [landlord, { metertype: 17, enablevalue: 0.1, landrelay: 0 }, undefined],
  [tenant, { metertype: 10, enablevalue: '0' }, lowEnergyText],
  [tenant, { metertype: 10, enablevalue: 5, landrelay: 0 }, '房东已拉闸 房客无权控制'],
  [tenant, { metertype: 10, enablevalue: 5, landrelay: null }, undefined],
  [tenant, { metertype: 10, enablevalue: -1, landrelay: 1 }, undefined],
])('if role %s switches the meter %o, the error is %s', (role, meter, reason) =>
  expect(validateSwitching(role, { pointid: 1, ...meter })).toBe(reason),
)

test.each([
  ['{"CtrlStatus":0}', 0],
  ['{"CtrlStatus":"1","PF":0.97}', 1],
  ['{"PF":0.97}', null],
  ['null', null],
  ['offline', null],
  [undefined, null],
])('the reading %s gives the supply %s', (reading, supply) => expect(parseSupply(reading)).toBe(supply))
