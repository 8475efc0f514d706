// New, changed and deleted meters.
import { done, refused, same, type Method } from './reply'
import { aboutMeter, kindOfNumber, type Scope } from './scope'
import { shareCost } from './sharedCosts'
import { addTask, register } from './tasks'
import { newId, stamp, type Meter, type World } from './world'

const nbIot = 12

export const addMeter =
  (devicetype: 0 | 1): Method =>
  (form, me, world) => {
    const meterno = String(form.meterno ?? '')
    const metertype = devicetype ? 13 : kindOfNumber(meterno)
    const existing = world.meters.find(meter => meter.meterno === meterno)
    if (existing) return refused(existing.landlord === me.accountid ? 'MeterExist' : 'MeterOutOfControl')
    if (!/^\d{11}$/.test(meterno)) return refused('MeterNoError')
    if (metertype === nbIot && !form.remark) return refused('NBIMEI')
    if (!hasTariff(world, me.accountid, devicetype, form.priceid)) return refused('NoPrice')

    const pointid = newId(world)
    const meter: Meter = {
      ...changes(form),
      pointid,
      meterid: pointid,
      meterno,
      metername: form.metername,
      type: form.isapportion ? 9 : 1,
      metertype,
      devicetype,
      landlord: me.accountid,
      rtuid: 1,
      commaddress: `0${meterno}`,
      enablevalue: 0,
      enabletime: stamp(),
      totalvalue: 0,
      daily: 0,
      mstatus: metertype > 0 ? 1 : -1,
      ctrlstatus: 1,
      landrelay: 1,
      canfake: 0,
    }
    if (form.isapportion) shareCost(meter, form.pointidlist ?? [], form.aptype, form.aptimenum)
    world.meters.push(meter)
    // NB meters register by themselves.
    return done({ token: metertype === nbIot ? null : addTask(world, meter, { tokentype: register }).token })
  }

const hasTariff = (world: World, landlord: string, devicetype: 0 | 1, priceid: unknown) =>
  world.tariffs.some(row => row.landlord === landlord && row.devicetype === devicetype && same(row.priceid, priceid))

/** The fields that a form can set; what it doesn't send stays. */
function changes(form: Record<string, any>): Partial<Meter> {
  const names = ['metername', 'installaddress', 'addresscode', 'timezone', 'warnkwh', 'monthrent', 'longitude', 'dimension']
  const sent = [...names, 'priceid', 'fixmid', 'remark'].filter(name => form[name] !== undefined).map(name => [name, form[name]])
  return { ...Object.fromEntries(sent), ...(form.username !== undefined && { useraccountid: form.username || null }) }
}

export const updateMeter = (scope: Scope) =>
  aboutMeter(scope, (meter, form, _, world) => {
    if (form.metername === '') return refused('ParamError')
    if (form.priceid !== undefined && !hasTariff(world, meter.landlord, meter.devicetype, form.priceid)) return refused('NoPrice')
    Object.assign(meter, changes(form))
    return done()
  })

export const deleteMeter = (scope: Scope) =>
  aboutMeter(scope, (meter, _, __, world) => {
    world.meters.splice(world.meters.indexOf(meter), 1)
    return done()
  })
