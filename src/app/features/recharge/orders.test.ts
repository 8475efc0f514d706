import { expect, test } from 'vitest'
import { type Fees, noFees } from './amounts'
import { electricityOrderBuilders, rentOrderBuilders, waterOrderBuilders } from './orders'

const order = { pointid: 1, bindtype: 1, mode: 2, money: '50' }
const cardPayment = { money: '50', pointid: 1 }
const purchase = (fees: Fees) => ({ pointid: 1, money: '50', fees, rent: '100', othermoney: null })
const withoutUndefined = (record: object) => JSON.parse(JSON.stringify(record))

const owedFees = { ids: [7, 8], total: 0.11, count: 1, first: 8 }
const allFeeFields = { aplist: [7, 8], apmoney: 0.11, apcount: 1, maxapid: 8 }
const fieldsWithoutList = { ...allFeeFields, aplist: undefined }

test.each<[string, Fees, alipay: object, virtual: object, card: object]>([
  ['pays shared costs from 0.11 yuan on', owedFees, allFeeFields, allFeeFields, fieldsWithoutList],
  ['does not pay smaller shared costs', { ...owedFees, total: 0.1 }, { apcount: 1, maxapid: 8 }, {}, {}],
  ['has no fees if no shared costs are owed', noFees, { apcount: 0 }, {}, {}],
])('an electricity order %s', (_name, fees, alipayFields, virtualFields, cardFields) => {
  const noRent = { rent: 0, othermoney: 0 }
  const { alipay, virtual, card } = electricityOrderBuilders
  expect(withoutUndefined(alipay(purchase(fees)))).toEqual({ ...order, ...noRent, paymethod: 9, ...alipayFields })
  expect(withoutUndefined(virtual(purchase(fees), 1))).toEqual({
    ...order,
    ...noRent,
    paymethod: 1,
    fakepay: 1,
    ...virtualFields,
  })
  expect(withoutUndefined(card!(purchase(fees)))).toEqual({ ...cardPayment, ...noRent, paydevtype: 0, ...cardFields })
})

test('a water order pays nothing but the amount', () => {
  const noExtras = { aplist: [], rent: null }
  expect(waterOrderBuilders.alipay(purchase(noFees))).toEqual({ ...order, ...noExtras, paymethod: 9, othermoney: 0 })
  const virtual = { ...order, ...noExtras, paymethod: 1, fakepay: 1, othermoney: '' }
  expect(waterOrderBuilders.virtual(purchase(noFees), 9)).toEqual(virtual)
  const byCard = { ...cardPayment, paydevtype: 1, apmoney: null, rent: null, othermoney: '' }
  expect(waterOrderBuilders.card!(purchase(noFees))).toEqual(byCard)
})

test('an order with rent lists all shared costs, however small, and keeps other money as it was typed', () => {
  const rentFields = { aplist: [7, 8], rent: '100', othermoney: null }
  const smallFees = purchase({ ...owedFees, total: 0.1 })
  expect(rentOrderBuilders.alipay(smallFees)).toEqual({ ...order, ...rentFields, paymethod: 9 })
  expect(rentOrderBuilders.virtual(smallFees, 9)).toEqual({ ...order, ...rentFields, paymethod: 1, fakepay: 1 })
})
