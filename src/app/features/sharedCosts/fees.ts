// What meters owe of the costs that they share, or have paid.
import { toTime } from '@/app/filters'
import { lang } from '@/app/i18n/global'
import type { ApportionFeeRecord } from '@/app/records/apportion'
import type { Code } from '@/app/records/common'
import { code } from '@/app/util/code'
import type { methods } from './sharedCost'

type Line = [label: string, value: (fee: ApportionFeeRecord) => Code | undefined]

/** The lines about a fee. The first one holds a meter's number. */
export type FeeLines = [number: Line, ...Line[]]

/** One for each of `methods`, in their order. */
const methodTexts = ['按平均', '按用电量：', '其他约定'] as const satisfies { length: (typeof methods)['length'] }

const created: Line = ['创建时间', ({ createtime }) => toTime(createtime)]
const whole: Line = ['公摊表总费用(元)', ({ totoalmoney }) => totoalmoney]
const share: Line[] = [
  ['公摊类型', ({ type }) => methodTexts[(code(type) ?? 0) - 1] && lang(methodTexts[code(type)! - 1]!)],
  ['公摊费（元）', ({ apvalue }) => apvalue],
  ['支付订单编号', ({ payrecordid }) => payrecordid ?? lang('未支付')],
]

/** On the page of a shared meter: which meter it has charged. */
export const ofMember: FeeLines = [
  ['表号', ({ meterno }) => meterno || '--'],
  ['表名称', ({ metername }) => metername || '--'],
  created,
  whole,
  ...share,
]

/** On the page of a meter that takes part: which shared meter has charged it. */
export const ofSharedMeter: FeeLines = [
  ['公摊表号', ({ apmeterno }) => apmeterno],
  ['公摊表名称', ({ apmetername }) => apmetername],
  whole,
  created,
  ...share,
]
