// Accounts at Alipay and WeChat that receive a landlord's money, typed in by hand: at most one of each.
import { formatTime } from '@/app/filters'
import { lang } from '@/app/i18n/global'
import type { BindRecord } from '@/app/records/account'
import type { Code } from '@/app/records/common'
import { asNumber } from '@/app/util/asNumber'

export const PayeeKind = { Alipay: 1, WeChat: 2 } as const
/** The `paytype` of an account. */
export const PayeeOwner = { Company: 1, Person: 2 } as const

const nameByCode = (names: Record<number, string>) => (value: Code | undefined) => {
  const name = names[asNumber(value) ?? -1]
  return name && lang(name)
}
export const payeeKindName = nameByCode({ [PayeeKind.Alipay]: '支付宝', [PayeeKind.WeChat]: '微信' })
export const paytypeName = nameByCode({ [PayeeOwner.Company]: '企业账户', [PayeeOwner.Person]: '个人账户' })
export const paystatusName = nameByCode({ 0: '禁止', 1: '允许' })

type Line = [label: string, value: string | null | undefined]

/** The line with this label also holds the buttons. */
export const holderLabel = '绑定实名：'

/** Leaves out lines with unknown codes. */
export function payeeLines(payee: BindRecord): Line[] {
  const lines: Line[] = [
    ['账户类型：', payeeKindName(payee.bindtype)],
    ['绑定时间：', formatTime(payee.bindtime)],
    ['修改时间：', formatTime(payee.modifytime)],
    ['绑定账号：', payee.bindaccount ?? ''],
    [holderLabel, payee.bindrealname ?? ''],
    ['支付类型：', paytypeName(payee.paytype)],
    ['支付状态：', paystatusName(payee.paystatus)],
    ['备注：', payee.restmsg ?? ''],
  ]
  return lines.filter(([, value]) => value !== undefined)
}

/** The same lines for an Alipay account of which the app knows only number and name, or nothing. */
export const alipayLines = (bindaccount = '--', bindrealname = '--'): Line[] => [
  ['账户类型：', lang('支付宝')],
  ['绑定时间：', '--'],
  ['修改时间：', '--'],
  ['绑定账号：', bindaccount],
  [holderLabel, bindrealname],
  ['支付类型：', '--'],
  ['支付状态：', '--'],
  ['备注：', '--'],
]
