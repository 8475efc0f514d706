// How a meter is doing, as lists and details show it.
import type { MeterRecord } from '@/app/records/meter'
import { code } from '@/app/util/code'

/** Kinds of meter (`metertype`). */
export const MeterKind = { Unknown: -1, Keypad: 0, Wifi: 10, Gprs: 11, Nb: 12, NbWater: 13, ThreePhase: 17 } as const

/** What shows of a meter's connection: a keypad meter has none, and of some meters nothing is known. */
export type Connection = 'online' | 'offline' | 'none' | 'unknown'

export function connection({ metertype, mstatus }: Pick<MeterRecord, 'metertype' | 'mstatus'>): Connection {
  const kind = code(metertype)
  if (kind === MeterKind.Keypad) return 'none'
  if (kind === MeterKind.Unknown) return 'offline'
  if (kind === null || kind < 1 || kind > 19) return 'unknown'
  const state = code(mstatus)
  if (state === 1) return 'online'
  return state === 0 || state === -1 ? 'offline' : 'unknown'
}

/** The last task: what became of it, or how far it is. Empty for a state that has no words. */
export function taskState({ optstatus, excret }: Pick<MeterRecord, 'optstatus' | 'excret'>): string {
  switch (code(optstatus)) {
    case null:
      return '——'
    case 0:
      return '等待执行'
    case 1:
      return '正在操作'
    case 2:
      return { 1: '成功', 0: '失败', null: '未知' }[String(code(excret))] ?? ''
    default:
      return ''
  }
}

/** Less is left than the user wants to be warned of. */
export function runningLow({ enablevalue, warnkwh }: Pick<MeterRecord, 'enablevalue' | 'warnkwh'>) {
  const [left, warn] = [code(enablevalue), code(warnkwh)]
  return left !== null && warn !== null && left < warn
}
