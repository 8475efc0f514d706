// The number of a new meter: scanned, typed, or handed over by the form that it didn't belong to.

/** Stands in the place of a scanned text when the number is typed. */
export const manualEntryCode = '-1'

export interface NumberParams {
  /** What was scanned. */
  metername: string
  /** What was typed before. */
  meterno: string
}

export const withoutBlanks = (scanned: string) => scanned.replace(/\s/g, '')

export const meterNumberOf = ({ metername = manualEntryCode, meterno = '' }: Partial<NumberParams>) =>
  metername === manualEntryCode ? meterno : withoutBlanks(metername)

/** Numbers of apportion meters begin like this. */
export const isApportionNumber = (meterno: string) => /^(461|4319)/.test(meterno)
