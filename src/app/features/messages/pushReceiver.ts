import { checkSession } from '@/app/common/composables/sessionExpiry'
import type { PushHistoryQuery } from '@/app/records/account'
import { readItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { succeeded } from '@/app/store/call'

export type PushReceiver = Pick<PushHistoryQuery, 'accountid' | 'cid'>

/**
 * Whose messages are shown: those of the account on this phone. null: the push service has no id
 * for this phone, so there are none. undefined: the service hasn't told the account.
 */
export async function loadPushReceiver(): Promise<PushReceiver | null | undefined> {
  const cid = await readItem('cid')
  if (!cid) return null
  const reply = await useStore().AC_AccountInfo({})
  checkSession(reply)
  return succeeded(reply) ? { accountid: reply.value?.accountid ?? '', cid } : undefined
}
