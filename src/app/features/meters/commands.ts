// Why a command can't be sent to a meter, as a text for the user; undefined when it can.
import type { InstantReading } from '@/app/records/task'
import type { MeterRecord } from '@/app/records/meter'
import { Menutype } from '@/app/resources'
import { code } from '@/app/util/code'
import { recordIn } from '@/app/util/json'
import { MeterKind } from './state'

/** For a power limit in W, as it was typed. */
export function reasonAgainstLimit(typed: string): string | undefined {
  // "1e4" and "0x7D0" are numbers too, but not for the service.
  const watts = /^\d*$/.test(typed) ? Number(typed) : NaN
  if (watts < 1000 || watts > 99999) return '功率门限应在1000-99999范围内'
  return watts % 10 === 0 ? undefined : '功率门限应为10的倍数'
}

/** For a token that switches the supply on or off. Landlords may do so without energy left, but not on a three-phase meter. */
export function reasonAgainstSwitching(role: number | null, meter: MeterRecord): string | undefined {
  const tenant = role === Menutype.Tenant
  const used = !code(meter.enablevalue)
  if (used && (tenant || code(meter.metertype) === MeterKind.ThreePhase)) return '剩余电量过低 不能操作'
  if (tenant && (code(meter.landrelay) ?? 1) !== 1) return '房东已拉闸 房客无权控制'
  return undefined
}

/** Whether the supply is on (1) or off (0), by a reading in JSON; null when the reading doesn't tell. */
export const supplyIn = (reading: string | null | undefined) => code(recordIn<InstantReading>(reading)?.CtrlStatus)
