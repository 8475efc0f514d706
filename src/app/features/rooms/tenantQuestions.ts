import { lang } from '@/app/i18n/global'
import type { AgreementMessage } from '@/app/records/room'
import { formatTime } from '@/app/filters'
import { asNumber } from '@/app/util/asNumber'

type FollowUp = readonly [toastText: string, next?: 'reload' | 'back']

interface Question {
  name: string
  accepted: FollowUp
  refused: FollowUp
}

const refusedText = '协议拒绝成功！'
const questions: Partial<Record<number, Question>> = {
  1: { name: '租房', accepted: ['协议接受成功！', 'reload'], refused: [refusedText, 'back'] },
  2: { name: '续租', accepted: ['协议接受成功！', 'reload'], refused: [refusedText] },
  3: { name: '退租', accepted: ['退房成功！', 'back'], refused: [refusedText, 'reload'] },
}
const findQuestion = ({ type }: AgreementMessage) => questions[asNumber(type) ?? -1]

/** Undefined for a type of question that this app doesn't know. */
export const findFollowUp = (message: AgreementMessage, accepts: boolean) =>
  findQuestion(message)?.[accepts ? 'accepted' : 'refused']

export const termsOf = (message: AgreementMessage) =>
  [
    ['消息类型：', lang(findQuestion(message)?.name ?? '--')],
    ['租金：', String(message.rentMoney ?? '--')],
    ['开始时间：', formatTime(message.startTime, 'yyyy-MM-dd')],
    ['到期时间：', formatTime(message.dueTime, 'yyyy-MM-dd')],
  ] as const
