// Texts about a meter's tasks. A line of text consists of pieces that are translated one by one.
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
  isRelaySwitch?: boolean
  formatAmounts?: (task: TaskRecord) => Pieces[]
}

/** Shows "--" for 0, too. */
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

/** For the older lists. They show a landlord's switching as a change of the key. */
const olderKinds: TaskKinds = {
  recharge: electricityRecharge,
  register: { title: '注册' },
  limitPower: { title: '功率门限' },
  clearEnergy: { title: '清电量' },
  clearTheft: { title: '清窃电' },
  switchByLandlord: { title: '修改秘钥' },
}

export interface TaskRowOptions {
  kinds: TaskKinds
  /** Each row names its meter, and is shorter. */
  hasManyMeters?: boolean
  /** Shows when the meter carried out the task, and its reply. */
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

/** `on` is the code for switching on: 0 in a task, 1 in a remote command. */
export const switchText = (value: Amount | Code | undefined, on: 0 | 1) => (asNumber(value) === on ? '合闸' : '拉闸')

/** Empty for an unknown state. */
export function progressText(task: TaskRecord, { showResult }: TaskRowOptions): string {
  if (showResult && asNumber(task.optstatus) === 9 && asNumber(task.excret) === 9) return '延迟操作'
  return asNumber(task.optstatus) === null ? '' : taskStateText(task)
}

const replyTexts = new Map([
  ['ERROR150', '命令已使用'],
  ['ERROR2', '数据异常'],
  ['ERROR144', '未知错误'],
  ['ERROR145', '校验错误'],
  ['ERROR1', '无该变量码'],
  ['Success', '成功'],
])

export const replyText = ({ notes }: TaskRecord) => (notes ? (replyTexts.get(notes) ?? notes) : '')

/** Users can confirm that they have typed the token into a three-phase meter: it doesn't report that itself. */
export const canBeConfirmed = ({ optstatus }: TaskRecord, metertype: Code | undefined) =>
  asNumber(metertype) === MeterKind.ThreePhase && asNumber(optstatus) !== 2
