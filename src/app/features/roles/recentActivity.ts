import { clearItemsKeptUntil } from '@/app/storageHelper'

/** Forgets searches and opened meters: another user, or the same one in another role, may not have these meters. */
export const clearRecentActivity = () => clearItemsKeptUntil('roleChange')

/**
 * Before a new login, which opens on the dashboard. Also forgets that the previous user refused an update or had no phone number.
 */
export function resetForLogin() {
  clearItemsKeptUntil('login')
  clearRecentActivity()
}
