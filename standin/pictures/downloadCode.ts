import { colour, svg } from './draw.ts'

/** The QR code of https://example.com/app: a row of dark and light squares to each number, as bits. */
const rows = `
  1fc697f 1048f41 175345d 175be5d 175895d 1054641 1fd557f 0015500 17cc87c 000c8a2 18e2f2b 1db4761 1141ed7
  180c12a 10fb27b 172a7f1 10e6df4 001d718 1fc8157 105911a 1755ff7 17546df 175f20d 104a1b9 1fdf0ff`
  .trim()
  .split(/\s+/)
  .map(row => parseInt(row, 16).toString(2).padStart(25, '0'))

const squares = rows.flatMap((row, y) => [...row].map((bit, x) => (bit === '1' ? `M${x + 4} ${y + 4}h1v1h-1z` : ''))).join('')

export const downloadCode = svg(
  330,
  330,
  `<rect width="33" height="33" fill="${colour.white}"/><path d="${squares}" fill="${colour.ink}" shape-rendering="crispEdges"/>`,
  '33 33',
)
