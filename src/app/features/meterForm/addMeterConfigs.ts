import { listOrPrevious } from '@/app/util/listOrPrevious'
import { extraErrors, type RefusalTexts } from '@/app/errmsg'
import { Edition, readEdition } from '@/app/features/edition/edition'
import { validatePhone } from '@/app/features/phones/phoneNumber'
import type { AddMeterRequest, MeterListQuery } from '@/app/records/meter'
import type { RoomMeterParams } from '@/app/screenParams'
import { useStore } from '@/app/store'
import type { ServiceReply } from '@/app/store/call'
import {
  fillAreaCodes,
  loadMemberChoices,
  loadTariffs,
  loadWaterTariffs,
  phoneTimeZone,
  keepIfOffered,
  type TariffChoice,
} from './meterFormChoices'
import {
  checkAddress,
  checkFirstDate,
  type MeterFormCheck,
  checkDistrict,
  type MeterFields,
  type MeterFormConfig,
  type MeterFormState,
  checkName,
  checkNameLength,
  checkNumber,
  checkNumberLength,
  waterChecks,
  checkPlace,
  checkTariff,
  checkTenant,
  withPlaceAndTenant,
} from './meterFormState'
import { isApportionNumber } from './meterNumber'
import {
  addressRow,
  limitedNumberRow,
  nameRow,
  numberRow,
  remarkRow,
  sharingMethodRow,
  tariffRow,
  tenantRow,
  timeZoneRow,
  warningRow,
  waterNameRow,
  waterNumberRow,
  waterTariffRow,
  waterWarningRow,
} from './meterFormRows'
import type { FindOtherForm } from './useFormSwitch'

export interface TariffSource {
  loadTariffs: (query?: MeterListQuery) => Promise<TariffChoice[] | undefined>
  noTariffDialog: { text: string; buttonText: string; to: `/${string}` }
}

export interface AddMeterConfig extends MeterFormConfig {
  initialRecord: MeterFields
  isApportion?: true
  /** For forms whose rows depend on the edition. */
  fillEdition?: (form: MeterFormState) => unknown
  tariffSource: TariffSource
  hasNoDefaultTariff?: true
  /** Loads the other lists to choose from. */
  fillChoices?: (form: MeterFormState) => unknown
  /** For lists that are only requested if the tariffs have loaded: no meter can be added without a tariff. */
  fillChoicesAfterTariffs?: (form: MeterFormState) => unknown
  findOtherForm?: FindOtherForm
  /** `room`: where the meter is added, if the form was opened for a room. */
  send: (form: MeterFormState, room: Partial<RoomMeterParams>) => Promise<(ServiceReply & { token?: string | null }) | undefined>
  refusalTexts: RefusalTexts
  success: AddedMessage
}

/** The dialog has the meter's first token, and leads to the home screen. The toast appears on the previous page. */
type AddedMessage = { shownIn: 'dialog'; title: string; text: string } | { shownIn: 'toast'; text: string }

export const electricityTariffSource: TariffSource = {
  loadTariffs,
  noTariffDialog: { text: '当前账户未添加电价，请先前往添加电价！', buttonText: '添加电价', to: '/electricvalue' },
}

export const waterTariffSource: TariffSource = {
  loadTariffs: loadWaterTariffs,
  noTariffDialog: { text: '当前账户未添加水价，请先前往添加水价！', buttonText: '添加水价', to: '/waterprice' },
}

/** Takes an unknown edition for the domestic one. Abroad, the default is the phone's time zone. */
export async function fillEdition(form: MeterFormState) {
  form.edition = (await readEdition()) === Edition.Abroad ? Edition.Abroad : Edition.Domestic
  if (form.edition === Edition.Abroad) form.record.timezone ??= phoneTimeZone()
}

export const blankRecord: MeterFields = {
  monthrent: 0,
  warnkwh: 50,
  iscreate: 1,
  meterno: '',
  metername: '',
  installaddress: '',
  remark: '',
  username: '',
  usernickname: '',
  isapportion: false,
  aptype: 1,
  aptimenum: 1,
}
const blankApportionRecord: MeterFields = { ...blankRecord, isapportion: true, pointidlist: [] }

const checkPlaceOrAddress: MeterFormCheck = form => (form.edition === Edition.Abroad ? checkAddress(form) : checkPlace(form))

/** Also fails if the modes haven't loaded or don't exist yet. */
const checkFixedMode: MeterFormCheck = ({ record, fixedModes }) =>
  !!record.firstdate && keepIfOffered(fixedModes, record.fixmid) === undefined && '请选择消费模式！'

/** The initial record and the checks of each form see to it that no field is missing. */
const toAddRequest = (record: MeterFields) => record as AddMeterRequest

const addMeter = (record: MeterFields) => useStore().AC_AddMeter(toAddRequest(record))

const monthNames = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec']

/** Turns "2026-12-22" into "Dec 22, 2026 00:00:00 AM", as the service expects it. */
function formatFirstDate(day: string) {
  const [year, month, date] = day.split('-')
  return `${monthNames[Number(month) - 1]} ${date}, ${year} 00:00:00 AM`
}

function sendWithPlaceAndTenant(form: MeterFormState) {
  const record = withPlaceAndTenant(form)
  return addMeter(record.firstdate ? { ...record, firstdate: formatFirstDate(record.firstdate) } : record)
}

/**
 * Requests the meters that can share a cost, for forms that have no row for them: the service has always got this request, and a
 * refusal still shows a toast.
 */
const sendUnneededRequest = () => loadMemberChoices(10)

const addFailedText = '您的设备添加时出现了错误，请联系售后人员'
const meterRefusalTexts: RefusalTexts = { prefix: '添加电表失败 ' }
const meterSuccess = { shownIn: 'dialog', title: '添加电表', text: '添加电表成功' } as const

export const addMeterConfig: AddMeterConfig = {
  tariffSource: electricityTariffSource,
  initialRecord: { ...blankRecord, addresscode: '' },
  rows: ({ edition, tariffs }) => [
    limitedNumberRow,
    nameRow,
    warningRow,
    edition === Edition.Abroad && addressRow,
    edition === Edition.Domestic && { kind: 'place', placeholder: '请输详细地址' },
    tenantRow,
    edition === Edition.Abroad && timeZoneRow,
    { ...tariffRow, choices: tariffs },
    edition === Edition.Abroad && { kind: 'fixedMode' },
    remarkRow,
  ],
  checks: [
    checkNumber,
    checkNumberLength,
    checkName,
    checkNameLength,
    checkPlaceOrAddress,
    checkTenant,
    checkTariff,
    checkFirstDate,
    checkFixedMode,
  ],
  fillEdition,
  fillChoices(form) {
    void sendUnneededRequest()
    return fillAreaCodes(form)
  },
  findOtherForm: meterno => (isApportionNumber(meterno) ? 'openaddappmeter' : undefined),
  send: sendWithPlaceAndTenant,
  refusalTexts: { unknownCode: addFailedText, noCode: addFailedText },
  success: meterSuccess,
}

export const addApportionMeterConfig: AddMeterConfig = {
  tariffSource: electricityTariffSource,
  initialRecord: blankApportionRecord,
  isApportion: true,
  rows: ({ edition, tariffs }) => [
    { ...limitedNumberRow, apportionMark: { ticked: true } },
    nameRow,
    sharingMethodRow(),
    edition === Edition.Abroad && addressRow,
    edition === Edition.Domestic && { kind: 'place', placeholder: '请输安装地址' },
    { ...tariffRow, choices: tariffs },
    edition === Edition.Abroad && timeZoneRow,
    edition === Edition.Abroad && { kind: 'fixedMode' },
    { kind: 'members' },
    remarkRow,
  ],
  checks: [
    checkNumber,
    checkNumberLength,
    checkName,
    checkNameLength,
    checkPlaceOrAddress,
    checkTariff,
    checkFirstDate,
    checkFixedMode,
  ],
  fillEdition,
  fillChoicesAfterTariffs: async form => (form.members = listOrPrevious(await loadMemberChoices(999), form.members)),
  findOtherForm: meterno => (meterno.length < 3 || isApportionNumber(meterno) ? undefined : 'openaddmeter'),
  send: sendWithPlaceAndTenant,
  refusalTexts: meterRefusalTexts,
  success: meterSuccess,
}

/**
 * The two older forms are the same in both editions, with plain text fields for the address and the tenant's phone. They load all
 * lists at once.
 */
export const olderAddMeterConfig: AddMeterConfig = {
  tariffSource: electricityTariffSource,
  initialRecord: blankRecord,
  rows: ({ tariffs }) => [
    { ...numberRow, apportionMark: { ticked: false, otherForm: 'addappmeter' } },
    nameRow,
    { ...tariffRow, choices: tariffs },
    addressRow,
    warningRow,
    { kind: 'text', field: 'username', label: '手机号码', placeholder: '请输入房客(手机号)', type: 'number' },
    { kind: 'remarkText' },
  ],
  checks: [
    checkNumber,
    checkNumberLength,
    checkName,
    checkNameLength,
    checkTariff,
    checkAddress,
    ({ record }) => validatePhone({ areaCode: '86', phone: record.username ?? '' }),
  ],
  fillChoices: sendUnneededRequest,
  send: ({ record }) => addMeter({ ...record, usernickname: record.username }),
  refusalTexts: meterRefusalTexts,
  success: meterSuccess,
  hasNoCooldown: true,
}

export const olderAddApportionMeterConfig: AddMeterConfig = {
  tariffSource: electricityTariffSource,
  initialRecord: blankApportionRecord,
  isApportion: true,
  rows: ({ tariffs }) => [
    { ...numberRow, apportionMark: { ticked: true, otherForm: 'addmeter' } },
    sharingMethodRow(),
    nameRow,
    { ...tariffRow, choices: tariffs },
    addressRow,
    { kind: 'members' },
    { kind: 'remarkText' },
  ],
  checks: [
    ({ record }) => !record.meterno && '请输电表号11',
    checkNumberLength,
    checkName,
    checkNameLength,
    checkTariff,
    checkAddress,
  ],
  fillChoices: async form => (form.members = listOrPrevious(await loadMemberChoices(10), form.members)),
  send: ({ record }) => addMeter(record),
  refusalTexts: meterRefusalTexts,
  success: meterSuccess,
  hasNoCooldown: true,
}

const { MeterExist, MeterIllegal } = extraErrors.water
export const waterRefusalTexts: RefusalTexts = { prefix: '添加水表失败 ', extra: { MeterExist, MeterIllegal } }

export const addWaterMeterConfig: AddMeterConfig = {
  tariffSource: waterTariffSource,
  initialRecord: blankRecord,
  rows: ({ edition, tariffs }) => [
    waterNumberRow,
    waterNameRow,
    { ...waterTariffRow, choices: tariffs },
    edition === Edition.Abroad && timeZoneRow,
    edition === Edition.Abroad && addressRow,
    edition === Edition.Domestic && { kind: 'place', placeholder: '请输安装地址' },
    waterWarningRow,
    tenantRow,
    { kind: 'remark' },
  ],
  checks: [
    waterChecks.checkNumber,
    waterChecks.checkName,
    waterChecks.checkNameLength,
    waterChecks.checkTariff,
    checkDistrict,
    waterChecks.checkTenant,
  ],
  fillEdition,
  fillChoices(form) {
    void sendUnneededRequest()
    return fillAreaCodes(form)
  },
  send(form) {
    // If the user hasn't chosen a district, the service gets the code of Dongcheng in Beijing.
    const place = { ...form.place, addresscode: form.place.addresscode || '110101' }
    return useStore().AC_addWaterMeter(toAddRequest(withPlaceAndTenant({ ...form, place })))
  },
  refusalTexts: { ...waterRefusalTexts, unknownCode: addFailedText, noCode: addFailedText },
  success: { shownIn: 'dialog', title: '添加水表', text: '添加水表成功' },
}
