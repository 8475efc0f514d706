import { expect, test } from 'vitest'
import { type Fees, noFees } from './amounts'
import { electricityOrderBuilders, rentOrderBuilders, waterOrderBuilders } from './orders'

const order = { pointid: 1, bindtype: 1, mode: 2, money: '50' }
const card = { money: '50', pointid: 1 }
const purchase = (fees: Fees) => ({ pointid: 1, money: '50', fees, rent: '100', othermoney: null })
const sent = (record: object) => JSON.parse(JSON.stringify(record))

const owed = { ids: [7, 8], total: 0.11, count: 1, first: 8 }
const all = { aplist: [7, 8], apmoney: 0.11, apcount: 1, maxapid: 8 }
const withoutList = { ...all, aplist: undefined }

test.each<[string, Fees, alipay: object, virtual: object, card: object]>([
  ['from 0.11 yuan on, shared costs are paid along', owed, all, all, withoutList],
  ['smaller shared costs are left out', { ...owed, total: 0.1 }, { apcount: 1, maxapid: 8 }, {}, {}],
  ['no shared costs are owed', noFees, { apcount: 0 }, {}, {}],
])('electricity: %s', (_name, fees, alipay, virtual, byCard) => {
  const noRent = { rent: 0, othermoney: 0 }
  const { alipay: pay, virtual: recharge, card: handOver } = electricityOrderBuilders
  expect(sent(pay(purchase(fees)))).toEqual({ ...order, ...noRent, paymethod: 9, ...alipay })
  expect(sent(recharge(purchase(fees), 1))).toEqual({ ...order, ...noRent, paymethod: 1, fakepay: 1, ...virtual })
  expect(sent(handOver!(purchase(fees)))).toEqual({ ...card, ...noRent, paydevtype: 0, ...byCard })
})

test('water: nothing but the amount', () => {
  const nothing = { aplist: [], rent: null }
  expect(waterOrderBuilders.alipay(purchase(noFees))).toEqual({ ...order, ...nothing, paymethod: 9, othermoney: 0 })
  const virtual = { ...order, ...nothing, paymethod: 1, fakepay: 1, othermoney: '' }
  expect(waterOrderBuilders.virtual(purchase(noFees), 9)).toEqual(virtual)
  const byCard = { ...card, paydevtype: 1, apmoney: null, rent: null, othermoney: '' }
  expect(waterOrderBuilders.card!(purchase(noFees))).toEqual(byCard)
})

test('with rent: shared costs are named however small, other money as it was typed', () => {
  const along = { aplist: [7, 8], rent: '100', othermoney: null }
  const small = purchase({ ...owed, total: 0.1 })
  expect(rentOrderBuilders.alipay(small)).toEqual({ ...order, ...along, paymethod: 9 })
  expect(rentOrderBuilders.virtual(small, 9)).toEqual({ ...order, ...along, paymethod: 1, fakepay: 1 })
})
