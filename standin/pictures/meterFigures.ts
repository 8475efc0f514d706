// The kinds of figures in the meters' guides. `meterGuides.ts` makes the figures of each guide from them.
import { card, colour, svg, text } from './draw.ts'

/** The segments of each character: a is at the top, b to f follow clockwise, g is in the middle. */
// prettier-ignore
const characterSegments: Record<string, string> = {
  0: 'abcdef', 1: 'bc', 2: 'abdeg', 3: 'abcdg', 4: 'bcfg', 5: 'acdfg', 6: 'acdefg', 7: 'abc', 8: 'abcdefg', 9: 'abcdfg',
  A: 'abcefg', b: 'cdefg', C: 'adef', d: 'bcdeg', E: 'adefg', F: 'aefg', H: 'bcefg', I: 'ef', i: 'c', L: 'def', n: 'ceg', o: 'cdeg',
  P: 'abefg', r: 'eg', S: 'acdfg', t: 'defg', u: 'cde', U: 'bcdef', y: 'bcdfg', '-': 'g', _: 'd',
}
/**
 * Strokes on a cell of 20 × 40. Each has one absolute start, and the rest is relative, so
 * `segments` can move a stroke sideways by changing the first number alone. A new path must keep
 * to this form.
 */
const segmentPaths: Record<string, string> = {
  a: 'M3 0h14',
  b: 'M20 3v14',
  c: 'M20 23v14',
  d: 'M3 40h14',
  e: 'M0 23v14',
  f: 'M0 3v14',
  g: 'M3 20h14',
}

/** A point takes up some width, or it would touch the digits beside it. */
const readingWidth = (reading: string) => [...reading].reduce((width, sign) => width + (sign === '.' ? 8 : 30), -10)

/** Draws a reading that ends at `right`. At a `scale` of 1, a digit is 20 × 40. */
function segments(right: number, top: number, scale: number, reading: string) {
  // Start of the next character in unscaled units. The steps of 30 and 8 must match
  // `readingWidth`, or readings would no longer end at `right`. For 126.50 the digits start at 0,
  // 30, 60, 98 and 128, and `left` ends at 158; less the last gap of 10, that is the 148 of
  // `readingWidth`.
  let left = 0
  let path = ''
  for (const sign of reading) {
    if (sign === '.') {
      // A line of almost no length, whose round ends make a dot. After a digit it sits halfway in
      // the gap: in 126.50 the 6 ends at 80, the 5 starts at 98, and the point is at 89.
      path += `M${left - 1} 40h.01`
      left += 8
    } else {
      // A character without segments, such as a space, draws nothing but still takes a digit's
      // width.
      for (const segment of characterSegments[sign] ?? '')
        path += segmentPaths[segment]!.replace(/M(\d+)/, (_, x) => `M${left + Number(x)}`)
      left += 30
    }
  }
  // `left` includes a gap after the last digit, so 10 is taken off before scaling. The digits thus
  // grow leftwards from `right`.
  return (
    `<g transform="translate(${right - (left - 10) * scale} ${top}) scale(${scale})">` +
    `<path d="${path}" fill="none" stroke="${colour.ink}" stroke-width="5" stroke-linecap="round"/></g>`
  )
}

/**
 * Fits a reading into a box and centres it both ways.
 */
export function centredReading(left: number, top: number, width: number, height: number, reading: string) {
  // The tighter side decides. In a box of 240 × 100, 126.50 could be scaled by 2.5 for the height
  // but by just 1.62 for the width, so 1.62 holds. The reading needs at least one digit:
  // `readingWidth` starts at -10, and an empty reading would make the scale negative.
  const scale = Math.min(height / 40, width / readingWidth(reading))
  // `segments` wants the right end, so half of the free width plus the whole reading is added to
  // `left`; the sum shortens to half of both widths.
  return segments(left + (width + readingWidth(reading) * scale) / 2, top + (height - 40 * scale) / 2, scale, reading)
}

/** `word` says what the reading is. */
export function display(reading: string, { unit = '', word = '', width = 300, height = 150 } = {}) {
  // Keeps 19 px for each letter of the unit: with kWh and a width of 300, the digits end at 213.
  const right = width - 30 - unit.length * 19
  // 82 px of the height go to the word above and the margins. At 300 × 150 with kWh, 126.50 could
  // be scaled by 1.7 for the height, but the 189 px of width allow about 1.28.
  const scale = Math.min((height - 82) / 40, (right - 24) / readingWidth(reading))
  // Half of the height that the digits leave free goes below them. The unit uses the same `bottom`
  // as its baseline, so it stays level with the digits at any scale.
  const bottom = height - 28 - (height - 82 - 40 * scale) / 2
  return svg(
    width,
    height,
    card(0, 0, width, height, 14, colour.ink) +
      card(10, 10, width - 20, height - 20, 8, colour.tint) +
      text(24, 40, 22, colour.ink, word) +
      segments(right, bottom - 40 * scale, scale, reading) +
      text(width - 24, bottom, 22, colour.ink, unit, 'text-anchor="end" font-weight="600"'),
  )
}

/** `terminals` says what is connected, from left to right. Neutral wires are blue, all others red. */
export function wiring(width: number, height: number, terminals: readonly string[], numbered = true) {
  // One step more than there are terminals leaves a full step at both ends: four terminals in 500
  // px stand at 100, 200, 300 and 400.
  const step = width / (terminals.length + 1)
  const top = height * 0.44
  // Sets the text and, with it, the circles. A circle is 1.6 × `size` wide, so at most about 62%
  // of a step, and neighbours stay apart however many terminals there are.
  const size = Math.min(28, step / 2.6)
  return svg(
    width,
    height,
    card(0, 0, width, height, 14, colour.pale) +
      `<rect x="${step / 2}" y="12" width="${width - step}" height="${top}" rx="10" fill="${colour.white}" stroke="${colour.accent}" ` +
      'stroke-width="4"/>' +
      terminals
        .map((label, index) => {
          const x = step * (index + 1)
          // One N or 零 anywhere in the label makes the wire blue, so a label for another wire must
          // not contain a capital N.
          const wire = /零|N/.test(label) ? colour.accent : colour.red
          return (
            `<path d="M${x} ${top}v${height - top - size * 2.2}" stroke="${wire}" stroke-width="5"/>` +
            `<circle cx="${x}" cy="${top - 12}" r="${size * 0.8}" fill="${colour.white}" stroke="${colour.ink}" stroke-width="3"/>` +
            (numbered
              ? text(x, top - 12 + size * 0.35, size, colour.ink, String(index + 1), 'text-anchor="middle" font-weight="600"')
              : '') +
            text(x, height - size * 0.7, size, colour.ink, label, 'text-anchor="middle"')
          )
        })
        .join(''),
  )
}

const line = (path: string, stroke: string = colour.ink, width = 4) =>
  `<path d="${path}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

/** A reading within a text. */
export const digits = (width: number, height: number, reading: string) =>
  svg(width, height, card(0, 0, width, height, 8, colour.tint) + centredReading(10, 10, width - 20, height - 20, reading))

/** Signs on displays and keys, on a grid of 70 × 50. */
const marks = {
  reverse: 'M56 25h-42m13 -13l-13 13l13 13',
  order: 'M49 17a16 16 0 1 0 2 14M50 7v11h-11',
  theft: 'M35 7l22 36h-44zM35 19v11M35 36h.01',
  open: 'M8 32h16l22 -18M46 32h16',
  power: 'M39 6l-15 21h10l-4 17l16 -22h-10z',
  quadrant: 'M35 6v38M12 25h46M35 25l14 -12',
  clear: 'M22 12h32v26h-32l-10 -13zM33 19l12 12M45 19l-12 12',
  enter: 'M54 12v14h-38m11 -11l-11 11l11 11',
}
export type Mark = keyof typeof marks

export const sign = (mark: Mark) => svg(70, 50, card(0, 0, 70, 50, 8, colour.tint) + line(marks[mark]))

/**
 * The mark's grid of 70 × 50 becomes 84 × 60 at this scale, which leaves 38 at the sides and 30
 * above and below.
 */
export const key = (mark: Mark) =>
  svg(
    160,
    120,
    `<rect x="4" y="4" width="152" height="112" rx="18" fill="${colour.white}" stroke="${colour.accent}" stroke-width="5"/>` +
      `<g transform="translate(38 30) scale(1.2)">${line(marks[mark])}</g>`,
  )

/** Everything that a display can show: `words` above the digits, and the unit. */
export function wholeDisplay(width: number, height: number, words: readonly string[], reading = '88888888') {
  // Each word gets an equal share of the width, whatever its length.
  const each = (width - 40) / words.length
  // Counts a character as wide as `size` and keeps 12 px between words, so the longest word sets
  // the size for all of them. With shares of 100 px and four characters, that is at most 22.
  const size = Math.min(26, height / 9, (each - 12) / Math.max(...words.map(({ length }) => length)))
  // The 130 px are 40 at the left and 90 at the right for the unit, which is why the digits below
  // end at `width` - 90.
  const scale = Math.min((height - 100) / 40, (width - 130) / readingWidth(reading))
  const bottom = height - 28 - (height - 100 - 40 * scale) / 2
  return svg(
    width,
    height,
    card(0, 0, width, height, 14, colour.ink) +
      card(10, 10, width - 20, height - 20, 8, colour.tint) +
      words
        .map((word, index) => text(20 + each * (index + 0.5), 24 + size, size, colour.ink, word, 'text-anchor="middle"'))
        .join('') +
      segments(width - 90, bottom - 40 * scale, scale, reading) +
      text(width - 24, bottom, 26, colour.ink, 'kWh', 'text-anchor="end" font-weight="600"'),
  )
}

/**
 * Draws a box seen from the front, its top and right side slanting back, with a word for each of
 * its three edges.
 */
export function dimensions(width: number, height: number, [along, up, deep]: readonly [string, string, string]) {
  const [left, top, right, bottom] = [width * 0.2, height * 0.28, width * 0.66, height * 0.78]
  // How far the back is shifted to the right and up. At 500 × 400 the front spans 100 to 330 and
  // the back ends at 400, so the slanted edges go 70 across and 56 up.
  const [x, y] = [width * 0.14, height * 0.14]
  const words = (at: number, down: number, word: string) =>
    text(at, down, 30, colour.ink, word, 'text-anchor="middle" font-weight="600"')
  // The order matters: the tinted area for top and side is closed by a diagonal across the front,
  // and the white front must then cover it. In the outline, z returns to the top left corner,
  // where the relative slanted edge has to start.
  return svg(
    width,
    height,
    card(0, 0, width, height, 14, colour.pale) +
      `<path d="M${left} ${top}l${x} ${-y}H${right + x}V${bottom - y}L${right} ${bottom}" fill="${colour.tint}"/>` +
      `<rect x="${left}" y="${top}" width="${right - left}" height="${bottom - top}" fill="${colour.white}"/>` +
      line(
        `M${left} ${top}H${right}V${bottom}H${left}zl${x} ${-y}H${right + x}V${bottom - y}L${right} ${bottom}M${right} ${top}l${x} ${-y}`,
        colour.accent,
      ) +
      words((left + right) / 2, bottom + 44, along) +
      words(left - 40, (top + bottom) / 2 + 10, up) +
      words(right + x / 2 + 40, bottom - y / 2 + 30, deep),
  )
}

export function displaySize(width: number, height: number, [along, up]: readonly [string, string]) {
  // The wide margins at the left and below hold the arrows and their words. The reading is set in
  // by 30 px on each side, so a height under 94 px would leave it no room.
  const [left, top, right, bottom] = [width * 0.16, height * 0.1, width * 0.94, height * 0.74]
  // Each head is drawn from its own end of the line, since the pieces after H and M are relative.
  // `upright` does the same for the vertical arrow.
  const arrows = `M${left} ${bottom + 24}H${right}m-10 -7l10 7l-10 7M${left + 10} ${bottom + 17}l-10 7l10 7`
  const upright = `M${left - 24} ${top}V${bottom}m-7 -10l7 10l7 -10M${left - 31} ${top + 10}l7 -10l7 10`
  return svg(
    width,
    height,
    card(0, 0, width, height, 14, colour.pale) +
      card(left, top, right - left, bottom - top, 10, colour.tint) +
      centredReading(left + 30, top + 30, right - left - 60, bottom - top - 60, '126.50') +
      line(arrows + upright, colour.ink, 2.5) +
      text((left + right) / 2, bottom + 58, 26, colour.ink, along, 'text-anchor="middle"') +
      text(left - 50, (top + bottom) / 2 + 9, 26, colour.ink, up, 'text-anchor="middle"'),
  )
}

/**
 * With `meter`, the meter hangs over the rail with an arrow pointing down; without it, the bare
 * rail shows two screws, at a quarter and at three quarters of the width.
 */
export function rail(width: number, height: number, meter: boolean) {
  // Top of the rail. Just this place follows the height: the meter always reaches from 70 above it
  // to 150 below, so the figure must be at least 259 px high to hold the meter whole.
  const y = height * 0.42
  const [left, right] = [width * 0.24, width * 0.76]
  return svg(
    width,
    height,
    card(0, 0, width, height, 14, colour.pale) +
      card(0, y, width, 70, 0, colour.faint) +
      line(`M0 ${y + 12}H${width}M0 ${y + 58}H${width}`, colour.grey, 3) +
      (meter
        ? `<rect x="${left}" y="${y - 70}" width="${right - left}" height="220" rx="12" fill="${colour.white}" stroke="${colour.accent}" ` +
          'stroke-width="5"/>' +
          card(left + 22, y - 46, right - left - 44, 60, 6, colour.tint) +
          line(`M${width / 2} ${y + 40}v74m-16 -16l16 16l16 -16`, colour.accent, 6)
        : [0.25, 0.75]
            .map(
              part =>
                `<circle cx="${width * part}" cy="${y + 35}" r="13" fill="${colour.white}"/>` +
                line(`M${width * part - 7} ${y + 35}h14m-7 -7v14`, colour.ink, 3),
            )
            .join('')),
  )
}

/** `parts` go from top to bottom, each with the letter that the guide uses for it. */
export function meterFront(
  width: number,
  height: number,
  parts: readonly (readonly [letter: string, part: 'display' | 'light' | 'button' | 'keys' | 'plate' | 'cover'])[],
) {
  const [left, right] = [width * 0.16, width * 0.74]
  // Relative heights, not px. A new kind of part needs an entry here and one in the table of
  // shapes below.
  const weights = { display: 3, light: 1.2, button: 1.6, keys: 4, plate: 1.6, cover: 2 }
  // Height for a weight of 1, after 25 px at the top and at the bottom. A display, light, button
  // and keys weigh 9.8 together, so at 540 px a step is 50 and the parts are 150, 60, 80 and 200
  // high.
  const step = (height - 50) / parts.reduce((sum, [, part]) => sum + weights[part], 0)
  const middle = (left + right) / 2
  // Moved on by each round of the map below, so every part starts where the one before it ended.
  // The callback therefore depends on running in the order of `parts`.
  let y = 25
  return svg(
    width,
    height,
    card(0, 0, width, height, 14, colour.pale) +
      `<rect x="${left - 18}" y="10" width="${right - left + 36}" height="${height - 20}" rx="16" fill="${colour.white}" stroke="${colour.accent}" stroke-width="5"/>` +
      parts
        .map(([letter, part]) => {
          const high = step * weights[part]
          const top = y
          y += high
          const centre = top + high / 2
          // Functions, so that only the shape of the current part is drawn.
          const shape = {
            display: () =>
              card(left, top + 4, right - left, high - 8, 8, colour.tint) +
              centredReading(left + 16, top + high * 0.24, right - left - 32, high * 0.52, '126.50'),
            light: () => `<circle cx="${middle}" cy="${centre}" r="${high * 0.28}" fill="${colour.red}"/>`,
            button: () => `<circle cx="${middle}" cy="${centre}" r="${high * 0.4}" fill="${colour.accent}"/>`,
            // Twelve keys in three columns and four rows, filled row by row: index 7 is the middle
            // key of the third row.
            keys: () =>
              Array.from({ length: 12 }, (_, index) =>
                card(
                  left + ((right - left) / 3) * (index % 3) + 8,
                  top + (high / 4) * Math.floor(index / 3) + 4,
                  (right - left) / 3 - 16,
                  high / 4 - 8,
                  6,
                  colour.sky,
                ),
              ).join(''),
            plate: () => line(`M${left} ${centre - 6}H${right}M${left} ${centre + 6}h${(right - left) * 0.6}`, colour.faint),
            cover: () => card(left, top + 6, right - left, high - 12, 6, colour.faint),
          }[part]()
          // An empty letter leaves out both the pointer and the text. The pointer starts at the
          // right edge of wide parts; for a light or button it starts half the part's height from
          // the middle, just outside the circle, whose radius is at most 0.4 of that height.
          return (
            shape +
            (letter &&
              line(
                `M${part === 'light' || part === 'button' ? middle + high * 0.5 : right} ${centre}H${width - 44}`,
                colour.ink,
                2,
              ) + text(width - 28, centre + 10, 30, colour.ink, letter, 'text-anchor="middle" font-weight="700"'))
          )
        })
        .join(''),
  )
}
