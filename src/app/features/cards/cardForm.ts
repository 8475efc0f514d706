// Forms about a bank card. Each page names its checks, in its own order; the first that fails is told to the user.
import { toast } from '@/app/toast'
import { isMobileNumber } from '@/app/features/phones/phoneNumber'
import { lang } from '@/app/i18n/global'

export interface CardForm {
  /** The holder. */
  realname: string
  identitynum: string
  cardnum: string
  /** The phone number that the bank has for the card. */
  phonenum: string
  /** The code that came by SMS. */
  smscode: string
}

export const emptyCardForm = (): CardForm => ({ realname: '', identitynum: '', cardnum: '', phonenum: '', smscode: '' })

/** What the checks look at beside the fields. */
interface CheckContext {
  /** The service has confirmed the card's number (`useCardLookup.ts`). */
  validated?: boolean
  /** Where the last code was sent. */
  codePhone?: string
}

const checks = {
  name: [({ realname }) => !!realname, '真实姓名不能为空!'],
  id: [({ identitynum }) => !!identitynum, '身份证号不能为空!'],
  card: [({ cardnum }) => !!cardnum, '银行卡号不能为空!'],
  cardDigits: [({ cardnum }) => /^\d*$/.test(cardnum), '银行卡号应为数字!'],
  validated: [({ validated }) => !!validated, '银行卡号验证失败!'],
  phone: [({ phonenum }) => !!phonenum, '手机号不能为空!'],
  phonePattern: [({ phonenum }) => isMobileNumber(phonenum), '用户(手机号)格式不正确'],
  samePhone: [({ phonenum, codePhone }) => phonenum === codePhone, '与接收验证码手机号不一致!'],
  code: [({ smscode }) => !!smscode, '验证码不能为空!'],
  codeDigits: [({ smscode }) => /^\d{6}$/.test(smscode), '验证码应为6位数字!'],
} satisfies Record<string, [passes: (form: CardForm & CheckContext) => boolean, message: string]>

export type CardCheck = keyof typeof checks

/** What has to be right before a code can be asked for: the card and the phone number. */
export const cardChecks: CardCheck[] = ['card', 'cardDigits', 'validated', 'phone', 'phonePattern']
/** The same, and the holder's name and ID number. */
export const newCardChecks: CardCheck[] = ['name', 'id', ...cardChecks]

/** What the first of these checks that fails has to say, for `lang`. */
export function validateCard(form: CardForm & CheckContext, checkNames: readonly CardCheck[]): string | undefined {
  const failedCheck = checkNames.find(name => !checks[name][0](form))
  return failedCheck && checks[failedCheck][1]
}

/** Whether the form passes these checks; the user is told if not. */
export function passesChecks(form: CardForm & CheckContext, checkNames: readonly CardCheck[]) {
  const error = validateCard(form, checkNames)
  if (error) toast(lang(error))
  return !error
}
