// What the guides to single-phase online meters share.
import type { Block, Picture } from '@/app/common/components/documentBlocks'
import { dimensionsText, lights, materials, neutralWireTexts, onlineRatings, type Pair, terminals } from './manufacturerData'
import {
  closingNote,
  displayExample,
  figure,
  indent,
  mountingSection,
  type MakePicture,
  transportSection,
  warning,
  wiringAlt,
} from './guideSections'

export const frontAlt = '电表正面，标有A、B、C'

export const purposeText = '它计量用电，剩余电量用完时自动断电。用APP可以远程查看和充值，房东还可以远程断电和通电。'

interface Parts {
  communication: string
  introduction: string
  front: Picture
  light: string
  button: string
  materials: readonly Pair[]
  /** How the meter goes online, and what to do if it doesn't. */
  online: string
}

/** Sections 1 to 3: what the meter is, its ratings, its parts and what it does by itself. */
export const introSections = ({
  communication,
  introduction,
  front,
  light,
  button,
  materials,
  online,
}: Parts): readonly Block[] => [
  { heading: '1. 产品介绍' },
  indent(`${introduction}参数与电表铭牌不同时，以铭牌为准。`),

  { heading: '2. 技术参数' },
  { values: onlineRatings(communication), labelWidth: 250 },

  { heading: '3. 产品说明' },
  figure(front),
  {
    values: [
      ['A', lights.pulse],
      ['B', light],
      ['C', button],
    ],
    labelWidth: 100,
  },
  { heading: '3.1 外壳材料', level: 2 },
  { values: materials, labelWidth: 100 },

  { heading: '3.2 功能说明', level: 2 },
  { heading: '3.2.1 事件记录', level: 3 },
  {
    marked: [
      ['※', '记录最近几次充值的token。'],
      ['※', '记录最近几次充值的电量。'],
    ],
  },
  { heading: '3.2.2 通信', level: 3 },
  indent(online),
  { heading: '3.2.3 防止囤积电量', level: 3 },
  indent('电表里能存的电量有上限。充值后会超过上限时，电表不接受这次充值。请先用掉一部分，再充值。'),
  { heading: '3.2.4 超负荷处理', level: 3 },
  indent('用电功率超过功率门限时，电表断电。关掉大功率电器，过一会儿电表自动恢复供电。'),
  indent('恢复供电后功率一直正常，超负荷次数就清零。'),
  indent('连续多次超负荷后，电表不再自动恢复供电。先关掉大功率电器，再请房东在APP中点开这块表，点“通 电”。'),
  indent('功率门限由房东在APP中设置：点开这块表，点“…”，再点“功率门限”，输入1000到99999，点“确定”。单位是W，必须是10的倍数。'),
  { heading: '3.2.5 余额不足报警', level: 3 },
  indent(
    '剩余电量低于告警电量时，APP中的剩余电量变成红底。请尽快充值，用完后电表会断电。房东点开这块表，点“修改”，可以改告警电量。',
  ),
  { heading: '3.2.6 应急电量', level: 3 },
  indent(
    '应急电量是剩余电量用完后还能用的一小部分电量。用了多少，下次充值时先扣多少。有没有应急电量、有多少，由电表的设定决定。',
  ),
]

/** `first` is the screen that the display shows by itself. */
export const pagingText = (first: string) => `平时显示${first}。短按一下按钮，换到下一屏。一段时间不按，自动回到${first}。`

export const scrollingNote = (name: string, example: string, end: string): Block => ({
  marked: [['**', `${name}比屏幕长，会从右向左滚动显示。例如${example}：先看到开头的几位，最后看到末尾的${end}。`]],
})
export const serialNumberNote = scrollingNote('序列号', '38020000046', '046')
const ccidNote = scrollingNote('CCID', '89860012345678901234', '1234')

export const pressText = '短按一下，屏幕换到下一屏'

/** Sections 5 to 8 of the meters with a SIM card, whose pictures are numbered alike. */
export const lastSections = (picture: MakePicture): readonly Block[] => [
  { heading: '5. 接线图' },
  { figures: [picture('image12.png', 450, 200, wiringAlt(terminals))], align: 'left' },
  warning(`只能由持证电工断电后接线。${neutralWireTexts.onlyMeter}`),

  { heading: '6. 外形尺寸' },
  figure(picture('image13.jpeg', 600, 400, '外形尺寸图')),
  { text: dimensionsText, align: 'center' },

  ...mountingSection(7, picture, ['image14.png', 'image15.png']),
  ...transportSection(8),
  closingNote,
]

export const cellularParts = {
  light: lights.cellular,
  button: `多功能按钮。屏幕变暗时按一下，屏幕亮起；${pressText}。`,
  materials: [materials.cover, materials.base, materials.sideCover, materials.hook],
}

/** The screens that both meters with a SIM card show after their own ones. Their pictures are numbered from 4 on. */
export const cellularDisplays = (picture: MakePicture, module: string): readonly Block[] => [
  ...['总电量', '电压', '电流', '有功功率', '功率因数', '序列号'].flatMap((shows, index) =>
    displayExample(shows, alt => picture(`image${index + 4}.jpeg`, 300, 150, alt)),
  ),
  serialNumberNote,
  ...displayExample(`${module}模块的CCID`, alt => picture('image10.jpeg', 300, 150, alt)),
  ccidNote,
  ...displayExample('软件版本', alt => picture('image11.jpeg', 300, 150, alt)),
]

export const displayHead = (picture: MakePicture): readonly Block[] => [
  { heading: '4. 显示' },
  { heading: '4.1 液晶屏', level: 2 },
  figure(picture('image2.png', 450, 300, '液晶屏')),
  { heading: '4.2 显示内容', level: 2 },
  figure(picture('image3.png', 600, 200, '液晶屏上的参数')),
]
