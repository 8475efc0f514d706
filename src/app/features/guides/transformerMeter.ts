// The guide to the three-phase keypad meter behind current transformers. Always in Chinese.
import type { Block, TableCell, RichText } from '@/app/common/components/documentBlocks'
import { pictureFolderCt, pictureFolderProduct } from '@/app/features/documents/pictureFolders'
import {
  acceptedText,
  alarms,
  answerTable,
  toTwoColumns,
  keyingInText,
  acceptedPages,
  queryingText,
  symbols,
} from './keypadMeters'
import {
  clearTheftText,
  lights,
  materials,
  maxEventCount,
  seeCodeListText,
  settingTexts,
  shortCodes,
  tamperReactions,
  tamperStates,
  tokenErrors,
  tokenSuccesses,
  transformerDimensionsText,
  transformerRatings,
  transformerTerminals,
} from './manufacturerData'
import { figure, pictureMaker, warning, wiringAlt } from './guideSections'

/**
 * All pictures here come from this folder, except the front view in section 3, which has its own
 * maker for the product folder.
 */
const picture = pictureMaker(pictureFolderCt)
/**
 * Takes the bare file number, so that tables can count through consecutive files.
 */
const symbolPicture = (file: number, meaning: string) => picture(`image${file}.png`, 70, 50, meaning)
const readingPicture = (file: number, alt: string) => picture(`image${file}.png`, 250, 60, alt)

/**
 * Returns one block for the whole list, so it goes into the guide without being spread.
 */
const bullets = (lines: readonly string[]): Block => ({ marked: lines.map(line => ['•', line]) })

/** Short codes that share a line of the table: the first, the last, and what they show. */
const codeRanges = [
  [14, 20, '保留'],
  [22, 30, 'A相反向有功、无功和视在功率'],
  [42, 50, 'B相反向有功、无功和视在功率'],
] as const

/**
 * Makes the table rows for the codes from `first` to `last`, both included. A code is its position
 * in `shortCodes`, so inserting an entry there moves all later codes. `flatMap` lets a code yield
 * no row, which is how a range shrinks to a single line.
 */
const codesFrom = (first: number, last: number): [string, RichText][] =>
  shortCodes.slice(first, last + 1).flatMap((meaning, index): [string, RichText][] => {
    // The index starts at 0 in each slice: in `codesFrom(61, 99)`, index 2 stands for code 63.
    const code = first + index
    const run = codeRanges.find(([from, to]) => code >= from && code <= to)
    // Only the first code of a range makes a row: 14 gives "14-20", while 15 to 20 give nothing. A
    // slice that started inside a range would therefore lose the line for the rest of it.
    if (run) return code === run[0] ? [[`${run[0]}-${run[1]}`, run[2]]] : []
    // Code 8 shows the tamper state, so its symbol stands before the meaning.
    return [[String(code), code === 8 ? [symbolPicture(10, ''), ` ${meaning}`] : meaning]]
  })

/** The meaning of the eight places that show a phase angle. */
const angleTable: Block = {
  table: [
    ['被测量', '相别', { text: '象限', colspan: 2 }, { text: '超前或滞后', colspan: 2 }, { text: '相角', colspan: 2 }],
    ['1', '2', '3', '4', '5', '6', '7', '8'],
    [
      [symbolPicture(14, ''), ' 电流\n', symbolPicture(15, ''), ' 电压'],
      'A、B、C相',
      '',
      '象限号',
      '',
      [symbolPicture(16, ''), ' 超前\n', symbolPicture(17, ''), ' 滞后'],
      '十位',
      '个位',
    ],
    [18, 19, 20, 21, 22, 23, 24, 25].map((file, place): TableCell => [symbolPicture(file, `第${place + 1}位`)]),
  ],
  columns: [3, 2, 1, 2, 1, 3, 2, 2],
  headRows: 1,
  minWidth: 1000,
}

/** For each of the `tamperReactions`, the files of the symbols that the display shows. */
const tamperSymbols = [[26], [26], [27, 28], [28], [28], [28]]

/**
 * Every row has to fill seven columns. With six reactions, the first row brings a cell that spans
 * five rows, the next four rows leave that column out, and the last row puts "-" there.
 * `tamperSymbols` is matched by index and needs an entry for each reaction: without one, `map`
 * would throw as soon as the module loads.
 */
const tamperTable: Block = {
  table: [
    ['序号', '窃电类型', '电表反应', { text: '显示屏', colspan: 2 }, '黄色指示灯', '清除方法'],
    ...tamperReactions.map(([kind, reaction, light, remedy], index, { length }): TableCell[] => [
      // One cell beside all kinds but the last, which is a fault of the meter itself.
      ...(index ? [] : [{ text: `1、2、3、8、9\n${seeCodeListText}`, rowspan: length - 1 }]),
      ...(index === length - 1 ? ['-'] : []),
      kind,
      reaction,
      '',
      tamperSymbols[index]!.map(file => symbolPicture(file, '')),
      light,
      remedy,
    ]),
  ],
  columns: [5, 4, 4, 1, 3, 3, 5],
  headRows: 1,
  minWidth: 1100,
}

/**
 * Picture files are numbered in the order of the guide, and several tables calculate the number
 * from an index: the four symbols in 4.2 use files 4 to 7, and `acceptedPages` starts at file 29
 * with its second entry. The code table is split after 60 because the ranges shrink codes 0 to 60
 * to 39 rows, as many as 61 to 99 give. The texts refer to 7.1 and 7.2 by number, so change them
 * along with the headings.
 */
const transformerMeter: readonly Block[] = [
  { heading: '1. 产品介绍' },
  '这是一种三相预付费电能表，用键盘充值，不用联网。',
  '电流经电流互感器接入，适合用电很大的场所。',
  '参数与电表铭牌不同时，以铭牌为准。',

  { heading: '2. 特点和技术参数' },
  { heading: '2.1 特点', level: 2 },
  bullets([
    '计量三相有功电量。',
    '电流经互感器接入，电表本身不通过大电流。',
    '用20位token充值，没有网络也能充值。',
    '剩余电量低于报警电量时，蜂鸣器提醒。',
    '接上由电表控制的断路器后，电量用完时自动断电。',
    '用短代码查询电压、电流、功率等数据。',
    '显示每相的相角和谐波。',
    '发现接线错误和窃电，并记录下来。',
    '停电后，电量和记录不会丢失。',
  ]),
  { heading: '2.2 技术参数', level: 2 },
  { values: transformerRatings, labelWidth: 250 },

  { heading: '3. 产品说明' },
  figure(pictureMaker(pictureFolderProduct)('image1.jpeg', 450, 500, '电表正面，标有A到F')),
  {
    values: [
      ['A', '液晶屏'],
      ['B', lights.pulse],
      ['C', lights.yellow],
      ['D', '键盘'],
      ['E', '铭牌'],
      ['F', '端子盖，带铅封'],
    ],
    labelWidth: 100,
  },
  { heading: '3.1 外壳材料', level: 2 },
  {
    values: [materials.cover, materials.base, materials.window, materials.keys, materials.terminalBlock, materials.terminals],
    labelWidth: 120,
  },

  { heading: '4. 显示' },
  { heading: '4.1 液晶屏内容', level: 2 },
  figure(picture('image3.png', 600, 250, '液晶屏的全部内容')),
  { heading: '4.2 液晶屏符号', level: 2 },
  {
    table: [
      ['符号', '说明'],
      ['←', symbols.reverse],
      ...[
        '相序错误。请电工检查接线。',
        '窃电状态。清除方法见7.1。',
        '继电器断开。接了断路器时，供电已经断开。',
        symbols.power,
      ].map((meaning, index): TableCell[] => [[symbolPicture(index + 4, '')], meaning]),
    ],
    columns: [1, 3],
    headRows: 1,
  },

  { heading: '5. 接线图' },
  warning('只能由持证电工断电后接线。通电时，电流互感器的二次侧绝不能断开，否则会产生危险的高电压。'),
  figure(picture('image8.jpeg', 700, 300, wiringAlt(transformerTerminals))),

  { heading: '6. 外形尺寸' },
  figure(picture('image9.jpeg', 600, 400, '外形尺寸图')),
  { text: transformerDimensionsText, align: 'center' },

  { heading: '7. 软件' },
  { heading: '7.1 短代码设置', level: 2 },
  {
    marked: [
      ['a', alarms.energy],
      ['b', alarms.buzzer],
      ['c', `清除窃电状态：${clearTheftText}`],
      ['d', `电压报警上限：电压高于它时，电表报警。${settingTexts.voltage}`],
      ['e', `电压报警下限：电压低于它时，电表报警。${settingTexts.voltage}`],
    ],
  },
  { heading: '7.1.1 短代码查询', level: 3 },
  queryingText,
  {
    table: [['代码', '说明', '代码', '说明'], ...toTwoColumns(codesFrom(0, 60), codesFrom(61, 99))],
    columns: [9, 20, 9, 20],
    headRows: 1,
  },
  {
    marked: [['谐波显示：', ['A', 'B', 'C'].map(phase => `标有${phase}的画面：${phase}相的谐波。`).join('\n')]],
  },
  '电能质量显示：一屏八位，告诉您某一相的电流或电压在哪个象限，超前还是滞后，相角是多少。',
  ['例如 ', readingPicture(11, '显示示例'), '：A相电流，第一象限，滞后30度。'],
  '相角最多显示到90度：',
  ['相角超过90度时，显示 ', readingPicture(12, '相角超过90度的显示')],
  ['又如 ', readingPicture(13, '显示示例'), '：B相电流，第四象限，超前15度。'],
  '画面按A相、B相、C相的顺序显示。',
  angleTable,

  { heading: '7.2 事件记录', level: 2 },
  bullets([
    '充值',
    '停电和来电',
    '断电和通电操作',
    '打开表盖',
    '打开端子盖',
    '相序错误',
    '功率反向',
    '失压和断相',
    '清除窃电状态',
  ]),
  `每种事件最多记到${maxEventCount}次。`,
  '发现窃电或接线错误时，电表这样反应：',
  tamperTable,

  { heading: '7.3 token预付费功能', level: 2 },
  { heading: '7.3.1 充值', level: 3 },
  keyingInText(),
  '每个token只能用一次，而且只能用在对应的电表上。',
  '有几个token时，按购买的先后顺序输入。',
  '输入token后，屏幕会显示结果：',
  answerTable([1, 2, 3, 4, 8]),
  `token没有被接受时，屏幕显示29到59之间的错误代码。先核对token，再输一次。${seeCodeListText}。可能的原因有：`,
  bullets(tokenErrors),
  '操作成功时，屏幕显示：',
  { values: tokenSuccesses, labelWidth: 160 },
  acceptedText,
  {
    marked: acceptedPages.map(([page, shows], index) => [
      page,
      index ? [picture(`image${index + 28}.png`, 150, 60, ''), ` ${shows}`] : shows,
    ]),
  },
  '短代码8显示窃电状态：',
  `屏幕分两页显示状态号，从1到10。${seeCodeListText}。可能的状态有：`,
  bullets(tamperStates),
  '清除方法见7.2的表格。',
]

export default transformerMeter
