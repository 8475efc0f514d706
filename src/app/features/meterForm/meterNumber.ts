// The number of a new meter: scanned, typed, or handed over by the form that it didn't belong to.
import type { MeterNumberParams } from '@/app/screenParams'

/** The forms that a new meter's number leads to. */
export type MeterNumberScreen = 'openaddmeter' | 'openaddappmeter' | 'addmeter' | 'addappmeter' | 'addwater'

/** Stands in the place of a scanned text when the number is typed. */
export const manualEntryCode = '-1'

export const withoutBlanks = (scanned: string) => scanned.replace(/\s/g, '')

export const meterNumberOf = ({ metername = manualEntryCode, meterno = '' }: Partial<MeterNumberParams>) =>
  metername === manualEntryCode ? meterno : withoutBlanks(metername)

/** Numbers of apportion meters begin like this. */
export const isApportionNumber = (meterno: string) => /^(461|4319)/.test(meterno)
