import type { Amount } from '@/app/records/common'

/**
 * Rounds to cents, as the machine holds the number: 1.005 gives 1. What is shown goes by `toNormalFixed`, which gives 1.01. The empty
 * text counts as 0; a text that is no number gives NaN.
 */
export const roundToCents = (value: Amount) => Math.round(Number(value) * 100) / 100

/** What a typed amount becomes when its field is left: itself where it is accepted, or rounded, or nothing. */
export function normalizeAmount(text: string, isAccepted: (value: Amount) => boolean): Amount {
  // Nobody who typed 0.123 wants 0.12 in its place, and "1,000" is neither 1 nor nothing.
  if (isAccepted(text) || /^0\.\d+$/.test(text) || text.includes(',')) return text
  const rounded = roundToCents(text)
  return isAccepted(rounded) ? rounded : ''
}
