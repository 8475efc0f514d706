import { expect, test } from 'vitest'
import { settingOf } from './sharedCost'

const entry = (pointid: number, apid = 7, type = 1, calctime = 5) => ({ apid, type, calctime, pointid })

test.each([
  ['in force', { currentapportionsetting: [entry(2), entry(1, 8, 3, 31)], apportionsetting: [entry(9)] }, [8, 3, 31, [2, 1]]],
  ['agreed on', { currentapportionsetting: '' as const, apportionsetting: [entry(9)] }, [7, 1, 5, [9]]],
  ['none', { apportionsetting: null }, ['', '', '', []]],
])('a shared cost %s', (_, meter, [apid, aptype, aptimenum, pointidlist]) => {
  expect(settingOf(meter)).toEqual({ apid, aptype, aptimenum, pointidlist })
})
