/*
 * Turns rows of hexadecimal numbers into pictures of QR codes, once for each exported code when
 * the module loads.
 */
import { colour, svg } from './draw.ts'

/** Each number is a row of 25 squares, whose bits say which ones are dark. */
function qrCode(rows: string) {
  // `toString(2)` drops leading zeros, so without the padding a row would slide to the left: 5
  // must become 22 zeros and then 101.
  const bits = rows
    .trim()
    .split(/\s+/)
    .map(row => parseInt(row, 16).toString(2).padStart(25, '0'))
  // The offset of 4 leaves the light margin that QR codes need: 4 + 25 + 4 gives the 33 of the
  // grid.
  const squares = bits.flatMap((row, y) => [...row].map((bit, x) => (bit === '1' ? `M${x + 4} ${y + 4}h1v1h-1z` : ''))).join('')
  return svg(
    330,
    330,
    `<rect width="33" height="33" fill="${colour.white}"/><path d="${squares}" fill="${colour.ink}" shape-rendering="crispEdges"/>`,
    '33 33',
  )
}

/** https://example.com/app */
export const downloadQrCode = qrCode(`
  1fc697f 1048f41 175345d 175be5d 175895d 1054641 1fd557f 0015500 17cc87c 000c8a2 18e2f2b 1db4761 1141ed7
  180c12a 10fb27b 172a7f1 10e6df4 001d718 1fc8157 105911a 1755ff7 17546df 175f20d 104a1b9 1fdf0ff
`)

/** https://example.com/wechat */
export const accountQrCode = qrCode(`
  1fc547f 105cd41 175645d 175595d 174095d 104e441 1fd557f 001a700 105c8ce 072dfbe 11dff2b 0936569 0ff3361
  1f09722 1151e7b 10200ed 1750df4 0016110 1fce951 1041710 1749ff4 17465c3 174da0d 104d7b1 1fd1149
`)
