import { isAccountAllowed } from '@/app/features/login/isAccountAllowed'
import { isAssignedMobileNumber, isMobileNumber, validatePhone } from '@/app/features/phones/phoneNumber'
import type { AccountRecord, AccountUpdate } from '@/app/records/account'

export type PersonalData = ReturnType<typeof toPersonalData>

/** The record to save, including fields that the form doesn't show. The service may send any text as a number. */
export const toPersonalData = ({ mainid, accountname, accountid, sex, phone, notes, areacode, email }: AccountRecord) =>
  ({
    mainid,
    accountname: String(accountname ?? ''),
    newaccountid: String(accountid ?? ''),
    sex,
    phone: String(phone ?? ''),
    notes,
    areacode: typeof areacode === 'number' ? `+${areacode}` : areacode || '+86',
    email,
  }) satisfies Record<keyof AccountUpdate, unknown>

/** Removes spaces and ASCII punctuation. */
export const cleanNickname = (name: string) => name.replace(/[ -/:-@[-`{-~]/g, '')

/** Takes letters and digits with single marks between them on both sides of the "@", and an ending of two or three letters. */
const makeEmailPattern = (mark: string) => {
  const part = `[A-Za-z\\d]+(?:${mark}[A-Za-z\\d]+)*`
  return new RegExp(`^${part}@${part}\\.[A-Za-z]{2,3}$`)
}
const emailPattern = makeEmailPattern('[_|.]')
const emailPatternWithoutBars = makeEmailPattern('[_.]')

export type ValidationError = readonly [text: string, seconds?: number]

/** Skips the login name if the form can't change it: the user couldn't correct it. */
export function validatePersonalData(
  { accountname, newaccountid, areacode, phone, email }: PersonalData,
  canEditLoginName = true,
): ValidationError | undefined {
  if (!accountname) return ['请输入您的昵称']
  if (!isAccountAllowed(accountname)) return ['输入昵称有特殊字符!', 2]
  if (canEditLoginName && !isAccountAllowed(newaccountid)) return ['输入账户有特殊字符!', 2]
  const phoneError = validatePhone({ areaCode: areacode.replace('+', ''), phone })
  if (phoneError) return [phoneError]
  if (email && !emailPattern.test(email)) return ['邮箱格式错误!', 2]
  return undefined
}

/** The older pages require an e-mail address and a phone number of mainland China, and accept any name. */
const makeOlderCheck =
  (isPhoneAllowed: (phone: string) => boolean, pattern: RegExp) =>
  ({ accountname, phone, email }: PersonalData): ValidationError | undefined => {
    if (!accountname) return ['请输入您的昵称']
    if (!isPhoneAllowed(phone)) return ['用户(手机号)格式不正确']
    if (!pattern.test(email ?? '')) return ['邮箱格式不正确!']
    return undefined
  }
export const validateOlderData = makeOlderCheck(isMobileNumber, emailPattern)
export const validateOlderDataOnIOS = makeOlderCheck(isAssignedMobileNumber, emailPatternWithoutBars)
