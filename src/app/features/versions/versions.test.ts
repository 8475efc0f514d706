import { expect, test } from 'vitest'
import { isNewer, findNewestVersion } from './versions'

test('finds the newest version anywhere in the list', () => {
  expect(findNewestVersion([{ versioncode: 9 }, { versioncode: '100' }, { versioncode: 37 }])?.versioncode).toBe('100')
  expect(findNewestVersion([])).toBeUndefined()
})

test.each([
  ['36', 35, true],
  [36, 36, false],
  [99, 100, false],
])('takes version %s for newer than installed %s: %s', (versioncode, installed, newer) =>
  expect(isNewer({ versioncode }, installed)).toBe(newer),
)
