/*
 * Manages a landlord's tariffs and fixed modes in `world`, and prolongs a meter's term by periods
 * of its mode. Changes look up the record among the caller's own ones, check the input and only
 * then write. Records are changed in place under the same id, because meters refer to them by
 * `priceid` and `fixmid`; for the same reason one that is in use can't be deleted. Buying periods
 * takes the mode from the meter, creates a paid order and moves `fixexpiretime`.
 */
import { createOrder, virtual } from './orders'
import { success, list, refusal, isSameId, omit, type Method, type Service } from './reply'
import { withMeter, accessibleMeters } from './scope'
import {
  OrderStatus,
  roundToCents,
  newId,
  now,
  parseTime,
  formatTime,
  type Account,
  type FixMode,
  type Tariff,
  type World,
} from './world'

/** `success` of a new tariff whose name another one has. */
const nameTaken = 51

/** In yuan per kWh and m³. */
const limits = { eleMin: 0.1, eleMax: 3, waterMin: 0.5, waterMax: 20 }
/**
 * Both bounds are allowed. A price of 0.3 passes for electricity but not for water, and NaN fails
 * every comparison, so text that isn't a number is refused.
 */
const isPriceAllowed = (devicetype: 0 | 1, value: number) =>
  devicetype ? value >= limits.waterMin && value <= limits.waterMax : value >= limits.eleMin && value <= limits.eleMax

/**
 * The array is new but holds the stored objects: changing a tariff found here changes `world`,
 * while removing one needs `world.tariffs` itself.
 */
const tariffsOf = (world: World, me: Account, devicetype: 0 | 1) =>
  world.tariffs.filter(tariff => tariff.landlord === me.accountid && tariff.devicetype === devicetype)

const toPriceRecord = ({ priceid, pricename, pricevalue, remarks }: Tariff) => ({ priceid, pricename, pricevalue, remarks })

export const priceValueLimit: Method = () => success(limits)

export const priceList =
  (devicetype: 0 | 1): Method =>
  (query, me, world) =>
    list(tariffsOf(world, me, devicetype).map(toPriceRecord), query)

export const priceEasyList =
  (devicetype: 0 | 1): Method =>
  (query, me, world) => {
    const unit = devicetype ? '元/m³' : '元/kWh'
    const toChoice = ({ priceid, pricename, pricevalue }: Tariff) => ({
      priceid,
      pricevalue,
      priceshow: `${pricename}：${pricevalue}${unit}`,
    })
    return list(tariffsOf(world, me, devicetype).map(toChoice), query)
  }

export const addPrice =
  (devicetype: 0 | 1): Method =>
  ({ pricename, pricevalue, remarks }, me, world) => {
    // Names need to be unique only within one landlord and device type, so electricity and water
    // may use the same one.
    if (tariffsOf(world, me, devicetype).some(tariff => tariff.pricename === pricename)) return { success: nameTaken }
    if (!pricename || !isPriceAllowed(devicetype, Number(pricevalue))) return refusal('ParamError')
    const priceid = newId(world)
    world.tariffs.push({ priceid, pricename, pricevalue: Number(pricevalue), remarks, devicetype, landlord: me.accountid })
    return success()
  }

export const updatePrice =
  (devicetype: 0 | 1): Method =>
  ({ priceid, pricename, pricevalue, remarks }, me, world) => {
    const tariff = tariffsOf(world, me, devicetype).find(row => isSameId(row.priceid, priceid))
    if (!tariff) return refusal('NoPrice')
    if (!pricename || !isPriceAllowed(devicetype, Number(pricevalue))) return refusal('ParamError')
    // `remarks` is overwritten even if the request leaves it out.
    Object.assign(tariff, { pricename, pricevalue: Number(pricevalue), remarks })
    return success()
  }

export const delPrice =
  (devicetype: 0 | 1): Method =>
  ({ priceid }, me, world) => {
    const tariff = tariffsOf(world, me, devicetype).find(row => isSameId(row.priceid, priceid))
    if (!tariff) return refusal('NoPrice')
    // Looks at all meters, not just the caller's.
    if (world.meters.some(meter => isSameId(meter.priceid, priceid))) return refusal('NotSupport')
    world.tariffs.splice(world.tariffs.indexOf(tariff), 1)
    return success()
  }

const modesOf = (world: World, me: Account) => world.fixModes.filter(({ landlord }) => landlord === me.accountid)

/**
 * Picks the fields that a request may set. Without this, a `landlord` or `fixmid` in the request
 * would replace the stored one, since callers spread or assign the result over the record.
 */
const modeFields = (mode: Record<string, any>) => {
  const { fixmname, fixmvalue, enabledays, monthly, warndays, owndays, remarks } = mode
  return { fixmname, fixmvalue, enabledays, monthly, warndays, owndays, remarks }
}

const isMonthly = (mode: Record<string, any>) => Number(mode.monthly) === 1

/**
 * A monthly mode needs no `enabledays`. A missing `warndays` becomes NaN and fails, as does any
 * value below 3.
 */
const isComplete = (mode: Record<string, any>) =>
  !!mode.fixmname &&
  Number(mode.fixmvalue) > 0 &&
  (isMonthly(mode) || isPositiveInteger(mode.enabledays)) &&
  Number(mode.warndays) >= 3

/**
 * Takes 30 as well as "30", but not 0 or 1.5.
 */
const isPositiveInteger = (value: unknown) => Number.isInteger(Number(value)) && Number(value) > 0

export const fixModeMethods: Service = {
  FixModeList: (query, me, world) =>
    list(
      modesOf(world, me).map(mode => omit(mode, 'landlord')),
      query,
    ),

  FixModeEasyList(query, me, world) {
    const period = (mode: FixMode) => (isMonthly(mode) ? '月' : `${mode.enabledays}天`)
    const toChoice = (mode: FixMode) => ({
      fixmid: mode.fixmid,
      infoshow: `${mode.fixmname}：${mode.fixmvalue}元/${period(mode)}`,
    })
    return list(modesOf(world, me).map(toChoice), query)
  },

  addFixMode(mode, me, world) {
    if (!isComplete(mode)) return refusal('ParamError')
    world.fixModes.push({ fixmid: newId(world), landlord: me.accountid, ...modeFields(mode) })
    return success()
  },

  updateFixMode({ fixmid, ...fields }, me, world) {
    const mode = modesOf(world, me).find(row => isSameId(row.fixmid, fixmid))
    if (!mode) return refusal('NotMatchOrOutOfControl')
    if (!isComplete(fields)) return refusal('ParamError')
    // Replaces all editable fields, so one missing from the request is lost.
    Object.assign(mode, modeFields(fields))
    return success()
  },

  delFixMode({ fixmid }, me, world) {
    const mode = modesOf(world, me).find(row => isSameId(row.fixmid, fixmid))
    if (!mode) return refusal('NotMatchOrOutOfControl')
    if (world.meters.some(meter => isSameId(meter.fixmid, fixmid))) return refusal('NotSupport')
    world.fixModes.splice(world.fixModes.indexOf(mode), 1)
    return success()
  },
}

/** Buys periods of a fixed mode, without a payment. The service itself calculates price and duration, whatever the app sends. */
export const rechargeByPeriod = withMeter(accessibleMeters, (meter, { fixmid, fixmcount, vendingtype }, me, world) => {
  const mode = world.fixModes.find(row => isSameId(row.fixmid, meter.fixmid))
  // The request must name the mode that the meter has now; any other is refused.
  if (!mode || !isSameId(mode.fixmid, fixmid) || !isPositiveInteger(fixmcount)) return refusal('ParamError')
  const count = Number(fixmcount)
  // Three periods at 19.99 cost 59.97; rounding removes the floating-point error of the product.
  const order = createOrder(world, me, meter, virtual, { money: roundToCents(count * Number(mode.fixmvalue)) })
  Object.assign(order, { status: OrderStatus.Paid, vendingtype })

  // A missing expiry gives an invalid date, which compares as false below, so the term then starts
  // now.
  const expiry = parseTime(meter.fixexpiretime)
  // A running term is prolonged from its end, so no paid days are lost; an expired one starts
  // again from now.
  const end = expiry > now() ? expiry : now()
  // Day 0 of the next month is the last day of this one, so a monthly period has as many days as
  // the current month, wherever the term begins. Two periods bought in a month of 30 days add 60
  // days.
  const period = isMonthly(mode) ? new Date(now().getFullYear(), now().getMonth() + 1, 0).getDate() : Number(mode.enabledays)
  // `setDate` carries over into later months: 20 May plus 60 days sets day 80, which is 19 July.
  // The time of day stays.
  end.setDate(end.getDate() + count * period)
  meter.fixexpiretime = formatTime(end)
  return success()
})
