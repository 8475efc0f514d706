// What a meter's tasks are, in words, for the lists that show them. A text is a row of pieces, each translated by itself.
import { toNormalFixed } from '@/app/filters'
import { MeterKind, taskStateText } from '@/app/features/meters/meterState'
import type { Amount, Code } from '@/app/records/common'
import type { TaskRecord } from '@/app/records/task'
import { type TokenKind, tokentypes } from '@/app/records/tokenKinds'
import { asNumber } from '@/app/util/asNumber'
import { nameOfCode } from '@/app/util/codes'

type Pieces = string[]

interface TaskKind {
  title: string
  /** It switches the supply. */
  isRelaySwitch?: boolean
  /** How much, and at which price. */
  formatAmounts?: (task: TaskRecord) => Pieces[]
}

/** An amount as it came; "--" where there is none. */
const amountOrDash = (value: unknown) => (asNumber(value) ? String(value) : '--')

const formatQuantity = ({ kwh, price }: TaskRecord, unit: string) => [
  amountOrDash(kwh),
  unit,
  '(',
  '单位',
  amountOrDash(price),
  '元',
  `/${unit})`,
]
const formatClearedMoney = ({ kwh, price }: TaskRecord) =>
  asNumber(kwh) ? toNormalFixed(asNumber(kwh)! * (asNumber(price) ?? 0)) : '--'

const rechargeKind = (label: string, unit: string): TaskKind => ({
  title: '充值',
  formatAmounts: task => [
    ['充值金额：', amountOrDash(task.money), '元'],
    [label, ...formatQuantity(task, unit)],
  ],
})
const electricityRecharge = rechargeKind('充值电量：', 'kWh')

type TaskKinds = Partial<Record<TokenKind, TaskKind>>

const kinds: Record<TokenKind, TaskKind> = {
  recharge: electricityRecharge,
  register: { title: '注册' },
  limitPower: { title: '功率门限', formatAmounts: ({ price }) => [['功率门限值：', amountOrDash(price), 'W']] },
  clearEnergy: {
    title: '清电量',
    formatAmounts: task => [
      ['清除金额：', formatClearedMoney(task), '元'],
      ['清除电量：', ...formatQuantity(task, 'kWh')],
    ],
  },
  clearTheft: { title: '清窃电' },
  switchByLandlord: { title: '房东控制继电器', isRelaySwitch: true },
  switchByTenant: { title: '房客控制继电器', isRelaySwitch: true },
  changeKey: { title: '修改秘钥' },
  setSharedCosts: { title: '设置公摊' },
}

/** The kinds that the older lists know. They take a landlord's switching for a change of the key. */
const olderKinds: TaskKinds = {
  recharge: electricityRecharge,
  register: { title: '注册' },
  limitPower: { title: '功率门限' },
  clearEnergy: { title: '清电量' },
  clearTheft: { title: '清窃电' },
  switchByLandlord: { title: '修改秘钥' },
}

/** What a list tells of a task. */
export interface TaskRowOptions {
  kinds: TaskKinds
  /** The rows are of many meters: each names its own, and is short. */
  hasManyMeters?: boolean
  /** The list tells when the meter carried the task out, and what it answered. */
  showResult?: boolean
}

export const oneMeterOptions: TaskRowOptions = { kinds, showResult: true }
export const allMetersOptions: TaskRowOptions = { kinds, hasManyMeters: true }
export const olderTaskRowOptions: TaskRowOptions = { kinds: olderKinds }
export const waterMeterOptions: TaskRowOptions = {
  kinds: { ...olderKinds, recharge: rechargeKind('充值水量：', 'm³') },
}

export function findTaskKind({ tokentype }: TaskRecord, { kinds }: TaskRowOptions) {
  const kind = nameOfCode(tokentypes, tokentype)
  return kind && kinds[kind]
}

/** What a relay was told to do. Records of tasks hold 0 to switch on; those of remote control hold 1. */
export const switchText = (value: Amount | Code | undefined, on: 0 | 1) => (asNumber(value) === on ? '合闸' : '拉闸')

/** How far the task is; empty where there is no word for it. */
export function progressText(task: TaskRecord, { showResult }: TaskRowOptions): string {
  if (showResult && asNumber(task.optstatus) === 9 && asNumber(task.excret) === 9) return '延迟操作'
  return asNumber(task.optstatus) === null ? '' : taskStateText(task)
}

const answerTexts = new Map([
  ['ERROR150', '命令已使用'],
  ['ERROR2', '数据异常'],
  ['ERROR144', '未知错误'],
  ['ERROR145', '校验错误'],
  ['ERROR1', '无该变量码'],
  ['Success', '成功'],
])

/** What the meter answered; a text that isn't known is shown as it is. */
export const answerText = ({ notes }: TaskRecord) => (notes ? (answerTexts.get(notes) ?? notes) : '')

/** A user who has keyed the token into the meter may say so: three-phase meters don't tell by themselves. */
export const canBeConfirmed = ({ optstatus }: TaskRecord, metertype: Code | undefined) =>
  asNumber(metertype) === MeterKind.ThreePhase && asNumber(optstatus) !== 2
