import { expect, test } from 'vitest'
import { isAssignedPhone, phoneFault } from './phoneNumber'

const malformed = '用户(手机号)格式不正确'
test.each([
  ['86', '', '请输入用户(手机号)'],
  ['86', '13800000011', undefined],
  ['86', '1380000001', malformed],
  ['86', '138000000111', malformed],
  ['86', '23800000011', malformed],
  ['852', '', '请输入用户(手机号)'],
  ['852', '912', undefined],
  ['852', '912.5', malformed],
  ['852', '９１２', malformed],
])('+%s %s: %s', (areaCode, phone, fault) => {
  expect(phoneFault({ areaCode, phone })).toBe(fault)
})

test('for water meters only numbers with an assigned beginning count', () => {
  const begins = (prefix: number) => !phoneFault({ areaCode: '86', phone: `${prefix}00000011` }, isAssignedPhone)
  const assigned = Array.from({ length: 100 }, (_, index) => 100 + index).filter(begins)
  // prettier-ignore
  expect(assigned).toEqual([
    130, 131, 132, 133, 134, 135, 136, 137, 138, 139, 145, 147, 149, 150, 151, 152, 153, 155, 156, 157, 158, 159, 166,
    170, 171, 173, 175, 176, 177, 178, 180, 181, 182, 183, 184, 185, 186, 187, 188, 189, 198, 199,
  ])
  expect(phoneFault({ areaCode: '44', phone: '123' }, isAssignedPhone)).toBeUndefined()
})
