// The guide to keypad meters without current transformers, for one phase or three, and what all keypad meters share.
import type { Block, TableCell, RichText } from '@/app/common/components/documentBlocks'
import { clearTheftText, codesMayDifferText, type Pair, settingTexts, shortCodes, tokenAnswers } from './manufacturerData'
import { pictureMaker } from './guideSections'

type Row = readonly [code: string, meaning: RichText]

export const toTwoColumns = (left: readonly Row[], right: readonly Row[]): TableCell[][] =>
  left.map((code, index) => [...code, ...(right[index] ?? ['', ''])])

/** What the display shows after a code was keyed in. `numbers` are the meter's own numbers for that. */
export const answerTable = (numbers: readonly number[]): Block => ({
  table: [['序号', '显示条件', '显示内容'], ...tokenAnswers.map((answer, index) => [String(numbers[index]), ...answer])],
  columns: [1, 4, 2],
  headRows: 1,
})

const clearKey = '清除键'
const enterKey = '确认键'
export const keyingInText = (clear = clearKey, enter = enterKey) =>
  '充值成功后，APP显示20位token，“token记录”里也能找到。在电表键盘上依次按下这20位数字。' +
  `按错时按${clear}，改正后继续。输完后按${enter}。` +
  '房东清电量、清窃电或设置功率门限后，也要这样输入操作记录中的token。不输入，电表里什么都没变。'

export const acceptedText = 'token被接受后，屏幕依次显示三页：'
export const acceptedPages: readonly Pair[] = [
  ['第一页：', 'token已接受。'],
  ['第二页：', '这次充值的电量。'],
  ['第三页：', '电表累计充值的电量。'],
]

export const queryingText = `先按短代码，再按${enterKey}，屏幕显示对应的内容。${codesMayDifferText}`

export const symbols = {
  reverse: '功率反向。请电工检查接线。',
  theft: `窃电状态。${clearTheftText}`,
  open: '继电器断开，没有供电。剩余电量用完时，请充值；用电功率太大时，关掉大功率电器，过一会儿自动恢复供电。',
  power: '当前功率',
}

export const alarms = {
  energy: `报警电量：剩余电量低于它时，电表报警。${settingTexts.alarmEnergy}`,
  buzzer: `报警蜂鸣间隔：报警时，每隔多久响一次。${settingTexts.buzzerInterval}`,
}

interface Keypad {
  folder: string
  /** The number in the first picture's file name; the other pictures follow it. */
  firstPicture: number
  symbols: readonly string[]
  codes: readonly number[]
  /** Removed from the names of quantities: a single-phase meter needs no name for its phase. */
  phase?: string
}

export function keypadMeterGuide({ folder, firstPicture, symbols: displaySymbols, codes, phase = '' }: Keypad): readonly Block[] {
  const picture = pictureMaker(folder)
  const fileName = (place: number) => `image${firstPicture + place}.png`
  const codeRows = codes.map((code): Pair => [String(code), shortCodes[code]!.replace(phase, '')])
  const half = Math.ceil(codeRows.length / 2)

  return [
    { heading: '1. 预付费功能' },
    keyingInText(`${clearKey}（图1-1）`, `${enterKey}（图1-2）`),
    {
      figures: [
        { ...picture(fileName(0), 160, 120, clearKey), caption: '图1-1' },
        { ...picture(fileName(1), 160, 120, enterKey), caption: '图1-2' },
      ],
    },
    '输入token后，屏幕会显示结果：',
    answerTable([1, 2, 3, 4, 5]),
    acceptedText,
    { marked: acceptedPages },

    { heading: '2. 电表显示' },
    {
      table: [['符号', '说明'], ...displaySymbols.map((meaning, index) => [[picture(fileName(index + 2), 70, 50, '')], meaning])],
      columns: [1, 3],
      headRows: 1,
    },

    { heading: '3. 短代码' },
    { heading: '3.1 短代码设置', level: 2 },
    {
      marked: [
        ['A', alarms.energy],
        ['B', alarms.buzzer],
      ],
    },
    { heading: '3.2 短代码内容', level: 2 },
    queryingText,
    {
      table: [['短代码', '说明', '短代码', '说明'], ...toTwoColumns(codeRows.slice(0, half), codeRows.slice(half))],
      columns: [1, 2, 1, 2],
      headRows: 1,
    },
  ]
}
