import type { PushHistoryQuery } from '@/app/records/account'
import { readItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { code } from '@/app/util/code'

export type Receiver = Pick<PushHistoryQuery, 'accountid' | 'cid'>

/** Whose messages are shown: those of the account on this phone. Without a push client there are none. */
export async function readReceiver(): Promise<Receiver | undefined> {
  const cid = await readItem('cid')
  if (!cid) return undefined
  const reply = await useStore().AC_AccountInfo({})
  return code(reply?.success) === 1 ? { accountid: reply!.value?.accountid ?? '', cid } : undefined
}
