/*
 * Covers both levels of the phone check: the default one by length and first digit, and the
 * optional one by the first three digits. Numbers with other area codes need only consist of
 * digits.
 */
import { expect, test } from 'vitest'
import { isAssignedMobileNumber, validatePhone } from './phoneNumber'

const malformedText = '用户(手机号)格式不正确'
test.each([
  ['86', '', '请输入用户(手机号)'],
  ['86', '13800000011', undefined],
  ['86', '1380000001', malformedText],
  ['86', '138000000111', malformedText],
  ['86', '23800000011', malformedText],
  ['852', '', '请输入用户(手机号)'],
  ['852', '912', undefined],
  ['852', '912.5', malformedText],
  ['852', '９１２', malformedText],
])('checks the number +%s %s: %s', (areaCode, phone, error) => {
  expect(validatePhone({ areaCode, phone })).toBe(error)
})

test('can require that the first three digits of a mobile number are in use', () => {
  // The prefix 130 gives 13000000011, which has the right 11 digits, so only the prefix decides.
  const isAccepted = (prefix: number) => !validatePhone({ areaCode: '86', phone: `${prefix}00000011` }, isAssignedMobileNumber)
  const acceptedPrefixes = Array.from({ length: 100 }, (_, index) => 100 + index).filter(isAccepted)
  // prettier-ignore
  expect(acceptedPrefixes).toEqual([
    130, 131, 132, 133, 134, 135, 136, 137, 138, 139, 145, 147, 149, 150, 151, 152, 153, 155, 156, 157, 158, 159, 166,
    170, 171, 173, 175, 176, 177, 178, 180, 181, 182, 183, 184, 185, 186, 187, 188, 189, 198, 199,
  ])
  // Outside code 86 the stricter check isn't used, so three digits pass.
  expect(validatePhone({ areaCode: '44', phone: '123' }, isAssignedMobileNumber)).toBeUndefined()
})
