import { expect, test } from 'vitest'
import { loginName, meterCount } from './tenant'

const counts = (...listitem: [number | string, number][]) => ({
  userid: 1,
  listitem: listitem.map(([devicetype, count]) => ({ devicetype, count })),
})

test.each([
  ['both kinds', counts([0, 2], [1, 1]), 2, 1],
  ['texts, and the last of several', counts(['0', 2], ['0', 3]), 3, 0],
  ['nothing', { userid: 1, listitem: null }, 0, 0],
])('meters of a tenant: %s', (_, tenant, electricity, water) => {
  expect([meterCount(tenant, 'electricity'), meterCount(tenant, 'water')]).toEqual([electricity, water])
})

test.each([
  [0, 0, ''],
  ['0', 7, 'li'],
  [7, 0, 'li'],
])('a tenant with the ids %s and %s has the account "%s"', (userid, mainid, account) => {
  expect(loginName({ userid, mainid, loginid: 'li' })).toBe(account)
})
