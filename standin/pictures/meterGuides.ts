/*
 * Builds a table that leads from an image path to the picture drawn for it. Pictures are listed in
 * the order of their image numbers, `numberFiles` turns such a list into path entries, and the
 * spreads in `meterGuides` merge them. The drawing is left to the helpers from `meterFigures.ts`,
 * while readings, terminals and rails are shared between folders. Everything is built when the
 * module loads, and a picture's place in its list decides which file it stands for.
 */
import {
  digits,
  display,
  displaySize,
  meterFront,
  key,
  type Mark,
  dimensions,
  rail,
  sign,
  wholeDisplay,
  wiring,
} from './meterFigures.ts'

/**
 * Numbers run on from `first` without gaps, so inserting a picture shifts all that follow it:
 * three pictures from 5 become image5, image6 and image7.
 */
const numberFiles = (folder: string, first: number, ending: string, pictures: readonly string[]) =>
  Object.fromEntries(pictures.map((picture, index) => [`${folder}/image${first + index}.${ending}`, picture]))

const displays = (readings: readonly (readonly [word: string, reading: string, unit?: string])[]) =>
  readings.map(([word, reading, unit]) => display(reading, { word, unit }))

const remainingReading = ['剩余电量', '126.50', 'kWh'] as const
/**
 * `as const` keeps the entries as tuples, so that `readings[0]` has the three strings that
 * `cellularFigures` asks for. These six and two more fill image4 to image11 there, just before the
 * wiring at image12.
 */
const readings = [
  ['总电量', '1380.42', 'kWh'],
  ['电压', '220.4', 'V'],
  ['电流', '3.62', 'A'],
  ['有功功率', '0.782', 'kW'],
  ['功率因数', '0.98'],
  ['序列号', '38020000'],
] as const

const onlineFront = (height: number) =>
  meterFront(400, height, [
    ['', 'display'],
    ['A', 'light'],
    ['B', 'light'],
    ['C', 'button'],
  ])
const terminals = ['火线进', '火线出', '零线N']
const mounting = [rail(220, 400, false), rail(300, 400, true)]
const outline = dimensions(600, 400, ['长', '高', '宽'])

/** `first` is what the meter shows by itself. */
const parameters = (first: string) => wholeDisplay(600, 200, [...new Set([first, '总电量', '电压', '电流', '功率', '序列号'])])

/** For meters with a SIM card. They show this reading by themselves. */
const cellularFigures = (folder: string, [word, reading, unit]: readonly [string, string, string]) => ({
  ...numberFiles(folder, 2, 'png', [display(reading, { word, unit, width: 450, height: 300 }), parameters(word)]),
  ...numberFiles(folder, 4, 'jpeg', displays([...readings, ['CCID', '89860012'], ['软件版本', '1.02']])),
  ...numberFiles(folder, 12, 'png', [wiring(450, 200, terminals)]),
  ...numberFiles(folder, 13, 'jpeg', [outline]),
  ...numberFiles(folder, 14, 'png', mounting),
})

const signs = (...marks: Mark[]) => marks.map(sign)
/**
 * Both keypad folders that use these put them first, so the signs begin two numbers later.
 */
const keys = [key('clear'), key('enter')]

/**
 * On equal paths the later spread would win, so the ranges within a folder must stay apart. In the
 * last list, the theft sign is image10, three codes are 11 to 13, four letters 14 to 17, the eight
 * characters of one code 18 to 25, three signs 26 to 28 and two amounts 29 and 30.
 */
export const meterGuides: Record<string, string> = {
  ...numberFiles('product', 5, 'jpeg', [onlineFront(350), onlineFront(280), onlineFront(250)]),
  'product/image1.jpeg': meterFront(450, 500, [
    ['A', 'display'],
    ['B', 'light'],
    ['C', 'light'],
    ['D', 'keys'],
    ['E', 'plate'],
    ['F', 'cover'],
  ]),

  ...numberFiles('wifi', 2, 'png', [displaySize(450, 300, ['长', '高']), parameters('剩余电量')]),
  ...numberFiles(
    'wifi',
    4,
    'jpeg',
    displays([remainingReading, ...readings, ['IP', '192.168.1'], ['热点', 'AP-on'], remainingReading]),
  ),
  ...numberFiles('wifi', 15, 'png', [wiring(450, 200, terminals)]),
  ...numberFiles('wifi', 16, 'jpeg', [outline]),
  ...numberFiles('wifi', 17, 'png', mounting),

  ...cellularFigures('nb', readings[0]),
  ...cellularFigures('gprs', remainingReading),

  ...numberFiles('keypad-single', 4, 'png', [...keys, ...signs('reverse', 'theft', 'open', 'power')]),
  ...numberFiles('keypad-direct', 2, 'png', [...keys, ...signs('reverse', 'theft', 'open', 'power', 'quadrant')]),

  ...numberFiles('keypad-ct', 3, 'png', [
    wholeDisplay(600, 250, ['剩余电量', '总电量', 'A', 'B', 'C', '功率', '相角']),
    ...signs('order', 'theft', 'open', 'power'),
  ]),
  ...numberFiles('keypad-ct', 8, 'jpeg', [
    wiring(700, 300, ['Ia进', 'Ua', 'Ia出', 'Ib进', 'Ub', 'Ib出', 'Ic进', 'Uc', 'Ic出', 'N']),
    dimensions(600, 400, ['宽', '长', '厚']),
  ]),
  ...numberFiles('keypad-ct', 10, 'png', [
    ...signs('theft'),
    ...['IA-1-L30', 'IA-1-L--', 'Ib-4-C15'].map(reading => digits(250, 60, reading)),
    ...['I', 'U', 'C', 'L'].map(reading => digits(70, 50, reading)),
    ...[...'IA-1-L30'].map(reading => digits(70, 50, reading)),
    ...signs('order', 'reverse', 'theft'),
    ...['12.50', '860.00'].map(reading => digits(200, 80, reading)),
  ]),
}
