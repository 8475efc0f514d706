// How a room and its agreements stand now, for a landlord whose order got no answer.
import { rentalState } from '@/app/features/rooms/room'
import { toTime } from '@/app/filters'
import { lang } from '@/app/i18n/global'
import type { Id } from '@/app/records/common'
import { Menutype } from '@/app/resources'
import { useStore } from '@/app/store'
import { asValue } from '@/app/store/call'
import { agreementState } from './agreements'

export type Facts = [label: string, value: string][]

export async function roomNow({ roomId }: { roomId: Id }) {
  const reply = await useStore().AC_QueryRoomDetail({ roomId })
  if (!reply?.item) return reply && { ...reply, value: undefined }
  const { roomStatus, timeOfPayment } = reply.item
  const value: Facts = [
    ['状态：', lang(rentalState({ status: roomStatus }))],
    ['下一次缴费日期：', toTime(timeOfPayment)],
  ]
  return { ...reply, value }
}

export const agreementsNow = ({ roomId }: { roomId: Id }) =>
  asValue(useStore().AC_QueryProtocol({ accountType: Menutype.Landlord, roomId, pageNum: 1, pageSize: 10 }), rows =>
    rows.map(({ startTime, status }, index): Facts[number] => [
      `${index + 1}. ${toTime(startTime, 'yyyy-MM-dd')}`,
      lang(agreementState(status).word),
    ]),
  )
