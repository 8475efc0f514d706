// A tenant's account is a phone number: for mainland China the number alone, for any other country area code, "_" and number.

export interface TenantPhone {
  /** Without the "+". */
  areaCode: string
  phone: string
}

const mainland = '86'

export function phoneOf(account: string | number | null | undefined): TenantPhone {
  const [areaCode = '', phone] = String(account ?? '').split('_')
  return phone === undefined ? { areaCode: mainland, phone: areaCode } : { areaCode, phone }
}

export const accountOf = ({ areaCode, phone }: TenantPhone) => (areaCode === mainland ? phone : `${areaCode}_${phone}`)

export function phoneFault({ areaCode, phone }: TenantPhone): string | undefined {
  if (!phone) return '请输入用户(手机号)'
  const rule = areaCode === mainland ? /^1\d{10}$/ : /^\d+$/
  return rule.test(phone) ? undefined : '用户(手机号)格式不正确'
}
