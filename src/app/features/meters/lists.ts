// What differs between the home screen's lists of electricity meters and of water meters.
import type { MeterListItem, MeterListQuery } from '@/app/records/meter'
import { go } from '@/app/router'
import type { ScreenName } from '@/app/routes'
import { removeItem, setItem, type StorageKey } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import type { ListReply } from '@/app/store/call'
import { code } from '@/app/util/code'
import type { Criteria, CriteriaKeys } from './criteria'
import { hasFourSections, MeterKind } from './state'

type Query = MeterListQuery & { systemid: number }

export interface MeterListKind {
  ask: (query: Query) => Promise<ListReply<MeterListItem> | undefined>
  keys: CriteriaKeys
  picture: string
  left: string
  unit: string
  empty: string
  /** Meters with another control mode (`ctrlmodel`) have a mark in place of the dot for their connection. */
  marksControlMode: boolean
  /** While more rows load, the end of the list says how many there are, and of how many. */
  countsRows: boolean
  /** Storage keys that tell "back" where to go (`backRouting.ts`), and that were set for pages that the user has left. */
  forget: StorageKey[]
  /** The order after the search has been cleared. */
  clearedOrder: Partial<Criteria>
  open: (meter: MeterListItem) => void
  /** The page that `open` leads to. Its code is loaded ahead. */
  page: ScreenName
  loaded?: (rows: MeterListItem[]) => void
}

export const electricityMeters: MeterListKind = {
  ask: query => useStore().AC_MeterList(query),
  keys: { order: 'pickDataIndex', text: 'searchValue', field: 'searchType' },
  picture: '1.png',
  left: '剩余电量',
  unit: 'kWh',
  empty: '未搜索到符合查询条件的电表信息，请确认查询条件！',
  marksControlMode: true,
  countsRows: true,
  forget: ['metername', 'hzmetertype'],
  clearedOrder: {},
  page: 'detail',
  open: ({ pointid, type, cantokenrelay }) => void go('detail', { pointid, type, cantokenrelay }),
  loaded: rows => void (rows.length && setItem('meterDataList', JSON.stringify(rows.map(marked)))),
}

export const waterMeters: MeterListKind = {
  ask: query => useStore().AC_WaterMeterList(query),
  keys: { order: 'pickWaterDataIndex', text: 'searchWaterValue', field: 'searchWaterType' },
  picture: '2.png',
  left: '剩余水量',
  unit: 'm³',
  empty: '未搜索到符合查询条件的水表信息，请确认查询条件！',
  marksControlMode: false,
  countsRows: false,
  forget: ['hzmetertype'],
  clearedOrder: { sortType: 0 },
  page: 'waterdetail',
  open: ({ pointid, type }) => void go('waterdetail', { pointid, type }),
}

const marked = (meter: MeterListItem) =>
  code(meter.metertype) === MeterKind.Gprs ? { ...meter, gprsmetertype: hasFourSections(meter) ? 1 : 2 } : meter

export const forget = (keys: StorageKey[]) => keys.forEach(key => void removeItem(key))
