// Small pictures of the web system's pages. They show less than a computer does, as users read them on a phone.
import { at, card, colour, svg, text } from './draw.ts'
import { fittedText, frameParts, heightOf, anchorMiddle, type Part, divider, stack, textWidth } from './parts.ts'

/**
 * A ticked box differs only in its fill; the border has the accent colour in both cases.
 */
const box = (x: number, y: number, ticked: boolean) =>
  `<rect x="${x}" y="${y}" width="10" height="10" rx="2" fill="${ticked ? colour.accent : colour.white}" stroke="${colour.accent}"/>`

/** The first row is the head. `ticked` gives all others a checkbox, and ticks these. */
export const table = (rows: readonly (readonly string[])[], ticked?: readonly number[]): Part => ({
  height: rows.length * 21 + 4,
  // Shares the width among the columns by their longest text, so that the table fills it exactly.
  // With needs of 3 and 5, a width of 400 and no checkboxes, a unit is 50: the columns are 150 and
  // 250 wide and start at 0 and 150. There must be a head, and each row needs a cell for each of
  // its columns.
  draw: width => {
    // Room for the checkboxes. An empty list counts as given, so it reserves the room too.
    const start = ticked ? 20 : 0
    // The extra 1 leaves space for the padding and keeps a column of empty cells from shrinking to
    // nothing.
    const needs = rows[0]!.map((_, column) => 1 + Math.max(...rows.map(cells => textWidth(cells[column]!))))
    const unit = (width - start) / needs.reduce((sum, need) => sum + need)
    const left = needs.map((_, column) => start + unit * needs.slice(0, column).reduce((sum, need) => sum + need, 0))
    return (
      card(0, 0, width, 20, 4, colour.pale) +
      rows
        .map(
          (cells, row) =>
            (ticked && row ? box(5, row * 21 + 5, ticked.includes(row)) : '') +
            cells
              .map((cell, column) =>
                fittedText(
                  left[column]! + 6,
                  row * 21 + 14,
                  11,
                  unit * needs[column]! - 8,
                  row ? colour.ink : colour.deep,
                  cell,
                  row ? '' : 'font-weight="600"',
                ),
              )
              .join('') +
            divider(width, row * 21 + 20.5),
        )
        .join('')
    )
  },
})

/** The manual refers to the button `marked`, by default the last one. */
export const toolbar = (fields: readonly string[], buttons: readonly string[], marked = buttons.length - 1): Part => ({
  height: 30,
  // Ignores the width it is offered: a toolbar is as wide as its labels need.
  draw: () => {
    // The left edge of the next item. Each call of `place` moves it on, so the items must be
    // placed in the order in which they appear.
    let x = 0
    // The text is 11 high and has 7 units of padding on either side. A label with a `textWidth` of
    // 2 gets a width of 36, and the next item starts 42 further on.
    const place = (label: string, draw: (width: number) => string) => {
      const width = textWidth(label) * 11 + 14
      const drawn = at(x, 2, 1, draw(width))
      x += width + 6
      return drawn
    }
    // Fields come first. `marked` counts the buttons alone, so adding a field doesn't move the
    // mark.
    return [
      ...fields.map(label =>
        place(
          label,
          width =>
            `<rect x=".5" y=".5" width="${width - 1}" height="21" rx="4" fill="${colour.white}" stroke="${colour.faint}"/>` +
            text(7, 15, 11, colour.grey, label),
        ),
      ),
      ...buttons.map((label, index) =>
        place(
          label,
          width =>
            card(0, 0, width, 22, 4, index === marked ? colour.accent : colour.tint) +
            text(width / 2, 15, 11, index === marked ? colour.white : colour.ink, label, anchorMiddle),
        ),
      ),
    ].join('')
  },
})

export const paging = (sizes: readonly number[]): Part => ({
  height: 28,
  // A toolbar with one field for the page size and the first page marked. The width can be 0
  // because a toolbar doesn't use it.
  draw: () => toolbar([`每页：${sizes.join(' / ')}条`], ['1', '2', '3'], 0).draw(0),
})

/**
 * Sample values for both bar and line charts. The charts divide their width by 12, so there must
 * be twelve values, and they must stay well below 100 to leave room for the title.
 */
const heights = [30, 52, 41, 66, 58, 74, 47, 62, 35, 55, 70, 44]
const ground = (width: number, height = 100) => card(0, 0, width, height, 6, colour.pale)

export const barChart = (title: string): Part => ({
  height: 106,
  // The bars stand on the line at 96 and grow upwards: the value 30 starts at 66. At a width of
  // 360 each bar has a slot of 30, is 15 wide and starts 7.5 into the slot, which centres it.
  draw: width =>
    ground(width) +
    text(8, 15, 11, colour.ink, title) +
    heights
      .map((height, index) =>
        card((width / 12) * index + width / 48, 96 - height, width / 24, height, 2, index % 2 ? colour.sky : colour.accent),
      )
      .join(''),
})

export const lineChart = (title: string, high: number): Part => ({
  height: high + 6,
  // Takes the values as percent of `high` and turns them over, as y grows downwards: with `high`
  // 144, the value 30 is at 100.8. Each point is in the middle of its slot.
  draw: width =>
    ground(width, high) +
    text(8, 15, 11, colour.ink, title) +
    `<path d="M${heights.map((height, index) => `${(width / 12) * (index + 0.5)} ${high * (1 - height / 100)}`).join('L')}" fill="none" ` +
    `stroke="${colour.accent}" stroke-width="2.5" stroke-linejoin="round"/>`,
})

export const pieCharts = (titles: readonly string[]): Part => ({
  height: 86,
  // The wedge is the same third of the circle in each pie, as it isn't computed from data.
  draw: width =>
    titles
      .map((title, index) => {
        // The middle of each title's equal share: two titles in a width of 400 have their centres
        // at 100 and 300.
        const x = (width / titles.length) * (index + 0.5)
        return (
          `<circle cx="${x}" cy="34" r="30" fill="${colour.sky}"/>` +
          `<path d="M${x} 34V4a30 30 0 0 1 26 45z" fill="${colour.accent}"/>` +
          text(x, 80, 11, colour.ink, title, anchorMiddle)
        )
      })
      .join(''),
})

export const counts = (all: readonly (readonly [figure: string, label: string])[]): Part => ({
  height: 44,
  draw: width => {
    // The width of a tile after taking off the gaps of 8 between them. Four tiles in 380 are 89
    // wide and start at 0, 97, 194 and 291, so the last one ends at the right edge.
    const each = (width - 8 * (all.length - 1)) / all.length
    return all
      .map(([figure, label], index) =>
        at(
          (each + 8) * index,
          0,
          1,
          card(0, 0, each, 38, 6, colour.pale) +
            text(8, 25, 16, colour.deep, figure, 'font-weight="600"') +
            text(each - 8, 24, 11, colour.ink, label, 'text-anchor="end"'),
        ),
      )
      .join('')
  },
})

export const topBar: Part = {
  height: 32,
  // The name is placed from the left edge, and the menus and the user's icon from the right, so
  // the bar suits any width that holds both.
  draw: width =>
    card(0, 0, width, 32, 0, colour.accent) +
    text(12, 21, 13, colour.white, '电力', 'font-weight="600"') +
    text(width - 40, 21, 11, colour.white, '房东 ▾　中文 ▾', 'text-anchor="end"') +
    `<circle cx="${width - 20}" cy="16" r="9" fill="${colour.white}"/><circle cx="${width - 20}" cy="13" r="3.5" fill="${colour.accent}"/>` +
    `<path d="M${width - 26} 21a6 5 0 0 1 12 0z" fill="${colour.accent}"/>`,
}

const menu = ['首页', '电价维护', '售电账户', '历史数据', '售电统计']
/**
 * Keep this in step with `menu`: an item that is only here would compile, but nothing would be
 * highlighted.
 */
type MenuItem = '首页' | '电价维护' | '售电账户' | '历史数据' | '售电统计'

export const sideMenu = (activeItem?: MenuItem): Part => ({
  height: menu.length * 24,
  draw: width =>
    menu
      .map(
        (item, index) =>
          (item === activeItem ? card(0, index * 24, width, 24, 0, colour.sky) : '') +
          text(11, index * 24 + 16, 12, colour.ink, item, item === activeItem ? 'font-weight="600"' : ''),
      )
      .join(''),
})

/** Part of a page, enlarged to fill the figure. */
export function piece(width: number, height: number, parts: readonly Part[], grid = 400, margin = 10) {
  // `grid` is the number of units across the picture, so a smaller one enlarges the parts. 700 ×
  // 350 with a grid of 400 is 200 units tall, at 1.75 pixels a unit.
  const tall = (grid * height) / width
  // The clip path cuts off whatever is taller than the picture. The border is drawn last, outside
  // the clipped group, so that no part covers it.
  return svg(
    width,
    height,
    `<clipPath id="p"><rect width="${grid}" height="${tall}" rx="8"/></clipPath><g clip-path="url(#p)">` +
      card(0, 0, grid, tall, 0) +
      at(margin, margin, 1, stack(parts, grid - 2 * margin)) +
      `</g><rect x=".5" y=".5" width="${grid - 1}" height="${tall - 1}" rx="8" fill="none" stroke="${colour.faint}"/>`,
    `${grid} ${tall}`,
  )
}

/** `dialog` is in the lower right corner, where it doesn't hide the button that opened it. */
export function page(activeItem: MenuItem | undefined, parts: readonly Part[], height = 350, dialog?: readonly Part[]) {
  const [width, grid] = [700, 400]
  const tall = (grid * height) / width
  const content: Part = {
    height: tall,
    // Later shapes cover earlier ones: first the page, then the half-transparent layer over all of
    // it, then the dialog. The content is 308 wide, from 82 to 390, beside a menu of 72.
    draw: () =>
      topBar.draw(grid) +
      card(0, 32, 72, tall, 0, colour.pale) +
      at(0, 38, 1, sideMenu(activeItem).draw(72)) +
      at(82, 42, 1, stack(parts, grid - 92)) +
      (dialog
        ? card(0, 0, grid, tall, 0, 'rgb(0 0 0 / 40%)') +
          at(grid - 248, tall - heightOf(dialog) - 25, 1, frameParts(dialog).draw(240))
        : ''),
  }
  // `content` has its own distances from the edge, so the margin is 0. `piece` adds the clipping
  // and the border.
  return piece(width, height, [content], grid, 0)
}
