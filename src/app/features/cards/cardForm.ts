// Checks for forms about a bank card. Each page lists the ones that it needs, and reports the first that fails.
import { findFirstError, type FormCheck } from '@/app/common/formChecks'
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
  /** The number for which the last SMS code was requested, even if the bank refused. */
  codePhone?: string
}

export type CardCheck = FormCheck<CardForm & CheckContext>

const requireName: CardCheck = ({ realname }) => !realname && '真实姓名不能为空!'
const requireIdNumber: CardCheck = ({ identitynum }) => !identitynum && '身份证号不能为空!'
export const requireCardNumber: CardCheck = ({ cardnum }) => !cardnum && '银行卡号不能为空!'
const requireDigitsOnly: CardCheck = ({ cardnum }) => !/^\d*$/.test(cardnum) && '银行卡号应为数字!'
const requireConfirmedNumber: CardCheck = ({ validated }) => !validated && '银行卡号验证失败!'
export const requirePhone: CardCheck = ({ phonenum }) => !phonenum && '手机号不能为空!'
export const requireMobileNumber: CardCheck = ({ phonenum }) => !isMobileNumber(phonenum) && '用户(手机号)格式不正确'
export const requireSamePhone: CardCheck = ({ phonenum, codePhone }) => phonenum !== codePhone && '与接收验证码手机号不一致!'
export const requireCode: CardCheck = ({ smscode }) => !smscode && '验证码不能为空!'
export const requireSixDigits: CardCheck = ({ smscode }) => !/^\d{6}$/.test(smscode) && '验证码应为6位数字!'

export const holderChecks = [requireName, requireIdNumber]
export const cardNumberChecks = [requireCardNumber, requireDigitsOnly]
/** For pages that don't accept a number before the service has confirmed it. */
export const confirmedCardChecks = [...cardNumberChecks, requireConfirmedNumber]
export const phoneChecks = [requirePhone, requireMobileNumber]
export const newCardChecks = [...holderChecks, ...confirmedCardChecks, ...phoneChecks]
export const codeChecks = [requireCode, requireSixDigits]

/** Shows a toast if a check fails. */
export function passesChecks(form: CardForm & CheckContext, checks: CardCheck[]) {
  const error = findFirstError(checks, form)
  if (error) toast(lang(error))
  return !error
}
