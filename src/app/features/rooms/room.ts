// How a room stands.
import { hasFourSections, MeterKind } from '@/app/features/meters/state'
import type { RoomDetailRecord, RoomRecord } from '@/app/records/room'
import { code } from '@/app/util/code'
import { readTime } from '@/app/util/dates'

export const RoomState = { Free: 0, LivedIn: 2, Waiting: 4 } as const

const rentals = ['未出租', '已绑定租客', '已出租', '已删除', '待确认']

/** The text for a state in the list of rooms; "--" where none is known, and nothing for a state that has no words. */
export function rentalState({ status }: Pick<RoomRecord, 'status'>) {
  const state = code(status)
  return state === null ? '--' : (rentals[state] ?? '')
}

/** The picture of the kind of meter in the room. */
export function roomPicture(room: Pick<RoomRecord, 'metertype' | 'meterno'>) {
  switch (code(room.metertype)) {
    case MeterKind.ThreePhase:
      return 'threephasekb.png'
    case MeterKind.Gprs:
      return hasFourSections(room) ? 'gprs2p4j.png' : 'meter1.png'
    default:
      return 'roomOn.png'
  }
}

const stays: Partial<Record<number, string>> = {
  [RoomState.Free]: '未出租',
  [RoomState.LivedIn]: '入住中',
  [RoomState.Waiting]: '待确认',
}

/** The same on the room's own page, which knows fewer states. */
export const stayIn = ({ roomStatus }: Pick<RoomDetailRecord, 'roomStatus'>) => stays[code(roomStatus) ?? -1] ?? '--'

/** A tenant can only be asked to move out while he lives there, and only once. */
export const canCheckOut = ({ roomStatus }: Pick<RoomDetailRecord, 'roomStatus'>) =>
  ![null, RoomState.Free, RoomState.Waiting].includes(code(roomStatus) as never)

/** The days until the next rent is due, one that has begun counting as a whole one; null if the due day isn't known. */
export function daysLeft({ timeOfPayment }: Pick<RoomDetailRecord, 'timeOfPayment'>, now = Date.now()) {
  const days = timeOfPayment ? Math.ceil((readTime(timeOfPayment).getTime() - now) / 86_400_000) : NaN
  // `+ 0` turns -0 into 0.
  return Number.isNaN(days) ? null : days + 0
}
