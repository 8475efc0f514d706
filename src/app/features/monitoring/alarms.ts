// The latest hundred alarms of the older monitoring product, from all its places.
import type { WarnQuery, WarnRecord } from '@/app/records/monitoring'
import { readItemOrNull } from '@/app/storageHelper'

type Filter = Pick<WarnQuery, 'warnType' | 'warnStatus' | 'startTime' | 'endTime'>

/** The place that contains all others. */
const rootPlace = { objId: 6, objType: 98, treeType: 6 } as const

export const toAlarmQuery = (filter: Filter): WarnQuery => ({
  ...rootPlace,
  ...filter,
  devSn: '',
  pageSize: 100,
  pageNum: 1,
})

export async function readStoredFilter(): Promise<Filter | undefined> {
  const keys = ['warnType', 'warnStatus', 'startTime', 'endTime'] as const
  const [warnType, warnStatus, startTime, endTime] = await Promise.all(keys.map(readItemOrNull))
  if (warnType == null || warnStatus == null || startTime == null || endTime == null) return undefined
  return { warnType, warnStatus, startTime, endTime }
}

/** Alarms without `isProcess` count as handled. */
export const isUnhandled = ({ isProcess }: WarnRecord) => isProcess !== null && Number(isProcess) === 0
