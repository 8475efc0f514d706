import { forgetPages } from '@/app/common/composables/asLeft'
import { removeItem } from '@/app/storageHelper'

const search = ['pickDataIndex', 'searchValue', 'searchType', 'pickWaterDataIndex', 'searchWaterValue', 'searchWaterType']

/** A new login or another role begins with no search and no meter, and finds no page as the last one left it. */
export function forgetLastUse() {
  forgetPages()
  for (const key of [...search, 'pointid', 'type', 'metername']) void removeItem(key)
}
