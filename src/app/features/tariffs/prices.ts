import { lang } from '@/app/i18n/global'
import { unitText } from '@/app/i18n/unitText'
import type { Amount } from '@/app/records/common'
import type { PriceLimitRecord, PriceRecord } from '@/app/records/tariff'
import { normalizeAmount } from '@/app/util/money'

/** A new tariff has no id yet. */
export type TariffDraft = Partial<Pick<PriceRecord, 'priceid'>> & Omit<PriceRecord, 'priceid'>

export interface PriceRules {
  /** All texts about electricity and water tariffs differ only in this word. */
  noun: '电价' | '水价'
  unit: '元/度' | '元/m³'
  /** If false, the service decides about a missing name. */
  nameAndPriceRequired: boolean
}

/** Empty until the limits are known. A limit of 0 counts as no limit. */
export function priceRangeText({ minPrice, maxPrice }: PriceLimitRecord, { noun, unit }: PriceRules) {
  if (!minPrice && !maxPrice) return ''
  return `${lang(`${noun}设置范围`)}${minPrice || 0}-${maxPrice || '∞'}${unitText(unit)}`
}

export function validateTariff({ pricename, pricevalue }: TariffDraft, limits: PriceLimitRecord, rules: PriceRules) {
  const { noun, nameAndPriceRequired } = rules
  const { minPrice, maxPrice } = limits
  const price = Number(pricevalue)

  if (nameAndPriceRequired && !pricename) return lang(`${noun}名称不能为空!`)
  if (pricename && pricename.length > 20) return lang(`${noun}名称应不超过20个字符`)
  if (nameAndPriceRequired && !pricevalue) return lang(`${noun}金额不能为空!`)
  if (minPrice && price < parseLimit(minPrice)) return priceRangeText(limits, rules)
  if (!minPrice && price <= 0) return lang(`${noun}必须大于0`)
  if (maxPrice && price > parseLimit(maxPrice)) return priceRangeText(limits, rules)
  if (!/^(0|[1-9]\d*)(\.\d\d?)?$/.test(String(pricevalue))) return lang(`${noun}金额输入应为数字且小数点后不超过2位！`)
  return ''
}

/** The service may send a limit with its unit. */
const parseLimit = (limit: Amount) => parseFloat(String(limit))

/** For a price that the user has finished typing. Removes extra zeros, but leaves extra decimals for the user to correct. */
export const normalizePrice = (text: string) =>
  normalizeAmount(text, value => /^([1-9]\d*(\.\d*[1-9])?|0|\d\.\d\d?)$/.test(String(value)))

/** Checks the minimum that tenants have to recharge. It must be in whole yuan. */
export function validateMinPayment(value: Amount) {
  if (value === null || value === '') return '最小金额不能为空!'
  if (Number(value) < 0) return '最小金额异常'
  return /^(0|[1-9]\d*)$/.test(String(value)) ? '' : '最小金额必须为非负整数！'
}
