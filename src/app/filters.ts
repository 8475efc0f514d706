// Formats values for the screen. None of these texts is translated.
import { isWeb } from '@/host'
import { environment } from './environment'
import { Feetype, Paytype } from './resources'
import { formatDate, parseServiceTime } from './util/dates'

/** Two decimals, with halves rounded away from zero, or "--" if there is no value. */
export function toNormalFixed(value: unknown): string {
  if (value === null || value === undefined || Number.isNaN(value)) return '--'
  return roundHalfUp(Number(value)).toFixed(2)
}

/** Returns "--" if there is no time, and a text that isn't a time as it is. */
export function formatTime(time?: string | number | null, pattern?: string): string {
  if (!time) return '--'
  const date = parseServiceTime(time)
  return Number.isNaN(date.getTime()) ? String(time) : formatDate(date, pattern)
}

/** Rounds to cents by the written digits: 1.005 gives 1.01, though the stored number is slightly smaller. */
const roundHalfUp = (number: number) => {
  const cents = Number(`${Math.abs(number)}e2`)
  return Number.isNaN(cents) ? number : (Math.sign(number) * Math.round(cents)) / 100
}

/** On a phone, these pictures are packed in the app. In a browser, they come from the picture server. */
export function toFormatImg(url?: string): string | undefined {
  if (!url) return undefined
  if (isWeb()) return url.includes(environment.RESOURCEHOME) ? url : environment.RESOURCEHOME + url
  return environment.LOCAL_RESOURCEHOME + url.split('/').pop()!.split('.')[0]
}

// No screen uses the functions below: bills have their own texts (`features/bills/billEntries.ts`).

const orderStatusTexts = new Map([
  [-1, '未知'],
  [0, '等待支付'],
  [1, '支付中'],
  [2, '支付成功'],
  [3, '支付失败'],
  [6, '支付取消'],
  [7, '无权限'],
  [8, '支付超时'],
  [9, '支付错误'],
  [16, '进行中取消'],
  [18, '进行中超时'],
  [41, '支付自动取消'],
  [42, '超时自动处理'],
  [99, '支付异常'],
])
export const toOrderStatusTrans = (status: unknown) => orderStatusTexts.get(status as number) ?? '订单已关闭'

const payTypeTexts = new Map<number, string>([
  [Paytype.Alipay, '支付宝'],
  [Paytype.Bank, '银行卡'],
  [Paytype.wechat, '微信'],
  [Paytype.InterSwitch, 'InterSwitch'],
  [Paytype.AliMiniPay, '支付宝小程序'],
  [Paytype.FakePay, '虚拟支付'],
])
export const toOrderPayTypeTrans = (type: unknown) => payTypeTexts.get(type as number) ?? '未知'

export function toFeeType(type?: unknown) {
  if (type === undefined || type === null) return '未知'
  return type === '' ? undefined : Feetype[Number(type)]
}
