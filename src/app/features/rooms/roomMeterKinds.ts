// A room's page has a place for one electricity meter and one for a water meter.
import type { UtilityKind } from '@/app/records/utilityKinds'

export interface RoomMeterKind {
  utility: UtilityKind
  name: '电表' | '水表'
  unit: string
  switchedOnText: string
  switchedOffText: string
  screen: 'detail' | 'waterdetail'
  /** The form that adds such a meter to the room. */
  formScreen: 'add-roomelec' | 'addroomwater'
}

export const roomMeterKinds: readonly RoomMeterKind[] = [
  {
    utility: 'electricity',
    name: '电表',
    unit: 'kWh',
    switchedOnText: '通电',
    switchedOffText: '断电',
    screen: 'detail',
    formScreen: 'add-roomelec',
  },
  {
    utility: 'water',
    name: '水表',
    unit: '吨',
    switchedOnText: '通水',
    switchedOffText: '断水',
    screen: 'waterdetail',
    formScreen: 'addroomwater',
  },
]
