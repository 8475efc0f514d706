import { HomeTab } from '@/app/resources'
import { removeItem, setItem } from '@/app/storageHelper'

const searchKeys = [
  'pickDataIndex',
  'searchValue',
  'searchType',
  'pickWaterDataIndex',
  'searchWaterValue',
  'searchWaterType',
] as const
const meterKeys = ['pointid', 'type', 'metername', 'hzmetertype'] as const

/** Forgets what was searched for and looked at: another user, or the same one in another role, may not have these meters. */
export const clearRecentActivity = () => [...searchKeys, ...meterKeys].forEach(key => void removeItem(key))

/** For a new login. It opens on the dashboard; the former user's refused update and missing phone number are forgotten. */
export function resetForLogin() {
  void setItem('homeindex', HomeTab.Dashboard)
  void setItem('show', 0)
  void removeItem('noPhone')
  clearRecentActivity()
}
