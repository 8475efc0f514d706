/*
 * Calls the shared `keypadMeterGuide` without a `phase` and adds the quadrant display to the
 * shared symbols.
 */
import { pictureFolderDirect } from '@/app/features/documents/pictureFolders'
import { keypadMeterGuide, symbols } from './keypadMeters'

export default keypadMeterGuide({
  folder: pictureFolderDirect,
  firstPicture: 2,
  symbols: [...Object.values(symbols), '象限指示'],
  codes: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 13, 31, 32, 33, 51, 52, 53, 71, 72, 73, 91, 97],
})
