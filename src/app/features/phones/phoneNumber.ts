// What counts as a phone number that a user types.

export interface PhoneNumber {
  /** Without the "+". */
  areaCode: string
  phone: string
}

export const mainland = '86'

/** Whether this is a mobile number of mainland China by its length and first digit, typed without blanks. */
export const isPhone = (text: string) => /^1\d{10}$/.test(text)
/** The same, but only for beginnings that have been assigned. */
export const isAssignedPhone = (text: string) => /^1(3\d|4[579]|5[0-35-9]|66|7[0135-8]|8\d|9[89])\d{8}$/.test(text)

export function phoneFault({ areaCode, phone }: PhoneNumber, isMobile = isPhone): string | undefined {
  if (!phone) return '请输入用户(手机号)'
  const sound = areaCode === mainland ? isMobile(phone) : /^\d+$/.test(phone)
  return sound ? undefined : '用户(手机号)格式不正确'
}
