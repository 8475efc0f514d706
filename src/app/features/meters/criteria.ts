// What a list of meters is searched and sorted by. The search pages leave it in the storage, the lists apply it.
import type { MeterListQuery } from '@/app/records/meter'
import { readItemOrNull, setItem } from '@/app/storageHelper'
import type { StorageKey } from '@/app/storageKeys'
import { asNumber } from '@/app/util/asNumber'

export interface CriteriaKeys {
  /** Choice of order, 0 to 3. */
  order: StorageKey
  text: StorageKey
  /** 1 search names, 0 search numbers. */
  field: StorageKey
}

/** `sortType` is missing until the user has chosen an order. */
export type Criteria = Pick<MeterListQuery, 'searchType' | 'searchValue'> & Partial<Pick<MeterListQuery, 'sortType'>>

/** The four orders on offer, each with the field that a search looks in unless the user chose one. */
export const sortOrders = [
  { title: '表号正序', searchType: 0, sortType: 0 },
  { title: '表号倒序', searchType: 0, sortType: 10 },
  { title: '表名称正序', searchType: 1, sortType: 1 },
  { title: '表名称倒序', searchType: 1, sortType: 11 },
] as const

export const defaultOrder = 2

/** Where a search may look for its text. */
export const searchFields = [
  { title: '表名称', searchType: 1 },
  { title: '表号', searchType: 0 },
] as const

export async function readCriteria(keys: CriteriaKeys): Promise<Criteria> {
  const [order, text, field] = await Promise.all([keys.order, keys.text, keys.field].map(readItemOrNull))
  if (order === '') void setItem(keys.order, defaultOrder)
  const chosen = sortOrders[order === '' ? defaultOrder : (asNumber(order) ?? -1)]
  const searchType = field || (chosen?.searchType ?? 1)
  if (!field) void setItem(keys.field, searchType)
  return { searchType, searchValue: text ?? '', ...(chosen && { sortType: chosen.sortType }) }
}
