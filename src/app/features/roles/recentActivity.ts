import { clearItemsKeptUntil } from '@/app/storageHelper'

/** Forgets searches and opened meters: another user, or the same one in another role, may not have these meters. */
export const clearRecentActivity = () => clearItemsKeptUntil('roleChange')

/** For a new login, which opens on the dashboard. Also forgets the last user's refused update and missing phone number. */
export function resetForLogin() {
  clearItemsKeptUntil('login')
  clearRecentActivity()
}
