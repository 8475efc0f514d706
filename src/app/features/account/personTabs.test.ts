import { expect, test } from 'vitest'
import { personLayout } from './personTabs'

test.each([
  [21, true, 'alipay password data'],
  [21, false, 'password data'],
  [22, true, 'password data'],
  [20, true, undefined],
  [null, true, undefined],
])('role %s, with Alipay allowed: %s, has the tabs: %s', (role, canUseAlipay, tabs) => {
  expect(personLayout(role, canUseAlipay)?.tabs.join(' ')).toBe(tabs)
})
