// The user's own data, as forms change them.
import { accountAllowed } from '@/app/features/login/account'
import { isAssignedPhone, isPhone, phoneFault } from '@/app/features/phones/phoneNumber'
import type { AccountRecord, AccountUpdate } from '@/app/records/account'

export type PersonalData = ReturnType<typeof dataOf>

/** The record that is sent to save the data, with the fields that no row shows. The service may send any text as a number. */
export const dataOf = ({ mainid, accountname, accountid, sex, phone, notes, areacode, email }: AccountRecord) =>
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

/** A nickname has no blanks and no ASCII punctuation: what was typed of them is left out. */
export const cleanNickname = (name: string) => name.replace(/[ -/:-@[-`{-~]/g, '')

/** An e-mail address: runs of letters and digits with single marks between them, on both sides of the "@", and a short ending. */
const address = (mark: string) => {
  const part = `[A-Za-z\\d]+(?:${mark}[A-Za-z\\d]+)*`
  return new RegExp(`^${part}@${part}\\.[A-Za-z]{2,3}$`)
}
const anyAddress = address('[_|.]')
const addressWithoutBars = address('[_.]')

/** Why the data can't be saved, as a toast for the user: its text, and how many seconds it stays. */
export type Fault = readonly [text: string, seconds?: number]

/** `loginName`: the form can change it. Where it can't, the name isn't checked: the user couldn't put it right. */
export function dataFault(
  { accountname, newaccountid, areacode, phone, email }: PersonalData,
  loginName = true,
): Fault | undefined {
  if (!accountname) return ['请输入您的昵称']
  if (!accountAllowed(accountname)) return ['输入昵称有特殊字符!', 2]
  if (loginName && !accountAllowed(newaccountid)) return ['输入账户有特殊字符!', 2]
  const ofPhone = phoneFault({ areaCode: areacode.replace('+', ''), phone })
  if (ofPhone) return [ofPhone]
  if (email && !anyAddress.test(email)) return ['邮箱格式错误!', 2]
  return undefined
}

/** The older pages ask for an e-mail address and a number of mainland China, and take any name. */
const olderFault =
  (phoneAllowed: (phone: string) => boolean, mail: RegExp) =>
  ({ accountname, phone, email }: PersonalData): Fault | undefined => {
    if (!accountname) return ['请输入您的昵称']
    if (!phoneAllowed(phone)) return ['用户(手机号)格式不正确']
    if (!mail.test(email ?? '')) return ['邮箱格式不正确!']
    return undefined
  }
export const olderDataFault = olderFault(isPhone, anyAddress)
export const olderDataFaultOnIOS = olderFault(isAssignedPhone, addressWithoutBars)
