// What counts as a phone number that a user types.

export interface PhoneNumber {
  /** Without the "+". */
  areaCode: string
  phone: string
}

export const mainland = '86'

/** The mobile numbers of mainland China: any that looks like one, or only those that begin as numbers are assigned. */
const anyMobile = /^1\d{10}$/
export const assignedMobile = /^1(3\d|4[579]|5[0-35-9]|66|7[0135-8]|8\d|9[89])\d{8}$/

export function phoneFault({ areaCode, phone }: PhoneNumber, mobile = anyMobile): string | undefined {
  if (!phone) return '请输入用户(手机号)'
  const rule = areaCode === mainland ? mobile : /^\d+$/
  return rule.test(phone) ? undefined : '用户(手机号)格式不正确'
}
