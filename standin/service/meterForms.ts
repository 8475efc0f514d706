import type { MeterUpdateRequest } from '@/app/records/meter'
import { success, refusal, isSameId, type Method } from './reply'
import { withMeter, findMeter, meterTypeOf, type MeterScope } from './scope'
import { addTenant } from './seed/people'
import { shareCost } from './sharedCosts'
import { addTask } from './tasks'
import { tokentypes } from './tokentypes'
import { newId, formatTime, type Account, type Meter, type World } from './world'

const nbIot = 12

export const addMeter =
  (devicetype: 0 | 1): Method =>
  (form, me, world) => {
    const reason = validateNewMeter(form, me, world, devicetype)
    if (reason) return refusal(reason)
    const meter = createMeter(world, me, devicetype, form)
    if (form.isapportion) shareCost(meter, form.pointidlist ?? [], form.aptype, form.aptimenum)
    // NB meters register by themselves.
    return success({ token: meter.metertype === nbIot ? null : addTask(world, meter, { tokentype: tokentypes.register }).token })
  }

export const addMeterToRoom: Method = ({ id, warnvalue, ...form }, me, world) => {
  const room = world.rooms.find(row => isSameId(row.id, id) && row.landlord === me.accountid)
  if (!room) return refusal('NotMatchOrOutOfControl')
  const devicetype = Number(form.devicetype) === 1 ? 1 : 0
  const reason = validateNewMeter(form, me, world, devicetype)
  if (reason) return refusal(reason)
  const { installaddress, addresscode, useraccountid } = findMeter(world.meters, room.pointids[0]) ?? {}
  const meter = createMeter(world, me, devicetype, { ...form, installaddress, addresscode, warnkwh: warnvalue })
  Object.assign(meter, { useraccountid, rtuid: form.rtuid ?? meter.rtuid })
  room.pointids.push(meter.pointid)
  return success()
}

export const addSharedMeter: Method = ({ id, ...form }, me, world) => {
  const address = world.addresses.find(row => isSameId(row.id, id) && row.landlord === me.accountid)
  if (!address) return refusal('NotMatchOrOutOfControl')
  const devicetype = world.tariffs.find(({ priceid }) => isSameId(priceid, form.priceid))?.devicetype ?? 0
  const reason = validateNewMeter(form, me, world, devicetype)
  if (reason) return refusal(reason)
  const place = { installaddress: address.addressinfo?.address, addresscode: address.addressinfo?.addresscode }
  const { pointid, meterno, metername } = createMeter(world, me, devicetype, { ...form, ...place, isapportion: true })
  return success({ pointid, meterno, metername })
}

function validateNewMeter(form: Record<string, any>, me: Account, world: World, devicetype: 0 | 1) {
  const existing = world.meters.find(({ meterno }) => meterno === form.meterno)
  if (existing) return existing.landlord === me.accountid ? 'MeterExist' : 'MeterOutOfControl'
  if (!/^\d{11}$/.test(form.meterno)) return devicetype ? 'MeterIllegal' : 'MeterNoError'
  if (!devicetype && meterTypeOf(form.meterno) === nbIot && !/^86\d{13}$/.test(form.remark)) return 'NBIMEI'
  return hasTariff(world, me.accountid, devicetype, form.priceid) ? undefined : 'NoPrice'
}

function createMeter(world: World, me: Account, devicetype: 0 | 1, form: Record<string, any>): Meter {
  const meter: Meter = {
    ...newMeter(world, me.accountid, devicetype, form.meterno),
    ...changedFields(form),
    ...(form.firstdate && { fixexpiretime: formatTime(new Date(form.firstdate)) }),
    metername: form.metername,
    type: form.isapportion ? 9 : 1,
  }
  world.meters.push(meter)
  if (form.username) addTenant(world, form.username)
  return meter
}

export function newMeter(world: World, landlord: string, devicetype: 0 | 1, meterno: string, pointid = newId(world)) {
  const metertype = devicetype ? 13 : meterTypeOf(meterno)
  return {
    pointid,
    meterid: pointid,
    meterno,
    type: 1,
    metertype,
    devicetype,
    landlord,
    rtuid: 1,
    commaddress: `0${meterno}`,
    enablevalue: 0,
    enabletime: formatTime(),
    totalvalue: 0,
    dailyConsumption: 0,
    mstatus: metertype > 0 ? 1 : -1,
    ctrlstatus: 1,
    landrelay: 1,
    canfake: 0,
  }
}

const hasTariff = (world: World, landlord: string, devicetype: 0 | 1, priceid: unknown) =>
  world.tariffs.some(row => row.landlord === landlord && row.devicetype === devicetype && isSameId(row.priceid, priceid))

const copiedFields = {
  metername: true,
  installaddress: true,
  addresscode: true,
  timezone: true,
  warnkwh: true,
  monthrent: true,
  longitude: true,
  dimension: true,
  priceid: true,
  fixmid: true,
  remark: true,
} satisfies Record<Exclude<keyof MeterUpdateRequest, 'pointid' | 'meterid' | 'username' | 'usernickname'>, true>

function changedFields(form: Record<string, any>): Partial<Meter> {
  const sent = Object.keys(copiedFields).flatMap(name => (form[name] === undefined ? [] : [[name, form[name]]]))
  return { ...Object.fromEntries(sent), ...(form.username !== undefined && { useraccountid: form.username || null }) }
}

export const updateMeter = (scope: MeterScope) =>
  withMeter(scope, (meter, form, _, world) => {
    if (form.metername === '') return refusal('ParamError')
    if (form.priceid !== undefined && !hasTariff(world, meter.landlord, meter.devicetype, form.priceid)) return refusal('NoPrice')
    Object.assign(meter, changedFields(form))
    if (form.username) addTenant(world, form.username)
    return success()
  })

export const deleteMeter = (scope: MeterScope) =>
  withMeter(scope, (meter, _, __, world) => {
    world.meters.splice(world.meters.indexOf(meter), 1)
    return success()
  })
