// How a meter is doing, as lists and details show it.
import type { Amount } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import { asNumber } from '@/app/util/asNumber'

/** Kinds of meter (`metertype`). */
export const MeterKind = { Unknown: -1, Keypad: 0, Wifi: 10, Gprs: 11, Nb: 12, NbWater: 13, ThreePhase: 17 } as const

const kindNames = new Map<number | null, string>([
  [MeterKind.Unknown, '未知'],
  // The blank at its end tells it apart from the help's "键盘表", which English calls by another name.
  [MeterKind.Keypad, '键盘表 '],
  [MeterKind.Wifi, 'wifi表'],
  [MeterKind.Gprs, 'GPRS单相表'],
  [MeterKind.Nb, 'NB表'],
  [MeterKind.NbWater, 'NB  水表'],
  [MeterKind.ThreePhase, 'GPRS三相表'],
])

type MeterIdentity = Pick<MeterRecord, 'metertype' | 'meterno'>

/** Single-phase GPRS meters are told apart by their number: "40" and nine digits is one with four sections. */
export const hasFourSections = ({ metertype, meterno }: MeterIdentity) =>
  asNumber(metertype) === MeterKind.Gprs && /^40\d{9}$/.test(meterno ?? '')

export const meterKindName = (meter: MeterIdentity) =>
  hasFourSections(meter) ? 'GPRS单相四节表' : (kindNames.get(asNumber(meter.metertype)) ?? '')

/** What shows of a meter's connection: a keypad meter has none, and of some meters nothing is known. */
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

/** The last task: what became of it, or how far it is. Empty for a state that has no words. */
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

/** The same for the meter's own page: in longer words, and empty if there was no task. */
export function longTaskStateText(task: Pick<MeterRecord, 'optstatus' | 'excret'>): string {
  const state = taskStateText(task)
  return { '——': '', 成功: '执行成功', 失败: '执行失败' }[state] ?? state
}

/** Less is left than the user wants to be warned of. */
export function isRunningLow({ enablevalue, warnkwh }: Pick<MeterRecord, 'enablevalue' | 'warnkwh'>) {
  const [remaining, warningLevel] = [asNumber(enablevalue), asNumber(warnkwh)]
  return remaining !== null && warningLevel !== null && remaining < warningLevel
}

/** The same for the display on the meter's own page. It also warns of an unknown amount, and of debts where no level is set. */
export function isLowOrUnknown({ enablevalue, warnkwh }: Pick<MeterRecord, 'enablevalue' | 'warnkwh'>) {
  const remaining = asNumber(enablevalue)
  return remaining === null || remaining < (asNumber(warnkwh) ?? 0)
}

/** A figure as meters display it: two decimals, and what comes after them is cut off, not rounded. */
export function formatReading(amount: Amount | undefined): string {
  const number = asNumber(amount) ?? 0
  // Next to nothing would be written with an exponent ("5.6e-15").
  const [whole, decimals = ''] = Math.abs(number) < 1e-6 ? ['0'] : String(number).split('.')
  return `${whole}.${decimals.slice(0, 2).padEnd(2, '0')}`
}
