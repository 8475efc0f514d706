import { lang } from '@/app/i18n/global'
import type { AgreementMessage } from '@/app/records/room'
import { formatTime } from '@/app/filters'
import { asNumber } from '@/app/util/asNumber'

/** What happens after the tenant's answer: a toast, and the room loads again or its page closes. */
type FollowUp = readonly [toastText?: string, next?: 'reload' | 'back']

interface QuestionType {
  name: string
  accepted: FollowUp
  refused: FollowUp
}

const refusedText = '协议拒绝成功！'
/** By the `type` of an `AgreementMessage`. */
const questionTypes: Partial<Record<number, QuestionType>> = {
  1: { name: '租房', accepted: ['协议接受成功！', 'reload'], refused: [refusedText, 'back'] },
  2: { name: '续租', accepted: ['协议接受成功！', 'reload'], refused: [refusedText] },
  3: { name: '退租', accepted: ['退房成功！', 'back'], refused: [refusedText, 'reload'] },
}
const findType = ({ type }: AgreementMessage) => questionTypes[asNumber(type) ?? -1]

/** Empty for a type of question that this app doesn't know. */
export const findFollowUp = (question: AgreementMessage, accepts: boolean): FollowUp =>
  findType(question)?.[accepts ? 'accepted' : 'refused'] ?? []

export const followUpOfFailure: FollowUp = ['操作失败！', 'back']

export const termsOf = (question: AgreementMessage) =>
  [
    ['消息类型：', lang(findType(question)?.name ?? '--')],
    ['租金：', String(question.rentMoney ?? '--')],
    ['开始时间：', formatTime(question.startTime, 'yyyy-MM-dd')],
    ['到期时间：', formatTime(question.dueTime, 'yyyy-MM-dd')],
  ] as const
