// The forms that add a meter to a room: the room is known, so they ask neither for an address nor for a tenant. No road leads to them
// yet.
import { type Choice, orKnown } from '@/app/common/components/choice'
import { moreErrors } from '@/app/errmsg'
import { askConcentrators, toastNoList } from '@/app/features/concentrators/concentrators'
import { Edition } from '@/app/features/edition/edition'
import { firstMeters } from '@/app/features/sharedCosts/sharedCost'
import { lang } from '@/app/i18n/global'
import type { RoomDeviceRequest } from '@/app/records/room'
import { useParams } from '@/app/router'
import { useStore } from '@/app/store'
import { afterOpenChanges } from '@/app/store/openChanges'
import { blank, electricity, type MeterAdd, readPlace, refusedWater, water } from './adds'
import { rowsOf, stillOffered } from './choices'
import { type MeterFormState, nameGiven, numberGiven, ofWater, type Row } from './form'
import { name, remark, tariff, timeZone, warning, waterName, waterNumber, waterTariff, waterWarning } from './rows'

/** The service is asked for this form's tariffs with a query for meters. */
async function askPrices() {
  const reply = await afterOpenChanges(() => useStore().AC_PriceList(firstMeters(100)))
  return rowsOf(reply)?.map(({ priceid, pricename, pricevalue }) => ({ title: `${pricename}：${pricevalue}`, value: priceid }))
}

async function concentratorChoices(): Promise<Choice[] | undefined> {
  const reply = await afterOpenChanges(askConcentrators)
  const rows = rowsOf(reply)
  if (!rows?.length) toastNoList(reply)
  return rows?.map(({ rtuid, disc, commaddress }) => ({ title: `${disc}(${commaddress})`, value: rtuid }))
}

function opening(form: MeterFormState) {
  const { roomId, roomType } = useParams<{ roomId: string; roomType: string }>()
  form.room = { id: roomId!, idtype: roomType! }
  return readPlace(form)
}

const send = (devicetype: 0 | 1) => (form: MeterFormState) => useStore().AC_AddRoomDevice(deviceOf(form, devicetype))

/** Only a meter on a 485 bus has a concentrator. */
function deviceOf({ room, record }: MeterFormState, devicetype: 0 | 1): RoomDeviceRequest {
  const { meterno, metername, warnkwh, remark, priceid, metering, rtuid } = record
  return {
    ...room!,
    meterno: meterno!,
    metername: metername!,
    warnvalue: warnkwh!,
    remark: remark!,
    priceid: priceid!,
    ispostpaid: metering === 'postpaid',
    devicetype,
    vendingtype: 9,
    ...(devicetype === 0 && { rtuid: metering === '485' ? rtuid : null }),
  }
}

const start = { ...blank, metering: 'prepaid' } as const

const texts = { prepaid: '预付费', postpaid: '后付费', '485': '485表' }
const metering = (...ways: (keyof typeof texts)[]): Row => ({
  is: 'chips',
  field: 'metering',
  choices: ways.map(value => ({ title: lang(texts[value]), value })),
})

export const meterIntoRoom: MeterAdd = {
  supply: { ...electricity, askTariffs: askPrices },
  tariffOpen: true,
  start,
  rows: ({ edition, tariffs, record, concentrators }) => [
    { is: 'text', field: 'meterno', label: '电表表号', hint: '请输电表表号' },
    name,
    { ...tariff, choices: tariffs },
    edition === Edition.Abroad && timeZone,
    warning,
    record.metering === '485' && { is: 'choice', field: 'rtuid', label: '集中器', choices: concentrators },
    metering('prepaid', 'postpaid', '485'),
    remark,
  ],
  checks: [
    numberGiven,
    nameGiven,
    ofWater.nameShort,
    ({ record }) => !record.priceid && '请选择单价! ',
    ({ record }) => record.metering === '485' && !record.rtuid && '请选择集中器! ',
  ],
  opening,
  async laterLists(form) {
    // Without a tariff no meter can be added: then concentrators are only asked for while their row is on show.
    if (!form.tariffs?.length && form.record.metering !== '485') return
    form.concentrators = orKnown(await concentratorChoices(), form.concentrators)
    form.record.rtuid = stillOffered(form.concentrators, form.record.rtuid) ?? form.concentrators?.[0]?.value
  },
  send: send(0),
  refusal: { prefix: '添加电表失败 ', extra: moreErrors.meterIllegal },
  added: { text: '电表添加成功！' },
}

export const waterIntoRoom: MeterAdd = {
  supply: water,
  start,
  rows: ({ edition, tariffs }) => [
    waterNumber,
    waterName,
    { ...waterTariff, choices: tariffs },
    edition === Edition.Abroad && timeZone,
    waterWarning,
    metering('prepaid', 'postpaid'),
    { is: 'remark' },
  ],
  checks: [ofWater.numberGiven, ofWater.nameGiven, ofWater.nameShort, ofWater.tariffGiven],
  opening,
  send: send(1),
  refusal: refusedWater,
  added: { text: '水表添加成功！' },
}
