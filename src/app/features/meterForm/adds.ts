// The forms that add a meter to the account.
import { orKnown } from '@/app/common/components/choice'
import { moreErrors, type RefusalTexts } from '@/app/errmsg'
import { Edition, readEdition } from '@/app/features/edition/edition'
import { askAreaCodes } from '@/app/features/phones/areaCodes'
import { phoneFault } from '@/app/features/phones/phoneNumber'
import { methodChoices } from '@/app/features/sharedCosts/sharedCost'
import type { AddMeterRequest, MeterListQuery } from '@/app/records/meter'
import type { ScreenName } from '@/app/routes'
import { useStore } from '@/app/store'
import type { ServiceReply } from '@/app/store/call'
import { askMembers, askTariffs, askWaterTariffs, ownTimeZone, stillOffered, type Tariff } from './choices'
import {
  addressGiven,
  beginsLater,
  type Check,
  cityWithDistrict,
  type MeterFields,
  type MeterFormKind,
  type MeterFormState,
  nameGiven,
  nameShort,
  numberGiven,
  numberWhole,
  ofWater,
  placeGiven,
  type Row,
  tariffGiven,
  tenantGiven,
  withPlaceAndTenant,
} from './form'
import { isApportionNumber } from './meterNumber'
import { name, remark, tariff, timeZone, warning, waterName, waterNumber, waterTariff, waterWarning } from './rows'

/** Where tariffs come from, and where they are made. */
export interface Supply {
  askTariffs: (query?: MeterListQuery) => Promise<Tariff[] | undefined>
  noTariff: { text: string; button: string; to: `/${string}` }
}

export interface MeterAdd extends MeterFormKind {
  supply: Supply
  /** What the record holds before anything is typed. */
  start: MeterFields
  /** Its cost is shared by other meters. */
  apportion?: true
  /** Reads what the rows depend on, while the screen is being set up. */
  opening?: (form: MeterFormState) => unknown
  /** Asks for what there is to choose from beside the tariffs: along with them, or once they have come. */
  lists?: (form: MeterFormState) => unknown
  laterLists?: (form: MeterFormState) => unknown
  /** No tariff is proposed: the user has to choose. */
  tariffOpen?: true
  /** The form that a number belongs to, if not this one. The two give way to each other as soon as the first digits tell. */
  otherForm?: (meterno: string) => ScreenName | undefined
  send: (form: MeterFormState) => Promise<(ServiceReply & { token?: string | null }) | undefined>
  refusal: RefusalTexts
  /** Said in a dialog with the first token, before the home screen opens; without a title, in a toast on the page before. */
  added: { title?: string; text: string }
}

export const electricity: Supply = {
  askTariffs,
  noTariff: { text: '当前账户未添加电价，请先前往添加电价！', button: '添加电价', to: '/electricvalue' },
}

export const water: Supply = {
  askTariffs: askWaterTariffs,
  noTariff: { text: '当前账户未添加水价，请先前往添加水价！', button: '添加水价', to: '/waterprice' },
}

/** An unknown edition counts as the domestic one. Abroad a meter starts in the time zone of the phone. */
export async function readPlace(form: MeterFormState) {
  form.edition = (await readEdition()) === Edition.Abroad ? Edition.Abroad : Edition.Domestic
  if (form.edition === Edition.Abroad) form.record.timezone ??= ownTimeZone()
}

export const blank: MeterFields = {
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
const blankShared: MeterFields = { ...blank, isapportion: true, pointidlist: [] }

const number = { is: 'text', field: 'meterno', label: '电表号', hint: '请输电表号' } as const
const shortNumber = { ...number, type: 'number', maxlength: 11 } as const
const address = { is: 'text', field: 'installaddress', label: '安装地址', hint: '请输安装地址' } as const
const tenant = { is: 'tenant', hint: '请输入房客(手机号)' } as const

/** How a cost is shared. */
const method = (): Row => ({ is: 'choice', field: 'aptype', label: '公摊方式', choices: methodChoices() })

const placeOrAddress: Check = form => (form.edition === Edition.Abroad ? addressGiven(form) : placeGiven(form))

/** None is chosen where the modes haven't loaded, or are still to be made. */
const modeGiven: Check = ({ record, fixedModes }) =>
  !!record.firstdate && stillOffered(fixedModes, record.fixmid) === undefined && '请选择消费模式！'

const addMeter = (record: MeterFields) => useStore().AC_AddMeter(record as AddMeterRequest)

/** The first day of a period, written as the service wants it. */
function firstMoment(day: string): string {
  const [, month, date, year] = new Date(`${day}T00:00:00`).toString().split(' ')
  return `${month} ${date}, ${year} 00:00:00 AM`
}

function sendInFull(form: MeterFormState) {
  const { firstdate, ...record } = withPlaceAndTenant(form)
  return addMeter({ ...record, ...(firstdate !== undefined && { firstdate: firstdate && firstMoment(firstdate) }) })
}

async function tenantLists(form: MeterFormState) {
  // The service is also asked for meters that could share a cost. These forms have no row for them.
  void askMembers(10)
  form.areaCodes = orKnown(await askAreaCodes(), form.areaCodes)
}

const failed = '您的设备添加时出现了错误，请联系售后人员'
const refusedMeter: RefusalTexts = { prefix: '添加电表失败 ' }
const addedMeter = { title: '添加电表', text: '添加电表成功' }

export const meterAdd: MeterAdd = {
  supply: electricity,
  start: { ...blank, addresscode: '' },
  rows: ({ edition, tariffs }) => [
    shortNumber,
    name,
    warning,
    edition === Edition.Abroad && address,
    edition === Edition.Domestic && { is: 'place', hint: '请输详细地址' },
    tenant,
    edition === Edition.Abroad && timeZone,
    { ...tariff, choices: tariffs },
    edition === Edition.Abroad && { is: 'fixedMode' },
    remark,
  ],
  checks: [numberGiven, numberWhole, nameGiven, nameShort, placeOrAddress, tenantGiven, tariffGiven, beginsLater, modeGiven],
  opening: readPlace,
  lists: tenantLists,
  otherForm: meterno => (isApportionNumber(meterno) ? 'openaddappmeter' : undefined),
  send: sendInFull,
  refusal: { unknown: failed, noCode: failed },
  added: addedMeter,
}

export const sharedMeterAdd: MeterAdd = {
  supply: electricity,
  start: blankShared,
  apportion: true,
  rows: ({ edition, tariffs }) => [
    { ...shortNumber, apportion: { ticked: true } },
    name,
    method(),
    edition === Edition.Abroad && address,
    edition === Edition.Domestic && { is: 'place', hint: '请输安装地址' },
    { ...tariff, choices: tariffs },
    edition === Edition.Abroad && timeZone,
    edition === Edition.Abroad && { is: 'fixedMode' },
    { is: 'members' },
    remark,
  ],
  checks: [numberGiven, numberWhole, nameGiven, nameShort, placeOrAddress, tariffGiven, beginsLater, modeGiven],
  opening: readPlace,
  laterLists: async form => (form.members = orKnown(await askMembers(999), form.members)),
  otherForm: meterno => (meterno.length < 3 || isApportionNumber(meterno) ? undefined : 'openaddmeter'),
  send: sendInFull,
  refusal: refusedMeter,
  added: addedMeter,
}

/** The older pair: one layout for both editions, with free texts for the address and the tenant's phone. */
export const plainMeterAdd: MeterAdd = {
  supply: electricity,
  start: blank,
  rows: ({ tariffs }) => [
    { ...number, apportion: { ticked: false, other: 'addappmeter' } },
    name,
    { ...tariff, choices: tariffs },
    address,
    warning,
    { is: 'text', field: 'username', label: '手机号码', hint: '请输入房客(手机号)', type: 'number' },
    { is: 'remarkText' },
  ],
  checks: [
    numberGiven,
    numberWhole,
    nameGiven,
    nameShort,
    tariffGiven,
    addressGiven,
    ({ record }) => phoneFault({ areaCode: '86', phone: record.username ?? '' }),
  ],
  lists: () => askMembers(10),
  send: ({ record }) => addMeter({ ...record, usernickname: record.username }),
  refusal: refusedMeter,
  added: addedMeter,
  unguarded: true,
}

export const plainSharedMeterAdd: MeterAdd = {
  supply: electricity,
  start: blankShared,
  apportion: true,
  rows: ({ tariffs }) => [
    { ...number, apportion: { ticked: true, other: 'addmeter' } },
    method(),
    name,
    { ...tariff, choices: tariffs },
    address,
    { is: 'members' },
    { is: 'remarkText' },
  ],
  checks: [({ record }) => !record.meterno && '请输电表号11', numberWhole, nameGiven, nameShort, tariffGiven, addressGiven],
  lists: async form => (form.members = orKnown(await askMembers(10), form.members)),
  send: ({ record }) => addMeter(record),
  refusal: refusedMeter,
  added: addedMeter,
  unguarded: true,
}

const { MeterExist, MeterIllegal } = moreErrors.water
export const refusedWater: RefusalTexts = { prefix: '添加水表失败 ', extra: { MeterExist, MeterIllegal } }

export const waterMeterAdd: MeterAdd = {
  supply: water,
  start: blank,
  rows: ({ edition, tariffs }) => [
    waterNumber,
    waterName,
    { ...waterTariff, choices: tariffs },
    edition === Edition.Abroad && timeZone,
    edition === Edition.Abroad && address,
    edition === Edition.Domestic && { is: 'place', hint: '请输安装地址' },
    waterWarning,
    tenant,
    { is: 'remark' },
  ],
  checks: [ofWater.numberGiven, ofWater.nameGiven, ofWater.nameShort, ofWater.tariffGiven, cityWithDistrict, ofWater.tenantGiven],
  opening: readPlace,
  lists: tenantLists,
  send(form) {
    // The service is sent this code if the user hasn't chosen a district.
    const place = { ...form.place, addresscode: form.place.addresscode || '110101' }
    return useStore().AC_addWaterMeter(withPlaceAndTenant({ ...form, place }) as AddMeterRequest)
  },
  refusal: { ...refusedWater, unknown: failed, noCode: failed },
  added: { title: '添加水表', text: '添加水表成功' },
}
