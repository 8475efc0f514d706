// The landlord's forms about a lease, drawn and sent by `LeaseForm.vue`. A new lease, a renewal and a check-out take effect only
// once the tenant has accepted them (`TenantQuestion.vue`).
import type { FormCheck } from '@/app/common/formChecks'
import type { Id } from '@/app/records/common'
import type { AgreementRecord, RenewalRequest, RentOutRequest } from '@/app/records/room'
import { useStore } from '@/app/store'
import type { ServiceReply } from '@/app/store/call'
import { LeaseCode } from '@/app/store/roomCalls'
import { formatDate } from '@/app/util/dates'
import { dayOf, toServiceTime } from './leaseDays'

/** The fields of all three forms. The service expects the terms as they were typed, not as numbers. */
export interface LeaseDraft {
  /** Missing if the page was opened without a room: the form can't be sent then. */
  roomId?: Id
  roomType?: Id
  /** The lease in force: its id for a deferral, the whole lease for a renewal, once it has loaded. */
  currentLeaseId?: Id | null
  currentLease?: AgreementRecord
  leaseName: string
  tenantPhone: string
  /** The tenant pays rent through the app. */
  hasRent: boolean
  monthlyRent: string
  leaseMonths: string
  /** How many months are paid in advance. */
  prepaidMonths: string
  /** "2027-01-31". */
  startDay: string
  /** By how many days the next rent may be late. */
  deferDays: string
}

export const emptyDraft = (roomId?: Id): LeaseDraft => ({
  roomId,
  leaseName: '',
  tenantPhone: '',
  hasRent: true,
  monthlyRent: '',
  leaseMonths: '',
  prepaidMonths: '',
  startDay: '',
  deferDays: '',
})

export type LeaseFormRow =
  | {
      kind: 'number'
      field: 'tenantPhone' | 'monthlyRent' | 'leaseMonths' | 'prepaidMonths' | 'deferDays'
      label?: string
      /** Names the unit: `unit` only shows once something is typed. */
      placeholder: string
      unit?: string
    }
  | { kind: 'startDay'; label: string; placeholder: string }
  /** Can't be edited. */
  | { kind: 'leaseName'; label: string }
  | { kind: 'rentSwitch' }

type LeaseCheck = FormCheck<LeaseDraft>

export interface LeaseFormConfig {
  rows: (draft: LeaseDraft) => LeaseFormRow[]
  note?: string
  checks: LeaseCheck[]
  send: (draft: LeaseDraft) => Promise<ServiceReply | undefined>
  /** The toasts, by `LeaseCode`. */
  outcomeTexts: Record<number, string>
  otherOutcomeText: string
  /** Clears fields after a success, or if there is no reply: sent again, they would count twice. */
  fieldsAfterSending?: Partial<LeaseDraft>
}

const isWholeNumber = (text: string) => /^\d+$/.test(text)
const checkRent: LeaseCheck = ({ monthlyRent }) => !isWholeNumber(monthlyRent) && '租金只能为正整数！'
const checkMonths: LeaseCheck = ({ leaseMonths }) => !isWholeNumber(leaseMonths) && '租期只能为正整数！'
const checkPrepaid: LeaseCheck = ({ prepaidMonths }) => !isWholeNumber(prepaidMonths) && '预付只能为正整数！'
const onlyWithRent =
  (check: LeaseCheck): LeaseCheck =>
  draft =>
    draft.hasRent && check(draft)

// Renting out

export const rentOutForm: LeaseFormConfig = {
  rows: ({ hasRent }) => [
    { kind: 'number', field: 'tenantPhone', label: '号码', placeholder: '请输入用户手机号' },
    { kind: 'rentSwitch' },
    ...(hasRent ? termRows : []),
  ],
  checks: [
    ({ tenantPhone }) => !/^\d{11}$/.test(tenantPhone) && '手机号码必须为11位数字！',
    ...[checkRent, checkMonths, checkPrepaid].map(onlyWithRent),
  ],
  send: draft => useStore().AC_SetRoomRentOut(toRentOutRequest(draft)),
  outcomeTexts: { [LeaseCode.Done]: '房租出租成功！', [LeaseCode.AlreadyRentedOut]: '房租已经出租！' },
  otherOutcomeText: '房租出租失败！',
}

const termRows: LeaseFormRow[] = [
  { kind: 'leaseName', label: '协议' },
  { kind: 'number', field: 'monthlyRent', label: '租金', placeholder: '请输入租金（元）', unit: '元/月' },
  { kind: 'number', field: 'leaseMonths', label: '租期', placeholder: '请输入租期(月)', unit: '个月' },
  { kind: 'number', field: 'prepaidMonths', label: '预付', placeholder: '请输入预付（月）', unit: '个月' },
  { kind: 'startDay', label: '起租', placeholder: '请选择起租时间' },
]

export function toRentOutRequest(draft: LeaseDraft): RentOutRequest {
  const { roomId, roomType, tenantPhone, leaseName, startDay, monthlyRent, prepaidMonths, leaseMonths } = draft
  const requestWithoutRent = { type: 1, id: roomId!, idtype: roomType!, tenantaccountid: tenantPhone } as const
  if (!draft.hasRent) return requestWithoutRent
  return {
    ...requestWithoutRent,
    obj: {
      // Without a day, the lease starts at once.
      startTime: startDay ? toServiceTime(startDay) : formatDate(),
      agreementDisc: leaseName,
      objectId: roomId!,
      objectType: roomType!,
      rentMoney: monthlyRent,
      prepaid: prepaidMonths,
    },
    lease: leaseMonths,
  }
}

// Renewing

export const renewalForm: LeaseFormConfig = {
  // Some brackets differ from those in `termRows`: both texts are given like that.
  rows: () => [
    { kind: 'number', field: 'monthlyRent', label: '租金', placeholder: '请输入租金(元)', unit: '元/月' },
    { kind: 'number', field: 'leaseMonths', label: '租期', placeholder: '请输入租期（月）', unit: '个月' },
    { kind: 'number', field: 'prepaidMonths', label: '预付', placeholder: '请输入预付(月)', unit: '个月' },
    { kind: 'startDay', label: '时间', placeholder: '请输入起始时间' },
  ],
  checks: [
    ({ currentLease }) => !currentLease && '房租协议查询失败，无法续租！',
    checkRent,
    checkPrepaid,
    checkMonths,
    ({ startDay }) => !startDay && '请输入起始时间',
  ],
  send: draft => useStore().AC_ForRenewalRentalAgreement(toRenewalRequest(draft)),
  outcomeTexts: {
    [LeaseCode.Done]: '提示：成功！',
    [LeaseCode.NoTenant]: '提示：该房间无房客！',
    [LeaseCode.LeaseExists]: '提示：该房间已存在协议（不包括失败的协议）！',
    [LeaseCode.Failed]: '提示：程序错误！',
    [LeaseCode.TermsMismatch]: '提示：参数错误（预付超过租期或者租期不是预付的整数倍）！',
  },
  otherOutcomeText: '提示：提示码错误！',
}

export function toRenewalRequest(draft: LeaseDraft): RenewalRequest {
  const { roomId, startDay, monthlyRent, prepaidMonths, leaseMonths } = draft
  const { agreementDisc, dueTime } = draft.currentLease!
  return {
    obj: {
      agreementDisc,
      // The exact time at which the current lease ends, unless the landlord has chosen another day.
      startTime: startDay === dayOf(dueTime) ? dueTime! : toServiceTime(startDay),
      objectId: roomId!,
      rentMoney: monthlyRent,
      prepaid: prepaidMonths,
    },
    type: 2,
    lease: leaseMonths,
  }
}

// Deferring the next rent

export const deferralForm: LeaseFormConfig = {
  rows: () => [{ kind: 'number', field: 'deferDays', placeholder: '请输入延期天数', unit: '天' }],
  note: '注意: 延期天数不能超过14天',
  checks: [
    ({ deferDays }) => !isWholeNumber(deferDays) && '房租延迟天数为正整数！',
    ({ deferDays }) => Number(deferDays) > 14 && '延期天数不能超过14天！',
    ({ currentLeaseId }) => (currentLeaseId ?? null) === null && '此房间没有协议，无法进行延期！',
  ],
  send: ({ roomId, deferDays }) => useStore().AC_DeferredPayment({ roomId: roomId!, delayDays: Number(deferDays) }),
  outcomeTexts: {
    [LeaseCode.Done]: '房租延期成功！',
    [LeaseCode.Failed]: '房租延期请求失败！',
    [LeaseCode.PastEndOfLease]: '房租延期后超过租期',
  },
  otherOutcomeText: '房租延期发生未知异常！',
  fieldsAfterSending: { deferDays: '' },
}
