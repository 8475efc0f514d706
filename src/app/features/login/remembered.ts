// What the login page fills in from the last time: a login name or a phone number, and perhaps the password.
import type { AccountRecord } from '@/app/records/account'
import { readItem, removeItem, setItem } from '@/app/storageHelper'

/** It would fill in the old password, and a tap there costs one of a few tries. */
export const forgetPassword = () => void removeItem('password')

/** The user has changed his data: what he logged in with may be another name or number now. */
export async function renameLogin(before: AccountRecord, now: AccountRecord) {
  const name = await readItem('account')
  const known = (['accountid', 'phone'] as const).find(field => name && name === String(before[field]))
  if (known && now[known]) void setItem('account', now[known])
}
