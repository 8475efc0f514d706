import { formatTime } from '@/app/filters'
import { lang } from '@/app/i18n/global'
import type { Amount } from '@/app/records/common'
import type { RoomDetailRecord } from '@/app/records/room'
import { daysUntilRent } from './roomState'

export type Fact = readonly [label: string, value: string | number, tone?: 'red' | 'teal' | 'yellow']

export const withUnit = (value: Amount | undefined, unit: string) => ((value ?? '') === '' ? '--' : `${value}${lang(unit)}`)

export const withUnitOrZero = (value: Amount | undefined, unit: string) => withUnit(value || 0, unit)

/** "--" until the room has loaded, 0 if it has no wallet. */
export const walletFacts = (room?: RoomDetailRecord): Fact[] => [
  room
    ? ['剩余水电费', withUnitOrZero(room.remainValue, '元'), Number(room.remainValue) > 0 ? 'teal' : 'red']
    : ['剩余水电费', '--'],
]

export function rentFacts(room: RoomDetailRecord): Fact[] {
  const days = daysUntilRent(room)
  return [
    ['房租', withUnit(room.rentMoney, '元/月')],
    ['待缴费用', withUnit(room.unPaidAmountMoney, '元')],
    ['最近缴费时间', days === null ? '--' : formatTime(room.timeOfPayment)],
    ['距离下次缴费截止日还剩', withUnit(days, '天'), days !== null && days <= 7 ? 'red' : undefined],
  ]
}
