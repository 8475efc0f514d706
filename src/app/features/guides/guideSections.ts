// What the guides to several meters share.
import type { Block, RichText, Picture } from '@/app/common/components/documentBlocks'
import { conductorConditions, conductors, storageConditions } from './manufacturerData'

/** Starts a paragraph with spaces, as in printed guides. */
export const indent = (text: string) => `        ${text}`

/**
 * Takes the folder first and returns a function for its files: `pictureMaker('a')('b.png', 400,
 * 250, 'x')` has the `src` "a/b.png".
 */
export const pictureMaker =
  (folder: string) =>
  (file: string, width: number, height: number, alt: string): Picture => ({ src: `${folder}/${file}`, width, height, alt })
export type MakePicture = ReturnType<typeof pictureMaker>

/**
 * Pictures passed together share one block, as the two mounting views do.
 */
export const figure = (...figures: Picture[]): Block => ({ figures })

/**
 * `picture` is a function so that `content` can serve both as the line above the picture and as
 * its alt text, and the two can't drift apart.
 */
export const displayExample = (content: string, picture: (alt: string) => Picture): Block[] => [
  `${content}：`,
  { figures: [picture(content)], align: 'left' },
]

/**
 * Numbers the terminals from 1, in the order given: "接线图：1 火线进、2 火线出、3 零线N". A test finds the
 * diagram by this prefix and splits the rest at "、" and the space, so keep all three.
 */
export const wiringAlt = (terminals: readonly string[]) =>
  `接线图：${terminals.map((terminal, index) => `${index + 1} ${terminal}`).join('、')}`

export const warning = (text: RichText): Block => ({ text, color: '#d93025' })

/**
 * Six columns: strands, section and four currents, the same order as a row of `conductors`. The
 * third head row has only four cells, because the first two cells of the second row reach down
 * into it. A row added above `conductors` must be counted in `headRows`.
 */
const conductorTable: Block = {
  table: [
    [{ text: '橡皮或塑料绝缘导线的安全载流量', colspan: 6 }],
    [
      { text: '规格\n股数×\n线径\nmm', rowspan: 2 },
      { text: '标称\n截面\nmm²', rowspan: 2 },
      { text: '安全载流量（A）', colspan: 4 },
    ],
    ['BX', 'BLX', 'BV', 'BLV'],
    ...conductors,
    [
      {
        text:
          'BX：铜芯橡皮绝缘线；BLX：铝芯橡皮绝缘线；BV：铜芯聚氯乙烯绝缘线；BLV：铝芯聚氯乙烯绝缘线。' +
          `表中数值适用于${conductorConditions}的情况。穿管或更热时，导线能承受的电流更小，请电工核算。`,
        colspan: 6,
        align: 'left',
      },
    ],
  ],
  columns: [170, 130, 100, 100, 100, 100],
  headRows: 3,
}

/** `views` are the files of its two pictures. */
export const mountingSection = (section: number, picture: MakePicture, views: readonly [string, string]): readonly Block[] => [
  { heading: `${section}. 安装` },
  { heading: `${section}.1 安装须知`, level: 2 },
  '电表只能由持证电工安装。安装前先断电，并确认已经没有电。',
  '电表外壳破损、进水或摔过，都不要安装。',
  '电表出厂前已经检验并加了铅封。不要自行拆开铅封。',
  '电表装在室内或防雨的电表箱里，固定在不燃烧、不晃动的安装面上。',
  { heading: `${section}.2 安装步骤`, level: 2 },
  {
    marked: [
      ['*', '把35mm导轨牢固地固定在安装面上。'],
      ['*', '把电表上沿挂在导轨上，下沿压向导轨，直到挂钩扣紧。轻轻拉一下，确认不会脱落。'],
    ],
  },
  figure(picture(views[0], 220, 400, '固定导轨'), picture(views[1], 300, 400, '把电表挂在导轨上')),
  { text: '推荐使用的导线：', bold: true },
  conductorTable,
]

/**
 * The caller passes the section number, since it must follow on from the guide's previous heading
 * without a gap.
 */
export const transportSection = (section: number): readonly Block[] => [
  { heading: `${section}. 运输和储存` },
  '运输时使用原包装，避免摔落、重压和淋雨。',
  `存放在干燥通风、没有腐蚀性气体的地方。温度：${storageConditions.temperature}；湿度：${storageConditions.humidity}。`,
  '按包装箱上的标记摆放和堆叠。',
]

export const closingNote: Block = { text: '本说明书的最终解释权归电表制造商所有。', align: 'right' }
