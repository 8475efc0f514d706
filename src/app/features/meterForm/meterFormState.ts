// Forms about a meter. Each screen names its rows and its checks, in its own order; what they are made of is shared.
import type { FormCheck } from '@/app/common/formChecks'
import type { Choice } from '@/app/common/components/choice'
import { Edition } from '@/app/features/edition/edition'
import type { AreaCode } from '@/app/features/phones/areaCodes'
import { isAssignedMobileNumber, validatePhone, type PhoneNumber } from '@/app/features/phones/phoneNumber'
import { type AddressParts, joinAddress, splitAddress } from '@/app/features/places/address'
import type { Code, Id } from '@/app/records/common'
import type { AddMeterRequest, MeterRecord, MeterUpdateRequest } from '@/app/records/meter'
import type { NodeId } from '@/app/records/room'
import { formatDate } from '@/app/util/dates'
import type { TariffChoice } from './meterFormChoices'
import type { MeterNumberScreen } from './meterNumber'
import { accountOf, phoneOf } from './tenantAccount'

/** Where a meter stands in the domestic edition. */
export interface Place extends AddressParts {
  /** The district's code. */
  addresscode: string
}

/** What a form can fill in, of a new meter or of one that is changed. */
export type MeterFields = Partial<MeterUpdateRequest & Omit<AddMeterRequest, keyof MeterUpdateRequest>> & {
  /** Of a meter in a room: how it is paid. A meter on a 485 bus hangs on a concentrator, and is paid in advance too. */
  metering?: 'prepaid' | 'postpaid' | '485'
  rtuid?: Id
}

export interface MeterFormState {
  /** What is sent. Most rows write into it; the screen adds the place and the tenant when the checks have passed. */
  record: MeterFields
  /** The meter as it was loaded. */
  meter?: MeterRecord
  /** An apportion meter has no tenant and gives no warning. */
  isApportion: boolean
  /** The room that it goes into. */
  room?: NodeId
  /** Decides how the address is entered. While it isn't known there is no row for it. */
  edition: number | null
  place: Place
  tenant: PhoneNumber
  // What there is to choose from, once the service has told.
  tariffs?: TariffChoice[]
  fixedModes?: Choice[]
  areaCodes?: AreaCode[]
  /** Meters that can share the cost of an apportion meter. */
  members?: Choice[]
  concentrators?: Choice[]
}

export const emptyForm = (isApportion: boolean): MeterFormState => ({
  record: {},
  isApportion,
  edition: null,
  place: { ...splitAddress(''), addresscode: '' },
  tenant: phoneOf(''),
})

/** What is typed or chosen in a row with a field goes into that field of the record. */
export type MeterFormRow =
  | {
      is: 'text'
      field: 'meterno' | 'metername' | 'warnkwh' | 'installaddress' | 'longitude' | 'dimension' | 'username'
      label: string
      placeholder: string
      type?: 'number'
      maxlength?: number
      /** It may stay empty. */
      optional?: true
      /** Beside the number of a meter: whether it is an apportion meter, and the form for the other kind if a tap opens it. */
      apportionMark?: { ticked: boolean; otherForm?: MeterNumberScreen }
    }
  | {
      is: 'choice'
      field: 'priceid' | 'fixmid' | 'timezone' | 'aptype' | 'rtuid'
      label: string
      choices: Choice[] | undefined
      /** Shown while nothing of the list is chosen. */
      fallbackText?: Code
      /** Where the list opens then. */
      startValue?: Code
    }
  | { is: 'place'; placeholder: string }
  | { is: 'tenant'; placeholder: string }
  /** Whether energy is paid by the period, and then by which mode and from which day. */
  | { is: 'fixedMode' }
  | { is: 'members' }
  | { is: 'chips'; field: 'metering'; choices: { title: string; value: MeterFields['metering'] }[] }
  /** The remark, in a dialog or typed in place. */
  | { is: 'remark'; placeholder?: string }
  | { is: 'remarkText' }

/** What can be typed into a form. */
export type TextFieldName = Extract<MeterFormRow, { is: 'text' }>['field']

export type MeterFormCheck = FormCheck<MeterFormState>

export interface MeterFormKind {
  /** Rows that a meter doesn't have are false. */
  rows: (form: MeterFormState) => (MeterFormRow | false)[]
  checks: MeterFormCheck[]
  /** Each tap sends the form again. Otherwise the button rests for some seconds. */
  allowRepeatedSend?: boolean
}

const requireField =
  (field: 'meterno' | 'metername' | 'installaddress', error: string): MeterFormCheck =>
  ({ record }) =>
    !record[field] && error

/** Counts the characters as the service does. */
const limitNameLength =
  (error: string): MeterFormCheck =>
  ({ record }) =>
    record.metername!.length > 20 && error

export const checkNumber = requireField('meterno', '请输电表号')
export const checkNumberLength: MeterFormCheck = ({ record }) => record.meterno!.length !== 11 && '电表号应为11位'
export const checkName = requireField('metername', '请输电表名称')
export const checkNameLength = limitNameLength('电表名称应不超过20个字符')
export const checkAddress = requireField('installaddress', '请输安装地址！')
export const checkPlace: MeterFormCheck = ({ place }) =>
  (!place.region && '请选择所在地区！') || (!place.detail && '请输详细地址！')
/** A water meter may have no address, or one without a region. But a city without its district would be lost on saving. */
export const checkDistrict: MeterFormCheck = ({ edition, place }) =>
  edition === Edition.Domestic && !!place.city && !place.region && '请选择所在地区！'
export const checkTenant: MeterFormCheck = ({ isApportion, tenant }) => !isApportion && validatePhone(tenant)
export const checkTariff: MeterFormCheck = form => !hasTariff(form) && '请选择电价! '

export const checkFirstDate: MeterFormCheck = ({ record: { firstdate } }) =>
  !!firstdate && firstdate <= formatDate(new Date(), 'yyyy-MM-dd') && '首次结算日期应大于今天! '

/** The same about a water meter, in its own words. */
export const waterChecks = {
  checkNumber: requireField('meterno', '请输水表号'),
  checkName: requireField('metername', '请输水表名称'),
  checkNameLength: limitNameLength('名称应不超过20个字符'),
  checkTenant: ({ tenant }) => validatePhone(tenant, isAssignedMobileNumber),
  checkTariff: form => !hasTariff(form) && '请选择水价! ',
} satisfies Record<string, MeterFormCheck>

const hasTariff = ({ record, meter }: MeterFormState) => record.priceid !== undefined || hasPrice(meter)

/** Whether the meter has a tariff. A price of 0 says that it has none; if no price is known, it keeps the one that it has. */
export const hasPrice = (meter?: MeterRecord) => !!meter && meter.price !== '' && meter.price !== 0

/** The record with the place and the tenant, as both editions ask for them. */
export function withPlaceAndTenant({ record, edition, place, isApportion, tenant }: MeterFormState): MeterFields {
  const username = isApportion ? '' : accountOf(tenant)
  return {
    ...record,
    ...(edition === Edition.Domestic && {
      installaddress: joinAddress(place.region, place.detail),
      addresscode: place.addresscode,
    }),
    username,
    ...(!isApportion && { usernickname: username }),
  }
}
