import { emptyCardForm } from '@/app/features/cards/form'
import { go } from '@/app/router'
import { readItem, removeItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'

/** Ends the login and leads to the login page, whatever the service answers. Without an account: the one that logged in. */
export async function logOut(accountid?: string | null) {
  const [stored, cid] = await Promise.all([readItem('accountid'), readItem('cid')])
  void useStore().AC_loginOut({ accountid: accountid || stored, cid })
  // What was typed for a new card outlives its page, but not its user.
  Object.keys(emptyCardForm()).forEach(field => void removeItem(field))
  // Before the login page opens, which chooses the edition afresh.
  void removeItem('abroadVersion')
  await go('/slogin')
}
