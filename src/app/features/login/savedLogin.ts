// What the login page fills in from the last time: a login name or a phone number, and perhaps the password.
import type { AccountRecord } from '@/app/records/account'
import { readItem, removeItem, setItem } from '@/app/storageHelper'

/** For a password that was changed: the login page would fill in the old one, and the user lose one of his few tries. */
export const clearSavedPassword = () => void removeItem('password')

/**
 * The same after a reset, which needs no login: the remembered password of another account stays. After a reset by phone number alone
 * nobody can tell whose login name is remembered: then the password goes in any case.
 */
export async function clearSavedPasswordOf(account?: string, phone?: string) {
  if (account === phone || [account, phone].includes(await readItem('account'))) clearSavedPassword()
}

/** After the user has changed his data: the login page fills in the new name or number, whichever he logged in with. */
export async function updateSavedLogin(previous: AccountRecord, current: AccountRecord) {
  const name = await readItem('account')
  const loginField = (['accountid', 'phone'] as const).find(field => name && name === String(previous[field]))
  if (loginField && current[loginField]) void setItem('account', current[loginField])
}
