// The figures of the meters' guides: a few kinds, drawn from what they have to show. Each guide names its own in a table.
import { card, colour, svg, text } from './draw.ts'

/** The segments (a at the top, then clockwise, g in the middle) that make up each sign. */
const signs: Record<string, string> = {
  ...{ 0: 'abcdef', 1: 'bc', 2: 'abdeg', 3: 'abcdg', 4: 'bcfg', 5: 'acdfg', 6: 'acdefg', 7: 'abc', 8: 'abcdefg', 9: 'abcdfg' },
  ...{ A: 'abcefg', b: 'cdefg', C: 'adef', d: 'bcdeg', E: 'adefg', F: 'aefg', H: 'bcefg', i: 'c', L: 'def', n: 'ceg', o: 'cdeg' },
  ...{ P: 'abefg', r: 'eg', S: 'acdfg', t: 'defg', u: 'cde', U: 'bcdef', y: 'bcdfg', '-': 'g', _: 'd' },
}
const strokes: Record<string, string> = {
  a: 'M3 0h14',
  b: 'M20 3v14',
  c: 'M20 23v14',
  d: 'M3 40h14',
  e: 'M0 23v14',
  f: 'M0 3v14',
  g: 'M3 20h14',
}

/** What a display reads, in its seven segments, ending at a place; a sign is 20 × 40 units of `scale`. */
export function segments(right: number, top: number, scale: number, reading: string) {
  let left = 0
  let path = ''
  for (const sign of reading) {
    if (sign === '.') path += `M${left - 5} 40h.01`
    else {
      for (const segment of signs[sign] ?? '') path += strokes[segment]!.replace(/M(\d+)/, (_, x) => `M${left + Number(x)}`)
      left += 30
    }
  }
  return (
    `<g transform="translate(${right - (left - 10) * scale} ${top}) scale(${scale})">` +
    `<path d="${path}" fill="none" stroke="${colour.ink}" stroke-width="5" stroke-linecap="round"/></g>`
  )
}

/** A meter's display, 300 × 150 unless told otherwise: what it reads, the unit beside it, and a word on what that is. */
export function display(reading: string, { unit = '', word = '', width = 300, height = 150 } = {}) {
  const right = width - 30 - unit.length * 19
  const scale = Math.min((height - 82) / 40, (right - 24) / (reading.replace('.', '').length * 30))
  return svg(
    width,
    height,
    card(0, 0, width, height, 14, colour.ink) +
      card(10, 10, width - 20, height - 20, 8, colour.tint) +
      text(24, 40, 22, colour.ink, word) +
      segments(right, height - 28 - 40 * scale, scale, reading) +
      text(width - 24, height - 28, 22, colour.ink, unit, 'text-anchor="end" font-weight="600"'),
  )
}

/** A meter over its terminals, from left to right: what is joined to each. Wires of the mains are red, neutral ones blue. */
export function wiring(width: number, height: number, terminals: readonly string[], numbered = true) {
  const step = width / (terminals.length + 1)
  const top = height * 0.44
  const size = Math.min(22, step / 4)
  return svg(
    width,
    height,
    card(0, 0, width, height, 14, colour.pale) +
      `<rect x="${step / 2}" y="12" width="${width - step}" height="${top}" rx="10" fill="${colour.white}" stroke="${colour.accent}" ` +
      'stroke-width="4"/>' +
      terminals
        .map((label, index) => {
          const x = step * (index + 1)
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

/** What can't be drawn from data: a frame of the figure's size that says what belongs in it. */
export const frame = (width: number, height: number, caption: string) =>
  svg(
    width,
    height,
    `<rect x="3" y="3" width="${width - 6}" height="${height - 6}" rx="14" fill="${colour.pale}" stroke="${colour.sky}" ` +
      'stroke-width="4" stroke-dasharray="14 10"/>' +
      text(
        width / 2,
        height / 2 + 10,
        Math.min(30, (width - 40) / caption.length),
        colour.ink,
        caption,
        'text-anchor="middle" font-weight="600"',
      ),
  )
