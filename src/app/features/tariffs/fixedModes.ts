import type { Amount } from '@/app/records/common'
import type { FixModeRecord } from '@/app/records/tariff'
import { asNumber } from '@/app/util/asNumber'
import { roundToCents } from '@/app/util/money'

/** A new mode has no id yet. */
export type FixedModeDraft = Partial<Pick<FixModeRecord, 'fixmid'>> & Omit<FixModeRecord, 'fixmid'>

export const isMonthly = ({ monthly }: Pick<FixModeRecord, 'monthly'>) => !!asNumber(monthly)

const daysInMonth = (now = new Date()) => new Date(now.getFullYear(), now.getMonth() + 1, 0).getDate()

/** The days that are shown for a month: one less than it has. A recharge pays for all of them. */
export const displayedMonthDays = (now?: Date) => daysInMonth(now) - 1

export function validateFixedMode({ fixmname, warndays, owndays }: FixedModeDraft): string | undefined {
  if (fixmname && fixmname.length > 20) return '模式名称应不超过20个字符'
  if (!(Number(warndays) >= 3)) return '提前告警天数不能小于3天'
  return Number(owndays ?? 0) >= 0 ? undefined : '可欠费使用天数不能小于0'
}

/** The days that one period pays for: a month if `monthly` is missing. */
export const periodDays = ({ monthly, enabledays }: Pick<FixModeRecord, 'monthly' | 'enabledays'>, now?: Date) =>
  monthly === '' || asNumber(monthly) === 0 ? enabledays : daysInMonth(now)

/** The total of `count` periods, in yuan or in days. */
export const multiply = (count: Amount, each: Amount = 0) => roundToCents(Number(count) * Number(each)) || 0
