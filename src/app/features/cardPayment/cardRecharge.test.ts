import { expect, test } from 'vitest'
import { electricityOrderBuilders, waterOrderBuilders } from '@/app/features/recharge/orders'
import { parseStoredRecharge, totalOf } from './cardRecharge'

const sharedCosts = { ids: [7, 8], total: 1.2, isPayable: true, chargedCount: 2, firstChargedId: 7 }
const recharge = { pointid: 1046, money: '50.1', sharedCosts, rent: null, othermoney: null }

test('reads the recharge that the recharge pages store', () => {
  expect(parseStoredRecharge(JSON.stringify(electricityOrderBuilders.card!(recharge)))).toEqual({
    utility: 'electricity',
    recharge: { pointid: 1046, money: '50.1', maxapid: 7, apmoney: 1.2, apcount: 2, rent: 0, othermoney: 0 },
  })
  expect(parseStoredRecharge(JSON.stringify(waterOrderBuilders.card!(recharge)))).toEqual({
    utility: 'water',
    recharge: { pointid: 1046, money: '50.1', rent: 0, othermoney: 0 },
  })
})

test.each([
  [{ paydevtype: 0, pointid: 1, money: 50, apmoney: 0.1, maxapid: 7 }, 50],
  [{ paydevtype: 0, pointid: 1, money: 50, apmoney: 0.11, maxapid: 7 }, 50.11],
  [{ paydevtype: 1, pointid: 1, money: '50.1', rent: 100, othermoney: '1.20' }, 151.3],
  [{ paydevtype: 1, pointid: 1, money: '50', othermoney: 'x' }, '50'],
])('adds up %j to %s', (storedRecharge, total) =>
  expect(totalOf(parseStoredRecharge(JSON.stringify(storedRecharge))!.recharge)).toBe(total),
)

test.each(['', 'null', '{', '{"money":50}'])('finds no recharge in %j', text => {
  expect(parseStoredRecharge(text)).toBeUndefined()
})
