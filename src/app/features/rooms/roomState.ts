// How a room stands.
import { hasFourSections, MeterKind } from '@/app/features/meters/meterState'
import type { RoomDetailRecord, RoomRecord } from '@/app/records/room'
import { asNumber } from '@/app/util/asNumber'
import { parseServiceTime } from '@/app/util/dates'

export const RoomState = { Free: 0, Occupied: 2, Unconfirmed: 4 } as const

const rentalTexts = ['未出租', '已绑定租客', '已出租', '已删除', '待确认']

/** The text for a state in the list of rooms; "--" where none is known, and nothing for a state that has no words. */
export function rentalStateText({ status }: Pick<RoomRecord, 'status'>) {
  const state = asNumber(status)
  return state === null ? '--' : (rentalTexts[state] ?? '')
}

/** The picture of the kind of meter in the room. */
export function roomPicture(room: Pick<RoomRecord, 'metertype' | 'meterno'>) {
  switch (asNumber(room.metertype)) {
    case MeterKind.ThreePhase:
      return 'threephasekb.png'
    case MeterKind.Gprs:
      return hasFourSections(room) ? 'gprs2p4j.png' : 'meter1.png'
    default:
      return 'roomOn.png'
  }
}

const occupancyTexts: Partial<Record<number, string>> = {
  [RoomState.Free]: '未出租',
  [RoomState.Occupied]: '入住中',
  [RoomState.Unconfirmed]: '待确认',
}

/** The same on the room's own page, which knows fewer states. */
export const occupancyText = ({ roomStatus }: Pick<RoomDetailRecord, 'roomStatus'>) =>
  occupancyTexts[asNumber(roomStatus) ?? -1] ?? '--'

/** A tenant can only be asked to move out while he lives there, and only once. */
export const canCheckOut = ({ roomStatus }: Pick<RoomDetailRecord, 'roomStatus'>) =>
  ![null, RoomState.Free, RoomState.Unconfirmed].includes(asNumber(roomStatus) as never)

/** The days until the next rent is due, one that has begun counting as a whole one; null if the due day isn't known. */
export function daysUntilRent({ timeOfPayment }: Pick<RoomDetailRecord, 'timeOfPayment'>, now = Date.now()) {
  const days = timeOfPayment ? Math.ceil((parseServiceTime(timeOfPayment).getTime() - now) / 86_400_000) : NaN
  // `+ 0` turns -0 into 0.
  return Number.isNaN(days) ? null : days + 0
}
