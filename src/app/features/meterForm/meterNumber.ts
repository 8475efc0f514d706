// The number of a new meter: scanned, typed, or passed on by the form that this one replaces.
import type { MeterNumberParams } from '@/app/screenParams'

/** The forms that open with the number of a new meter. */
export type MeterNumberScreen = 'openaddmeter' | 'openaddappmeter' | 'addmeter' | 'addappmeter' | 'addwater'

/** Takes the place of the scanned text if the user types the number. */
export const manualEntryCode = '-1'

export const withoutBlanks = (scanned: string) => scanned.replace(/\s/g, '')

export const meterNumberOf = ({ metername = manualEntryCode, meterno = '' }: Partial<MeterNumberParams>) =>
  metername === manualEntryCode ? meterno : withoutBlanks(metername)

export const isApportionNumber = (meterno: string) => /^(461|4319)/.test(meterno)
