// The forms that add a meter to a room. They ask for no address and no tenant: the room has them. Users can't reach them yet.
import type { Choice } from '@/app/common/components/choice'
import { listOrPrevious } from '@/app/util/listOrPrevious'
import { extraErrors } from '@/app/errmsg'
import { loadConcentrators, toastNoList } from '@/app/features/concentrators/concentrators'
import { Edition } from '@/app/features/edition/edition'
import { firstMetersQuery } from '@/app/features/sharedCosts/sharedCost'
import { lang } from '@/app/i18n/global'
import type { RoomDeviceRequest } from '@/app/records/room'
import { devicetypes, type UtilityKind } from '@/app/records/utilityKinds'
import type { RoomMeterParams } from '@/app/screenParams'
import { useStore } from '@/app/store'
import { afterChangesOrTimeout } from '@/app/store/pendingChanges'
import {
  blankRecord,
  electricityTariffSource,
  type AddMeterConfig,
  fillEdition,
  waterRefusalTexts,
  waterTariffSource,
} from './addMeterConfigs'
import { rowsOf, keepIfOffered } from './meterFormChoices'
import { type MeterFormState, checkName, checkNumber, waterChecks, type MeterFormRow } from './meterFormState'
import {
  nameRow,
  remarkRow,
  tariffRow,
  timeZoneRow,
  warningRow,
  waterNameRow,
  waterNumberRow,
  waterTariffRow,
  waterWarningRow,
} from './meterFormRows'

/** Sends a query for meters, which the service takes for tariffs, too. */
async function loadRoomTariffs() {
  const reply = await afterChangesOrTimeout(() => useStore().AC_PriceList(firstMetersQuery(100)))
  return rowsOf(reply)?.map(({ priceid, pricename, pricevalue }) => ({ title: `${pricename}：${pricevalue}`, value: priceid }))
}

async function loadConcentratorChoices(): Promise<Choice[] | undefined> {
  const reply = await afterChangesOrTimeout(loadConcentrators)
  const rows = rowsOf(reply)
  if (!rows?.length) toastNoList(reply)
  return rows?.map(({ rtuid, disc, commaddress }) => ({ title: `${disc}(${commaddress})`, value: rtuid }))
}

const createSend =
  (utility: UtilityKind): AddMeterConfig['send'] =>
  (form, room) =>
    useStore().AC_AddRoomDevice(toDeviceRequest(form, room, utility))

function toDeviceRequest(
  { record }: MeterFormState,
  { roomId, roomType }: Partial<RoomMeterParams>,
  utility: UtilityKind,
): RoomDeviceRequest {
  const { meterno, metername, warnkwh, remark, priceid, metering, rtuid } = record
  return {
    id: roomId!,
    idtype: roomType!,
    meterno: meterno!,
    metername: metername!,
    warnvalue: warnkwh!,
    remark: remark!,
    priceid: priceid!,
    ispostpaid: metering === 'postpaid',
    devicetype: devicetypes[utility],
    vendingtype: 9,
    ...(utility === 'electricity' && { rtuid: metering === '485' ? rtuid : null }),
  }
}

const initialRecord = { ...blankRecord, metering: 'prepaid' } as const

const meteringTexts = { prepaid: '预付费', postpaid: '后付费', '485': '485表' }
const meteringRow = (...options: (keyof typeof meteringTexts)[]): MeterFormRow => ({
  kind: 'chips',
  field: 'metering',
  choices: options.map(value => ({ title: lang(meteringTexts[value]), value })),
})

export const addRoomMeterConfig: AddMeterConfig = {
  tariffSource: { ...electricityTariffSource, loadTariffs: loadRoomTariffs },
  hasNoDefaultTariff: true,
  initialRecord,
  rows: ({ edition, tariffs, record, concentrators }) => [
    { kind: 'text', field: 'meterno', label: '电表表号', placeholder: '请输电表表号' },
    nameRow,
    { ...tariffRow, choices: tariffs },
    edition === Edition.Abroad && timeZoneRow,
    warningRow,
    record.metering === '485' && { kind: 'choice', field: 'rtuid', label: '集中器', choices: concentrators },
    meteringRow('prepaid', 'postpaid', '485'),
    remarkRow,
  ],
  checks: [
    checkNumber,
    checkName,
    // Its text suits any meter.
    waterChecks.checkNameLength,
    ({ record }) => !record.priceid && '请选择单价! ',
    ({ record }) => record.metering === '485' && !record.rtuid && '请选择集中器! ',
  ],
  fillEdition,
  async fillChoicesAfterTariffs(form) {
    // Without a tariff, no meter can be added: concentrators then only load if their row is shown.
    if (!form.tariffs?.length && form.record.metering !== '485') return
    form.concentrators = listOrPrevious(await loadConcentratorChoices(), form.concentrators)
    form.record.rtuid = keepIfOffered(form.concentrators, form.record.rtuid) ?? form.concentrators?.[0]?.value
  },
  send: createSend('electricity'),
  refusalTexts: { prefix: '添加电表失败 ', extra: extraErrors.meterIllegal },
  success: { shownIn: 'toast', text: '电表添加成功！' },
}

export const addRoomWaterMeterConfig: AddMeterConfig = {
  tariffSource: waterTariffSource,
  initialRecord,
  rows: ({ edition, tariffs }) => [
    waterNumberRow,
    waterNameRow,
    { ...waterTariffRow, choices: tariffs },
    edition === Edition.Abroad && timeZoneRow,
    waterWarningRow,
    meteringRow('prepaid', 'postpaid'),
    { kind: 'remark' },
  ],
  checks: [waterChecks.checkNumber, waterChecks.checkName, waterChecks.checkNameLength, waterChecks.checkTariff],
  fillEdition,
  send: createSend('water'),
  refusalTexts: waterRefusalTexts,
  success: { shownIn: 'toast', text: '水表添加成功！' },
}
