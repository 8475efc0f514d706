import { expect, test } from 'vitest'
import { noSharedCosts, type SharedCosts } from './amounts'
import { electricityOrderBuilders, rentOrderBuilders, waterOrderBuilders } from './orders'

const order = { pointid: 1, bindtype: 1, mode: 2, money: '50' }
const cardRecharge = { money: '50', pointid: 1 }
const recharge = (sharedCosts: SharedCosts) => ({ pointid: 1, money: '50', sharedCosts, rent: '100', othermoney: null })
const withoutUndefined = (record: object) => JSON.parse(JSON.stringify(record))

const sharedCosts = { ids: [7, 8], total: 0.11, isPayable: true, chargedCount: 1, firstChargedId: 8 }
const smallSharedCosts = { ...sharedCosts, total: 0.1, isPayable: false }
const allFields = { aplist: [7, 8], apmoney: 0.11, apcount: 1, maxapid: 8 }
const fieldsWithoutList = { ...allFields, aplist: undefined }

test.each<[string, SharedCosts, alipay: object, virtual: object, card: object]>([
  ['pays shared costs', sharedCosts, allFields, allFields, fieldsWithoutList],
  ['does not pay very small shared costs', smallSharedCosts, { apcount: 1, maxapid: 8 }, {}, {}],
  ['pays no shared costs if none are owed', noSharedCosts, { apcount: 0 }, {}, {}],
])('an electricity order %s', (_name, costs, alipayFields, virtualFields, cardFields) => {
  const noRent = { rent: 0, othermoney: 0 }
  const { alipay, virtual, card } = electricityOrderBuilders
  expect(withoutUndefined(alipay(recharge(costs)))).toEqual({ ...order, ...noRent, paymethod: 9, ...alipayFields })
  expect(withoutUndefined(virtual(recharge(costs), 1))).toEqual({
    ...order,
    ...noRent,
    paymethod: 1,
    fakepay: 1,
    ...virtualFields,
  })
  expect(withoutUndefined(card!(recharge(costs)))).toEqual({ ...cardRecharge, ...noRent, paydevtype: 0, ...cardFields })
})

test('a water order pays nothing but the amount', () => {
  const noExtras = { aplist: [], rent: null }
  expect(waterOrderBuilders.alipay(recharge(noSharedCosts))).toEqual({ ...order, ...noExtras, paymethod: 9, othermoney: 0 })
  const virtual = { ...order, ...noExtras, paymethod: 1, fakepay: 1, othermoney: '' }
  expect(waterOrderBuilders.virtual(recharge(noSharedCosts), 9)).toEqual(virtual)
  const byCard = { ...cardRecharge, paydevtype: 1, apmoney: null, rent: null, othermoney: '' }
  expect(waterOrderBuilders.card!(recharge(noSharedCosts))).toEqual(byCard)
})

test('an order with rent lists all shared costs, however small, and keeps other money as it was typed', () => {
  const rentFields = { aplist: [7, 8], rent: '100', othermoney: null }
  const withSmallCosts = recharge(smallSharedCosts)
  expect(rentOrderBuilders.alipay(withSmallCosts)).toEqual({ ...order, ...rentFields, paymethod: 9 })
  expect(rentOrderBuilders.virtual(withSmallCosts, 9)).toEqual({ ...order, ...rentFields, paymethod: 1, fakepay: 1 })
})
