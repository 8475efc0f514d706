import type { Amount } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import { asNumber } from '@/app/util/asNumber'

/** Values of `metertype`. */
export const MeterKind = { Unknown: -1, Keypad: 0, Wifi: 10, Gprs: 11, Nb: 12, NbWater: 13, ThreePhase: 17 } as const

const kindNames = new Map<number | null, string>([
  [MeterKind.Unknown, '未知'],
  // The space at the end distinguishes it from "键盘表" in the help, which has another English translation.
  [MeterKind.Keypad, '键盘表 '],
  [MeterKind.Wifi, 'wifi表'],
  [MeterKind.Gprs, 'GPRS单相表'],
  [MeterKind.Nb, 'NB表'],
  [MeterKind.NbWater, 'NB  水表'],
  [MeterKind.ThreePhase, 'GPRS三相表'],
])

type MeterIdentity = Pick<MeterRecord, 'metertype' | 'meterno'>

/** Only its number tells this kind of single-phase GPRS meter from the others: "40" and nine digits. */
export const hasFourSections = ({ metertype, meterno }: MeterIdentity) =>
  asNumber(metertype) === MeterKind.Gprs && /^40\d{9}$/.test(meterno ?? '')

export const meterKindName = (meter: MeterIdentity) =>
  hasFourSections(meter) ? 'GPRS单相四节表' : (kindNames.get(asNumber(meter.metertype)) ?? '')

/** `none`: keypad meters have no connection. */
export type Connection = 'online' | 'offline' | 'none' | 'unknown'

export function connectionOf({ metertype, mstatus }: Pick<MeterRecord, 'metertype' | 'mstatus'>): Connection {
  const kind = asNumber(metertype)
  if (kind === MeterKind.Keypad) return 'none'
  if (kind === MeterKind.Unknown) return 'offline'
  if (kind === null || kind < 1 || kind > 19) return 'unknown'
  const state = asNumber(mstatus)
  if (state === 1) return 'online'
  return state === 0 || state === -1 ? 'offline' : 'unknown'
}

/** The result or the progress of the last task. Empty for an unknown code. */
export function taskStateText({ optstatus, excret }: Pick<MeterRecord, 'optstatus' | 'excret'>): string {
  switch (asNumber(optstatus)) {
    case null:
      return '——'
    case 0:
      return '等待执行'
    case 1:
      return '正在操作'
    case 2:
      return { 1: '成功', 0: '失败', null: '未知' }[String(asNumber(excret))] ?? ''
    default:
      return ''
  }
}

/** For the meter's own page: a longer text, and empty if there was no task. */
export function lastTaskStateText(task: Pick<MeterRecord, 'optstatus' | 'excret'>): string {
  const state = taskStateText(task)
  return { '——': '', 成功: '执行成功', 失败: '执行失败' }[state] ?? state
}

export function isRunningLow({ enablevalue, warnkwh }: Pick<MeterRecord, 'enablevalue' | 'warnkwh'>) {
  const [remaining, warningLevel] = [asNumber(enablevalue), asNumber(warnkwh)]
  return remaining !== null && warningLevel !== null && remaining < warningLevel
}

/** For the meter's own page, which also warns of an unknown amount, and of a negative one if no warning level is set. */
export function isLowOrUnknown({ enablevalue, warnkwh }: Pick<MeterRecord, 'enablevalue' | 'warnkwh'>) {
  const remaining = asNumber(enablevalue)
  return remaining === null || remaining < (asNumber(warnkwh) ?? 0)
}

/** Formats a figure as meters display it: cut off after two decimals, not rounded. */
export function formatReading(amount: Amount | undefined): string {
  const number = asNumber(amount) ?? 0
  // Tiny numbers would be written with an exponent ("5.6e-15").
  const [whole, decimals = ''] = Math.abs(number) < 1e-6 ? ['0'] : String(number).split('.')
  return `${whole}.${decimals.slice(0, 2).padEnd(2, '0')}`
}
