// Checks commands before they are sent to a meter. Each check returns an error text, or undefined.
import type { InstantReading } from '@/app/records/task'
import type { MeterRecord } from '@/app/records/meter'
import { Menutype } from '@/app/resources'
import { asNumber } from '@/app/util/asNumber'
import { parseRecord } from '@/app/util/parseRecord'
import { MeterKind } from './meterState'

export function validatePowerLimit(typed: string): string | undefined {
  // "1e4" and "0x7D0" are numbers in JavaScript, but not for the service.
  const watts = /^\d*$/.test(typed) ? Number(typed) : NaN
  if (watts < 1000 || watts > 99999) return '功率门限应在1000-99999范围内'
  return watts % 10 === 0 ? undefined : '功率门限应为10的倍数'
}

/** For switching by token. Landlords can do that even if no energy is left, except on a three-phase meter. */
export function validateSwitching(role: number | null, meter: MeterRecord): string | undefined {
  const isTenant = role === Menutype.Tenant
  const isUsedUp = !asNumber(meter.enablevalue)
  if (isUsedUp && (isTenant || asNumber(meter.metertype) === MeterKind.ThreePhase)) return '剩余电量过低 不能操作'
  if (isTenant && (asNumber(meter.landrelay) ?? 1) !== 1) return '房东已拉闸 房客无权控制'
  return undefined
}

/** Reads the supply from a reading in JSON: 1 on, 0 off, null if it isn't given. */
export const parseSupply = (reading: string | null | undefined) => asNumber(parseRecord<InstantReading>(reading)?.CtrlStatus)
