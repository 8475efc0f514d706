// Small pictures of a program's screens, for its manual: a title, and below it the parts that the manual tells of.
import { downloadCode } from './codes.ts'
import { at, card, colour, lines, svg, text, type Outline } from './draw.ts'
import { segments } from './figures.ts'

/** A part of a screen, as high as it needs to be; it fills the width that it is given. */
export interface Part {
  height: number
  draw: (width: number) => string
}

export const middle = 'text-anchor="middle"'
const end = 'text-anchor="end"'
export const rule = (width: number, y: number) => `<path d="M0 ${y}h${width}" stroke="${colour.tint}"/>`

/** A line of words. */
export const words = (content: string, { fill = colour.ink, size = 14, centred = false, bold = false } = {}): Part => ({
  height: size * 1.7,
  draw: width =>
    text(
      centred ? width / 2 : 0,
      size * 1.25,
      size,
      fill,
      content,
      `${centred ? middle : ''} ${bold ? 'font-weight="600"' : ''}`,
    ),
})

export const gap = (height: number): Part => ({ height, draw: () => '' })

/** A row of a form or a list: a label, and at its end what stands there. */
export const row = (label: string, value = '', { dot = '', note = '', red = false } = {}): Part => ({
  height: note ? 50 : 36,
  draw: width =>
    (dot && `<circle cx="5" cy="18" r="5" fill="${dot}"/>`) +
    text(dot ? 16 : 0, 23, 14, colour.ink, label) +
    text(width, 23, 14, red ? colour.red : colour.grey, value, end) +
    (note && text(dot ? 16 : 0, 41, 11, colour.grey, note)) +
    rule(width, note ? 49.5 : 35.5),
})

/** A field to type in: what it asks for, or what was typed. */
export const field = (content: string, typed = false): Part => ({
  height: 44,
  draw: width => card(0, 3, width, 36, 6, colour.pale) + text(10, 26, 14, typed ? colour.ink : colour.grey, content),
})

export const button = (label: string, { quiet = false, fill = colour.accent } = {}): Part => ({
  height: 48,
  draw: width =>
    card(0, 5, width, 38, 8, quiet ? colour.faint : fill) +
    text(width / 2, 29, 15, colour.white, label, `${middle} font-weight="600"`),
})

/** Of a text, in its own size: Latin letters are about half as wide as Chinese ones. */
const widthOf = (label: string) => [...label].reduce((sum, sign) => sum + (sign < '\u2e80' ? 0.6 : 1), 0)

/** Things to choose from, side by side; the chosen one is filled. */
export const choice = (labels: readonly string[], chosen = 0): Part => ({
  height: 42,
  draw: width => {
    const each = (width - 8 * (labels.length - 1)) / labels.length
    return labels
      .map((label, index) => {
        const x = index * (each + 8)
        const on = index === chosen
        return (
          `<rect x="${x + 0.5}" y="4.5" width="${each - 1}" height="32" rx="6" fill="${on ? colour.accent : colour.white}" ` +
          `stroke="${colour.accent}"/>` +
          text(x + each / 2, 25, Math.min(13, (each - 6) / widthOf(label)), on ? colour.white : colour.ink, label, middle)
        )
      })
      .join('')
  },
})

/** Tabs, the chosen one underlined. */
export const tabs = (labels: readonly string[], chosen = 0): Part => ({
  height: 38,
  draw: width => {
    const each = width / labels.length
    return (
      labels
        .map((label, index) =>
          text(
            each * (index + 0.5),
            23,
            14,
            index === chosen ? colour.accent : colour.grey,
            label,
            `${middle} font-weight="600"`,
          ),
        )
        .join('') + card(each * chosen, 33, each, 2, 0, colour.accent)
    )
  },
})

export const tick = (label: string, on = true): Part => ({
  height: 30,
  draw: () =>
    `<rect x="1" y="7" width="16" height="16" rx="3" fill="${on ? colour.accent : colour.white}" stroke="${colour.accent}"/>` +
    (on ? at(2.5, 8.5, 0.55, lines('check', colour.white, { weight: 4 })) : '') +
    text(26, 20, 13, colour.ink, label),
})

/** Figures with what they count, two to a line. */
export const tiles = (all: readonly (readonly [figure: string, label: string])[]): Part => ({
  height: Math.ceil(all.length / 2) * 66,
  draw: width =>
    all
      .map(([figure, label], index) => {
        const each = (width - 8) / 2
        return at(
          (index % 2) * (each + 8),
          Math.floor(index / 2) * 66,
          1,
          card(0, 2, each, 58, 8, colour.pale) +
            text(10, 27, 18, colour.deep, figure, 'font-weight="600"') +
            text(10, 48, 12, colour.ink, label),
        )
      })
      .join(''),
})

/** Signs with a word below each, four to a line. */
export const signs = (all: readonly (readonly [sign: Outline, label: string])[]): Part => ({
  height: Math.ceil(all.length / 4) * 62,
  draw: width =>
    all
      .map(([sign, label], index) => {
        const x = (width / 4) * ((index % 4) + 0.5)
        const y = Math.floor(index / 4) * 62
        return at(x - 13, y + 6, 1.1, lines(sign, colour.accent)) + text(x, y + 50, 12, colour.ink, label, middle)
      })
      .join(''),
})

/** A curve over time. */
export const curve = (): Part => ({
  height: 110,
  draw: width =>
    card(0, 4, width, 100, 8, colour.pale) +
    [30, 54, 78].map(y => at(10, y, 1, rule(width - 20, 0))).join('') +
    `<path d="M10 88${[74, 78, 60, 62, 44, 48, 30, 22].map((y, index) => `L${10 + ((width - 20) * (index + 1)) / 8} ${y}`).join('')}" ` +
    `fill="none" stroke="${colour.accent}" stroke-width="3" stroke-linejoin="round"/>`,
})

/** A code to scan. */
export const code = (): Part => ({ height: 150, draw: width => at(width / 2 - 70, 4, 140 / 330, downloadCode) })

/** Something framed, with parts of its own: a card on the page, or what lies over it. */
export const framed = (parts: readonly Part[], fill: string = colour.white): Part => {
  const height = heightOf(parts) + 20
  return {
    height: height + 8,
    draw: width =>
      `<rect x=".5" y=".5" width="${width - 1}" height="${height - 1}" rx="10" fill="${fill}" stroke="${colour.sky}"/>` +
      at(12, 10, 1, stacked(parts, width - 24)),
  }
}

const letterAt = (x: number, y: number, letter: string) =>
  `<circle cx="${x}" cy="${y}" r="8" fill="${colour.red}"/>` +
  text(x, y + 4.5, 12, colour.white, letter, `${middle} font-weight="700"`)

/** The letter by which the manual tells of a part: beside its end, or above what stands at another share of its width. */
export const marked = (letter: string, part: Part, share = 1): Part => ({
  height: part.height,
  draw: width => part.draw(width) + letterAt(width * share + 10, share < 1 ? 2 : 12, letter),
})

/** A meter's display, as the app draws it. */
export const reading = (shown: string, low = false): Part => ({
  height: 74,
  draw: width =>
    card(0, 2, width, 66, 8, colour.ink) +
    card(5, 7, width - 10, 56, 5, low ? '#f3cfcb' : colour.tint) +
    segments(width / 2 + (shown.length - 1) * 14, 17, 0.9, shown),
})

export const heightOf = (parts: readonly Part[]) => parts.reduce((sum, { height }) => sum + height, 0)

export function stacked(parts: readonly Part[], width: number) {
  let y = 0
  return parts
    .map(({ height, draw }) => {
      y += height
      return at(0, y - height, 1, draw(width))
    })
    .join('')
}

interface Frame {
  /** At the end of the title bar. */
  signs?: readonly Outline[]
  /** Mark the title and what stands at its end. */
  letters?: readonly [title: string, end: string]
  /** The tabs at the bottom, and which of them is shown. */
  bottom?: readonly [labels: readonly string[], shown: number]
  /** Lies over the page. */
  over?: readonly Part[]
  /** How wide the screen is in its own units: a small figure shows less, so that it can still be read. */
  grid?: number
}

/** Two screens of a figure that stands for both. */
export const both = (upper: string, lower: string) => {
  const [, width, height] = upper.match(/width="(\d+)" height="(\d+)"/)!
  return svg(Number(width), Number(height) * 2 + 20, upper + at(0, Number(height) + 20, 1, lower))
}

/** A screen of the figure's size. What doesn't fit is cut off at its lower edge, as on a phone. */
export function screen(
  width: number,
  height: number,
  title: string,
  parts: readonly Part[],
  { signs: ends = [], letters = ['', ''], bottom, over, grid = width < 400 ? 230 : 300 }: Frame = {},
) {
  const tall = (grid * height) / width
  const inner = grid - 40
  const [labels, shown] = bottom ?? [[], 0]
  return svg(
    width,
    height,
    `<clipPath id="s"><rect width="${grid}" height="${tall}" rx="16"/></clipPath><g clip-path="url(#s)">` +
      card(0, 0, grid, tall, 0) +
      at(20, 54, 1, stacked(parts, inner)) +
      card(0, 0, grid, 42, 0, colour.accent) +
      text(grid / 2, 27, 16, colour.white, title, `${middle} font-weight="600"`) +
      ends.map((sign, index) => at(grid - 32 * (ends.length - index), 10, 0.9, lines(sign, colour.white))).join('') +
      letters.map((letter, index) => letter && letterAt([grid * 0.3, grid - 44][index]!, 21, letter)).join('') +
      (bottom ? card(0, tall - 40, grid, 40, 0, colour.pale) : '') +
      labels
        .map((label, index) =>
          text(
            (grid / labels.length) * (index + 0.5),
            tall - 15,
            12,
            index === shown ? colour.accent : colour.grey,
            label,
            `${middle} font-weight="600"`,
          ),
        )
        .join('') +
      (over
        ? card(0, 0, grid, tall, 0, 'rgb(0 0 0 / 45%)') + at(20, (tall - heightOf(over) - 28) / 2, 1, framed(over).draw(inner))
        : '') +
      `</g><rect x="1.5" y="1.5" width="${grid - 3}" height="${tall - 3}" rx="15" fill="none" stroke="${colour.ink}" stroke-width="3"/>`,
    `${grid} ${tall}`,
  )
}
