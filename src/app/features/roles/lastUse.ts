import { removeItem, setItem } from '@/app/storageHelper'

const search = ['pickDataIndex', 'searchValue', 'searchType', 'pickWaterDataIndex', 'searchWaterValue', 'searchWaterType']

/** A new login or another role begins with no search, no meter and no payment: what the last one looked for may not be there. */
export const forgetLastUse = () => [...search, 'pointid', 'type', 'metername', 'hzmetertype'].forEach(key => void removeItem(key))

/** A new login opens on the dashboard, and neither a refused update nor a missing phone number is left from the last one. */
export function startAfresh() {
  void setItem('homeindex', 0)
  void setItem('show', 0)
  void removeItem('noPhone')
  forgetLastUse()
}
