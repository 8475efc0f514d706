// What tariffs may be called and may cost.
import { lang } from '@/app/i18n/global'
import { unitText } from '@/app/i18n/unitText'
import type { Amount } from '@/app/records/common'
import type { PriceLimitRecord, PriceRecord } from '@/app/records/tariff'
import { normalizeAmount } from '@/app/util/money'

/** A new tariff has no id yet. */
export type TariffDraft = Partial<Pick<PriceRecord, 'priceid'>> & Omit<PriceRecord, 'priceid'>

export interface PriceRules {
  /** What such a tariff is called. All texts about it differ in this word alone. */
  noun: '电价' | '水价'
  /** The unit that prices are in. */
  unit: '元/度' | '元/m³'
  /** The form requires a name and a price. Otherwise it leaves a missing name to the service. */
  nameAndPriceRequired: boolean
}

/** The range of prices that the service takes, as a text; empty until it is known. A limit of 0 counts as no limit. */
export function priceRangeText({ minPrice, maxPrice }: PriceLimitRecord, { noun, unit }: PriceRules) {
  if (!minPrice && !maxPrice) return ''
  return `${lang(`${noun}设置范围`)}${minPrice || 0}-${maxPrice || '∞'}${unitText(unit)}`
}

/** What keeps a tariff from being sent; empty where nothing does. */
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

/** A limit may come with a unit behind it. */
const parseLimit = (limit: Amount) => parseFloat(String(limit))

/** What a typed price becomes when its field is left. Needless zeros go; too many decimals stay, for the user to mend. */
export const normalizePrice = (text: string) =>
  normalizeAmount(text, value => /^([1-9]\d*(\.\d*[1-9])?|0|\d\.\d\d?)$/.test(String(value)))

/** What is wrong with the least amount that tenants may recharge, if anything is. It has to be in whole yuan. */
export function validateMinPayment(value: Amount) {
  if (value === null || value === '') return '最小金额不能为空!'
  if (Number(value) < 0) return '最小金额异常'
  return /^(0|[1-9]\d*)$/.test(String(value)) ? '' : '最小金额必须为非负整数！'
}
