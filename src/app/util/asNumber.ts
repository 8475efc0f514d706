/** Codes come as numbers or as digits in a text. null and "" are no codes: they give null, not 0. */
export function asNumber(value: unknown): number | null {
  if (value === null || value === undefined || value === '') return null
  const number = Number(value)
  return Number.isNaN(number) ? null : number
}
