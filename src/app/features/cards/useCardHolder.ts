// The account's owner, as certified by the bank.
import { useRecord } from '@/app/common/composables/useRecord'
import type { CertifyRecord } from '@/app/records/bank'
import { useStore } from '@/app/store'
import { emptyIfNone, succeeded } from '@/app/store/call'
import { toastBankRefusal } from './cards'

/** `customernm` is null if the owner isn't certified yet. */
export function useCardHolder() {
  const store = useStore()
  const holder = useRecord<CertifyRecord>({
    awaitedChanges: 'bank',
    async load() {
      const reply = await emptyIfNone(store.AC_CertifyInfo)({})
      return succeeded(reply) ? { success: 1, value: { customernm: null, ...reply.value } } : reply
    },
    onReply: reply => toastBankRefusal(reply),
  })
  void holder.load()
  return holder
}
