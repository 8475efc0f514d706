/*
 * Draws a bank's round logo as SVG from nothing but its file name. The name yields a code, and the
 * code a sign and a colour; the white variant swaps ground and ink. A name of another form gives
 * undefined, so that a caller can try other sources.
 */
import { colour, svg, text } from './draw.ts'

/** Banks with a well-known sign. All others show the first letters of their code. */
const signs: Record<string, string> = {
  ABC: '农',
  BOC: '中',
  CCB: '建',
  CEB: '光',
  CIB: '兴',
  CITIC: '信',
  CMB: '招',
  CMBC: '民',
  COMM: '交',
  CZBANK: '浙',
  GDB: '广',
  HXBANK: '华',
  HZCB: '杭',
  ICBC: '工',
  PSBC: '邮',
  SHBANK: '沪',
  SPABANK: '平',
  SPDB: '浦',
}

/** Some white logos use other codes. */
const whiteNames: Record<string, string> = { ABOC: 'ABC', BC: 'BOC', CBC: 'CCB', BOCOM: 'COMM', HZ: 'HZCB' }

const colours = ['#c8504b', '#2f7fc1', '#2f8f7a', '#b9772b', '#5a6fb5', '#8a5a9e', '#3f8f4f', '#a8506e']

export function bankLogo(file: string): string | undefined {
  const white = file.match(/^Bank_([A-Z]+)_white(@2x)?\.png$/)?.[1]
  const code = white ? (whiteNames[white] ?? white) : file.match(/^([A-Z0-9]{2,9})\.png$/)?.[1]
  if (!code) return

  // As 9 leaves 1 when divided by the 8 colours, just the sum of the character codes counts: ICBC
  // gives 273, so index 1. Another number of colours would shift banks to other ones.
  const own = colours[[...code].reduce((sum, letter) => sum * 9 + letter.charCodeAt(0), 0) % colours.length]!
  const sign = signs[code] ?? code.slice(0, 2)
  const [ground, ink] = white ? [colour.white, own] : [own, colour.white]
  return svg(
    96,
    96,
    `<circle cx="48" cy="48" r="${white ? 46 : 48}" fill="${ground}" ${white ? `stroke="${own}" stroke-width="3"` : ''}/>` +
      text(48, sign.length > 1 ? 61 : 65, sign.length > 1 ? 37 : 48, ink, sign, 'text-anchor="middle" font-weight="600"'),
  )
}
