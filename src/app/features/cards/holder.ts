// Who the account belongs to, as the bank has certified it.
import { useRecord } from '@/app/common/composables/record'
import type { CertifyRecord } from '@/app/records/bank'
import { useStore } from '@/app/store'
import { orNothing, succeeded } from '@/app/store/call'
import { tellRefusal } from './cards'

/** Where nobody is certified yet, the record comes without a name (`customernm`). */
export function useHolder() {
  const store = useStore()
  const holder = useRecord<CertifyRecord>({
    changedBy: 'bank',
    async load() {
      const reply = await orNothing(store.AC_CertifyInfo)({})
      return succeeded(reply) ? { success: 1, value: { customernm: null, ...reply.value } } : reply
    },
    answered: reply => tellRefusal(reply),
  })
  void holder.load()
  return holder
}
