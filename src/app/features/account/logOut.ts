import { go } from '@/app/router'
import { clearItemsKeptUntil, readItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { clearCardDetails } from '@/app/store/session'

/** Opens the login page whatever the service replies. `accountid` defaults to the stored one. */
export async function logOut(accountid?: string | null) {
  const [stored, cid] = await Promise.all([readItem('accountid'), readItem('cid')])
  void useStore().AC_loginOut({ accountid: accountid || stored, cid })
  clearCardDetails()
  // The login page chooses the edition when it opens: remove the previous choice before that.
  clearItemsKeptUntil('logOut')
  await go('/slogin')
}
