// Small pictures of a phone's screens, for a manual.
import { at, card, colour, lines, type Outline, svg, text } from './draw.ts'
import { fittedText, frameParts, heightOf, letterAt, anchorMiddle, type Part, stack } from './parts.ts'

interface Frame {
  /** At the end of the title bar. */
  sign?: Outline
  /** Mark the title and the sign. */
  letters?: readonly [title: string, sign: string]
  footer?: readonly Part[]
  tabBar?: readonly [labels: readonly string[], activeTab: number]
  dialog?: readonly Part[]
  toast?: string
}

const halfFigure = (chapter: string, parts: readonly Part[]): Part => {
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
      halves.map(([chapter, parts]) => halfFigure(chapter, parts)),
      212,
    ),
    '212 339',
  )

/** The fewer parts there are, the larger they are drawn. What doesn't fit is cut off at the lower edge, as on a phone. */
export function screen(width: number, height: number, title: string, parts: readonly Part[], frame: Frame = {}) {
  const { sign, letters = ['', ''], footer = [], tabBar: [tabLabels, activeTab] = [[], 0], dialog, toast } = frame
  const topSpace = title ? 54 : 0
  const bottomSpace = tabLabels.length ? 48 : 10
  const neededHeight = topSpace + heightOf(parts) + heightOf(footer) + bottomSpace
  // The screen is drawn on a grid of this size, and then scaled to `width` and `height`.
  const gridWidth = Math.min(320, Math.max(width < 400 ? 180 : 240, (neededHeight * width) / height))
  const gridHeight = (gridWidth * height) / width
  const innerWidth = gridWidth - 42
  const partGap = Math.min(10, Math.max(0, gridHeight - neededHeight) / parts.length)

  const drawTitleBar = () =>
    (title && card(0, 0, gridWidth, 42, 0, colour.accent)) +
    fittedText(gridWidth / 2, 27, 16, gridWidth - 80, colour.white, title, `${anchorMiddle} font-weight="600"`) +
    (sign ? at(gridWidth - 32, 10, 0.9, lines(sign, colour.white)) : '') +
    letters.map((letter, index) => letter && letterAt([gridWidth * 0.24, gridWidth - 42][index]!, 21, letter)).join('')

  const drawTab = (label: string, index: number) =>
    text(
      (gridWidth / tabLabels.length) * (index + 0.5),
      gridHeight - 15,
      Math.min(12, gridWidth / 18),
      index === activeTab ? colour.accent : colour.grey,
      label,
      `${anchorMiddle} font-weight="600"`,
    )
  const drawTabBar = () => card(0, gridHeight - 40, gridWidth, 40, 0, colour.pale) + tabLabels.map(drawTab).join('')

  const drawDialog = (dialogParts: readonly Part[]) =>
    card(0, 0, gridWidth, gridHeight, 0, 'rgb(0 0 0 / 45%)') +
    at(21, (gridHeight - heightOf(dialogParts) - 28) / 2, 1, frameParts(dialogParts).draw(innerWidth))

  const drawToast = (message: string) =>
    card(14, gridHeight * 0.3, gridWidth - 28, 40, 8, 'rgb(0 0 0 / 75%)') +
    fittedText(gridWidth / 2, gridHeight * 0.3 + 25, 14, gridWidth - 44, colour.white, message, anchorMiddle)

  // Two screens in one figure need different ids.
  const clipId = `screen${Math.round(gridWidth)}x${Math.round(gridHeight)}`
  return svg(
    width,
    height,
    `<clipPath id="${clipId}"><rect width="${gridWidth}" height="${gridHeight}" rx="16"/></clipPath><g clip-path="url(#${clipId})">` +
      card(0, 0, gridWidth, gridHeight, 0) +
      at(21, topSpace, 1, stack(parts, innerWidth, partGap)) +
      drawTitleBar() +
      at(21, gridHeight - bottomSpace - heightOf(footer), 1, stack(footer, innerWidth)) +
      (tabLabels.length ? drawTabBar() : '') +
      (dialog ? drawDialog(dialog) : '') +
      (toast ? drawToast(toast) : '') +
      `</g><rect x="1.5" y="1.5" width="${gridWidth - 3}" height="${gridHeight - 3}" rx="15" fill="none" stroke="${colour.ink}" ` +
      'stroke-width="3"/>',
    `${gridWidth} ${gridHeight}`,
  )
}
