import { reactive } from 'vue'
import { useStore } from '@/app/store'
import { type ListReply, succeeded } from '@/app/store/call'
import { getFullMonth } from '@/app/util/dates'

type Count = ListReply<never>['TotalItemCount']

/** How many receipts, payments and token records this month has. A number that doesn't come stays as it was. */
export function useMonthCounts() {
  const store = useStore()
  const counts = reactive<Record<'receipts' | 'payments' | 'tokens', Count>>({ receipts: null, payments: null, tokens: null })

  async function count(what: keyof typeof counts, answer: Promise<ListReply<never> | undefined>) {
    const reply = await answer
    if (succeeded(reply)) counts[what] = reply.TotalItemCount
  }

  function load(systemid: number) {
    const [starttime, endtime] = getFullMonth()
    const month = { systemid, starttime, endtime }
    void count('receipts', store.AC_RecieveListCount({ ...month, status: 4 }))
    void count('payments', store.AC_PayListCount(month))
    void count('tokens', store.AC_TaskListCount(month))
  }
  return { counts, load }
}
