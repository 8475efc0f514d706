/** Codes of the service and of the storage come as numbers or as digits in a text. Nothing (null, "") is no code, not 0. */
export function asNumber(value: unknown): number | null {
  if (value === null || value === undefined || value === '') return null
  const number = Number(value)
  return Number.isNaN(number) ? null : number
}
