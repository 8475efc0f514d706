// What a meter's tasks are, in words, for the lists that show them. A text is a row of pieces, each translated by itself.
import { toNormalFixed } from '@/app/filters'
import { MeterKind, taskState } from '@/app/features/meters/state'
import type { Amount, Code } from '@/app/records/common'
import type { TaskRecord } from '@/app/records/task'
import { code } from '@/app/util/code'

type Pieces = string[]

interface TaskKind {
  title: string
  /** It switches the supply. */
  relay?: boolean
  /** How much, and at which price. */
  amounts?: (task: TaskRecord) => Pieces[]
}

/** An amount as it came; "--" where there is none. */
const amount = (value: unknown) => (code(value) ? String(value) : '--')

const quantity = ({ kwh, price }: TaskRecord, unit: string) => [amount(kwh), unit, '(', '单位', amount(price), '元', `/${unit})`]
const cleared = ({ kwh, price }: TaskRecord) => (code(kwh) ? toNormalFixed(code(kwh)! * (code(price) ?? 0)) : '--')

const rechargeOf = (label: string, unit: string): TaskKind => ({
  title: '充值',
  amounts: task => [
    ['充值金额：', amount(task.money), '元'],
    [label, ...quantity(task, unit)],
  ],
})
const recharge = rechargeOf('充值电量：', 'kWh')

type TaskKinds = Partial<Record<number, TaskKind>>

/** By `tokentype`. */
const kinds: TaskKinds = {
  1: recharge,
  2: { title: '注册' },
  3: { title: '功率门限', amounts: ({ price }) => [['功率门限值：', amount(price), 'W']] },
  4: {
    title: '清电量',
    amounts: task => [
      ['清除金额：', cleared(task), '元'],
      ['清除电量：', ...quantity(task, 'kWh')],
    ],
  },
  5: { title: '清窃电' },
  6: { title: '房东控制继电器', relay: true },
  7: { title: '房客控制继电器', relay: true },
  8: { title: '修改秘钥' },
  9: { title: '设置公摊' },
}

/** The kinds that the older lists know. */
const olderKinds: TaskKinds = {
  1: recharge,
  2: { title: '注册' },
  3: { title: '功率门限' },
  4: { title: '清电量' },
  5: { title: '清窃电' },
  6: { title: '修改秘钥' },
}

/** What a list tells of a task. */
export interface TaskLook {
  kinds: TaskKinds
  /** The rows are of many meters: each names its own, and is short. */
  mixed?: boolean
  /** The list tells when the meter carried the task out, and what it answered. */
  result?: boolean
}

export const ofOneMeter: TaskLook = { kinds, result: true }
export const ofAllMeters: TaskLook = { kinds, mixed: true }
export const older: TaskLook = { kinds: olderKinds }
export const ofWaterMeter: TaskLook = { kinds: { ...olderKinds, 1: rechargeOf('充值水量：', 'm³') } }

export const kindOf = ({ tokentype }: TaskRecord, { kinds }: TaskLook) => kinds[code(tokentype) ?? 0]

/** What a relay was told to do. Records of tasks hold 0 to switch on; those of remote control hold 1. */
export const switched = (value: Amount | Code | undefined, on: 0 | 1) => (code(value) === on ? '合闸' : '拉闸')

/** How far the task is; empty where there is no word for it. */
export function progress(task: TaskRecord, { result }: TaskLook): string {
  if (result && code(task.optstatus) === 9 && code(task.excret) === 9) return '延迟操作'
  return code(task.optstatus) === null ? '' : taskState(task)
}

const answers = new Map([
  ['ERROR150', '命令已使用'],
  ['ERROR2', '数据异常'],
  ['ERROR144', '未知错误'],
  ['ERROR145', '校验错误'],
  ['ERROR1', '无该变量码'],
  ['Success', '成功'],
])

/** What the meter answered; a text that isn't known is shown as it is. */
export const answerOf = ({ notes }: TaskRecord) => (notes ? (answers.get(notes) ?? notes) : '')

/** A user who has keyed the token into the meter may say so: three-phase meters don't tell by themselves. */
export const canBeConfirmed = ({ optstatus }: TaskRecord, metertype: Code | undefined) =>
  code(metertype) === MeterKind.ThreePhase && code(optstatus) !== 2
