// The room that a page is about.
import type { Code, Id } from '@/app/records/common'
import type { RoomDetailRecord } from '@/app/records/room'
import { useStore } from '@/app/store'
import type { ValueReply } from '@/app/store/call'

/** What the pages of a room hand each other. */
export interface RoomParams {
  roomId: Id
  /** The role, as it is stored. */
  accountType: Code
  /** The agreement in force. */
  agreementid: Id | null
  /** The room as it was when the page was opened. */
  item: RoomDetailRecord
}

export async function loadRoomDetail(roomId: Id): Promise<ValueReply<RoomDetailRecord> | undefined> {
  const reply = await useStore().AC_QueryRoomDetail({ roomId })
  return reply && { ...reply, value: reply.item }
}
