import { expect, test } from 'vitest'
import { apportionSettingOf, withMembers } from './sharedCost'

const entry = (pointid: number | undefined, apid = 7, type = 1, calctime = 5) => ({ apid, type, calctime, pointid })

test.each([
  ['is in force', { currentapportionsetting: [entry(2), entry(1, 8, 3, 31)], apportionsetting: [entry(9)] }, [8, 3, 31, [2, 1]]],
  ['is only agreed on', { currentapportionsetting: '' as const, apportionsetting: [entry(9)] }, [7, 1, 5, [9]]],
  ['has an entry without a meter', { apportionsetting: [entry(undefined), entry(9)] }, [7, 1, 5, [9]]],
  ['is missing', { apportionsetting: null }, [42, 1, 1, []]],
])('reads how a cost is shared if the split %s', (_, meter, [apid, aptype, aptimenum, pointidlist]) => {
  expect(apportionSettingOf(meter, 42)).toEqual({ apid, aptype, aptimenum, pointidlist })
})

test('keeps a member among the choices even if the service no longer offers it', () => {
  const offered = [{ title: 'A栋201：380', value: 1 }, { title: 'A栋202：400', value: 2 }] // prettier-ignore
  expect(withMembers(offered, ['2', 9, 9])).toEqual([{ title: '9', value: 9 }, ...offered])
})
