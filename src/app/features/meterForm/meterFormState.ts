// The state, rows and checks that all forms about a meter share.
import type { FormCheck } from '@/app/common/formChecks'
import type { Choice } from '@/app/common/components/choice'
import { Edition } from '@/app/features/edition/edition'
import type { AreaCode } from '@/app/features/phones/areaCodes'
import { isAssignedMobileNumber, validatePhone, type PhoneNumber } from '@/app/features/phones/phoneNumber'
import { type AddressParts, joinAddress, splitAddress } from '@/app/features/places/address'
import type { Code, Id } from '@/app/records/common'
import type { AddMeterRequest, MeterRecord, MeterUpdateRequest } from '@/app/records/meter'
import { formatDate } from '@/app/util/dates'
import type { TariffChoice } from './meterFormChoices'
import { type MeterNumberScreen, numberLength } from './meterNumber'
import { accountOf, phoneOf } from './tenantAccount'

/** The address of a meter in the domestic edition. */
export interface Place extends AddressParts {
  /** The district's code. */
  addresscode: string
}

/** All that the forms send, with the service's field names. No form has them all. */
export interface MeterFields extends Partial<MeterUpdateRequest>, Partial<Pick<AddMeterRequest, NewMeterField>> {
  /** How a meter in a room is paid. One on a 485 bus is also prepaid, and has a concentrator. */
  metering?: 'prepaid' | 'postpaid' | '485'
  rtuid?: Id
}
type NewMeterField = 'meterno' | 'iscreate' | 'isapportion' | 'aptype' | 'aptimenum' | 'pointidlist' | 'firstdate'

export interface MeterFormState {
  /** What is sent. The form adds the place and the tenant only then. */
  record: MeterFields
  /** The loaded meter, if the form changes one. */
  meter?: MeterRecord
  isApportion: boolean
  /** Decides how the address is entered. Most forms have no row for it until the edition is known. */
  edition: number | null
  place: Place
  tenant: PhoneNumber
  // Lists to choose from; undefined until they have loaded.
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

/** `field` is the field of the record that the row edits. */
export type MeterFormRow =
  | {
      kind: 'text'
      field: 'meterno' | 'metername' | 'warnkwh' | 'installaddress' | 'longitude' | 'dimension' | 'username'
      label: string
      placeholder: string
      type?: 'number'
      maxlength?: number
      optional?: true
      apportionMark?: { ticked: boolean; otherForm?: MeterNumberScreen }
    }
  | {
      kind: 'choice'
      field: 'priceid' | 'fixmid' | 'timezone' | 'aptype' | 'rtuid'
      label: string
      choices: Choice[] | undefined
      /** Shown until the user has chosen something. */
      fallbackText?: Code
      /** The list then opens at this choice. */
      startValue?: Code
    }
  | { kind: 'place'; placeholder: string }
  | { kind: 'tenant'; placeholder: string }
  | { kind: 'fixedMode' }
  | { kind: 'members' }
  | { kind: 'chips'; field: 'metering'; choices: { title: string; value: MeterFields['metering'] }[] }
  /** `remark` opens a dialog, `remarkText` is a text area in the form. */
  | { kind: 'remark'; placeholder?: string }
  | { kind: 'remarkText' }

export type TextFieldName = Extract<MeterFormRow, { kind: 'text' }>['field']

export type MeterFormCheck = FormCheck<MeterFormState>

export interface MeterFormConfig {
  rows: (form: MeterFormState) => (MeterFormRow | false)[]
  checks: MeterFormCheck[]
  /** Enables the button as soon as the reply has arrived. Otherwise, it is disabled for at least three seconds. */
  hasNoCooldown?: boolean
}

const requireField =
  (field: 'meterno' | 'metername' | 'installaddress', error: string): MeterFormCheck =>
  ({ record }) =>
    !record[field] && error

/** Counts UTF-16 units, as the service does. */
const limitNameLength =
  (error: string): MeterFormCheck =>
  ({ record }) =>
    record.metername!.length > 20 && error

export const checkNumber = requireField('meterno', '请输电表号')
export const checkNumberLength: MeterFormCheck = ({ record }) => record.meterno!.length !== numberLength && '电表号应为11位'
export const checkName = requireField('metername', '请输电表名称')
export const checkNameLength = limitNameLength('电表名称应不超过20个字符')
export const checkAddress = requireField('installaddress', '请输安装地址！')
export const checkPlace: MeterFormCheck = ({ place }) =>
  (!place.region && '请选择所在地区！') || (!place.detail && '请输详细地址！')
/** Water meters need no address. But a city without a district would be lost on saving. */
export const checkDistrict: MeterFormCheck = ({ edition, place }) =>
  edition === Edition.Domestic && !!place.city && !place.region && '请选择所在地区！'
export const checkTenant: MeterFormCheck = ({ isApportion, tenant }) => !isApportion && validatePhone(tenant)
export const checkTariff: MeterFormCheck = form => !hasTariff(form) && '请选择电价! '

export const checkFirstDate: MeterFormCheck = ({ record: { firstdate } }) =>
  !!firstdate && firstdate <= formatDate(new Date(), 'yyyy-MM-dd') && '首次结算日期应大于今天! '

/** For water meters: other texts, and a stricter check of phone numbers. */
export const waterChecks = {
  checkNumber: requireField('meterno', '请输水表号'),
  checkName: requireField('metername', '请输水表名称'),
  checkNameLength: limitNameLength('名称应不超过20个字符'),
  checkTenant: ({ tenant }) => validatePhone(tenant, isAssignedMobileNumber),
  checkTariff: form => !hasTariff(form) && '请选择水价! ',
} satisfies Record<string, MeterFormCheck>

const hasTariff = ({ record, meter }: MeterFormState) => record.priceid !== undefined || hasPrice(meter)

/** A price of 0 or "" means that the meter has no tariff. If the price isn't known, it keeps its tariff. */
export const hasPrice = (meter?: MeterRecord) => !!meter && meter.price !== '' && meter.price !== 0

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
