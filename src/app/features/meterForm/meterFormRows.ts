// The rows that several forms have. Forms that change a meter have some texts of their own (`editMeterConfigs.ts`).
import { sharingMethodChoices } from '@/app/features/sharedCosts/sharedCost'
import { timeZones } from './meterFormChoices'
import type { MeterFormRow } from './meterFormState'
import { numberLength } from './meterNumber'

export const numberRow = { kind: 'text', field: 'meterno', label: '电表号', placeholder: '请输电表号' } as const
export const limitedNumberRow = { ...numberRow, type: 'number', maxlength: numberLength } as const
export const nameRow = { kind: 'text', field: 'metername', label: '电表名称', placeholder: '请输电表名称' } as const
export const warningRow = {
  kind: 'text',
  field: 'warnkwh',
  label: '告警电量',
  placeholder: '请输告警电量',
  type: 'number',
} as const
export const tariffRow = { kind: 'choice', field: 'priceid', label: '电价单价' } as const
export const timeZoneRow = { kind: 'choice', field: 'timezone', label: '所在时区', choices: timeZones } as const
export const addressRow = { kind: 'text', field: 'installaddress', label: '安装地址', placeholder: '请输安装地址' } as const
export const tenantRow = { kind: 'tenant', placeholder: '请输入房客(手机号)' } as const
export const sharingMethodRow = (): MeterFormRow => ({
  kind: 'choice',
  field: 'aptype',
  label: '公摊方式',
  choices: sharingMethodChoices(),
})
export const remarkRow = { kind: 'remark', placeholder: 'NB表请在此输入IMEI号（86开头15位数字）用于电信设备自动注册' } as const

export const waterNumberRow = { kind: 'text', field: 'meterno', label: '水表表号', placeholder: '请输水表表号' } as const
export const waterNameRow = { kind: 'text', field: 'metername', label: '水表名称', placeholder: '请输水表名称' } as const
export const waterTariffRow = { kind: 'choice', field: 'priceid', label: '水价单价' } as const
export const waterWarningRow = {
  kind: 'text',
  field: 'warnkwh',
  label: '告警水量',
  placeholder: '请输告警水量',
  type: 'number',
} as const
