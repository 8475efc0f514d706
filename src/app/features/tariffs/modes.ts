// Modes by which a meter is paid for by the period, whatever it uses.
import type { Amount } from '@/app/records/common'
import type { FixModeRecord } from '@/app/records/tariff'
import { code } from '@/app/util/code'
import { cents } from '@/app/util/money'

/** A new mode has no id yet. */
export type ModeDraft = Partial<Pick<FixModeRecord, 'fixmid'>> & Omit<FixModeRecord, 'fixmid'>

export const isMonthly = ({ monthly }: Pick<FixModeRecord, 'monthly'>) => !!code(monthly)

const daysOfMonth = (now = new Date()) => new Date(now.getFullYear(), now.getMonth() + 1, 0).getDate()

/** The days that a mode shows for a month: one less than the month has. A recharge pays for all of them. */
export const monthInMode = (now?: Date) => daysOfMonth(now) - 1

export function modeFault({ fixmname, warndays, owndays }: ModeDraft) {
  if (fixmname && fixmname.length > 20) return '模式名称应不超过20个字符'
  if (!(Number(warndays) >= 3)) return '提前告警天数不能小于3天'
  return Number(owndays) >= 0 ? '' : '可欠费使用天数不能小于0'
}

/** The days that one period pays for. Where `monthly` is missing, that is a month. */
export const periodOf = ({ monthly, enabledays }: Pick<FixModeRecord, 'monthly' | 'enabledays'>, now?: Date) =>
  monthly === '' || code(monthly) === 0 ? enabledays : daysOfMonth(now)

/** The total of `count` periods, in yuan or in days. */
export const times = (count: Amount, each: Amount = 0) => cents(Number(count) * Number(each)) || 0
