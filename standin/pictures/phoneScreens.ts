// Small pictures of a phone's screens, for a manual.
import { at, card, colour, lines, type Outline, svg, text } from './draw.ts'
import { fittedText, frameParts, heightOf, letterAt, anchorMiddle, type Part, stack } from './parts.ts'

interface Frame {
  /** At the end of the title bar. */
  sign?: Outline
  /** Mark the title and the sign. */
  letters?: readonly [title: string, sign: string]
  footer?: readonly Part[]
  tabBar?: readonly [labels: readonly string[], shown: number]
  dialog?: readonly Part[]
  toast?: string
}

const half = (chapter: string, parts: readonly Part[]): Part => {
  const height = heightOf(parts) + 40
  return {
    height: height + 8,
    draw: width =>
      card(0, 0, width, 40, 10, colour.accent) +
      card(0, 28, width, height - 38, 0) +
      text(10, 20, 13, colour.white, chapter, 'font-weight="600"') +
      at(10, 34, 1, stack(parts, width - 20)) +
      `<rect x="1" y="1" width="${width - 2}" height="${height - 2}" rx="10" fill="none" stroke="${colour.ink}" stroke-width="2"/>`,
  }
}

/** For a figure that two chapters show. In one of them, it is less than half as wide as the page: its letters must be large. */
export const twoScreens = (...halves: readonly (readonly [chapter: string, parts: readonly Part[]])[]) =>
  svg(
    500,
    800,
    stack(
      halves.map(([chapter, parts]) => half(chapter, parts)),
      212,
    ),
    '212 339',
  )

/** The fewer parts there are, the larger they are drawn. What doesn't fit is cut off at the lower edge, as on a phone. */
export function screen(width: number, height: number, title: string, parts: readonly Part[], frame: Frame = {}) {
  const { sign, letters = ['', ''], footer = [], tabBar: [labels, shown] = [[], 0], dialog, toast } = frame
  const top = title ? 54 : 0
  const end = labels.length ? 48 : 10
  const needed = top + heightOf(parts) + heightOf(footer) + end
  const grid = Math.min(320, Math.max(width < 400 ? 180 : 240, (needed * width) / height))
  const tall = (grid * height) / width
  const inner = grid - 42
  // Two screens in one figure need different ids.
  const clip = `screen${Math.round(grid)}x${Math.round(tall)}`
  return svg(
    width,
    height,
    `<clipPath id="${clip}"><rect width="${grid}" height="${tall}" rx="16"/></clipPath><g clip-path="url(#${clip})">` +
      card(0, 0, grid, tall, 0) +
      at(21, top, 1, stack(parts, inner, Math.min(10, Math.max(0, tall - needed) / parts.length))) +
      (title && card(0, 0, grid, 42, 0, colour.accent)) +
      fittedText(grid / 2, 27, 16, grid - 80, colour.white, title, `${anchorMiddle} font-weight="600"`) +
      (sign ? at(grid - 32, 10, 0.9, lines(sign, colour.white)) : '') +
      letters.map((letter, index) => letter && letterAt([grid * 0.24, grid - 42][index]!, 21, letter)).join('') +
      at(21, tall - end - heightOf(footer), 1, stack(footer, inner)) +
      (labels.length ? card(0, tall - 40, grid, 40, 0, colour.pale) : '') +
      labels
        .map((label, index) =>
          text(
            (grid / labels.length) * (index + 0.5),
            tall - 15,
            Math.min(12, grid / 18),
            index === shown ? colour.accent : colour.grey,
            label,
            `${anchorMiddle} font-weight="600"`,
          ),
        )
        .join('') +
      (dialog
        ? card(0, 0, grid, tall, 0, 'rgb(0 0 0 / 45%)') +
          at(21, (tall - heightOf(dialog) - 28) / 2, 1, frameParts(dialog).draw(inner))
        : '') +
      (toast
        ? card(14, tall * 0.3, grid - 28, 40, 8, 'rgb(0 0 0 / 75%)') +
          fittedText(grid / 2, tall * 0.3 + 25, 14, grid - 44, colour.white, toast, anchorMiddle)
        : '') +
      `</g><rect x="1.5" y="1.5" width="${grid - 3}" height="${tall - 3}" rx="15" fill="none" stroke="${colour.ink}" stroke-width="3"/>`,
    `${grid} ${tall}`,
  )
}
