// The landlord's forms about a lease. `LeaseForm.vue` draws and sends them.
import type { FormCheck } from '@/app/common/formChecks'
import type { Id } from '@/app/records/common'
import type { AgreementRecord, AgreementTerms, RenewalRequest, RentOutRequest, RoomTime } from '@/app/records/room'
import { useStore } from '@/app/store'
import type { ServiceReply } from '@/app/store/call'
import { LeaseCode } from '@/app/store/roomCalls'
import { formatDate } from '@/app/util/dates'
import { dayOf, toRoomTime } from './leaseDays'

/** The fields of all forms. The service expects the terms as they were typed, not as numbers. */
export interface Lease {
  roomId: Id
  roomType?: Id
  agreementId?: Id | null
  /** The agreement in force, once it has loaded. */
  agreement?: AgreementRecord
  /** The name of a new agreement. */
  agreementName: string
  /** The tenant's phone number. */
  phonenum: string
  /** The tenant pays no rent through the app: the room is rented out without an agreement. */
  isRentDisabled: boolean
  /** Per month. */
  rentMoney: string
  leaseMonths: string
  /** Months paid ahead. */
  prepaid: string
  /** The first day, "2027-01-31". */
  startTime: string
  /** By how many days the next rent may be late. */
  deferDays: string
}

export const emptyLease = (roomId: Id): Lease => ({
  roomId,
  agreementName: '',
  phonenum: '',
  isRentDisabled: false,
  rentMoney: '',
  leaseMonths: '',
  prepaid: '',
  startTime: '',
  deferDays: '',
})

export type LeaseFormRow =
  | {
      type: 'number'
      field: 'phonenum' | 'rentMoney' | 'leaseMonths' | 'prepaid' | 'deferDays'
      label?: string
      /** Names the unit: `unit` only shows once something is typed. */
      hint: string
      unit?: string
    }
  | { type: 'day'; label: string; hint: string }
  /** The agreement's name. It can't be edited. */
  | { type: 'name'; label: string }
  /** Switches the rent on or off. */
  | { type: 'rent' }

type LeaseCheck = FormCheck<Lease>

export interface LeaseFormConfig {
  rows: (lease: Lease) => LeaseFormRow[]
  note?: string
  checks: LeaseCheck[]
  send: (lease: Lease) => Promise<ServiceReply | undefined>
  /** The toasts, by `LeaseCode`. */
  outcomeTexts: Record<number, string>
  otherOutcomeText: string
  /** Clears fields after a success, or if there is no reply: sent again, they would count twice. */
  fieldsAfterSending?: Partial<Lease>
}

const isWholeNumber = (text: string) => /^\d+$/.test(text)
const checkRent: LeaseCheck = ({ rentMoney }) => !isWholeNumber(rentMoney) && '租金只能为正整数！'
const checkTerm: LeaseCheck = ({ leaseMonths }) => !isWholeNumber(leaseMonths) && '租期只能为正整数！'
const checkPrepaid: LeaseCheck = ({ prepaid }) => !isWholeNumber(prepaid) && '预付只能为正整数！'
const onlyWithRent =
  (check: LeaseCheck): LeaseCheck =>
  lease =>
    !lease.isRentDisabled && check(lease)

export const rentOutForm: LeaseFormConfig = {
  rows: ({ isRentDisabled }) => [
    { type: 'number', field: 'phonenum', label: '号码', hint: '请输入用户手机号' },
    { type: 'rent' },
    ...(isRentDisabled ? [] : termRows),
  ],
  checks: [
    ({ phonenum }) => !/^\d{11}$/.test(phonenum) && '手机号码必须为11位数字！',
    ...[checkRent, checkTerm, checkPrepaid].map(onlyWithRent),
  ],
  send: lease => useStore().AC_SetRoomRentOut(toRentOutRequest(lease)),
  outcomeTexts: { [LeaseCode.Done]: '房租出租成功！', [LeaseCode.AlreadyRentedOut]: '房租已经出租！' },
  otherOutcomeText: '房租出租失败！',
}

const termRows: LeaseFormRow[] = [
  { type: 'name', label: '协议' },
  { type: 'number', field: 'rentMoney', label: '租金', hint: '请输入租金（元）', unit: '元/月' },
  { type: 'number', field: 'leaseMonths', label: '租期', hint: '请输入租期(月)', unit: '个月' },
  { type: 'number', field: 'prepaid', label: '预付', hint: '请输入预付（月）', unit: '个月' },
  { type: 'day', label: '起租', hint: '请选择起租时间' },
]

/** With `satisfies`, the compiler reports every term that a request lacks, even an optional one. */
type Terms = Record<keyof AgreementTerms, unknown>

export function toRentOutRequest({ roomId, roomType, ...lease }: Lease): RentOutRequest {
  const tenant = { type: 1, id: roomId, idtype: roomType!, tenantaccountid: lease.phonenum } as const
  if (lease.isRentDisabled) return tenant
  const { agreementName: agreementDisc, rentMoney, prepaid, startTime } = lease
  return {
    ...tenant,
    obj: {
      startTime: startTime ? toRoomTime(startTime) : formatDate(),
      agreementDisc,
      objectId: roomId,
      objectType: roomType,
      rentMoney,
      prepaid,
    } satisfies Terms,
    lease: lease.leaseMonths,
  }
}

export const renewalForm: LeaseFormConfig = {
  rows: () => [
    { type: 'number', field: 'rentMoney', label: '租金', hint: '请输入租金(元)', unit: '元/月' },
    { type: 'number', field: 'leaseMonths', label: '租期', hint: '请输入租期（月）', unit: '个月' },
    { type: 'number', field: 'prepaid', label: '预付', hint: '请输入预付(月)', unit: '个月' },
    { type: 'day', label: '时间', hint: '请输入起始时间' },
  ],
  checks: [
    ({ agreement }) => !agreement && '房租协议查询失败，无法续租！',
    checkRent,
    checkPrepaid,
    checkTerm,
    ({ startTime }) => !startTime && '请输入起始时间',
  ],
  send: lease => useStore().AC_ForRenewalRentalAgreement(toRenewalRequest(lease)),
  outcomeTexts: {
    [LeaseCode.Done]: '提示：成功！',
    [LeaseCode.NoTenant]: '提示：该房间无房客！',
    [LeaseCode.AgreementExists]: '提示：该房间已存在协议（不包括失败的协议）！',
    [LeaseCode.Failed]: '提示：程序错误！',
    [LeaseCode.TermsMismatch]: '提示：参数错误（预付超过租期或者租期不是预付的整数倍）！',
  },
  otherOutcomeText: '提示：提示码错误！',
}

export function toRenewalRequest({ agreement, roomId, startTime, rentMoney, prepaid, leaseMonths }: Lease): RenewalRequest {
  const { agreementDisc, dueTime } = agreement!
  const obj = { agreementDisc, startTime: renewalStart(startTime, dueTime), objectId: roomId, rentMoney, prepaid }
  return { obj: obj satisfies Omit<Terms, 'objectType'>, type: 2, lease: leaseMonths }
}

/** The exact time at which the current agreement ends, unless the landlord chooses another day. */
const renewalStart = (day: string, dueTime?: RoomTime) => (day === dayOf(dueTime) ? dueTime! : toRoomTime(day))

export const deferralForm: LeaseFormConfig = {
  rows: () => [{ type: 'number', field: 'deferDays', hint: '请输入延期天数', unit: '天' }],
  note: '注意: 延期天数不能超过14天',
  checks: [
    ({ deferDays }) => !isWholeNumber(deferDays) && '房租延迟天数为正整数！',
    ({ deferDays }) => Number(deferDays) > 14 && '延期天数不能超过14天！',
    ({ agreementId }) => (agreementId ?? null) === null && '此房间没有协议，无法进行延期！',
  ],
  send: ({ roomId, deferDays }) => useStore().AC_DeferredPayment({ roomId, delayDays: Number(deferDays) }),
  outcomeTexts: {
    [LeaseCode.Done]: '房租延期成功！',
    [LeaseCode.Failed]: '房租延期请求失败！',
    [LeaseCode.PastEndOfLease]: '房租延期后超过租期',
  },
  otherOutcomeText: '房租延期发生未知异常！',
  fieldsAfterSending: { deferDays: '' },
}
