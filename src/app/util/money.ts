import type { Amount } from '@/app/records/common'

/**
 * Rounds the binary number: 1.005 gives 1. Shown amounts use `toNormalFixed`, which gives 1.01. "" gives 0, and a text that is no
 * number gives NaN.
 */
export const roundToCents = (value: Amount) => Math.round(Number(value) * 100) / 100

/** At most two decimals, no sign, no extra zeros in front. */
export const isWellFormedAmount = (value: Amount) => /^(0|[1-9]\d*)(\.\d\d?)?$/.test(String(value))

/** Rounds a typed amount that isn't accepted, and returns "" if that doesn't help. */
export function normalizeAmount(text: string, isAccepted: (value: Amount) => boolean): Amount {
  // Leave these as typed: 0.123 must not become 0.12, nor "1,000" become 1 or nothing.
  if (isAccepted(text) || /^0\.\d+$/.test(text) || text.includes(',')) return text
  const rounded = roundToCents(text)
  return isAccepted(rounded) ? rounded : ''
}
