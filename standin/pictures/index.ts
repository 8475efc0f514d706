/*
 * Turns a request path into an SVG picture. The tables `pictures` and `figures` are filled once,
 * when the module loads, so their entries are finished strings; banners and bank logos are drawn
 * on request from the file name. `picture` picks the source by folder and then by a fixed order of
 * attempts, and gives undefined if none fits. `pictureNames` lists what the two tables hold.
 */
import { appManualFigures } from './appManualFigures.ts'
import { bankLogo } from './bankLogo.ts'
import { banner } from './banners.ts'
import { downloadQrCode } from './qrCodes.ts'
import { devices } from './devices.ts'
import { at, colour, lines, svg, text, type Outline } from './draw.ts'
import { meterGuides } from './meterGuides.ts'
import { monitoringPictures } from './monitoringPictures.ts'
import { appPicture } from './appPicture.ts'
import { webManualFigures } from './webManualFigures.ts'
import { wifiGuide } from './wifiGuide.ts'

/**
 * An undefined `fill` is fine: the default "none" in `lines` takes its place. That is why calls
 * can skip it to reach `size`.
 */
const icon = (name: Outline, stroke = colour.white, fill?: string, size = 50) =>
  svg(size, size, lines(name, stroke, { fill }), '24 24')

/** For things to look up. `actionDisc` is for things to do. */
const disc = (name: Outline, ground = colour.tint, stroke = colour.accent) =>
  svg(96, 96, `<circle cx="24" cy="24" r="24" fill="${ground}"/>` + at(10.5, 10.5, 1.125, lines(name, stroke)), '48 48')
const actionDisc = (name: Outline) => disc(name, colour.accent, colour.white)

/**
 * The outline is 24 × 3.5 = 84 units wide and starts at 78, which leaves 78 on the other side of
 * the 240.
 */
const outcome = (name: Outline, main: string, soft: string) =>
  svg(
    240,
    240,
    `<circle cx="120" cy="120" r="92" fill="${soft}"/><circle cx="120" cy="120" r="64" fill="${main}"/>` +
      at(78, 78, 3.5, lines(name, colour.white, { weight: 2.4 })) +
      [
        [24, 70, 7],
        [214, 58, 9],
        [220, 172, 6],
        [36, 190, 9],
      ]
        .map(([x, y, radius]) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${main}" opacity=".45"/>`)
        .join(''),
  )

const successPicture = outcome('check', colour.accent, colour.pale)

/**
 * Spread into the table as two entries: 'home' gives home.png in grey and homeActived.png in the
 * accent colour. The suffix is part of the key, so changing its spelling would change the path
 * that finds the picture.
 */
const tab = (name: string, outline: Outline) => ({
  [`${name}.png`]: icon(outline, colour.grey),
  [`${name}Actived.png`]: icon(outline, colour.accent, colour.tint),
})

/**
 * Keys are whole paths without a leading slash, folder included, as in laboratory/switch.png.
 * Where a spread and another entry share a key, the later one wins.
 */
const pictures: Record<string, string> = {
  // White, for the title bar
  'human_logo.png': icon('userSwitch'),
  'back_off.png': icon('back'),
  'search_nav.png': icon('search'),
  'alarm.png': icon('bell'),
  'clock.png': icon('clock'),
  'scan.png': icon('scan'),

  ...tab('home', 'home'),
  ...tab('meterlist', 'boltDial'),
  ...tab('water', 'drop'),
  ...tab('user', 'user'),
  ...devices,

  'threepoints.png': svg(50, 50, lines('dots', colour.grey, { weight: 3.4 }), '24 24'),
  'itsok.png': icon('check', colour.accent),
  'hook.png': svg(
    48,
    48,
    `<path d="M48 0v36a12 12 0 0 1 -12 12h-36z" fill="${colour.accent}"/>` +
      at(23, 23, 0.9, lines('check', colour.white, { weight: 3 })),
  ),
  'Recharge_ele.png': icon('bolt', colour.accent, colour.tint),
  'searchGreen.png': icon('search', colour.green, undefined, 40),
  'bin.png': icon('trash', colour.grey, undefined, 40),

  'energy_recharge.png': disc('bolt'),
  'room_recharge.png': disc('coin'),
  'energy_history.png': disc('history'),
  'room_history.png': disc('receipt'),
  'room-home.png': disc('home'),
  'room-rent.png': actionDisc('key'),
  'room-relet-new.png': actionDisc('calendarRepeat'),
  'room-checkout.png': actionDisc('exit'),
  'room-delay.png': actionDisc('calendarTime'),
  'room-protocol.png': actionDisc('scroll'),

  'success.png': successPicture,
  'cancellation_success.png': successPicture,
  'cancellation_fail.png': outcome('cross', colour.red, '#fdeeed'),

  'alipay_logo.png': svg(
    128,
    128,
    `<circle cx="64" cy="64" r="64" fill="${colour.accent}"/>` +
      text(64, 87, 64, colour.white, '支', 'text-anchor="middle" font-weight="600"'),
  ),
  'qep-android-download.png': downloadQrCode,
  ...wifiGuide,
  ...monitoringPictures,
  // The background of a tile. Its upper left part is free for a dark title.
  'run.png': svg(
    750,
    200,
    `<rect width="750" height="200" fill="${colour.tint}"/><circle cx="640" cy="150" r="150" fill="${colour.sky}"/>` +
      at(566, 44, 5.4, lines('building', colour.white, { weight: 1.4 })),
  ),

  'logo1234.png': svg(44, 34, at(5, 0, 1.42, lines('boltDial', colour.accent)), '44 34'),
  'go_back.png': icon('back', colour.ink),
  'laboratory/entrance_flask.png': icon('flask', colour.accent, colour.tint, 80),
  'laboratory/switch.png': icon('switch', colour.accent),
  'laboratory/background_blue.png': svg(
    640,
    220,
    `<rect width="640" height="220" rx="24" fill="${colour.accent}"/><circle cx="540" cy="190" r="150" fill="${colour.white}" opacity=".12"/>` +
      `<path d="M392 160l52 -40l44 22l56 -70l52 24" fill="none" stroke="${colour.white}" stroke-width="8" stroke-linecap="round" ` +
      'stroke-linejoin="round" opacity=".8"/>',
  ),
  'laboratory/advise.png': svg(
    750,
    400,
    `<rect width="750" height="400" fill="${colour.pale}"/><circle cx="650" cy="330" r="170" fill="${colour.tint}"/>` +
      at(580, 230, 5.6, lines('bulb', colour.white, { weight: 1.6 })),
  ),
}

/**
 * These keys lack the folder: `pictureNames` puts downloadcenter/ in front, and `picture` cuts it
 * off again. A name in two of the tables would take its figure from the later one.
 */
const figures: Record<string, string> = { ...meterGuides, ...appManualFigures, ...webManualFigures }

/** Without banners, bank logos and pictures that are part of the app. */
export const pictureNames = [...Object.keys(pictures), ...Object.keys(figures).map(name => `downloadcenter/${name}`)]

/** All pictures are SVG, whatever their names end in. */
export function picture(path: string): { type: string; body: string } | undefined {
  const name = path.replace(/^\//, '')
  // Without a slash lastIndexOf gives -1, so the slice starts at 0 and the file is the whole name.
  const file = name.slice(name.lastIndexOf('/') + 1)
  const [folder] = name.split('/')
  // Order matters, as each source is asked just when those before it gave null or undefined.
  // Banners and app pictures are found by file name in any folder but downloadcenter. Bank logos
  // need their folder, because `bankLogo` accepts any short name in capitals and would answer for
  // unrelated files.
  const body =
    folder === 'downloadcenter'
      ? figures[name.slice(folder.length + 1)]
      : (appPicture(file) ?? pictures[name] ?? banner(file) ?? (folder === 'bank_logo' ? bankLogo(file) : undefined))
  // Inherited keys such as "constructor" give a function instead of undefined, which passes
  // through the chain above. Only a string counts as a picture.
  return typeof body === 'string' ? { type: 'image/svg+xml', body } : undefined
}
