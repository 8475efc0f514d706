import type { Id } from '@/app/records/common'
import type { RoomDetailRecord } from '@/app/records/room'
import { useStore } from '@/app/store'
import type { ValueReply } from '@/app/store/call'

/** For `useRecord`, which takes the record from `value`. */
export async function loadRoomDetail(roomId: Id): Promise<ValueReply<RoomDetailRecord> | undefined> {
  const reply = await useStore().AC_QueryRoomDetail({ roomId })
  return reply && { ...reply, value: reply.item }
}
