/*
 * Splits the cost of one shared meter among member meters and records each share as a fee in
 * `world.fees`. The split method is kept on the shared meter in `currentapportionsetting`, so it
 * has to be stored before shares are charged. Sharing among meters stores the setting and charges
 * at once, while sharing among rooms only stores it. The fee queries and the deletion then work on
 * the same list, where `payrecordid` tells paid fees from unpaid ones.
 */
import type { ApportionShare } from '@/app/records/apportion'
import { consumption } from './energy'
import { success, list, refusal, isSameId, type Method } from './reply'
import { isApportionMeter, withMeter, findMeter, accessibleMeters, ownedMeters, priceOf, type MeterScope } from './scope'
import { roundToCents, splitByWeights, newId, now, parseTime, formatTime, type Fee, type Meter, type World } from './world'

/** `aptype`: how a cost is split among the members. */
export const SplitMethod = { Equally: 1, ByConsumption: 2, ByAgreement: 3 } as const

/** `dayOfMonth`: when the members are charged. */
export function shareCost(shared: Meter, members: unknown[], aptype: unknown, dayOfMonth: unknown) {
  // Each member gets a copy of the same entry, so the split method can later be read from the
  // first one. The new list replaces the previous one as a whole.
  const entry = { apid: shared.pointid, type: Number(aptype), calctime: Number(dayOfMonth) }
  shared.currentapportionsetting = members.map(pointid => ({ ...entry, pointid: Number(pointid) }))
}

/**
 * NaN if nothing is set or the list is empty, which equals none of the `SplitMethod` values.
 */
const splitMethodOf = ({ currentapportionsetting }: Meter) => Number((currentapportionsetting || [])[0]?.type)

const isIntegerBetween = (value: unknown, from: number, to: number) =>
  /^\d+$/.test(String(value)) && Number(value) >= from && Number(value) <= to

export const updateApportion: Method = ({ apid, aptype, aptimenum, pointidlist }, me, world) => {
  const meters = ownedMeters(world, me)
  const shared = findMeter(meters, apid)
  if (!shared) return refusal('NoMeter')
  // Converting before removing duplicates makes "7" and 7 one member; otherwise that meter would
  // be charged two shares.
  const ids = [...new Set<number>((pointidlist ?? []).map(Number))]
  if (!ids.length || !isIntegerBetween(aptype, 1, 3) || !isIntegerBetween(aptimenum, 1, 31)) return refusal('ParamError')
  // Ids that aren't among the caller's own meters drop out here, and the length check below turns
  // that into a refusal.
  const members = ids.flatMap(id => findMeter(meters, id) ?? [])
  if (members.length < ids.length) return refusal('NoMeter')
  if (members.some(isApportionMeter)) return refusal('ApportionOperateNotSupport')
  // Must come before `chargeShares`, which reads the split method from this setting.
  shareCost(shared, ids, aptype, aptimenum)
  chargeShares(world, shared, members)
  return success()
}

export const roomShares: Method = withMeter(ownedMeters, ({ rooms = [] }) => list(rooms))

export const shareAmongRooms: Method = withMeter(ownedMeters, (shared, { items }, me, world) => {
  const rooms = world.rooms.filter(
    ({ id, landlord }) => landlord === me.accountid && items.some((item: ApportionShare) => isSameId(item.roomid, id)),
  )
  // There are fewer rooms than items if an item names an unknown room, another landlord's room or
  // the same room twice. An empty `items` passes and empties both lists.
  if (rooms.length < items.length || !items.every((item: ApportionShare) => isIntegerBetween(item.weight, 1, 99)))
    return refusal('ParamError')
  shared.rooms = items
  // A room takes part with its first meter; a room without meters adds no member.
  const members = rooms.flatMap(({ pointids }) => pointids.slice(0, 1))
  shareCost(shared, members, SplitMethod.ByAgreement, 1)
  return success()
})

/** Charges the cost since the last time. The real service does so once a month: here, developers see the result at once. */
function chargeShares(world: World, shared: Meter, members: Meter[]) {
  const since = parseTime(shared.chargedUntil ?? formatTime(new Date(now().getFullYear(), now().getMonth(), 1)))
  const whole = roundToCents(consumption(shared, since, now()) * priceOf(world, shared))
  // Returning before `chargedUntil` moves keeps a cost that rounds to 0 in the period of a later
  // charge.
  if (!whole) return
  shared.chargedUntil = formatTime()
  // Fees of this meter whose share was still unknown give way to the new ones.
  world.fees = world.fees.filter(({ apid, apvalue }) => apid !== shared.pointid || apvalue !== null)
  // Equal weights split 10.00 among three members into 3.33, 3.34 and 3.33.
  const weights = members.map(member =>
    splitMethodOf(shared) === SplitMethod.ByConsumption ? consumption(member, since, now()) : 1,
  )
  addFees(world, shared, members, splitByWeights(whole, weights))
}

/** A share is null if it isn't known yet. */
export function addFees(world: World, shared: Meter, members: Meter[], shares: (number | null)[], at = now()) {
  // One unknown share makes the total unknown, too. Rounding removes floating-point residue from
  // the sum.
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

/** The fees of the meter `pointid`, or those that the shared meter `apid` has caused. */
export const feeList =
  (scope: MeterScope): Method =>
  ({ pointid, apid, paystatus, ...page }, me, world) => {
    const meters = scope(world, me)
    const isRequested = (fee: Fee) => (pointid ? isSameId(fee.pointid, pointid) : isSameId(fee.apid, apid))
    // `paystatus` 1 selects paid fees and 0 unpaid ones; if it is missing, nothing matches. Access
    // to either the charged or the shared meter is enough.
    const fees = world.fees.filter(
      fee =>
        isRequested(fee) &&
        Number(paystatus) === (fee.payrecordid ? 1 : 0) &&
        [fee.pointid, fee.apid].some(id => findMeter(meters, id)),
    )
    // `formatTime` pads all parts, so comparing the texts also orders them by time.
    return list(
      fees.sort((one, other) => String(other.createtime).localeCompare(String(one.createtime))),
      page,
    )
  }

/** Tenants make this call, too, and see only their own fees. */
export const apportionHistory = feeList(accessibleMeters)

/** Deletes a meter's unpaid fees, and those of all members if it is shared. */
export const clearFees: Method = withMeter(ownedMeters, ({ pointid }, _, __, world) => {
  world.fees = world.fees.filter(fee => fee.payrecordid || (fee.pointid !== pointid && fee.apid !== pointid))
  return success()
})
