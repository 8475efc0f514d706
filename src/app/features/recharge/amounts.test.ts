/*
 * Tables of inputs and results for the money arithmetic and for the checks before a payment.
 * Amounts may be numbers, text or null, so the tables mix them. The checks run as a list through
 * `findFirstError`, and their order decides which error the user sees.
 */
import { expect, test } from 'vitest'
import { findFirstError } from '@/app/common/formChecks'
import type { Amount } from '@/app/records/common'
import { isWellFormedAmount } from '@/app/util/money'
import {
  energyFor,
  limitEnergy,
  limitTotal,
  normalizeRechargeAmount,
  noSharedCosts,
  requireAmount,
  requireElectricityPrice,
  requirePositiveAmount,
  requireWellFormedAmounts,
  sharedCostsOf,
  sum,
} from './amounts'

test.each([
  ['50', '50', true],
  ['12.50', '12.50', true],
  ['0', '0', true],
  ['0.00', '0.00', true],
  // Rounded, it would let the user pay 0.12 without having typed that.
  ['0.123', '0.123', false],
  ['05', 5, false],
  ['12.346', 12.35, false],
  ['.5', 0.5, false],
  ['5.', 5, false],
  ['', 0, false],
  ['-5', '', false],
  ['abc', '', false],
  ['1e4', '', false],
  ['1,000', '1,000', false],
  ['1,234.50', '1,234.50', false],
])('corrects the typed amount %j to %j', (typed, normalized, isValid) => {
  // `toBe` tells text from numbers: "50" stays text, while "05" becomes the number 5.
  expect(normalizeRechargeAmount(typed)).toBe(normalized)
  // Judges the typed text and not the corrected one, so "05" isn't valid although it can be
  // corrected to 5.
  expect(isWellFormedAmount(typed)).toBe(isValid)
})

// In floating point 0.1 + 0.2 is 0.30000000000000004, which `toBe` would refuse, so the total has
// to be rounded to cents.
test.each<[Amount[], number]>([
  [[0.1, 0.2], 0.3],
  [['12.50', null, '', 8.5], 21],
  [[0.125], 0.13],
  [['abc', 5], 5],
])('the sum of %j is %d', (values, total) => expect(sum(values)).toBe(total))

// Null means that there is no price, 0 that the amount isn't a number. 100 / 0.6 is 166.666…,
// rounded to 166.67.
test.each<[Amount, Amount | undefined, number | null]>([
  [100, 0.6, 166.67],
  ['100', '0.6', 166.67],
  [100, undefined, null],
  [100, 0, null],
  ['abc', 0.6, 0],
])('the amount %j at the price %j buys the energy %j', (amount, price, energy) => expect(energyFor(amount, price)).toBe(energy))

test('lists the ids of fees without an amount, but neither counts nor adds them', () => {
  const fee = (apportionid: number, apvalue: Amount) => ({ apportionid, pointid: 1, apvalue })
  const rows = [fee(7, null), fee(8, '8.50'), fee(9, 'abc'), fee(10, 0.2), fee(11, 0.1)]
  // Fees 7 and 9 have no usable amount: they stay in the ids, while 8.50 + 0.2 + 0.1 gives 8.8
  // from three fees.
  expect(sharedCostsOf(rows)).toMatchObject({ ids: [7, 8, 9, 10, 11], total: 8.8, chargedCount: 3, firstChargedId: 8 })
  expect(sharedCostsOf([fee(7, null)])).toEqual({ ...noSharedCosts, ids: [7] })
})

test.each<[Amount, boolean]>([
  [0.1, false],
  [0.11, true],
  ['0.11', true],
  [null, false],
])('shared costs of %j yuan are paid: %j', (apvalue, isPayable) =>
  expect(sharedCostsOf([{ apportionid: 7, pointid: 1, apvalue }])).toMatchObject({ isPayable }),
)

const checks = [requireAmount, requireWellFormedAmounts, limitTotal, requireElectricityPrice, limitEnergy]
/**
 * Energy and total are given here and not derived from the amount, so a row can break a single
 * rule by itself.
 */
const validAmounts = { amount: 100 as Amount, extras: [null, null] as Amount[], energy: 100, total: 100 }

test.each([
  [{}, undefined],
  [{ amount: '' }, '充值金额不能为空'],
  [{ amount: 0 }, '充值金额不能为空'],
  [{ amount: '12.345' }, '充值金额应大于0且最多为两位小数！'],
  [{ extras: ['', '1.234'] }, '充值金额应大于0且最多为两位小数！'],
  [{ extras: ['', '20.5'] }, undefined],
  [{ total: 10_000 }, undefined],
  [{ total: 10_000.01 }, '单笔充值金额不能大于10000元'],
  [{ energy: 0.1 }, undefined],
  [{ amount: '0', energy: 0 }, '充值电量不能低于0.1kWh'],
  [{ energy: null }, '无对应的电价 '],
  [{ energy: 900_000 }, undefined],
  [{ energy: 900_000.01 }, '充值电量最多为900000kWh'],
])('%j gives the error %j', (change, error) => expect(findFirstError(checks, { ...validAmounts, ...change })).toBe(error))

// "0.00" is well-formed and passes the first check; its number is 0, so the second one refuses it.
test('refuses a water recharge of 0, although water has no minimum volume', () =>
  expect(findFirstError([requireWellFormedAmounts, requirePositiveAmount], { ...validAmounts, amount: '0.00', energy: 0 })).toBe(
    '充值金额应大于0且最多为两位小数！',
  ))
