import { formatTime } from '@/app/filters'
import { lang } from '@/app/i18n/global'
import type { ApportionFeeRecord } from '@/app/records/apportion'
import type { Code } from '@/app/records/common'
import { asNumber } from '@/app/util/asNumber'

type Line = [label: string, getValue: (fee: ApportionFeeRecord) => Code | undefined]

/** The heading holds a meter's number. */
export type FeeLines = [heading: Line, ...Line[]]

/** By `type`, counted from 1. The forms have slightly other texts (`sharingMethods`). */
const methodTexts = ['按平均', '按用电量：', '其他约定']

function methodText({ type }: ApportionFeeRecord) {
  const text = methodTexts[(asNumber(type) ?? 0) - 1]
  return text && lang(text)
}

const createdLine: Line = ['创建时间', ({ createtime }) => formatTime(createtime)]
const totalLine: Line = ['公摊表总费用(元)', ({ totoalmoney }) => totoalmoney]
const shareLines: Line[] = [
  ['公摊类型', methodText],
  ['公摊费（元）', ({ apvalue }) => apvalue],
  ['支付订单编号', ({ payrecordid }) => payrecordid ?? lang('未支付')],
]

/** On the page of an apportion meter: which meter it has charged. */
export const memberFeeLines: FeeLines = [
  ['表号', ({ meterno }) => meterno || '--'],
  ['表名称', ({ metername }) => metername || '--'],
  createdLine,
  totalLine,
  ...shareLines,
]

/** On the page of a meter that takes part: which apportion meter has charged it. */
export const apportionMeterFeeLines: FeeLines = [
  ['公摊表号', ({ apmeterno }) => apmeterno],
  ['公摊表名称', ({ apmetername }) => apmetername],
  totalLine,
  createdLine,
  ...shareLines,
]
