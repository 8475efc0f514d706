import { expect, test } from 'vitest'
import { loginName, meterCount } from './tenant'

const counts = (...listitem: [number | string, number][]) => ({
  userid: 1,
  listitem: listitem.map(([devicetype, count]) => ({ devicetype, count })),
})

test.each([
  ['by kind', counts([0, 2], [1, 1]), 2, 1],
  ['by the last row of a kind, even if its code is text', counts(['0', 2], ['0', 3]), 3, 0],
  ['as 0 if the list is missing', { userid: 1, listitem: null }, 0, 0],
])('counts the meters of a tenant %s', (_, tenant, electricity, water) => {
  expect([meterCount(tenant, 'electricity'), meterCount(tenant, 'water')]).toEqual([electricity, water])
})

test.each([
  [0, 0, ''],
  ['0', 7, 'li'],
  [7, 0, 'li'],
])('gives a tenant with the userid %s and the mainid %s the login name "%s"', (userid, mainid, account) => {
  expect(loginName({ userid, mainid, loginid: 'li' })).toBe(account)
})
