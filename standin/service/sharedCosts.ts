// Costs that several meters share: who takes part, what they are charged, and what they owe.
import type { ApportionShare } from '@/app/records/apportion'
import { used } from './energy'
import { done, list, refused, same, type Method } from './reply'
import { aboutMeter, find, known, owned, priceOf, type Scope } from './scope'
import { cents, inParts, newId, now, readStamp, stamp, type Fee, type Meter, type World } from './world'

const [byConsumption, byAgreement] = [2, 3]

/** From now on these meters share what the first one costs, on a day of each month. */
export function shareCost(shared: Meter, members: unknown[], aptype: unknown, day: unknown) {
  const entry = { apid: shared.pointid, type: Number(aptype), calctime: Number(day) }
  shared.currentapportionsetting = members.map(pointid => ({ ...entry, pointid: Number(pointid) }))
}

const methodOf = ({ currentapportionsetting }: Meter) => Number((currentapportionsetting || [])[0]?.type)

const isWhole = (value: unknown, from: number, to: number) =>
  /^\d+$/.test(String(value)) && Number(value) >= from && Number(value) <= to

/** `apid` is the shared meter. */
export const updateApportion: Method = ({ apid, aptype, aptimenum, pointidlist }, me, world) => {
  const meters = owned(world, me)
  const shared = find(meters, apid)
  if (!shared) return refused('NoMeter')
  const ids = [...new Set<number>((pointidlist ?? []).map(Number))]
  if (!ids.length || !isWhole(aptype, 1, 3) || !isWhole(aptimenum, 1, 31)) return refused('ParamError')
  const members = ids.flatMap(id => find(meters, id) ?? [])
  if (members.length < ids.length) return refused('NoMeter')
  if (members.some(({ type }) => Number(type) === 9)) return refused('ApportionOperateNotSupport')
  shareCost(shared, ids, aptype, aptimenum)
  chargeShares(world, shared, members)
  return done()
}

/** Which rooms share the cost of a meter, and with which weight. */
export const roomShares: Method = aboutMeter(owned, ({ rooms = [] }) => list(rooms))

export const shareAmongRooms: Method = aboutMeter(owned, (shared, { items }, me, world) => {
  const rooms = world.rooms.filter(
    ({ id, landlord }) => landlord === me.accountid && items.some((item: ApportionShare) => same(item.roomid, id)),
  )
  if (rooms.length < items.length || !items.every((item: ApportionShare) => isWhole(item.weight, 1, 99)))
    return refused('ParamError')
  shared.rooms = items
  const members = rooms.flatMap(({ pointids }) => pointids.slice(0, 1))
  shareCost(shared, members, byAgreement, 1)
  return done()
})

/**
 * Charges what the shared meter has cost since its members were charged last. The real service waits for the day of the
 * month; here it is done at once, so that whoever tries a split sees what comes of it.
 */
function chargeShares(world: World, shared: Meter, members: Meter[]) {
  const since = readStamp(shared.chargedUntil ?? stamp(new Date(now().getFullYear(), now().getMonth(), 1)))
  const whole = cents(used(shared, since, now()) * priceOf(world, shared))
  if (!whole) return
  shared.chargedUntil = stamp()
  world.fees = world.fees.filter(({ apid, apvalue }) => apid !== shared.pointid || apvalue !== null)
  const weights = members.map(member => (methodOf(shared) === byConsumption ? used(member, since, now()) : 1))
  addFees(world, shared, members, inParts(whole, weights))
}

/** A share that isn't worked out yet is null. */
export function addFees(world: World, shared: Meter, members: Meter[], shares: (number | null)[], at = now()) {
  const whole = shares.includes(null) ? null : cents(shares.reduce<number>((sum, share) => sum + share!, 0))
  for (const [index, { pointid, meterno, metername }] of members.entries())
    world.fees.push({
      apportionid: newId(world),
      pointid,
      meterno,
      metername,
      apid: shared.pointid,
      apmeterno: shared.meterno,
      apmetername: shared.metername,
      createtime: stamp(at),
      totoalmoney: whole,
      apvalue: shares[index]!,
      type: methodOf(shared),
      payrecordid: null,
    })
}

/** The fees of one meter (`pointid`), or those that a shared meter has charged (`apid`). */
export const feeList =
  (scope: Scope): Method =>
  ({ pointid, apid, paystatus, ...page }, me, world) => {
    const meters = scope(world, me)
    const asked = (fee: Fee) => (pointid ? same(fee.pointid, pointid) : same(fee.apid, apid))
    const fees = world.fees.filter(
      fee =>
        asked(fee) &&
        Number(paystatus) === (fee.payrecordid ? 1 : 0) &&
        [fee.pointid, fee.apid].some(either => find(meters, either)),
    )
    return list(
      fees.sort((one, other) => String(other.createtime).localeCompare(String(one.createtime))),
      page,
    )
  }

/** Tenants ask it, too, for what they were charged themselves. */
export const apportionHistory = feeList(known)

/** Lets a meter off what it owes; for a shared meter, all who take part. */
export const clearFees: Method = aboutMeter(owned, ({ pointid }, _, __, world) => {
  world.fees = world.fees.filter(fee => fee.payrecordid || (fee.pointid !== pointid && fee.apid !== pointid))
  return done()
})
