import type { MeterListItem, MeterListQuery } from '@/app/records/meter'
import { go } from '@/app/router'
import type { ScreenName } from '@/app/routes'
import { setItem } from '@/app/storageHelper'
import type { StorageKey } from '@/app/storageKeys'
import { useStore } from '@/app/store'
import type { ListReply } from '@/app/store/call'
import { asNumber } from '@/app/util/asNumber'
import type { Criteria, CriteriaKeys } from './criteria'
import { hasFourSections, MeterKind } from './meterState'

type Query = MeterListQuery & { systemid: number }

export interface MeterListConfig {
  loadRows: (query: Query) => Promise<ListReply<MeterListItem> | undefined>
  storageKeys: CriteriaKeys
  picture: string
  remainingLabel: string
  unit: string
  emptyText: string
  /** Marks meters with another control mode (`ctrlmodel`), instead of showing their connection. */
  showControlMode: boolean
  /** Shows the number of rows and the total while more rows load. */
  showRowCount: boolean
  /** Removed when the list opens: they belong to pages that the user has left, and would mislead "back" (`backRouting.ts`). */
  staleKeys: StorageKey[]
  /** The order after a cleared search (0: by number), until the list opens again. By default, the order stays. */
  sortTypeAfterClear?: Criteria['sortType']
  open: (meter: MeterListItem) => void
  /** The page that `open` leads to, to preload it. */
  screen: ScreenName
  /** Not called after a refresh. */
  onLoaded?: (meters: MeterListItem[]) => void
}

export const electricityList: MeterListConfig = {
  loadRows: query => useStore().AC_MeterList(query),
  storageKeys: { order: 'pickDataIndex', text: 'searchValue', field: 'searchType' },
  picture: '1.png',
  remainingLabel: '剩余电量：',
  unit: 'kWh',
  emptyText: '未搜索到符合查询条件的电表信息，请确认查询条件！',
  showControlMode: true,
  showRowCount: true,
  staleKeys: ['metername', 'hzmetertype'],
  screen: 'detail',
  open: ({ pointid, type, cantokenrelay }) => void go('detail', { pointid, type, cantokenrelay }),
  onLoaded: storeShownMeters,
}

export const waterList: MeterListConfig = {
  loadRows: query => useStore().AC_WaterMeterList(query),
  storageKeys: { order: 'pickWaterDataIndex', text: 'searchWaterValue', field: 'searchWaterType' },
  picture: '2.png',
  remainingLabel: '剩余水量：',
  unit: 'm³',
  emptyText: '未搜索到符合查询条件的水表信息，请确认查询条件！',
  showControlMode: false,
  showRowCount: false,
  staleKeys: ['hzmetertype'],
  sortTypeAfterClear: 0,
  screen: 'waterdetail',
  open: ({ pointid, type }) => void go('waterdetail', { pointid, type }),
}

/** The app never reads what this stores. */
function storeShownMeters(meters: MeterListItem[]) {
  if (meters.length) void setItem('meterDataList', JSON.stringify(meters.map(withGprsType)))
}

const withGprsType = (meter: MeterListItem) =>
  asNumber(meter.metertype) === MeterKind.Gprs ? { ...meter, gprsmetertype: hasFourSections(meter) ? 1 : 2 } : meter
