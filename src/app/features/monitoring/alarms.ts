// The alarms that the older monitoring product has raised anywhere: the latest hundred at most.
import type { WarnQuery, WarnRecord } from '@/app/records/monitoring'
import { readItemOrNull } from '@/app/storageHelper'

type Filter = Pick<WarnQuery, 'warnType' | 'warnStatus' | 'startTime' | 'endTime'>

export const toAlarmQuery = (filter: Filter): WarnQuery => ({
  objId: 6,
  objType: 98,
  treeType: 6,
  ...filter,
  devSn: '',
  pageSize: 100,
  pageNum: 1,
})

/** The last search; undefined unless all parts of it are stored. */
export async function readStoredFilter(): Promise<Filter | undefined> {
  const keys = ['warnType', 'warnStatus', 'startTime', 'endTime'] as const
  const [warnType, warnStatus, startTime, endTime] = await Promise.all(keys.map(readItemOrNull))
  if (warnType == null || warnStatus == null || startTime == null || endTime == null) return undefined
  return { warnType, warnStatus, startTime, endTime }
}

/** Whether nobody has dealt with the alarm yet. An alarm of which the service doesn't say counts as dealt with. */
export const isUnhandled = ({ isProcess }: WarnRecord) => isProcess !== null && Number(isProcess) === 0
