import type { Code } from '@/app/records/common'
import { asNumber } from '@/app/util/asNumber'

const stateTexts = new Map([
  [1, '生效中'],
  [2, '未生效'],
  [3, '续租已生效'],
  [4, '已结束'],
  [5, '已失败'],
])

const activeStates = [1, 3]

export function leaseState(status?: Code) {
  const state = asNumber(status) ?? 0
  return { label: stateTexts.get(state) ?? '未知', tone: activeStates.includes(state) ? 'teal' : 'red' }
}
