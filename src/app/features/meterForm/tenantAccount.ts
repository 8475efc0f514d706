// A tenant's account is a phone number: for mainland China the number alone, for any other country area code, "_" and number.
import { mainlandAreaCode, type PhoneNumber } from '@/app/features/phones/phoneNumber'

export function phoneOf(account: string | number | null | undefined): PhoneNumber {
  const [firstPart = '', phone] = String(account ?? '').split('_')
  return phone === undefined ? { areaCode: mainlandAreaCode, phone: firstPart } : { areaCode: firstPart, phone }
}

export const accountOf = ({ areaCode, phone }: PhoneNumber) => (areaCode === mainlandAreaCode ? phone : `${areaCode}_${phone}`)
