// A room's page has a place for one electricity meter and one for a water meter.
import type { ScreenName } from '@/app/routes'

export interface MeterPlace {
  devicetype: 0 | 1
  name: '电表' | '水表'
  unit: string
  on: string
  off: string
  page: ScreenName
  /** The form that adds such a meter to the room. */
  form: ScreenName
}

export const meterPlaces: readonly MeterPlace[] = [
  { devicetype: 0, name: '电表', unit: 'kWh', on: '通电', off: '断电', page: 'detail', form: 'add-roomelec' },
  { devicetype: 1, name: '水表', unit: '吨', on: '通水', off: '断水', page: 'waterdetail', form: 'addroomwater' },
]
