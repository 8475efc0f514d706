// Forms about a meter. Each screen names its rows and its checks, in its own order; what they are made of is shared.
import type { Check as CheckOf } from '@/app/common/checks'
import type { Choice } from '@/app/common/components/choice'
import { Edition } from '@/app/features/edition/edition'
import type { AreaCode } from '@/app/features/phones/areaCodes'
import { isAssignedPhone, phoneFault, type PhoneNumber } from '@/app/features/phones/phoneNumber'
import { type AddressRows, joinAddress, splitAddress } from '@/app/features/places/address'
import type { Code, Id } from '@/app/records/common'
import type { AddMeterRequest, MeterRecord, MeterUpdateRequest } from '@/app/records/meter'
import type { NodeId } from '@/app/records/room'
import type { ScreenName } from '@/app/routes'
import { formatDate } from '@/app/util/dates'
import type { Tariff } from './choices'
import { accountOf, phoneOf } from './tenantAccount'

/** Where a meter stands in the domestic edition. */
export interface Place extends AddressRows {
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
  apportion: boolean
  /** The room that it goes into. */
  room?: NodeId
  /** Decides how the address is entered. While it isn't known there is no row for it. */
  edition: number | null
  place: Place
  tenant: PhoneNumber
  // What there is to choose from, once the service has told.
  tariffs?: Tariff[]
  fixedModes?: Choice[]
  areaCodes?: AreaCode[]
  /** Meters that can share the cost of an apportion meter. */
  members?: Choice[]
  concentrators?: Choice[]
}

export const emptyForm = (apportion: boolean): MeterFormState => ({
  record: {},
  apportion,
  edition: null,
  place: { ...splitAddress(''), addresscode: '' },
  tenant: phoneOf(''),
})

/** What is typed or chosen in a row with a field goes into that field of the record. */
export type Row =
  | {
      is: 'text'
      field: 'meterno' | 'metername' | 'warnkwh' | 'installaddress' | 'longitude' | 'dimension' | 'username'
      label: string
      hint: string
      type?: 'number'
      maxlength?: number
      /** It may stay empty. */
      optional?: true
      /** Beside the number of a meter: whether it is an apportion meter, and the form for the other kind if a tap opens it. */
      apportion?: { ticked: boolean; other?: ScreenName }
    }
  | {
      is: 'choice'
      field: 'priceid' | 'fixmid' | 'timezone' | 'aptype' | 'rtuid'
      label: string
      choices: Choice[] | undefined
      /** Shown while nothing of the list is chosen. */
      otherwise?: Code
      /** Where the list opens then. */
      start?: Code
    }
  | { is: 'place'; hint: string }
  | { is: 'tenant'; hint: string }
  /** Whether energy is paid by the period, and then by which mode and from which day. */
  | { is: 'fixedMode' }
  | { is: 'members' }
  | { is: 'chips'; field: 'metering'; choices: { title: string; value: MeterFields['metering'] }[] }
  /** The remark, in a dialog or typed in place. */
  | { is: 'remark'; hint?: string }
  | { is: 'remarkText' }

/** What can be typed into a form. */
export type TextField = Extract<Row, { is: 'text' }>['field']

export type Check = CheckOf<MeterFormState>

export interface MeterFormKind {
  /** Rows that a meter doesn't have are false. */
  rows: (form: MeterFormState) => (Row | false)[]
  checks: Check[]
  /** Each tap sends the form again. Otherwise the button rests for some seconds. */
  unguarded?: boolean
}

const given =
  (field: 'meterno' | 'metername' | 'installaddress', fault: string): Check =>
  ({ record }) =>
    !record[field] && fault

/** Counts the characters as the service does. */
const atMost20 =
  (fault: string): Check =>
  ({ record }) =>
    record.metername!.length > 20 && fault

export const numberGiven = given('meterno', '请输电表号')
export const numberWhole: Check = ({ record }) => record.meterno!.length !== 11 && '电表号应为11位'
export const nameGiven = given('metername', '请输电表名称')
export const nameShort = atMost20('电表名称应不超过20个字符')
export const addressGiven = given('installaddress', '请输安装地址！')
export const placeGiven: Check = ({ place }) => (!place.region && '请选择所在地区！') || (!place.detail && '请输详细地址！')
/** A water meter may have no address, or one without a region. But a city without its district would be lost on saving. */
export const cityWithDistrict: Check = ({ edition, place }) =>
  edition === Edition.Domestic && !!place.city && !place.region && '请选择所在地区！'
export const tenantGiven: Check = ({ apportion, tenant }) => !apportion && phoneFault(tenant)
export const tariffGiven: Check = form => !hasTariff(form) && '请选择电价! '

export const beginsLater: Check = ({ record: { firstdate } }) =>
  !!firstdate && firstdate <= formatDate(new Date(), 'yyyy-MM-dd') && '首次结算日期应大于今天! '

/** The same about a water meter, in its own words. */
export const ofWater = {
  numberGiven: given('meterno', '请输水表号'),
  nameGiven: given('metername', '请输水表名称'),
  nameShort: atMost20('名称应不超过20个字符'),
  tenantGiven: ({ tenant }) => phoneFault(tenant, isAssignedPhone),
  tariffGiven: form => !hasTariff(form) && '请选择水价! ',
} satisfies Record<string, Check>

const hasTariff = ({ record, meter }: MeterFormState) => record.priceid !== undefined || hasPrice(meter)

/** Whether the meter has a tariff. A price of 0 says that it has none; if no price is known, it keeps the one that it has. */
export const hasPrice = (meter?: MeterRecord) => !!meter && meter.price !== '' && meter.price !== 0

/** The record with the place and the tenant, as both editions ask for them. */
export function withPlaceAndTenant({ record, edition, place, apportion, tenant }: MeterFormState): MeterFields {
  const username = apportion ? '' : accountOf(tenant)
  return {
    ...record,
    ...(edition === Edition.Domestic && {
      installaddress: joinAddress(place.region, place.detail),
      addresscode: place.addresscode,
    }),
    username,
    ...(!apportion && { usernickname: username }),
  }
}
