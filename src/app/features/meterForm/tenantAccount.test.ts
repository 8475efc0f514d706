import { expect, test } from 'vitest'
import { accountOf, phoneOf } from './tenantAccount'

test.each([
  ['13800000011', '86', '13800000011', '13800000011'],
  ['852_91234567', '852', '91234567', '852_91234567'],
  ['86_13800000011', '86', '13800000011', '13800000011'],
  [13800000011, '86', '13800000011', '13800000011'],
  [null, '86', '', ''],
])('the account %s is the phone number +%s %s', (account, areaCode, phone, saved) => {
  expect(phoneOf(account)).toEqual({ areaCode, phone })
  expect(accountOf(phoneOf(account))).toBe(saved)
})
