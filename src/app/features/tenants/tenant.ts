import type { MeterListItem, TenantRecord } from '@/app/records/meter'
import { parseDevicetype, type UtilityKind } from '@/app/records/utilityKinds'
import { useStore } from '@/app/store'
import type { ListReply } from '@/app/store/call'
import { asNumber } from '@/app/util/asNumber'

/** If the service lists a kind twice, its last entry counts. */
export const meterCount = ({ listitem }: TenantRecord, kind: UtilityKind) =>
  asNumber(listitem?.filter(({ devicetype }) => parseDevicetype(devicetype) === kind).at(-1)?.count) ?? 0

/** Empty for a tenant without an account, of whom only the phone number is known. */
export const loginName = ({ userid, mainid, loginid }: TenantRecord) =>
  asNumber(userid) === 0 && asNumber(mainid) === 0 ? '' : loginid

export function loadMeters(
  { userid }: TenantRecord,
  kind: UtilityKind,
  systemid: number,
): Promise<ListReply<MeterListItem> | undefined> {
  const { AC_MeterList, AC_WaterMeterList } = useStore()
  const loadList = kind === 'water' ? AC_WaterMeterList : AC_MeterList
  const byName = { searchType: 1, searchValue: '', sortType: 1 }
  return loadList({ pageNum: 1, pageSize: 9999, ...byName, type: 0, warnflag: 0, tenantidlist: [userid], systemid })
}
