import type { Amount } from '@/app/records/common'

/** Checks the minimum that tenants have to recharge. It must be in whole yuan. */
export function validateMinPayment(value: Amount): string | undefined {
  if (value === null || value === '') return '最小金额不能为空!'
  if (Number(value) < 0) return '最小金额异常'
  return /^(0|[1-9]\d*)$/.test(String(value)) ? undefined : '最小金额必须为非负整数！'
}
