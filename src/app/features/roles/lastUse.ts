import { removeItem } from '@/app/storageHelper'

const search = ['pickDataIndex', 'searchValue', 'searchType', 'pickWaterDataIndex', 'searchWaterValue', 'searchWaterType']

/** A new login or another role begins with no search and no meter: what the last one looked for may not be there. */
export const forgetLastUse = () => [...search, 'pointid', 'type', 'metername'].forEach(key => void removeItem(key))
