/*
 * Passes the pictures, symbols, codes and phase of this meter to `keypadMeterGuide`, which returns
 * the guide.
 */
import { pictureFolderSingle } from '@/app/features/documents/pictureFolders'
import { keypadMeterGuide, symbols } from './keypadMeters'

export default keypadMeterGuide({
  folder: pictureFolderSingle,
  firstPicture: 4,
  symbols: Object.values(symbols),
  codes: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 13, 31, 32, 33, 34, 97],
  phase: 'A相',
})
