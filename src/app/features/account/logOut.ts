import { go } from '@/app/router'
import { readItem, removeItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { forgetFormerUser } from '@/app/store/session'

/** Ends the login and leads to the login page, whatever the service answers. Without an account: the one that logged in. */
export async function logOut(accountid?: string | null) {
  const [stored, cid] = await Promise.all([readItem('accountid'), readItem('cid')])
  void useStore().AC_loginOut({ accountid: accountid || stored, cid })
  forgetFormerUser()
  // Before the login page opens, which chooses the edition afresh.
  void removeItem('abroadVersion')
  await go('/slogin')
}
