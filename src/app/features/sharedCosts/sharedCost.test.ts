import { expect, test } from 'vitest'
import { apportionSettingOf, withMembers } from './sharedCost'

const entry = (pointid: number | undefined, apid = 7, type = 1, calctime = 5) => ({ apid, type, calctime, pointid })

test.each([
  ['in force', { currentapportionsetting: [entry(2), entry(1, 8, 3, 31)], apportionsetting: [entry(9)] }, [8, 3, 31, [2, 1]]],
  ['agreed on', { currentapportionsetting: '' as const, apportionsetting: [entry(9)] }, [7, 1, 5, [9]]],
  ['with an entry that names no meter', { apportionsetting: [entry(undefined), entry(9)] }, [7, 1, 5, [9]]],
  ['of nobody yet', { apportionsetting: null }, [42, 1, 1, []]],
])('a shared cost %s', (_, meter, [apid, aptype, aptimenum, pointidlist]) => {
  expect(apportionSettingOf(meter, 42)).toEqual({ apid, aptype, aptimenum, pointidlist })
})

test('a member that the service no longer offers stands among the choices all the same', () => {
  const offered = [{ title: 'A栋201：380', value: 1 }, { title: 'A栋202：400', value: 2 }] // prettier-ignore
  expect(withMembers(offered, ['2', 9, 9])).toEqual([{ title: '9', value: 9 }, ...offered])
})
