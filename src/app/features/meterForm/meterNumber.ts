// The number of a new meter: scanned, typed, or passed on by the form that this one replaces.
import type { MeterNumberParams } from '@/app/screenParams'

/** The forms that open with the number of a new meter. */
export type MeterNumberScreen = 'openaddmeter' | 'openaddappmeter' | 'addmeter' | 'addappmeter' | 'addwater'

/** Takes the place of the scanned number if the user types it. */
export const manualEntryCode = '-1'

export const numberLength = 11

export const withoutBlanks = (meterno: string) => meterno.replace(/\s/g, '')

export const readMeterNumber = ({
  metername: scannedNumber = manualEntryCode,
  meterno: typedNumber = '',
}: Partial<MeterNumberParams>) => (scannedNumber === manualEntryCode ? typedNumber : scannedNumber)

export const isApportionNumber = (meterno: string) => /^(461|4319)/.test(meterno)
