// Forms about a meter. Each screen names its rows and its checks, in its own order; what they are made of is shared.
import { type AddressRows, splitAddress } from '@/app/features/places/address'
import type { Code } from '@/app/records/common'
import type { MeterRecord, MeterUpdateRequest } from '@/app/records/meter'
import type { Choice, Tariff } from './choices'
import { phoneFault, phoneOf, type TenantPhone } from './tenantAccount'

/** Where a meter stands in the domestic edition. */
export interface Place extends AddressRows {
  /** Of the district. */
  addresscode: string
}

export interface MeterFormState {
  /** What is sent. Most rows write into it; the screen adds the place and the tenant when the checks have passed. */
  record: Partial<MeterUpdateRequest>
  /** The meter as it was loaded. */
  meter?: MeterRecord
  /** An apportion meter has no tenant and gives no warning. */
  apportion: boolean
  /** Decides how the address is entered. While it isn't known there is no row for it. */
  edition: number | null
  place: Place
  tenant: TenantPhone
  tariffs: Tariff[]
  fixedModes: Choice[]
  areaCodes: Choice[]
}

export const emptyForm = (apportion: boolean): MeterFormState => ({
  record: {},
  apportion,
  edition: null,
  place: { ...splitAddress(''), addresscode: '' },
  tenant: phoneOf(''),
  tariffs: [],
  fixedModes: [],
  areaCodes: [],
})

/** What is typed or chosen in a row with a field goes into that field of the record. */
export type Row =
  | {
      is: 'text'
      field: 'metername' | 'warnkwh' | 'installaddress' | 'longitude' | 'dimension' | 'username'
      label: string
      hint: string
      type?: 'number'
    }
  | {
      is: 'choice'
      field: 'priceid' | 'fixmid' | 'timezone'
      label: string
      choices: Choice[]
      /** Shown while nothing of the list is chosen. */
      otherwise?: Code
      /** Where the list opens then. */
      start?: Code
    }
  | { is: 'place'; hint: string }
  | { is: 'tenant'; hint: string }
  /** The remark, in a dialog or typed in place. */
  | { is: 'remark' }
  | { is: 'remarkText' }

/** What keeps the form from being sent, if anything. */
export type Check = (form: MeterFormState) => string | false | undefined

export interface MeterFormKind {
  /** Rows that a meter doesn't have are false. */
  rows: (form: MeterFormState) => (Row | false)[]
  checks: Check[]
  /** Each tap sends the form again. Otherwise the button rests for some seconds. */
  unguarded?: boolean
}

export const nameGiven: Check = ({ record }) => !record.metername && '请输电表名称'
export const nameShort: Check = ({ record }) => record.metername!.length > 20 && '电表名称应不超过20个字符'
export const addressGiven: Check = ({ record }) => !record.installaddress && '请输安装地址！'
export const placeGiven: Check = ({ place }) => (!place.region && '请选择所在地区！') || (!place.detail && '请输详细地址！')
export const tenantGiven: Check = ({ apportion, tenant }) => !apportion && phoneFault(tenant)
export const tariffGiven: Check = ({ record, meter }) => !('priceid' in record || hasPrice(meter)) && '请选择电价! '

/** A tariff without costs is none. Where nothing is known of the price, the meter keeps what it has. */
export const hasPrice = (meter?: MeterRecord) => !!meter && meter.price !== '' && meter.price !== 0
