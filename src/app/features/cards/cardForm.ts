// Checks for forms about a bank card. Each page lists the ones that it needs, and reports the first that fails.
import { toast } from '@/app/toast'
import { isMobileNumber } from '@/app/features/phones/phoneNumber'
import { lang } from '@/app/i18n/global'

export interface CardForm {
  realname: string
  identitynum: string
  cardnum: string
  /** The phone number that the bank has for the card. */
  phonenum: string
  smscode: string
}

export const emptyCardForm = (): CardForm => ({ realname: '', identitynum: '', cardnum: '', phonenum: '', smscode: '' })

interface CheckContext {
  /** The service has confirmed the card's number (`useCardLookup.ts`). */
  validated?: boolean
  /** The number that the last SMS code was sent to. */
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

/** Must pass before an SMS code is requested. */
export const cardChecks: CardCheck[] = ['card', 'cardDigits', 'validated', 'phone', 'phonePattern']
export const newCardChecks: CardCheck[] = ['name', 'id', ...cardChecks]

export function validateCard(form: CardForm & CheckContext, checkNames: readonly CardCheck[]): string | undefined {
  const failedCheck = checkNames.find(name => !checks[name][0](form))
  return failedCheck && checks[failedCheck][1]
}

/** Shows a toast if a check fails. */
export function passesChecks(form: CardForm & CheckContext, checkNames: readonly CardCheck[]) {
  const error = validateCard(form, checkNames)
  if (error) toast(lang(error))
  return !error
}
