import { timeZones } from './meterFormChoices'

export const nameRow = { is: 'text', field: 'metername', label: '电表名称', placeholder: '请输电表名称' } as const
export const warningRow = {
  is: 'text',
  field: 'warnkwh',
  label: '告警电量',
  placeholder: '请输告警电量',
  type: 'number',
} as const
export const tariffRow = { is: 'choice', field: 'priceid', label: '电价单价' } as const
export const timeZoneRow = { is: 'choice', field: 'timezone', label: '所在时区', choices: timeZones } as const
export const remarkRow = { is: 'remark', placeholder: 'NB表请在此输入IMEI号（86开头15位数字）用于电信设备自动注册' } as const

export const waterNumberRow = { is: 'text', field: 'meterno', label: '水表表号', placeholder: '请输水表表号' } as const
export const waterNameRow = { is: 'text', field: 'metername', label: '水表名称', placeholder: '请输水表名称' } as const
export const waterTariffRow = { is: 'choice', field: 'priceid', label: '水价单价' } as const
export const waterWarningRow = {
  is: 'text',
  field: 'warnkwh',
  label: '告警水量',
  placeholder: '请输告警水量',
  type: 'number',
} as const
