// The search and the order of a list of meters. The search pages store them, the lists apply them.
import type { MeterListQuery } from '@/app/records/meter'
import { readItemOrNull, setItem } from '@/app/storageHelper'
import type { StorageKey } from '@/app/storageKeys'
import { asNumber } from '@/app/util/asNumber'

export interface CriteriaKeys {
  /** Index in `sortOrders`. */
  order: StorageKey
  text: StorageKey
  /** 1 searches names, 0 searches meter numbers. */
  field: StorageKey
}

/** `sortType` is missing if no order is stored, for example after the user has cleared a search. */
export type Criteria = Pick<MeterListQuery, 'searchType' | 'searchValue'> & Partial<Pick<MeterListQuery, 'sortType'>>

/** `searchType` applies unless the user has chosen what to search. */
export const sortOrders = [
  { title: '表号正序', searchType: 0, sortType: 0 },
  { title: '表号倒序', searchType: 0, sortType: 10 },
  { title: '表名称正序', searchType: 1, sortType: 1 },
  { title: '表名称倒序', searchType: 1, sortType: 11 },
] as const

export const defaultOrderIndex = 2
export const defaultSortType = sortOrders[defaultOrderIndex].sortType

export const searchFields = [
  { title: '表名称', searchType: 1 },
  { title: '表号', searchType: 0 },
] as const

/** Also stores what to search if that is missing. A missing order stays missing: only an empty text becomes the default. */
export async function readCriteria(keys: CriteriaKeys): Promise<Criteria> {
  const [order, text, field] = await Promise.all([keys.order, keys.text, keys.field].map(readItemOrNull))
  if (order === '') void setItem(keys.order, defaultOrderIndex)
  const chosen = sortOrders[order === '' ? defaultOrderIndex : (asNumber(order) ?? -1)]
  const searchType = field || (chosen?.searchType ?? 1)
  if (!field) void setItem(keys.field, searchType)
  return { searchType, searchValue: text ?? '', ...(chosen && { sortType: chosen.sortType }) }
}
