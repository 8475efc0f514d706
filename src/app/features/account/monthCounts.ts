import { useStore } from '@/app/store'
import { getFullMonth } from '@/app/util/dates'

/** Asks how many receipts, payments and token records this month has. No screen shows the numbers yet. */
export function requestMonthCounts(systemid: number) {
  const store = useStore()
  const [starttime, endtime] = getFullMonth()
  const month = { systemid, starttime, endtime }
  void store.AC_RecieveListCount({ ...month, status: 4 })
  void store.AC_PayListCount(month)
  void store.AC_TaskListCount(month)
}
