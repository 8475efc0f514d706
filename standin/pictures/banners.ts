/*
 * Builds a banner of 750 × 337.5 from a file name such as bg1_zh.png. `banner` looks up three
 * texts by the whole name and a scene by its bg part, so both editions share one scene. The
 * helpers return SVG fragments in banner pixels, which are joined as strings; what comes later in
 * the string covers what comes before.
 */
import { at, card, colour, lines, svg, text } from './draw.ts'

// The home screen's three banners, each for the Chinese and for the international edition.

const bar = (x: number, y: number, width: number, fill = colour.tint, height = 10) => card(x, y, width, height, height / 2, fill)
const disc = (x: number, y: number, radius: number, fill: string) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`
/**
 * `x` and `y` are the top left corner. To centre an icon on a disc, take half its size off the
 * centre: on the disc at 678, 112, a bolt of 32 starts at 662, 96.
 */
const icon = (
  name: Parameters<typeof lines>[0],
  x: number,
  y: number,
  size: number,
  stroke: string = colour.accent,
  fill?: string,
) => at(x, y, size / 24, lines(name, stroke, { fill }))

/**
 * The eaves start 10 units left of `x`, and half of their thick stroke adds 7, so the house
 * reaches 17 × `scale` further left than `x`.
 */
const house = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    scale,
    `<path d="M0 70l80 -66l80 66v96h-160z" fill="${colour.white}"/>` +
      `<path d="M-10 74l90 -74l90 74" fill="none" stroke="${colour.accent}" stroke-width="14" stroke-linecap="round" stroke-linejoin="round"/>` +
      card(62, 104, 36, 62, 8, colour.accent) +
      card(20, 88, 28, 28, 6, colour.sky) +
      card(112, 88, 28, 28, 6, colour.sky),
  )

/**
 * Two windows to a floor: n = 5 is the right one in the third row. The 90 added to the floors lets
 * a block run below the banner's edge, where the wave hides its foot.
 */
const block = (x: number, y: number, floors: number, fill: string, window: string) =>
  card(x, y, 92, floors * 36 + 90, 12, fill) +
  Array.from({ length: floors * 2 }, (_, n) =>
    card(x + 18 + (n % 2) * 34, y + 20 + Math.floor(n / 2) * 36, 22, 20, 5, window),
  ).join('')

const scenes = {
  bg1:
    house(412, 104, 1.08) +
    card(610, 78, 110, 84) +
    icon('bolt', 620, 90, 30, colour.accent, colour.accent) +
    bar(656, 100, 48) +
    bar(626, 134, 78, colour.sky) +
    card(610, 180, 110, 84) +
    icon('drop', 620, 191, 30, colour.accent, colour.accent) +
    bar(656, 202, 48) +
    bar(626, 236, 78, colour.sky),
  bg2:
    card(496, 44, 150, 300, 26, colour.accent) +
    card(506, 54, 130, 280, 18) +
    disc(571, 116, 34, colour.pale) +
    icon('check', 549, 94, 44) +
    bar(531, 168, 80, colour.sky, 14) +
    bar(541, 194, 60) +
    card(524, 240, 94, 32, 16, colour.accent) +
    card(404, 108, 96, 120) +
    icon('scroll', 430, 122, 44) +
    bar(424, 182, 56) +
    bar(424, 202, 36) +
    disc(678, 112, 30, colour.white) +
    icon('bolt', 662, 96, 32, colour.accent, colour.accent) +
    disc(690, 200, 24, colour.white) +
    icon('drop', 677, 186, 26, colour.accent, colour.accent),
  bg3:
    block(412, 130, 4, colour.sky, colour.pale) +
    block(512, 66, 6, colour.white, colour.tint) +
    block(612, 110, 5, colour.accent, colour.sky) +
    disc(488, 92, 36, colour.white) +
    icon('key', 466, 70, 44),
}

/**
 * A new key needs a scene of the same bg number. The cast in `banner` hides a missing one, and the
 * word "undefined" would end up in the markup.
 */
const bannerTexts: Record<string, [string, string, string]> = {
  bg1_zh: ['用电用水', '一目了然', '电表、水表，随时查看'],
  bg2_zh: ['水电房租', '轻松缴纳', '一部手机就能办'],
  bg3_zh: ['好房东', '好房客', '房间、租约、账单，井井有条'],
  bg1_int: ['Power and water', 'at a glance', 'Every meter, any time'],
  bg2_int: ['Pay your bills', 'from your phone', 'Power, water and rent'],
  bg3_int: ['Renting', 'made simple', 'Rooms, leases, bills: all in order'],
}

export function banner(file: string): string | undefined {
  // The lookahead keeps ".png" out of the match, so the first item is bg1_zh, a key of the texts,
  // and the second is bg1, a key of the scenes.
  const [name, scene] = file.match(/^(bg\d)_(?:zh|int)(?=\.png$)/) ?? []
  const [first, second, small] = (name && bannerTexts[name]) || []
  if (!first) return
  const size = name!.endsWith('zh') ? 50 : 37
  return svg(
    750,
    337.5,
    `<rect width="750" height="337.5" fill="${colour.pale}"/>` +
      disc(560, 190, 210, colour.tint) +
      scenes[scene as keyof typeof scenes] +
      `<path d="M0 300q190 -34 400 -6t350 -4v48h-750z" fill="${colour.sky}"/>` +
      text(48, 124, size, colour.ink, first, 'font-weight="600"') +
      text(48, 124 + size * 1.3, size, colour.ink, second!, 'font-weight="600"') +
      text(48, 130 + size * 2.2, 23, colour.deep, small!),
  )
}
