// What the login page fills in: the last login name or phone number, and perhaps the password.
import type { AccountRecord } from '@/app/records/account'
import { readItem, removeItem, setItem } from '@/app/storageHelper'

/** After a change of password, the login page would fill in the old one, and the user would lose one of few tries. */
export const clearSavedPassword = () => void removeItem('password')

/** Keeps another account's password, except after a reset by phone number alone: then the account isn't known. */
export async function clearSavedPasswordOf(account?: string, phone?: string) {
  if (account === phone || [account, phone].includes(await readItem('account'))) clearSavedPassword()
}

/** Makes the login page fill in the new login name or phone number, whichever the user logs in with. */
export async function updateSavedLogin(previous: AccountRecord, current: AccountRecord) {
  const name = await readItem('account')
  const loginField = (['accountid', 'phone'] as const).find(field => name && name === String(previous[field]))
  if (loginField && current[loginField]) void setItem('account', current[loginField])
}
