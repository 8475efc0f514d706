// Costs that several meters share: who takes part, what they are charged, and what they owe.
import type { ApportionShare } from '@/app/records/apportion'
import { consumption } from './energy'
import { success, list, refusal, isSameId, type Method } from './reply'
import { withMeter, findMeter, accessibleMeters, ownedMeters, priceOf, type MeterScope } from './scope'
import { roundToCents, splitByWeights, newId, now, parseTime, formatTime, type Fee, type Meter, type World } from './world'

const [byConsumption, byAgreement] = [2, 3]

/** From now on these meters share what the first one costs, on a day of each month. */
export function shareCost(shared: Meter, members: unknown[], aptype: unknown, day: unknown) {
  const entry = { apid: shared.pointid, type: Number(aptype), calctime: Number(day) }
  shared.currentapportionsetting = members.map(pointid => ({ ...entry, pointid: Number(pointid) }))
}

const splitMethodOf = ({ currentapportionsetting }: Meter) => Number((currentapportionsetting || [])[0]?.type)

const isIntegerBetween = (value: unknown, from: number, to: number) =>
  /^\d+$/.test(String(value)) && Number(value) >= from && Number(value) <= to

/** `apid` is the shared meter. */
export const updateApportion: Method = ({ apid, aptype, aptimenum, pointidlist }, me, world) => {
  const meters = ownedMeters(world, me)
  const shared = findMeter(meters, apid)
  if (!shared) return refusal('NoMeter')
  const ids = [...new Set<number>((pointidlist ?? []).map(Number))]
  if (!ids.length || !isIntegerBetween(aptype, 1, 3) || !isIntegerBetween(aptimenum, 1, 31)) return refusal('ParamError')
  const members = ids.flatMap(id => findMeter(meters, id) ?? [])
  if (members.length < ids.length) return refusal('NoMeter')
  if (members.some(({ type }) => Number(type) === 9)) return refusal('ApportionOperateNotSupport')
  shareCost(shared, ids, aptype, aptimenum)
  chargeShares(world, shared, members)
  return success()
}

/** Which rooms share the cost of a meter, and with which weight. */
export const roomShares: Method = withMeter(ownedMeters, ({ rooms = [] }) => list(rooms))

export const shareAmongRooms: Method = withMeter(ownedMeters, (shared, { items }, me, world) => {
  const rooms = world.rooms.filter(
    ({ id, landlord }) => landlord === me.accountid && items.some((item: ApportionShare) => isSameId(item.roomid, id)),
  )
  if (rooms.length < items.length || !items.every((item: ApportionShare) => isIntegerBetween(item.weight, 1, 99)))
    return refusal('ParamError')
  shared.rooms = items
  const members = rooms.flatMap(({ pointids }) => pointids.slice(0, 1))
  shareCost(shared, members, byAgreement, 1)
  return success()
})

/**
 * Charges what the shared meter has cost since its members were charged last. The real service waits for the day of the
 * month; here it is done at once, so that whoever tries a split sees what comes of it.
 */
function chargeShares(world: World, shared: Meter, members: Meter[]) {
  const since = parseTime(shared.chargedUntil ?? formatTime(new Date(now().getFullYear(), now().getMonth(), 1)))
  const whole = roundToCents(consumption(shared, since, now()) * priceOf(world, shared))
  if (!whole) return
  shared.chargedUntil = formatTime()
  world.fees = world.fees.filter(({ apid, apvalue }) => apid !== shared.pointid || apvalue !== null)
  const weights = members.map(member => (splitMethodOf(shared) === byConsumption ? consumption(member, since, now()) : 1))
  addFees(world, shared, members, splitByWeights(whole, weights))
}

/** A share that isn't worked out yet is null. */
export function addFees(world: World, shared: Meter, members: Meter[], shares: (number | null)[], at = now()) {
  const whole = shares.includes(null) ? null : roundToCents(shares.reduce<number>((sum, share) => sum + share!, 0))
  for (const [index, { pointid, meterno, metername }] of members.entries())
    world.fees.push({
      apportionid: newId(world),
      pointid,
      meterno,
      metername,
      apid: shared.pointid,
      apmeterno: shared.meterno,
      apmetername: shared.metername,
      createtime: formatTime(at),
      totoalmoney: whole,
      apvalue: shares[index]!,
      type: splitMethodOf(shared),
      payrecordid: null,
    })
}

/** The fees of one meter (`pointid`), or those that a shared meter has charged (`apid`). */
export const feeList =
  (scope: MeterScope): Method =>
  ({ pointid, apid, paystatus, ...page }, me, world) => {
    const meters = scope(world, me)
    const isRequested = (fee: Fee) => (pointid ? isSameId(fee.pointid, pointid) : isSameId(fee.apid, apid))
    const fees = world.fees.filter(
      fee =>
        isRequested(fee) &&
        Number(paystatus) === (fee.payrecordid ? 1 : 0) &&
        [fee.pointid, fee.apid].some(id => findMeter(meters, id)),
    )
    return list(
      fees.sort((one, other) => String(other.createtime).localeCompare(String(one.createtime))),
      page,
    )
  }

/** Tenants ask it, too, for what they were charged themselves. */
export const apportionHistory = feeList(accessibleMeters)

/** Lets a meter off what it owes; for a shared meter, all who take part. */
export const clearFees: Method = withMeter(ownedMeters, ({ pointid }, _, __, world) => {
  world.fees = world.fees.filter(fee => fee.payrecordid || (fee.pointid !== pointid && fee.apid !== pointid))
  return success()
})
