// How an agreement stands.
import type { Code } from '@/app/records/common'
import { code } from '@/app/util/code'

const states = new Map([
  [1, '生效中'],
  [2, '未生效'],
  [3, '续租已生效'],
  [4, '已结束'],
  [5, '已失败'],
])

const inForce = [1, 3]

/**
 * A missing status becomes 0, which no state uses, and so gives “未知” in red, like any unlisted
 * code.
 */
export function agreementState(status?: Code) {
  const state = code(status) ?? 0
  return { word: states.get(state) ?? '未知', tone: inForce.includes(state) ? 'teal' : 'red' }
}
