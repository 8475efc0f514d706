import { expect, test } from 'vitest'
import { actionTexts, electricityActions, type AvailableActions, waterActions } from './meterActions'

const [admin, dealer, landlord, tenant] = [15, 20, 21, 22]
const [domestic, abroad] = [1, 2] as const
const [keypad, wifi, threePhase] = [0, 10, 17]
const fixed = { fixmid: 7, ctrlstatus: 1 }

test.each([
  // role, edition, type, meter: buttons below the meter / menu
  [landlord, domestic, 1, { metertype: keypad, ...fixed }, '充 值 固定消费 查 询 历 史 / 清电量 清窃电 功率门限 删除电表'],
  [landlord, domestic, 1, { metertype: wifi, ...fixed }, '充 值 查 询 断 电 历 史 / 清电量 功率门限 删除电表'],
  [landlord, abroad, 1, { metertype: wifi, ...fixed }, '充 值 固定消费 查 询 断 电 历 史 / 清电量 功率门限 删除电表'],
  [landlord, domestic, '', { metertype: -1, ctrlstatus: null }, '充 值 查 询 通 电 历 史 / 清电量 功率门限 删除电表'],
  [landlord, domestic, 1, { metertype: threePhase, ctrlstatus: 0 }, '充 值 查 询 通 电 历 史 / 清电量 清窃电 功率门限 删除电表'],
  // It isn't known whether the supply is on: neither switch is offered.
  [landlord, domestic, 1, { metertype: wifi, ctrlstatus: 2 }, '充 值 查 询 历 史 / 清电量 功率门限 删除电表'],
  [landlord, domestic, '9', { metertype: threePhase, ctrlstatus: 1 }, '详 情 查 询 断 电 历 史 / 公摊配置 删除电表'],

  [tenant, domestic, 1, { metertype: wifi, ...fixed }, '充 值 固定消费 查 询 历 史 / '],
  [tenant, domestic, 1, { metertype: wifi, cantokenrelay: true, ctrlstatus: 1 }, '充 值 查 询 断 电 历 史 / '],
  [tenant, domestic, 1, { metertype: keypad, cantokenrelay: 1, ctrlstatus: '0' }, '充 值 查 询 通 电 历 史 / '],
  [tenant, domestic, 9, { metertype: wifi, cantokenrelay: 0, ctrlstatus: 1 }, '详 情 查 询 历 史 / '],

  [admin, domestic, 1, { metertype: wifi, ...fixed }, ' / '],
  [dealer, abroad, 1, { metertype: wifi, ...fixed }, ' / '],
  [null, domestic, 1, { metertype: wifi, ...fixed }, ' / '],
])('offers role %s in edition %s, for an electricity meter of type %j with %o: %s', (role, edition, type, meter, expected) => {
  expect(texts(electricityActions({ role, edition, type }, { pointid: 1, ...meter }))).toBe(expected)
})

const texts = ({ buttons, menu }: AvailableActions) =>
  [buttons, menu].map(actions => actions.map(action => actionTexts[action]).join(' ')).join(' / ')

test.each([
  [landlord, 1, '充 值 查 询 历 史 / 删除电表'],
  [landlord, '9', '查 询 历 史 / 公摊配置 删除电表'],
  [landlord, '', '充 值 查 询 历 史 / 删除电表'],
  [tenant, 1, '充 值 查 询 历 史 / '],
  [tenant, 9, '查 询 历 史 / '],
  [admin, 1, '充 值 查 询 历 史 / '],
])('offers role %s, for a water meter of type %j: %s', (role, type, expected) =>
  expect(texts(waterActions({ role, edition: domestic, type }))).toBe(expected),
)
