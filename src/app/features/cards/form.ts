// Forms about a bank card. Each page names its checks, in its own order; the first that fails is told to the user.
import { toast } from '@/app/toast'
import { isPhone } from '@/app/features/phones/phoneNumber'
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
interface Known {
  /** The service has confirmed the card's number (`cardLookup.ts`). */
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
  phonePattern: [({ phonenum }) => isPhone(phonenum), '用户(手机号)格式不正确'],
  samePhone: [({ phonenum, codePhone }) => phonenum === codePhone, '与接收验证码手机号不一致!'],
  code: [({ smscode }) => !!smscode, '验证码不能为空!'],
  codeDigits: [({ smscode }) => /^\d{6}$/.test(smscode), '验证码应为6位数字!'],
} satisfies Record<string, [passes: (form: CardForm & Known) => boolean, message: string]>

export type CardCheck = keyof typeof checks

/** What has to be right before a code can be asked for: the card and the phone number. */
export const knownCard: CardCheck[] = ['card', 'cardDigits', 'validated', 'phone', 'phonePattern']
/** The same, and the holder's name and ID number. */
export const newCard: CardCheck[] = ['name', 'id', ...knownCard]

/** What the first of these checks that fails has to say, for `lang`. */
export function cardFault(form: CardForm & Known, inOrder: readonly CardCheck[]): string | undefined {
  const failed = inOrder.find(name => !checks[name][0](form))
  return failed && checks[failed][1]
}

/** Whether the form passes these checks; the user is told if not. */
export function passes(form: CardForm & Known, inOrder: readonly CardCheck[]) {
  const fault = cardFault(form, inOrder)
  if (fault) toast(lang(fault))
  return !fault
}
