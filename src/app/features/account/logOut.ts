import { go } from '@/app/router'
import { clearItemsKeptUntil, readItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { clearCardDetails } from '@/app/store/session'

/** Ends the login and leads to the login page, whatever the service answers. `accountid`: the stored one by default. */
export async function logOut(accountid?: string | null) {
  const [stored, cid] = await Promise.all([readItem('accountid'), readItem('cid')])
  void useStore().AC_loginOut({ accountid: accountid || stored, cid })
  clearCardDetails()
  // The login page chooses the edition anew when it opens: the former choice has to be gone before.
  clearItemsKeptUntil('logOut')
  await go('/slogin')
}
