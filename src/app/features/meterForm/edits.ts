// The two forms that change an electricity meter.
import { Edition } from '@/app/features/edition/edition'
import { joinAddress, splitAddress } from '@/app/features/places/address'
import type { MeterRecord, MeterUpdateRequest } from '@/app/records/meter'
import { readItem } from '@/app/storageHelper'
import { code } from '@/app/util/code'
import { askAreaCodes, askFixedModes } from './choices'
import {
  addressGiven,
  type MeterFormState,
  type MeterFormKind,
  nameGiven,
  nameShort,
  placeGiven,
  tariffGiven,
  tenantGiven,
} from './form'
import { accountOf, phoneFault, phoneOf } from './tenantAccount'

export interface MeterEdit extends MeterFormKind {
  /** Before the meter is asked for. */
  opening?: (form: MeterFormState) => Promise<unknown>
  /** Takes over a loaded meter. */
  takeOver: (form: MeterFormState, meter: MeterRecord) => void
  request: (form: MeterFormState) => Partial<MeterUpdateRequest>
}

const named = { field: 'metername', label: '电表名称', hint: '请输入用户名' } as const
const warning = { field: 'warnkwh', label: '告警电量', hint: '请输入告警电量', type: 'number' } as const
const address = { field: 'installaddress', label: '安装地址', hint: '请输入安装地址' } as const

/** Fields that both forms send, changed or not. */
const common = ({ meterid, metername, installaddress, warnkwh, monthrent, longitude, dimension }: MeterRecord) => ({
  meterid,
  metername,
  installaddress: installaddress ?? '',
  warnkwh,
  monthrent,
  longitude,
  dimension,
})

export const meterEdit: MeterEdit = {
  rows: ({ edition, apportion, record }) => [
    named,
    !apportion && warning,
    edition === Edition.Abroad && address,
    edition === Edition.Domestic && 'place',
    !apportion && 'tenant',
    edition === Edition.Abroad && 'timeZone',
    'tariff',
    edition === Edition.Abroad && 'fixmid' in record && 'fixedMode',
    'remark',
  ],
  checks: [
    nameGiven,
    nameShort,
    form => (form.edition === Edition.Domestic ? placeGiven(form) : form.edition === Edition.Abroad && addressGiven(form)),
    tenantGiven,
    tariffGiven,
  ],
  async opening(form) {
    void askAreaCodes().then(codes => (form.areaCodes = codes ?? []))
    form.edition = code(await readItem('abroadVersion'))
  },
  takeOver(form, meter) {
    const addresscode = meter.addresscode ?? ''
    form.record = { ...common(meter), priceid: meter.priceid, remark: meter.remark, addresscode, timezone: meter.timezone ?? '8' }
    form.place = { ...splitAddress(meter.installaddress), addresscode }
    form.tenant = phoneOf(meter.useraccountid ?? meter.useraccid)
    if (meter.fixmid === null || meter.fixmid === undefined) return
    form.record.fixmid = meter.fixmid
    void askFixedModes().then(modes => (form.fixedModes = modes ?? []))
  },
  request({ record, edition, place, apportion, tenant }) {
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
  },
}

/** The older form: one layout for both editions, with free texts for the address and the tenant's phone. */
export const plainMeterEdit: MeterEdit = {
  rows: ({ apportion }) => [
    named,
    'price',
    !apportion && warning,
    { field: 'longitude', label: '经度', hint: '请输入经度', type: 'number' },
    { field: 'dimension', label: '纬度', hint: '请输入纬度', type: 'number' },
    address,
    !apportion && { field: 'username', label: '房客手机', hint: '请输入绑定房客' },
    'remarkText',
  ],
  checks: [
    tariffGiven,
    addressGiven,
    ({ apportion, record }) => !apportion && phoneFault({ areaCode: '86', phone: record.username ?? '' }),
  ],
  takeOver(form, meter) {
    // Tariff and remark are sent only when they have been changed.
    form.record = { ...common(meter), username: meter.useraccountid ?? meter.username }
  },
  request: ({ record }) => record,
  unguarded: true,
}
