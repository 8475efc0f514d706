/*
 * Draws the pictures of a guide to setting up a meter's WiFi, and exports them by file name. Small
 * helpers return SVG text for a meter, a phone and its form controls, each in coordinates of its
 * own. The entries of `wifiGuide` then move and scale these drawings with `at` and wrap them in
 * `svg` with a size and background. Everything is built when the module loads.
 */
import { accountQrCode } from './qrCodes.ts'
import { at, card, colour, lines, svg, text } from './draw.ts'

// How a meter joins a WiFi network: what the meter and the phone show.

const middle = 'text-anchor="middle"'
/**
 * Without a fill of `none`, SVG would fill the area that an open path encloses.
 */
const line = (path: string, stroke: string = colour.accent, width = 6) =>
  `<path d="${path}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

/**
 * The lamp with eight rays. The diagonal ones start 14 across and 14 down, about 20 from the
 * centre, so all rays begin at the same distance.
 */
const flash = (x: number, y: number) =>
  `<circle cx="${x}" cy="${y}" r="11" fill="${colour.green}"/>` +
  line(
    `M${x} ${y - 20}v-9M${x} ${y + 20}v9M${x - 20} ${y}h-9M${x + 20} ${y}h9` +
      `M${x - 14} ${y - 14}l-7 -7M${x + 14} ${y - 14}l7 -7M${x - 14} ${y + 14}l-7 7M${x + 14} ${y + 14}l7 7`,
    colour.green,
    5,
  )

/** 300 × 152 */
export const wifiMeter = (shown: string, flashing = false) =>
  `<rect x="3" y="3" width="294" height="146" rx="20" fill="${colour.white}" stroke="${colour.accent}" stroke-width="5"/>` +
  card(24, 22, 170, 108, 10, colour.tint) +
  text(109, 92, 44, colour.ink, shown, `${middle} font-weight="700"`) +
  (flashing ? flash(246, 46) : `<circle cx="246" cy="46" r="11" fill="${colour.faint}"/>`) +
  `<circle cx="246" cy="110" r="20" fill="${colour.accent}"/>`

/**
 * Centres the meter of 300 × 152 in 452 × 200, which leaves 76 at the sides and 24 above and
 * below.
 */
const meterCheck = (shown: string, flashing?: boolean) =>
  svg(452, 200, card(0, 0, 452, 200, 20, colour.pale) + at(76, 24, 1, wifiMeter(shown, flashing)))

/**
 * `y` is the baseline of the label, and the box ends 52 below it. Fields in a column must be
 * further apart than that, such as 104 and 188.
 */
const field = (y: number, label: string, value: string) =>
  text(24, y, 17, colour.grey, label) + card(24, y + 12, 192, 40, 8, colour.pale) + text(36, y + 39, 18, colour.ink, value)
/**
 * Spans 24 to 216 with its label at 120, the middle of a phone 240 wide. Other places must scale
 * or shift it to fit.
 */
const button = (y: number, label: string) =>
  card(24, y, 192, 46, 8, colour.accent) + text(120, y + 31, 20, colour.white, label, middle)
const password = '•••••••••'

/** 240 × 520 */
const phone = (title: string, content: string) =>
  `<rect x="2" y="2" width="236" height="516" rx="28" fill="${colour.white}" stroke="${colour.ink}" stroke-width="4"/>` +
  text(120, 44, 20, colour.ink, title, `${middle} font-weight="600"`) +
  line('M4 64h232', colour.tint, 2) +
  content

/**
 * The pale cards stand for content without detail. The accent card is a balloon over the QEP tab;
 * its tip starts one unit inside the card, so that no gap shows between them.
 */
const account = phone(
  '节能平台',
  card(24, 86, 130, 40, 10, colour.pale) +
    card(24, 138, 170, 40, 10, colour.pale) +
    card(24, 388, 110, 54, 10, colour.accent) +
    text(79, 422, 20, colour.white, 'WiFi配置', middle) +
    `<path d="M69 441h20l-10 12z" fill="${colour.accent}"/>` +
    line('M4 462h232M120 462v54', colour.tint, 2) +
    text(62, 497, 20, colour.accent, 'QEP', `${middle} font-weight="600"`) +
    text(178, 497, 20, colour.grey, '服务', middle),
)
const wifiSetUp = phone('WiFi配置', field(104, 'WiFi名称', 'Home') + field(188, 'WiFi密码', password) + button(280, '开始配置'))

/**
 * 280 wide from 85, so its centre is at 225, the middle of a picture 450 wide.
 */
const step = (y: number, label: string) =>
  card(85, y, 280, 76, 12, colour.accent) + text(225, y + 49, 30, colour.white, label, middle)
/**
 * An arrow 30 tall for the gap between two steps. A step at 34 ends at 110, the arrow runs from
 * 122 to 152, and the next step starts at 166.
 */
const next = (y: number) => line(`M225 ${y}v30m-12 -12l12 12l12 -12`, colour.sky)

/**
 * The keys are whole file names with their endings. In `image44.png`, the scale of 1.333 widens
 * the phone's 240 units to the 320 of the card behind the form.
 */
export const wifiGuide: Record<string, string> = {
  'metercheck1.png': meterCheck('12.50', true),
  'metercheck2.png': meterCheck('AP-on'),

  'image11.png': accountQrCode,
  'image22.png': svg(
    400,
    350,
    card(0, 0, 400, 350, 20, colour.pale) +
      at(50, 40, 1, wifiMeter('12.50', true)) +
      line('M296 176v62', colour.accent, 4) +
      text(296, 276, 26, colour.ink, '按住蓝色按钮', 'text-anchor="end"') +
      text(296, 312, 26, colour.ink, '松开后状态灯快闪', 'text-anchor="end"'),
  ),
  // The two guides show these pictures in opposite order. So each picture shows all steps, from the account to the password.
  'image33.jpeg': svg(
    550,
    600,
    card(0, 0, 550, 600, 20, colour.pale) +
      at(18, 40, 1, account) +
      at(292, 40, 1, wifiSetUp) +
      at(258, 282, 1.5, lines('forward', colour.accent, { weight: 2.4 })),
  ),
  'image44.png': svg(
    450,
    550,
    card(0, 0, 450, 550, 20, colour.pale) +
      step(34, 'QEP') +
      next(122) +
      step(166, 'WiFi配置') +
      next(254) +
      card(65, 300, 320, 216, 16) +
      at(
        65,
        300,
        1.333,
        text(24, 40, 17, colour.grey, 'WiFi密码') +
          card(24, 50, 192, 38, 8, colour.pale) +
          text(36, 76, 18, colour.ink, password) +
          button(102, '开始配置'),
      ),
  ),
  'image2.png': svg(
    350,
    350,
    card(0, 0, 350, 350, 20, colour.pale) +
      card(40, 16, 270, 318, 16) +
      at(
        55,
        16,
        1,
        field(34, 'WiFi名称', 'Home') +
          field(112, 'WiFi密码', password) +
          field(190, '电表序列号', '38020000046') +
          button(262, '设 置'),
      ),
  ),
}
