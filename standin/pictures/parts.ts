// The parts of small pictures of screens. They are stacked one below the other.
import { downloadQrCode } from './qrCodes.ts'
import { at, card, colour, lines, type Outline, text } from './draw.ts'
import { centredReading } from './meterFigures.ts'

/**
 * `height` is known before any width is, so that containers can lay parts out first. `draw` works
 * from its own top left corner at 0,0, and whoever places the part moves it.
 */
export interface Part {
  height: number
  draw: (width: number) => string
}

export const anchorMiddle = 'text-anchor="middle"'
const anchorEnd = 'text-anchor="end"'
export const divider = (width: number, y: number) => `<path d="M0 ${y}h${width}" stroke="${colour.tint}"/>`

/** In units of the font size. Latin letters are about half as wide as Chinese ones. */
export const textWidth = (label: string) => [...label].reduce((sum, sign) => sum + (sign < '\u2e80' ? 0.57 : 1), 0)

/**
 * Shrinks a label to its room but never enlarges it. Four Chinese characters in a room of 40 get
 * size 10 instead of 14. An empty label divides by zero, which gives Infinity, so `size` stands.
 */
export const fittedText = (x: number, y: number, size: number, room: number, fill: string, label: string, more = '') =>
  text(x, y, Math.min(size, room / textWidth(label)), fill, label, more)

export const words = (content: string, { fill = colour.ink, size = 14, centred = false, bold = false } = {}): Part => ({
  height: size * 1.7,
  draw: width =>
    fittedText(
      centred ? width / 2 : 0,
      size * 1.25,
      size,
      width,
      fill,
      content,
      `${centred ? anchorMiddle : ''} ${bold ? 'font-weight="600"' : ''}`,
    ),
})

export const gap = (height: number): Part => ({ height, draw: () => '' })

/**
 * Label and value share one size, worked out from their joint width, and keep 5 units between
 * them. With a width of 138, eight Chinese characters and `220.4 V` measure 11.99, so 14 drops to
 * about 11.1.
 */
const pairOf = (width: number, y: number, size: number, label: string, value: string, start = 0) => {
  const fittedSize = Math.min(size, (width - start - 5) / textWidth(label + value))
  return text(start, y, fittedSize, colour.ink, label) + text(width, y, fittedSize, colour.grey, value, anchorEnd)
}

/** `dot` is the colour of a dot before the label. */
export const row = (label: string, value = '', dot = ''): Part => ({
  height: 36,
  // An empty `dot` is itself the result of `&&`, so nothing is added. The divider's stroke is one
  // unit thick around 35.5 and so fills the last unit of the height.
  draw: width =>
    (dot && `<circle cx="5" cy="18" r="5" fill="${dot}"/>`) +
    pairOf(width, 23, 14, label, value, dot ? 16 : 0) +
    divider(width, 35.5),
})

/** Smaller than a `row`, for cards. */
export const line = (label: string, value = ''): Part => ({
  height: 20,
  draw: width => pairOf(width, 15, 11, label, value),
})

export const field = (content: string, typed = false): Part => ({
  height: 44,
  draw: width => card(0, 3, width, 36, 6, colour.pale) + text(10, 26, 14, typed ? colour.ink : colour.grey, content),
})

export const button = (label: string): Part => ({
  height: 48,
  draw: width =>
    card(0, 5, width, 38, 8, colour.accent) + text(width / 2, 29, 15, colour.white, label, `${anchorMiddle} font-weight="600"`),
})

export const choice = (labels: readonly string[], chosen = 0): Part => ({
  height: 42,
  draw: width => {
    // There is one gap of 8 fewer than there are labels. Three labels in a width of 256 get 80
    // each and start at 0, 88 and 176, so the last ends exactly at the edge.
    const each = (width - 8 * (labels.length - 1)) / labels.length
    return labels
      .map((label, index) => {
        const x = index * (each + 8)
        const on = index === chosen
        return (
          `<rect x="${x + 0.5}" y="4.5" width="${each - 1}" height="32" rx="6" fill="${on ? colour.accent : colour.white}" ` +
          `stroke="${colour.accent}"/>` +
          fittedText(x + each / 2, 25, 13, each - 6, on ? colour.white : colour.ink, label, anchorMiddle)
        )
      })
      .join('')
  },
})

/**
 * The underline is drawn whatever `chosen` is, so it must be an index of `labels`; otherwise the
 * line lands beside the tabs.
 */
export const tabs = (labels: readonly string[], chosen = 0): Part => ({
  height: 38,
  draw: width => {
    const each = width / labels.length
    return (
      labels
        .map((label, index) =>
          fittedText(
            each * (index + 0.5),
            23,
            14,
            each - 6,
            index === chosen ? colour.accent : colour.grey,
            label,
            `${anchorMiddle} font-weight="600"`,
          ),
        )
        .join('') + card(each * chosen, 33, each, 2, 0, colour.accent)
    )
  },
})

export const checkbox = (label: string, on = true): Part => ({
  height: 30,
  draw: width =>
    `<rect x="1" y="7" width="16" height="16" rx="3" fill="${on ? colour.accent : colour.white}" stroke="${colour.accent}"/>` +
    (on ? at(2.5, 8.5, 0.55, lines('check', colour.white, { weight: 4 })) : '') +
    fittedText(24, 20, 13, width - 24, colour.ink, label),
})

/**
 * Value and label are fitted separately, so a long value shrinks without making its label smaller.
 */
export const tiles = (all: readonly (readonly [value: string, label: string])[]): Part => ({
  height: 56,
  draw: width => {
    const each = (width - 8 * (all.length - 1)) / all.length
    return all
      .map(([value, label], index) =>
        at(
          index * (each + 8),
          0,
          1,
          card(0, 2, each, 50, 8, colour.pale) +
            fittedText(8, 25, 18, each - 16, colour.deep, value, 'font-weight="600"') +
            fittedText(8, 43, 12, each - 12, colour.ink, label),
        ),
      )
      .join('')
  },
})

export const iconGrid = (all: readonly (readonly [sign: Outline, label: string])[]): Part => ({
  height: Math.ceil(all.length / 4) * 62,
  draw: width =>
    all
      .map(([sign, label], index) => {
        // Columns are always a quarter of the width, so a last line that isn't full stays at the
        // left. The fifth icon has index 4 and goes to column 0 of the second line, at y 62.
        const x = (width / 4) * ((index % 4) + 0.5)
        const y = Math.floor(index / 4) * 62
        return at(x - 13, y + 6, 1.1, lines(sign, colour.accent)) + text(x, y + 50, 12, colour.ink, label, anchorMiddle)
      })
      .join(''),
})

export const lineChart = (): Part => ({
  height: 110,
  // The heights of the curve are fixed; only its steps follow the width. At 180 each step is 20,
  // from x 10 to x 170, which leaves 10 free on both sides.
  draw: width =>
    card(0, 4, width, 100, 8, colour.pale) +
    [30, 54, 78].map(y => at(10, y, 1, divider(width - 20, 0))).join('') +
    `<path d="M10 88${[74, 78, 60, 62, 44, 48, 30, 22].map((y, index) => `L${10 + ((width - 20) * (index + 1)) / 8} ${y}`).join('')}" ` +
    `fill="none" stroke="${colour.accent}" stroke-width="3" stroke-linejoin="round"/>`,
})

export const keyboard: Part = {
  height: 124,
  // The background goes 20 beyond both sides and below the part's own height, to cover the margins
  // of a screen, whose clip path cuts off the rest.
  draw: width =>
    card(-20, 0, width + 40, 160, 0, colour.tint) +
    [10, 9, 7, 1]
      .flatMap((keys, line) => {
        // The top line of ten keys is 12 wider than the part on each side. At a width of 276 a key
        // takes 30, so that line starts at -12, the seven keys start at 33, and the single key
        // takes 180.
        const each = (width + 24) / 10
        const size = keys === 1 ? each * 6 : each
        return Array.from({ length: keys }, (_, key) =>
          card((width - size * keys) / 2 + size * key + 2, 8 + line * 29, size - 4, 23, 4),
        )
      })
      .join(''),
}

export const qrCode = (): Part => ({ height: 150, draw: width => at(width / 2 - 70, 4, 140 / 330, downloadQrCode) })

/** For cards on a page, and for dialogs over it. */
export const frameParts = (parts: readonly Part[]): Part => {
  // The 20 are the padding of 10 above and below the parts. The 8 added to the returned height are
  // free space under the frame, which the rectangle leaves out.
  const height = heightOf(parts) + 20
  return {
    height: height + 8,
    draw: width =>
      `<rect x=".5" y=".5" width="${width - 1}" height="${height - 1}" rx="10" fill="${colour.white}" stroke="${colour.sky}"/>` +
      at(10, 10, 1, stack(parts, width - 20)),
  }
}

export const letterAt = (x: number, y: number, letter: string) =>
  `<circle cx="${x}" cy="${y}" r="7.5" fill="${colour.red}"/>` +
  text(x, y + 4.5, 12, colour.white, letter, `${anchorMiddle} font-weight="700"`)

/** Adds the letters by which the manual refers to a part: one at its end, or several above it, at these shares of its width. */
export const markPart = (letters: string | Readonly<Record<string, number>>, part: Part): Part => ({
  height: part.height,
  // A single letter counts as share 1 and stands 10 beyond the right end, at half the height but
  // no lower than 32, so that it stays near the top of a tall part. Smaller shares put letters at
  // y -3, over the space above. The height doesn't change, so marking a part moves nothing below
  // it.
  draw: width =>
    part.draw(width) +
    Object.entries(typeof letters === 'string' ? { [letters]: 1 } : letters)
      .map(([letter, share]) => letterAt(width * share + 10, share < 1 ? -3 : Math.min(part.height / 2, 32), letter))
      .join(''),
})

export const reading = (shown: string): Part => ({
  height: 74,
  draw: width =>
    card(0, 2, width, 66, 8, colour.ink) +
    card(5, 7, width - 10, 56, 5, colour.tint) +
    centredReading(16, 17, width - 32, 36, shown),
})

/**
 * Gives 0 for no parts. It is a `const` declared below its users, so they may call it only once
 * the module has loaded.
 */
export const heightOf = (parts: readonly Part[]) => parts.reduce((sum, { height }) => sum + height, 0)

/**
 * `between` goes between parts and is not part of `heightOf`, so a caller who sets it must allow
 * for it. Heights of 36 and 20 with 10 between them give tops of 0 and 46.
 */
export function stack(parts: readonly Part[], width: number, between = 0) {
  let y = 0
  // `draw` is taken out of its part here and called alone, so it must not use `this`.
  return parts
    .map(({ height, draw }) => {
      const top = y
      y += height + between
      return at(0, top, 1, draw(width))
    })
    .join('')
}

/**
 * Needs at least one part, since the maximum of nothing is -Infinity. Two parts in a width of 210
 * get 100 each, the second at 110.
 */
export const columns = (...parts: readonly Part[]): Part => ({
  height: Math.max(...parts.map(({ height }) => height)),
  draw: width => {
    const each = (width - 10 * (parts.length - 1)) / parts.length
    return parts.map((part, index) => at((each + 10) * index, 0, 1, part.draw(each))).join('')
  },
})
