// The two forms that change an electricity meter.
import { Edition, readEdition } from '@/app/features/edition/edition'
import { splitAddress } from '@/app/features/places/address'
import type { MeterRecord, MeterUpdateRequest } from '@/app/records/meter'
import { code } from '@/app/util/code'
import { askAreaCodes, askFixedModes, timeZones } from './choices'
import {
  addressGiven,
  hasPrice,
  type MeterFormState,
  type MeterFormKind,
  nameGiven,
  nameShort,
  placeGiven,
  tariffGiven,
  tenantGiven,
  withPlaceAndTenant,
} from './form'
import { phoneFault, phoneOf } from './tenantAccount'

export interface MeterEdit extends MeterFormKind {
  /** Before the meter is asked for. */
  opening?: (form: MeterFormState) => Promise<unknown>
  /** Takes over a loaded meter. */
  takeOver: (form: MeterFormState, meter: MeterRecord) => void
  request: (form: MeterFormState) => Partial<MeterUpdateRequest>
}

const named = { is: 'text', field: 'metername', label: '电表名称', hint: '请输入用户名' } as const
const warning = { is: 'text', field: 'warnkwh', label: '告警电量', hint: '请输入告警电量', type: 'number' } as const
const address = { is: 'text', field: 'installaddress', label: '安装地址', hint: '请输入安装地址' } as const
const tariff = { is: 'choice', field: 'priceid', label: '电价单价' } as const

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
  rows: ({ edition, apportion, record, tariffs, fixedModes }) => [
    named,
    !apportion && warning,
    edition === Edition.Abroad && address,
    edition === Edition.Domestic && { is: 'place', hint: '请输入安装地址' },
    !apportion && { is: 'tenant', hint: '请输入绑定房客' },
    edition === Edition.Abroad && { is: 'choice', field: 'timezone', label: '所在时区', choices: timeZones },
    { ...tariff, choices: tariffs },
    edition === Edition.Abroad && 'fixmid' in record && { is: 'choice', field: 'fixmid', label: '消费模式', choices: fixedModes },
    { is: 'remark' },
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
    form.edition = await readEdition()
  },
  takeOver(form, meter) {
    const addresscode = meter.addresscode ?? ''
    form.record = { ...common(meter), remark: meter.remark, addresscode, timezone: meter.timezone ?? '8' }
    if (hasPrice(meter)) form.record.priceid = meter.priceid
    form.place = { ...splitAddress(meter.installaddress), addresscode }
    form.tenant = phoneOf(meter.useraccountid ?? meter.useraccid)
    if (meter.fixmid === null || meter.fixmid === undefined) return
    form.record.fixmid = meter.fixmid
    void askFixedModes().then(modes => (form.fixedModes = modes ?? []))
  },
  request: withPlaceAndTenant,
}

/** The older form: one layout for both editions, with free texts for the address and the tenant's phone. */
export const plainMeterEdit: MeterEdit = {
  rows: ({ apportion, meter, tariffs }) => [
    named,
    // The price stands for the tariff until another is chosen.
    {
      ...tariff,
      choices: tariffs,
      otherwise: meter?.price,
      start: tariffs.filter(({ price }) => code(price) === code(meter?.price)).at(-1)?.value,
    },
    !apportion && warning,
    { is: 'text', field: 'longitude', label: '经度', hint: '请输入经度', type: 'number' },
    { is: 'text', field: 'dimension', label: '纬度', hint: '请输入纬度', type: 'number' },
    address,
    !apportion && { is: 'text', field: 'username', label: '房客手机', hint: '请输入绑定房客' },
    { is: 'remarkText' },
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
