// What energy and water cost: the landlord's tariffs, alike for both, and modes that are paid by the period.
import { createOrder, virtual } from './orders'
import { done, list, refused, same, without, type Method, type Service } from './reply'
import { aboutMeter, known } from './scope'
import { cents, newId, now, readStamp, stamp, type Account, type FixMode, type Tariff, type World } from './world'

/** What a tariff may cost, in yuan per kWh and m³. */
const limits = { eleMin: 0.1, eleMax: 3, waterMin: 0.5, waterMax: 20 }
const allowed = (devicetype: 0 | 1, value: number) =>
  devicetype ? value >= limits.waterMin && value <= limits.waterMax : value >= limits.eleMin && value <= limits.eleMax

const tariffsOf = (world: World, me: Account, devicetype: 0 | 1) =>
  world.tariffs.filter(tariff => tariff.landlord === me.accountid && tariff.devicetype === devicetype)

const publicly = ({ priceid, pricename, pricevalue, remarks }: Tariff) => ({ priceid, pricename, pricevalue, remarks })

export const priceValueLimit: Method = () => done(limits)

export const priceList =
  (devicetype: 0 | 1): Method =>
  (query, me, world) =>
    list(tariffsOf(world, me, devicetype).map(publicly), query)

export const priceEasyList =
  (devicetype: 0 | 1): Method =>
  (query, me, world) => {
    const unit = devicetype ? '元/m³' : '元/kWh'
    const show = ({ priceid, pricename, pricevalue }: Tariff) => ({
      priceid,
      pricevalue,
      priceshow: `${pricename}：${pricevalue}${unit}`,
    })
    return list(tariffsOf(world, me, devicetype).map(show), query)
  }

export const addPrice =
  (devicetype: 0 | 1): Method =>
  ({ pricename, pricevalue, remarks }, me, world) => {
    if (tariffsOf(world, me, devicetype).some(tariff => tariff.pricename === pricename)) return { success: 51 }
    if (!pricename || !allowed(devicetype, Number(pricevalue))) return refused('ParamError')
    const priceid = newId(world)
    world.tariffs.push({ priceid, pricename, pricevalue: Number(pricevalue), remarks, devicetype, landlord: me.accountid })
    return done()
  }

export const updatePrice =
  (devicetype: 0 | 1): Method =>
  ({ priceid, pricename, pricevalue, remarks }, me, world) => {
    const tariff = tariffsOf(world, me, devicetype).find(row => same(row.priceid, priceid))
    if (!tariff) return refused('NoPrice')
    if (!pricename || !allowed(devicetype, Number(pricevalue))) return refused('ParamError')
    Object.assign(tariff, { pricename, pricevalue: Number(pricevalue), remarks })
    return done()
  }

/** A tariff that a meter uses can't be deleted. */
export const delPrice =
  (devicetype: 0 | 1): Method =>
  ({ priceid }, me, world) => {
    const tariff = tariffsOf(world, me, devicetype).find(row => same(row.priceid, priceid))
    if (!tariff) return refused('NoPrice')
    if (world.meters.some(meter => same(meter.priceid, priceid))) return refused('NotSupport')
    world.tariffs.splice(world.tariffs.indexOf(tariff), 1)
    return done()
  }

const modesOf = (world: World, me: Account) => world.fixModes.filter(({ landlord }) => landlord === me.accountid)

const modeFields = (mode: Record<string, any>) => {
  const { fixmname, fixmvalue, enabledays, monthly, warndays, owndays, remarks } = mode
  return { fixmname, fixmvalue, enabledays, monthly, warndays, owndays, remarks }
}

const monthly = (mode: Record<string, any>) => Number(mode.monthly) === 1

const complete = (mode: Record<string, any>) =>
  !!mode.fixmname && Number(mode.fixmvalue) > 0 && (monthly(mode) || isCount(mode.enabledays)) && Number(mode.warndays) >= 3

const isCount = (value: unknown) => Number.isInteger(Number(value)) && Number(value) > 0

export const fixModes: Service = {
  FixModeList: (query, me, world) =>
    list(
      modesOf(world, me).map(mode => without(mode, 'landlord')),
      query,
    ),

  FixModeEasyList(query, me, world) {
    const period = (mode: FixMode) => (monthly(mode) ? '月' : `${mode.enabledays}天`)
    const show = (mode: FixMode) => ({ fixmid: mode.fixmid, infoshow: `${mode.fixmname}：${mode.fixmvalue}元/${period(mode)}` })
    return list(modesOf(world, me).map(show), query)
  },

  addFixMode(mode, me, world) {
    if (!complete(mode)) return refused('ParamError')
    world.fixModes.push({ fixmid: newId(world), landlord: me.accountid, ...modeFields(mode) })
    return done()
  },

  updateFixMode({ fixmid, ...fields }, me, world) {
    const mode = modesOf(world, me).find(row => same(row.fixmid, fixmid))
    if (!mode) return refused('NotMatchOrOutOfControl')
    if (!complete(fields)) return refused('ParamError')
    Object.assign(mode, modeFields(fields))
    return done()
  },

  delFixMode({ fixmid }, me, world) {
    const mode = modesOf(world, me).find(row => same(row.fixmid, fixmid))
    if (!mode) return refused('NotMatchOrOutOfControl')
    if (world.meters.some(meter => same(meter.fixmid, fixmid))) return refused('NotSupport')
    world.fixModes.splice(world.fixModes.indexOf(mode), 1)
    return done()
  },
}

/**
 * Buys whole periods of the mode that a meter goes by. No payment belongs to it. What they cost and how long they last is
 * worked out here, whatever the app says.
 */
export const rechargeByPeriod = aboutMeter(known, (meter, { fixmid, fixmcount, vendingtype }, me, world) => {
  const mode = world.fixModes.find(row => same(row.fixmid, meter.fixmid))
  if (!mode || !same(mode.fixmid, fixmid) || !isCount(fixmcount)) return refused('ParamError')
  const count = Number(fixmcount)
  const order = createOrder(world, me, meter, virtual, { money: cents(count * Number(mode.fixmvalue)) })
  Object.assign(order, { status: 2, vendingtype })

  const expiry = readStamp(meter.fixexpiretime)
  const end = expiry > now() ? expiry : now()
  const period = monthly(mode) ? new Date(now().getFullYear(), now().getMonth() + 1, 0).getDate() : Number(mode.enabledays)
  end.setDate(end.getDate() + count * period)
  meter.fixexpiretime = stamp(end)
  return done()
})
