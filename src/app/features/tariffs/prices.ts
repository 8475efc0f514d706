import { lang } from '@/app/i18n/global'
import { unitText } from '@/app/i18n/unitText'
import type { Amount } from '@/app/records/common'
import type { PriceRecord } from '@/app/records/tariff'
import type { PriceRange } from '@/app/screenParams'
import { normalizeAmount } from '@/app/util/money'

/** A new tariff has no id yet. */
export type TariffDraft = Partial<Pick<PriceRecord, 'priceid'>> & Omit<PriceRecord, 'priceid'>

export interface PriceRules {
  unit: '元/度' | '元/m³'
  /** The limits follow it: "电价设置范围0.5-3元/度". */
  rangeLabel: string
  errorTexts: {
    /** Without this text, the service decides about a missing name. */
    noName?: string
    longName: string
    /** Without this text, a missing price counts as 0. */
    noPrice?: string
    notPositive: string
    malformedPrice: string
  }
}

/** Empty until the limits are known. A limit of 0 counts as no limit. */
export function priceRangeText({ minPrice, maxPrice }: PriceRange, { rangeLabel, unit }: PriceRules) {
  if (!minPrice && !maxPrice) return ''
  return `${lang(rangeLabel)}${minPrice || 0}-${maxPrice || '∞'}${unitText(unit)}`
}

/** Returns an error text, which is `rangeLabel` alone if the price is outside the limits. */
export function validateTariff(
  { pricename, pricevalue }: TariffDraft,
  { minPrice, maxPrice }: PriceRange,
  { rangeLabel, errorTexts }: PriceRules,
): string | undefined {
  const price = Number(pricevalue)

  if (!pricename && errorTexts.noName) return errorTexts.noName
  if (pricename && pricename.length > 20) return errorTexts.longName
  if (!pricevalue && errorTexts.noPrice) return errorTexts.noPrice
  if (minPrice && price < parseLimit(minPrice)) return rangeLabel
  if (!minPrice && price <= 0) return errorTexts.notPositive
  if (maxPrice && price > parseLimit(maxPrice)) return rangeLabel
  return /^(0|[1-9]\d*)(\.\d\d?)?$/.test(String(pricevalue)) ? undefined : errorTexts.malformedPrice
}

/** The service may send a limit with its unit. */
const parseLimit = (limit: Amount) => parseFloat(String(limit))

/** For a price that the user has finished typing. Removes extra zeros, but leaves extra decimals for the user to correct. */
export const normalizePrice = (text: string) =>
  normalizeAmount(text, value => /^([1-9]\d*(\.\d*[1-9])?|0|\d\.\d\d?)$/.test(String(value)))
