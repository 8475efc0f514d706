// The forms that change a meter.
import { orKnown } from '@/app/common/components/choice'
import type { RefusalTexts } from '@/app/errmsg'
import { Edition, readEdition } from '@/app/features/edition/edition'
import { askAreaCodes } from '@/app/features/phones/areaCodes'
import { phoneFault } from '@/app/features/phones/phoneNumber'
import { splitAddress } from '@/app/features/places/address'
import type { MeterRecord, MeterUpdateRequest } from '@/app/records/meter'
import type { ScreenName } from '@/app/routes'
import { readItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import type { ServiceReply } from '@/app/store/call'
import { code } from '@/app/util/code'
import { askFixedModes, askTariffs, askWaterTariffs, type Tariff } from './choices'
import {
  addressGiven,
  cityWithDistrict,
  hasPrice,
  type MeterFormState,
  type MeterFormKind,
  nameGiven,
  nameShort,
  ofWater,
  placeGiven,
  tariffGiven,
  tenantGiven,
  type TextField,
  withPlaceAndTenant,
} from './form'
import { tariff, timeZone, waterName, waterTariff, waterWarning } from './rows'
import { accountOf, phoneOf } from './tenantAccount'
import { electricityMeter, type MeterSource, waterMeter } from './toChange'

/** How a kind of meter is loaded and saved, what is said when that fails, and its own page. */
interface Edited extends MeterSource {
  askTariffs: () => Promise<Tariff[] | undefined>
  save: (meter: MeterUpdateRequest) => Promise<ServiceReply | undefined>
  refused: RefusalTexts
  saved: string
  page: ScreenName
}

const electricity: Edited = {
  ...electricityMeter,
  askTariffs,
  save: meter => useStore().AC_updateMeter(meter),
  refused: { prefix: '修改电表失败 ', omit: ['ApportionOperateNotSupport'] },
  saved: '修改电表成功',
  page: 'detail',
}

const water: Edited = {
  ...waterMeter,
  askTariffs: askWaterTariffs,
  save: meter => useStore().AC_updateWaterMeter(meter),
  refused: { prefix: '修改水表失败 ' },
  saved: '修改水表成功',
  page: 'waterdetail',
}

export interface MeterEdit extends MeterFormKind, Edited {
  /** Runs before the meter is loaded. */
  opening?: (form: MeterFormState) => Promise<unknown>
  /** Asks for what there is to choose from beside the tariffs. */
  lists?: (form: MeterFormState) => Promise<unknown>
  /** Takes over a loaded meter. */
  takeOver: (form: MeterFormState, meter: MeterRecord) => void
  request: (form: MeterFormState) => Partial<MeterUpdateRequest>
}

const named = { is: 'text', field: 'metername', label: '电表名称', hint: '请输入用户名' } as const
const warning = { is: 'text', field: 'warnkwh', label: '告警电量', hint: '请输入告警电量', type: 'number' } as const
const address = { is: 'text', field: 'installaddress', label: '安装地址', hint: '请输入安装地址' } as const
const place = { is: 'place', hint: '请输入安装地址' } as const
const tenant = { is: 'tenant', hint: '请输入绑定房客' } as const

/** Fields that each form takes over in a way of its own, or can't change. */
type Apart = 'pointid' | 'meterno' | 'priceid' | 'fixmid' | 'timezone' | 'remark' | 'addresscode' | 'username' | 'usernickname'
type Common = Exclude<TextField | keyof MeterUpdateRequest, Apart>

/** Fields that all three forms send, changed or not. One that is missing here would show empty, and be erased when the meter is saved. */
const common = ({ meterid, metername, installaddress, warnkwh, monthrent, longitude, dimension }: MeterRecord) =>
  ({
    meterid,
    metername,
    installaddress: installaddress ?? '',
    warnkwh,
    monthrent,
    longitude,
    dimension,
  }) satisfies Record<Common, unknown>

const areaCodes = async (form: MeterFormState) => void (form.areaCodes = orKnown(await askAreaCodes(), form.areaCodes))
const fixedModes = async (form: MeterFormState) => void (form.fixedModes = orKnown(await askFixedModes(), form.fixedModes))

function takeOver(form: MeterFormState, meter: MeterRecord) {
  const addresscode = meter.addresscode ?? ''
  form.record = { ...common(meter), remark: meter.remark, addresscode, timezone: meter.timezone ?? '8' }
  form.place = { ...splitAddress(meter.installaddress), addresscode }
  form.tenant = phoneOf(meter.useraccountid ?? meter.useraccid)
}

export const meterEdit: MeterEdit = {
  ...electricity,
  rows: ({ edition, apportion, record, tariffs, fixedModes }) => [
    named,
    !apportion && warning,
    edition === Edition.Abroad && address,
    edition === Edition.Domestic && place,
    !apportion && tenant,
    edition === Edition.Abroad && timeZone,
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
  opening: async form => void (form.edition = await readEdition()),
  lists: form => Promise.all([areaCodes(form), 'fixmid' in form.record && fixedModes(form)]),
  takeOver(form, meter) {
    takeOver(form, meter)
    if (hasPrice(meter)) form.record.priceid = meter.priceid
    if (meter.fixmid === null || meter.fixmid === undefined) return
    form.record.fixmid = meter.fixmid
    void fixedModes(form)
  },
  request: withPlaceAndTenant,
}

/** The older form: one layout for both editions, with free texts for the address and the tenant's phone. */
export const plainMeterEdit: MeterEdit = {
  ...electricity,
  rows: ({ apportion, meter, tariffs }) => [
    named,
    // The row shows the meter's price until another tariff is chosen.
    {
      ...tariff,
      choices: tariffs,
      otherwise: meter?.price,
      start: tariffs?.filter(({ price }) => code(price) === code(meter?.price)).at(-1)?.value,
    },
    !apportion && warning,
    { is: 'text', field: 'longitude', label: '经度', hint: '请输入经度', type: 'number', optional: true },
    { is: 'text', field: 'dimension', label: '纬度', hint: '请输入纬度', type: 'number', optional: true },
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

/** Whether the address is still the stored one. The same district, chosen again, may bring another code. */
function staysThere({ place, meter, record }: MeterFormState) {
  const { region, detail } = splitAddress(meter?.installaddress)
  return place.region === region && place.detail === detail && place.addresscode === record.addresscode
}

export const waterMeterEdit: MeterEdit = {
  ...water,
  rows: ({ edition, tariffs }) => [
    { ...waterName, hint: '请输入水表名称' },
    { ...waterTariff, choices: tariffs },
    timeZone,
    waterWarning,
    edition === Edition.Abroad ? address : place,
    tenant,
    { is: 'remark' },
  ],
  checks: [
    ({ record, tariffs }) => !tariffs?.some(({ value }) => String(value) === String(record.priceid)) && '请选择水价! ',
    cityWithDistrict,
    // Several rooms may share a meter: then it needs no tenant.
    form => !(form.apportion && !form.tenant.phone) && ofWater.tenantGiven(form),
  ],
  /** Here the language decides how the address is entered, whatever the edition. */
  async opening(form) {
    form.edition = code(await readItem('languagetype')) === 2 ? Edition.Abroad : Edition.Domestic
  },
  lists: areaCodes,
  takeOver(form, meter) {
    takeOver(form, meter)
    form.record.priceid = meter.priceid
  },
  request(form) {
    const { installaddress, addresscode } = form.record
    const username = form.tenant.phone && accountOf(form.tenant)
    return {
      ...withPlaceAndTenant(form),
      ...(staysThere(form) && { installaddress, addresscode }),
      username,
      usernickname: username,
    }
  },
}
