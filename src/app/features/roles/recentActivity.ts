import { clearItemsKeptUntil } from '@/app/storageHelper'

/** Forgets what was searched for and looked at: another user, or the same one in another role, may not have these meters. */
export const clearRecentActivity = () => clearItemsKeptUntil('roleChange')

/** For a new login. It opens on the dashboard; the former user's refused update and missing phone number are forgotten. */
export function resetForLogin() {
  clearItemsKeptUntil('login')
  clearRecentActivity()
}
