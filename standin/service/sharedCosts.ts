// Costs that several meters share: who takes part, and what they owe.
import { done, refused, type Method } from './reply'
import { aboutMeter, find, owned } from './scope'
import type { Meter } from './world'

/** From now on these meters share what the first one costs, on a day of each month. */
export function shareCost(shared: Meter, members: unknown[], aptype: unknown, day: unknown) {
  const entry = { apid: shared.pointid, type: Number(aptype), calctime: Number(day) }
  shared.currentapportionsetting = members.map(pointid => ({ ...entry, pointid: Number(pointid) }))
}

/** `apid` is the shared meter. */
export const updateApportion: Method = ({ apid, aptype, aptimenum, pointidlist }, me, world) => {
  const meters = owned(world, me)
  const shared = find(meters, apid)
  if (!shared) return refused('NoMeter')
  if (!pointidlist?.length || !pointidlist.every((pointid: unknown) => find(meters, pointid)))
    return refused('ApportionParamError')
  shareCost(shared, pointidlist, aptype, aptimenum)
  return done()
}

/** Lets a meter off what it owes; for a shared meter, all who take part. */
export const clearFees: Method = aboutMeter(owned, ({ pointid }, _, __, world) => {
  world.fees = world.fees.filter(fee => fee.payrecordid || (fee.pointid !== pointid && fee.apid !== pointid))
  return done()
})
