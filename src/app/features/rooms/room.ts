// How a room stands, as the list of rooms shows it.
import { hasFourSections, MeterKind } from '@/app/features/meters/state'
import type { RoomRecord } from '@/app/records/room'
import { code } from '@/app/util/code'

const rentals = ['未出租', '已绑定租客', '已出租', '已删除', '待确认']

/** The text for a state; "--" where none is known, and nothing for a state that has no words. */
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
