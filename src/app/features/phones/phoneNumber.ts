export interface PhoneNumber {
  /** Without the "+". */
  areaCode: string
  phone: string
}

export const mainlandAreaCode = '86'

/** A mobile number of mainland China, by length and first digit. */
export const isMobileNumber = (text: string) => /^1\d{10}$/.test(text)
/** The same, but the first three digits must be in use. */
export const isAssignedMobileNumber = (text: string) => /^1(3\d|4[579]|5[0-35-9]|66|7[0135-8]|8\d|9[89])\d{8}$/.test(text)

export function validatePhone({ areaCode, phone }: PhoneNumber, isMobile = isMobileNumber): string | undefined {
  if (!phone) return '请输入用户(手机号)'
  const isValid = areaCode === mainlandAreaCode ? isMobile(phone) : /^\d+$/.test(phone)
  return isValid ? undefined : '用户(手机号)格式不正确'
}
