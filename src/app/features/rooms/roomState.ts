import { hasFourSections, MeterKind } from '@/app/features/meters/meterState'
import type { RoomDetailRecord, RoomRecord } from '@/app/records/room'
import { asNumber } from '@/app/util/asNumber'
import { parseServiceTime } from '@/app/util/dates'

export const RoomState = { Free: 0, Occupied: 2, Unconfirmed: 4 } as const

const rentalTexts = ['未出租', '已绑定租客', '已出租', '已删除', '待确认']

/** For the list of rooms: "--" if the state is missing, "" if the app doesn't know it. */
export function rentalStateText({ status }: Pick<RoomRecord, 'status'>) {
  const state = asNumber(status)
  return state === null ? '--' : (rentalTexts[state] ?? '')
}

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

/** For the room's page, which has fewer states. */
export const occupancyText = ({ roomStatus }: Pick<RoomDetailRecord, 'roomStatus'>) =>
  occupancyTexts[asNumber(roomStatus) ?? -1] ?? '--'

/** Tenants can be asked to move out only while they live there, and only once. */
export function canCheckOut({ roomStatus }: Pick<RoomDetailRecord, 'roomStatus'>) {
  const state = asNumber(roomStatus)
  return state !== null && state !== RoomState.Free && state !== RoomState.Unconfirmed
}

/** Days until the next rent is due, rounded up; null if the due day isn't known. */
export function daysUntilRent({ timeOfPayment }: Pick<RoomDetailRecord, 'timeOfPayment'>, now = Date.now()) {
  const days = timeOfPayment ? Math.ceil((parseServiceTime(timeOfPayment).getTime() - now) / 86_400_000) : NaN
  // `+ 0` turns -0 into 0.
  return Number.isNaN(days) ? null : days + 0
}
