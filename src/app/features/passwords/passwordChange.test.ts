/*
 * Pins the order of the password checks: a row that breaks several rules expects the error of the
 * first, and a blank after a password makes it a different one.
 */
import { expect, test } from 'vitest'
import { validatePasswordChange } from './passwordChange'

test.each([
  ['', '', '', '旧密码不能为空！'],
  ['\u3000\ufeff', 'b', 'b', '旧密码不能为空！'],
  ['a', ' \t', '', '新密码不能为空！'],
  ['a', 'b', ' ', '确认密码不能为空！'],
  // The repetition is wrong, too: this error comes first
  ['a', 'a', 'b', '新旧密码不能相同！'],
  ['a', 'b', 'b ', '确认密码与新密码不同！'],
  ['a', 'a ', 'a ', undefined],
  ['a', 'b', 'b', undefined],
])('checks a change from %j to %j, repeated as %j: %s', (oldpassword, newpassword, confirmpassword, error) => {
  expect(validatePasswordChange({ oldpassword, newpassword, confirmpassword })).toBe(error)
})
