// A room's page shows the first electricity meter and the first water meter of the room.
import type { UtilityKind } from '@/app/records/utilityKinds'

export interface RoomMeterConfig {
  utility: UtilityKind
  name: '电表' | '水表'
  unit: string
  switchedOnText: string
  switchedOffText: string
  screen: 'detail' | 'waterdetail'
  formScreen: 'add-roomelec' | 'addroomwater'
}

export const roomMeterConfigs: readonly RoomMeterConfig[] = [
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
