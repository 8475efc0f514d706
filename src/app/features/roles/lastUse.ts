import { removeItem } from '@/app/storageHelper'

const search = ['pickDataIndex', 'searchValue', 'searchType', 'pickWaterDataIndex', 'searchWaterValue', 'searchWaterType']

/** A new login or another role begins with no search, no meter and no payment: what the last one looked for may not be there. */
export const forgetLastUse = () => [...search, 'pointid', 'type', 'metername', 'hzmetertype'].forEach(key => void removeItem(key))
