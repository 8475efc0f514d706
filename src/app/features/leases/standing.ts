// How a room and its agreements stand now, for a landlord whose order got no answer.
import { roomDetail } from '@/app/features/rooms/detail'
import { stayIn } from '@/app/features/rooms/room'
import { toTime } from '@/app/filters'
import { lang } from '@/app/i18n/global'
import type { Id } from '@/app/records/common'
import { Menutype } from '@/app/resources'
import { useStore } from '@/app/store'
import { asValue, type ValueReply } from '@/app/store/call'
import { agreementState } from './agreements'

export type Facts = [label: string, value: string][]

export async function roomNow({ roomId }: { roomId: Id }): Promise<ValueReply<Facts> | undefined> {
  const reply = await roomDetail(roomId)
  const room = reply?.value
  const value: Facts | null | undefined = room && [
    ['状态：', lang(stayIn(room))],
    ['下一次缴费日期：', toTime(room.timeOfPayment)],
  ]
  return reply && { ...reply, value }
}

export const agreementsNow = ({ roomId }: { roomId: Id }) =>
  asValue(useStore().AC_QueryProtocol({ accountType: Menutype.Landlord, roomId, pageNum: 1, pageSize: 10 }), rows =>
    rows.map(({ startTime, status }, index): Facts[number] => [
      `${index + 1}. ${toTime(startTime, 'yyyy-MM-dd')}`,
      lang(agreementState(status).word),
    ]),
  )
