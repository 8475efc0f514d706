/*
 * Holds finished SVG strings for meters and rooms, keyed by file name. Small helpers draw a case,
 * a display, a bolt or radio waves in the shared accent colours, and `device` puts them on a
 * rounded ground. The table is computed once on loading and is merged into the picture table of
 * index.ts, so its keys must not clash with names there.
 */
import { colour, svg } from './draw.ts'

// Meters and rooms in lists. They are drawn on a grid of 48, to be clear even at 48 px.

const body = (x: number, y: number, width: number, height: number, radius = 6) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${colour.white}" ` +
  `stroke="${colour.accent}" stroke-width="2.5"/>`
const display = (x: number, y: number, width: number, height = 8) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="2" fill="${colour.sky}"/>`
/**
 * A piece of h.01 is practically without length, so its round ends make a dot as wide as `width`.
 * The keys and terminals of the meters below are drawn this way.
 */
const stroke = (path: string, width = 2.5) =>
  `<path d="${path}" fill="none" stroke="${colour.accent}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
const solid = (path: string) =>
  `<path d="${path}" fill="${colour.accent}" stroke="${colour.accent}" stroke-width="1.5" stroke-linejoin="round"/>`
const ground = `<rect width="48" height="48" rx="12" fill="${colour.pale}"/>`
/**
 * The last argument sets the grid apart from the size in px: one unit of the 48 becomes 2.5 px of
 * the 120.
 */
const device = (content: string) => svg(120, 120, ground + content, '48 48')

/**
 * `x` is the middle and `y` the top; the bolt is 7 wide and 13 high, so at 24, 24 it spans 20.5 to
 * 27.5 and ends at 37.
 */
const bolt = (x: number, y: number) => solid(`M${x + 1} ${y}l-4.5 7h3.5l-1 6l4.5 -7h-3.5z`)
/**
 * Both arcs bulge upwards above the point `x`, `y`, which stands for the sender: their ends lie 2
 * and 5 units higher.
 */
const waves = (x: number, y: number) => stroke(`M${x - 3} ${y - 2}a4 4 0 0 1 6 0M${x - 6} ${y - 5}a8.5 8.5 0 0 1 12 0`, 2)

export const devices: Record<string, string> = {
  // For all electricity meters, and for all water meters
  '1.png': device(body(12, 8, 24, 32) + display(17, 13, 14) + bolt(24, 24)),
  '2.png': device(
    `<path d="M5 20h6v8h-6zM37 20h6v8h-6z" fill="${colour.accent}" stroke="${colour.accent}" stroke-linejoin="round"/>` +
      `<circle cx="24" cy="24" r="14" fill="${colour.white}" stroke="${colour.accent}" stroke-width="2.5"/>` +
      solid('M24 16.5c3 3.6 5 6.4 5 9a5 5 0 0 1 -10 0c0 -2.6 2 -5.4 5 -9z'),
  ),
  // For rooms, by the kind of their meter
  'roomOn.png': device(
    `<path d="M10 23l14 -13l14 13v13a4 4 0 0 1 -4 4h-20a4 4 0 0 1 -4 -4z" fill="${colour.white}" stroke="${colour.accent}" ` +
      'stroke-width="2.5" stroke-linejoin="round"/>' +
      bolt(24, 20),
  ),
  'threephasekb.png': device(
    body(9, 8, 30, 32) + display(14, 13, 20) + [17, 24, 31].map(x => stroke(`M${x} 26.5h.01M${x} 33h.01`, 4)).join(''),
  ),
  'gprs2p4j.png': device(body(12, 17, 24, 24) + bolt(24, 22.5) + waves(24, 12)),
  'meter1.png': device(
    body(9, 19, 30, 21) + display(14, 24, 20) + stroke('M15 35.5h.01M20 35.5h.01', 3) + stroke('M32 19v-5') + waves(32, 12),
  ),
}
