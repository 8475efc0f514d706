/** One accent with its tints, and two greys. Other colours are only for states and for the logos of banks. */
export const colour = {
  accent: '#2b90d9',
  deep: '#1c6aa5',
  ink: '#23435c',
  sky: '#a9d3f2',
  tint: '#d3e8f8',
  pale: '#eaf4fc',
  grey: '#8b8687',
  faint: '#b8c0c8',
  white: '#ffffff',
  green: '#2da25f',
  red: '#e6675f',
}

/** `width` and `height` are px of a page 750 wide; `grid` is the size of the drawing, if it differs. */
export const svg = (width: number, height: number, content: string, grid = `${width} ${height}`) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${grid}">${content}</svg>`

/** On a grid of 24. From Tabler Icons (MIT, © Paweł Kuna), like the icon font, so that both look alike. */
const outlines = {
  back: 'M15 6l-6 6l6 6',
  bell: 'M10 5a2 2 0 1 1 4 0a7 7 0 0 1 4 6v3a4 4 0 0 0 2 3h-16a4 4 0 0 0 2 -3v-3a7 7 0 0 1 4 -6M9 17v1a3 3 0 0 0 6 0v-1',
  bolt: 'M13 3v7h6l-8 11v-7h-6l8 -11',
  boltDial: 'M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0M12 8l-2 4h4l-2 4',
  building: 'M3 21h18M9 8h1M9 12h1M9 16h1M14 8h1M14 12h1M14 16h1M5 21v-16a2 2 0 0 1 2 -2h10a2 2 0 0 1 2 2v16',
  bulb:
    'M3 12h1m8 -9v1m8 8h1m-15.4 -6.4l.7 .7m12.1 -.7l-.7 .7M9 16a5 5 0 1 1 6 0a3.5 3.5 0 0 0 -1 3a2 2 0 0 1 -4 0a3.5 3.5 0 0 0 -1 -3' +
    'M9.7 17h4.6',
  calendarRepeat:
    'M12.5 21h-6.5a2 2 0 0 1 -2 -2v-12a2 2 0 0 1 2 -2h12a2 2 0 0 1 2 2v3M16 3v4M8 3v4M4 11h12M20 14l2 2h-3M20 18l2 -2' +
    'M19 16a3 3 0 1 0 2 5.236',
  calendarTime:
    'M11.795 21h-6.795a2 2 0 0 1 -2 -2v-12a2 2 0 0 1 2 -2h12a2 2 0 0 1 2 2v4M14 18a4 4 0 1 0 8 0a4 4 0 1 0 -8 0M15 3v4M7 3v4' +
    'M3 11h16M18 16.496v1.504l1 1',
  check: 'M5 12l5 5l10 -10',
  clock: 'M3 12a9 9 0 1 0 18 0a9 9 0 0 0 -18 0M12 7v5l3 3',
  coin: 'M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0M9 13h6M9 8l3 4.5M15 8l-3 4.5v4.5',
  cross: 'M18 6l-12 12M6 6l12 12',
  dots: 'M5 12h.01M12 12h.01M19 12h.01',
  drop:
    'M7.502 19.423c2.602 2.105 6.395 2.105 8.996 0c2.602 -2.105 3.262 -5.708 1.566 -8.546l-4.89 -7.26c-.42 -.625 -1.287 -.803' +
    ' -1.936 -.397a1.376 1.376 0 0 0 -.41 .397l-4.893 7.26c-1.695 2.838 -1.035 6.441 1.567 8.546',
  exit: 'M13 12v.01M3 21h18M5 21v-16a2 2 0 0 1 2 -2h7.5m2.5 10.5v7.5M14 7h7m-3 -3l3 3l-3 3',
  flask: 'M9 3h6M10 9h4M10 3v6l-4 11a.7 .7 0 0 0 .5 1h11a.7 .7 0 0 0 .5 -1l-4 -11v-6',
  forward: 'M9 6l6 6l-6 6',
  history: 'M12 8v4l2 2M3.05 11a9 9 0 1 1 .5 4m-.5 5v-5h5',
  home: 'M5 12h-2l9 -9l9 9h-2M5 12v7a2 2 0 0 0 2 2h10a2 2 0 0 0 2 -2v-7M9 21v-6a2 2 0 0 1 2 -2h2a2 2 0 0 1 2 2v6',
  key:
    'M16.555 3.843l3.602 3.602a2.877 2.877 0 0 1 0 4.069l-2.643 2.643a2.877 2.877 0 0 1 -4.069 0l-.301 -.301l-6.558 6.558a2 2 0 0 1' +
    ' -1.239 .578l-.175 .008h-1.172a1 1 0 0 1 -.993 -.883l-.007 -.117v-1.172a2 2 0 0 1 .467 -1.284l.119 -.13l.414 -.414h2v-2h2v-2' +
    'l2.144 -2.144l-.301 -.301a2.877 2.877 0 0 1 0 -4.069l2.643 -2.643a2.877 2.877 0 0 1 4.069 0M15 9h.01',
  plus: 'M12 5v14M5 12h14',
  receipt: 'M5 21v-16a2 2 0 0 1 2 -2h10a2 2 0 0 1 2 2v16l-3 -2l-2 2l-2 -2l-2 2l-2 -2l-3 2M9 12h6M9 7l3 4.5M15 7l-3 4.5v4.5',
  scan: 'M5 12h14M3 7v-2a2 2 0 0 1 2 -2h2M3 17v2a2 2 0 0 0 2 2h2M17 3h2a2 2 0 0 1 2 2v2M17 21h2a2 2 0 0 0 2 -2v-2',
  scroll: 'M15 21h-9a3 3 0 0 1 -3 -3v-1h10v2a2 2 0 0 0 4 0v-14a2 2 0 1 1 2 2h-2m2 -4h-11a3 3 0 0 0 -3 3v11M9 7h4M9 11h4',
  search: 'M3 10a7 7 0 1 0 14 0a7 7 0 1 0 -14 0M21 21l-6 -6',
  switch: 'M16 3l4 4l-4 4M10 7h10M8 13l-4 4l4 4M4 17h9',
  trash: 'M4 7h16M10 11v6M14 11v6M5 7l1 12a2 2 0 0 0 2 2h8a2 2 0 0 0 2 -2l1 -12M9 7v-3a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v3',
  user: 'M8 7a4 4 0 1 0 8 0a4 4 0 0 0 -8 0M6 21v-2a4 4 0 0 1 4 -4h4a4 4 0 0 1 4 4v2',
  userSwitch: 'M6 7a4 4 0 1 0 8 0a4 4 0 0 0 -8 0M4 21v-2a4 4 0 0 1 4 -4h3M22 16h-7M20 14l2 2M15 20h7M15 20l2 2',
}
/**
 * Taken from the keys above, so a new outline can be used by name at once, and a misspelt name
 * fails the type check.
 */
export type Outline = keyof typeof outlines

/**
 * Gives a bare path in units of the 24 grid. The caller has to scale it, with `at` or with a '24
 * 24' viewBox, and the stroke grows along: a weight of 2 in a picture of 50 px is about 4.2 px
 * wide. A `fill` also closes open outlines with a straight edge, so it suits shapes such as the
 * bolt or the drop, not the check.
 */
export const lines = (name: Outline, stroke: string, { fill = 'none', weight = 2 } = {}) =>
  `<path d="${outlines[name]}" fill="${fill}" stroke="${stroke}" stroke-width="${weight}" stroke-linecap="round" ` +
  'stroke-linejoin="round"/>'

/**
 * The scale applies to the content first and the shift afterwards, so `x` and `y` stay in the
 * units of the surrounding drawing. To centre an outline in a square of 48 at scale 1.125, it
 * takes 27 units, which leaves 10.5 on each side. Stroke widths inside are scaled too.
 */
export const at = (x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`

/**
 * `y` is the baseline, not the top, and `x` is the left end unless `more` sets another
 * text-anchor. `more` goes into the tag as it stands and must not repeat an attribute already
 * given here, since XML allows each just once. Nothing wraps or shrinks: the caller must pick a
 * `size` at which the words fit.
 */
export const text = (x: number, y: number, size: number, fill: string, words: string, more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" ${more} ` +
  `font-family="PingFang SC, Noto Sans CJK SC, Microsoft YaHei, Roboto, Helvetica, sans-serif">${words}</text>`

/**
 * `radius` comes before `fill`, so a caller that wants a colour has to give a radius as well, 0
 * for square corners. With half the height as radius the ends become fully round, as in the bars
 * of the banners.
 */
export const card = (x: number, y: number, width: number, height: number, radius = 14, fill: string = colour.white) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`
