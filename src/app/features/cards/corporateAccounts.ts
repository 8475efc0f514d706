// Corporate accounts: their fields, and the amount of the bank's test transfer that verifies them.
import type { CorporateInfo } from '@/app/screenParams'
import { isWellFormedAmount } from '@/app/util/money'

export const transferNotice =
  "账号提交成功，24小时内会收到杭州银行的一笔汇款用于账户信息验证，收到款后请把正确金额输入到'收款金额'中并提交,信息验证成功后即绑定成功！"

/** Finds an empty field; returns a message for `lang`. The bank checks the numbers themselves. */
export function validateCorporateAccount({ realname, cardnum, bankcode }: CorporateInfo): string | undefined {
  if (!realname) return '账户名不能为空!'
  if (!cardnum) return '对公账号不能为空!'
  if (!bankcode) return '联行号不能为空!'
  return undefined
}

/** In fen. Sent instead of an amount, it asks the bank for another test transfer: 100 yuan typed as an amount must not do that. */
export const newTransferAmount = 10000
const rejectNewTransferAmount = (fen: number) => (fen === newTransferAmount ? undefined : fen)

/** Undefined unless `yuan` is an amount with at most two decimals. */
export const toWholeFen = (yuan: string) =>
  isWellFormedAmount(yuan) ? rejectNewTransferAmount(Math.round(Number(yuan) * 100)) : undefined

/** For the older check, which also takes fractions of a fen. Undefined if `yuan` isn't a number. */
export function toFenText(yuan: string): string | undefined {
  const amount = Number(yuan)
  return yuan.trim() && Number.isFinite(amount)
    ? rejectNewTransferAmount(Math.round(amount * 10000) / 100)?.toString()
    : undefined
}

export const corporateFacts = ({ realname, cardnum, bankcode }: CorporateInfo) =>
  [
    ['账户名：', realname],
    ['对公账号：', cardnum],
    ['联行号：', bankcode],
  ] as const
