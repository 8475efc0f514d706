import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'

/** The service is under maintenance every night from 23:59 until the end of 00:01. */
export function isSystemMaintenanceTime(now = new Date()) {
  const minutes = now.getHours() * 60 + now.getMinutes()
  return minutes >= 23 * 60 + 59 || minutes <= 1
}

/** Commands and payments check this first. */
export function toastIfMaintenance() {
  const isMaintenance = isSystemMaintenanceTime()
  if (isMaintenance) toast(lang('23:59至00:01为系统维护时间,请稍后再试'), 3)
  return isMaintenance
}
