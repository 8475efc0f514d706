import { expect, test } from 'vitest'
import { isAccountAllowed } from './isAccountAllowed'

test.each([
  ['13800000001', true],
  ['张三 (东区) & Co., Ltd.', true],
  ['张三（东区）', true],
  ['a\u3000b', true],
  ['', false],
  ['a@b', false],
  ['a/b', false],
  ['a'.repeat(100_000) + '@', false],
])('checks login names (%#)', (account, isAllowed) => expect(isAccountAllowed(account)).toBe(isAllowed))
