import { checkSession } from '@/app/common/composables/sessionExpiry'
import type { PushHistoryQuery } from '@/app/records/account'
import { readItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { succeeded } from '@/app/store/call'

export type PushReceiver = Pick<PushHistoryQuery, 'accountid' | 'cid'>

/** Whose messages to show. null: this phone has no push id, so there are none. undefined: the account couldn't be loaded. */
export async function loadPushReceiver(): Promise<PushReceiver | null | undefined> {
  const cid = await readItem('cid')
  if (!cid) return null
  const reply = await useStore().AC_AccountInfo({})
  checkSession(reply)
  return succeeded(reply) ? { accountid: reply.value?.accountid ?? '', cid } : undefined
}
