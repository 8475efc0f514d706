import { listOrPrevious } from '@/app/util/listOrPrevious'
import type { RefusalTexts } from '@/app/errmsg'
import { Edition, readEdition } from '@/app/features/edition/edition'
import { validatePhone } from '@/app/features/phones/phoneNumber'
import { splitAddress } from '@/app/features/places/address'
import type { MeterRecord, MeterUpdateRequest } from '@/app/records/meter'
import { readItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import type { ServiceReply } from '@/app/store/call'
import { asNumber } from '@/app/util/asNumber'
import { fillAreaCodes, loadFixedModes, loadTariffs, loadWaterTariffs, type TariffChoice } from './meterFormChoices'
import {
  checkAddress,
  checkDistrict,
  hasPrice,
  type MeterFormState,
  type MeterFormConfig,
  checkName,
  checkNameLength,
  waterChecks,
  checkPlace,
  checkTariff,
  checkTenant,
  type TextFieldName,
  withPlaceAndTenant,
} from './meterFormState'
import { tariffRow, timeZoneRow, waterNameRow, waterTariffRow, waterWarningRow } from './meterFormRows'
import { accountOf, phoneOf } from './tenantAccount'
import { electricityMeter, type MeterSource, waterMeter } from './useMeterToChange'

interface EditableMeter extends MeterSource {
  loadTariffs: () => Promise<TariffChoice[] | undefined>
  save: (meter: MeterUpdateRequest) => Promise<ServiceReply | undefined>
  saveRefusalTexts: RefusalTexts
  successText: string
  screen: 'detail' | 'waterdetail'
}

const editableElectricityMeter: EditableMeter = {
  ...electricityMeter,
  loadTariffs,
  save: meter => useStore().AC_updateMeter(meter),
  saveRefusalTexts: { prefix: '修改电表失败 ', omit: ['ApportionOperateNotSupport'] },
  successText: '修改电表成功',
  screen: 'detail',
}

const editableWaterMeter: EditableMeter = {
  ...waterMeter,
  loadTariffs: loadWaterTariffs,
  save: meter => useStore().AC_updateWaterMeter(meter),
  saveRefusalTexts: { prefix: '修改水表失败 ' },
  successText: '修改水表成功',
  screen: 'waterdetail',
}

export interface EditMeterConfig extends MeterFormConfig, EditableMeter {
  /** Runs before the meter is loaded. */
  fillEdition?: (form: MeterFormState) => Promise<unknown>
  /** Loads the lists to choose from, except the tariffs. */
  fillChoices?: (form: MeterFormState) => Promise<unknown>
  fillFromMeter: (form: MeterFormState, meter: MeterRecord) => void
  toRequest: (form: MeterFormState) => Partial<MeterUpdateRequest>
}

const nameRow = { kind: 'text', field: 'metername', label: '电表名称', placeholder: '请输入用户名' } as const
const warningRow = { kind: 'text', field: 'warnkwh', label: '告警电量', placeholder: '请输入告警电量', type: 'number' } as const
const addressRow = { kind: 'text', field: 'installaddress', label: '安装地址', placeholder: '请输入安装地址' } as const
const placeRow = { kind: 'place', placeholder: '请输入安装地址' } as const
const tenantRow = { kind: 'tenant', placeholder: '请输入绑定房客' } as const

/** Fields that each form handles in its own way, or can't change. */
type ExcludedField =
  'pointid' | 'meterno' | 'priceid' | 'fixmid' | 'timezone' | 'remark' | 'addresscode' | 'username' | 'usernickname'
type CommonField = Exclude<TextFieldName | keyof MeterUpdateRequest, ExcludedField>

/** All three forms send these fields, changed or not. A field that is missing here would be erased. */
const commonFields = ({ meterid, metername, installaddress, warnkwh, monthrent, longitude, dimension }: MeterRecord) =>
  ({
    meterid,
    metername,
    installaddress: installaddress ?? '',
    warnkwh,
    monthrent,
    longitude,
    dimension,
  }) satisfies Record<CommonField, unknown>

async function fillFixedModes(form: MeterFormState) {
  const modes = await loadFixedModes()
  form.fixedModes = listOrPrevious(modes, form.fixedModes)
}

function fillSharedFields(form: MeterFormState, meter: MeterRecord) {
  const addresscode = meter.addresscode ?? ''
  form.record = { ...commonFields(meter), remark: meter.remark, addresscode, timezone: meter.timezone ?? '8' }
  form.place = { ...splitAddress(meter.installaddress), addresscode }
  form.tenant = phoneOf(meter.useraccountid ?? meter.useraccid)
}

export const editMeterConfig: EditMeterConfig = {
  ...editableElectricityMeter,
  rows: ({ edition, isApportion, record, tariffs, fixedModes }) => [
    nameRow,
    !isApportion && warningRow,
    edition === Edition.Abroad && addressRow,
    edition === Edition.Domestic && placeRow,
    !isApportion && tenantRow,
    edition === Edition.Abroad && timeZoneRow,
    { ...tariffRow, choices: tariffs },
    edition === Edition.Abroad &&
      'fixmid' in record && { kind: 'choice', field: 'fixmid', label: '消费模式', choices: fixedModes },
    { kind: 'remark' },
  ],
  checks: [
    checkName,
    checkNameLength,
    form => (form.edition === Edition.Domestic ? checkPlace(form) : form.edition === Edition.Abroad && checkAddress(form)),
    checkTenant,
    checkTariff,
  ],
  async fillEdition(form) {
    form.edition = await readEdition()
  },
  fillChoices: form => Promise.all([fillAreaCodes(form), 'fixmid' in form.record && fillFixedModes(form)]),
  fillFromMeter(form, meter) {
    fillSharedFields(form, meter)
    if (hasPrice(meter)) form.record.priceid = meter.priceid
    if (meter.fixmid === null || meter.fixmid === undefined) return
    form.record.fixmid = meter.fixmid
    void fillFixedModes(form)
  },
  toRequest: withPlaceAndTenant,
}

/** The older form is the same in both editions, with plain text fields for the address and the tenant's phone. */
export const olderEditMeterConfig: EditMeterConfig = {
  ...editableElectricityMeter,
  rows: ({ isApportion, meter, tariffs }) => [
    nameRow,
    // The row shows the meter's price until another tariff is chosen.
    {
      ...tariffRow,
      choices: tariffs,
      fallbackText: meter?.price,
      startValue: tariffs?.filter(({ price }) => asNumber(price) === asNumber(meter?.price)).at(-1)?.value,
    },
    !isApportion && warningRow,
    { kind: 'text', field: 'longitude', label: '经度', placeholder: '请输入经度', type: 'number', optional: true },
    { kind: 'text', field: 'dimension', label: '纬度', placeholder: '请输入纬度', type: 'number', optional: true },
    addressRow,
    !isApportion && { kind: 'text', field: 'username', label: '房客手机', placeholder: '请输入绑定房客' },
    { kind: 'remarkText' },
  ],
  checks: [
    checkTariff,
    checkAddress,
    ({ isApportion, record }) => !isApportion && validatePhone({ areaCode: '86', phone: record.username ?? '' }),
  ],
  fillFromMeter(form, meter) {
    // Tariff and remark are only sent if the user changes them.
    form.record = { ...commonFields(meter), username: meter.useraccountid ?? meter.username }
  },
  toRequest: ({ record }) => record,
  hasNoCooldown: true,
}

/** Compares the code, too: it may change if the user chooses the same district again. */
function isAddressUnchanged({ place, meter, record }: MeterFormState) {
  const { region, detail } = splitAddress(meter?.installaddress)
  return place.region === region && place.detail === detail && place.addresscode === record.addresscode
}

export const editWaterMeterConfig: EditMeterConfig = {
  ...editableWaterMeter,
  rows: ({ edition, tariffs }) => [
    { ...waterNameRow, placeholder: '请输入水表名称' },
    { ...waterTariffRow, choices: tariffs },
    timeZoneRow,
    waterWarningRow,
    edition === Edition.Abroad ? addressRow : placeRow,
    tenantRow,
    { kind: 'remark' },
  ],
  checks: [
    ({ record, tariffs }) => !tariffs?.some(({ value }) => String(value) === String(record.priceid)) && '请选择水价! ',
    checkDistrict,
    // An apportion meter may have a tenant, but needs none.
    form => !(form.isApportion && !form.tenant.phone) && waterChecks.checkTenant(form),
  ],
  /** In this form, the address depends on the language, not on the edition. */
  async fillEdition(form) {
    form.edition = asNumber(await readItem('languagetype')) === 2 ? Edition.Abroad : Edition.Domestic
  },
  fillChoices: fillAreaCodes,
  fillFromMeter(form, meter) {
    fillSharedFields(form, meter)
    form.record.priceid = meter.priceid
  },
  toRequest(form) {
    const { installaddress, addresscode } = form.record
    const username = form.tenant.phone && accountOf(form.tenant)
    return {
      ...withPlaceAndTenant(form),
      ...(isAddressUnchanged(form) && { installaddress, addresscode }),
      username,
      usernickname: username,
    }
  },
}
