import { useStore } from '@/app/store'
import { getFullMonth } from '@/app/util/dates'

/** Requests this month's numbers of receipts, payments and token records. No screen shows them yet. */
export function requestMonthCounts(systemid: number) {
  const store = useStore()
  const [starttime, endtime] = getFullMonth()
  const month = { systemid, starttime, endtime }
  void store.AC_RecieveListCount({ ...month, status: 4 })
  void store.AC_PayListCount(month)
  void store.AC_TaskListCount(month)
}
