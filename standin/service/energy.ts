// What meters measure. It is calculated, not stored: each hour of a meter always has the same figure, so that hours, days and
// months add up.
import { success, list, refusal, isSameId, type Method } from './reply'
import { withMeter, type MeterScope } from './scope'
import { compareTexts } from './meters'
import { tokentypes } from './tokentypes'
import { DeviceType, roundToCents, now, parseTime, formatTime, type Meter } from './world'

/** Percent of a day's consumption. */
const hourlyShares = [1, 1, 1, 1, 1, 2, 4, 5, 4, 3, 3, 4, 5, 4, 3, 3, 4, 6, 8, 10, 10, 8, 6, 3]

/**
 * Depends only on the meter and the hour, never on chance or the time of the call. This is what
 * keeps repeated queries consistent.
 */
const consumptionInHour = ({ dailyConsumption, pointid }: Meter, hour: Date) => {
  // Spreads meters and dates so that their days differ. The remainder below turns this number into
  // a factor from 70 to 130 percent.
  const day = pointid * 31 + hour.getMonth() * 37 + hour.getDate() * 17
  // Both factors are percentages, hence the division by 10,000. For meter 1 on 15 January, `day`
  // is 286 and the factor 112 percent; with a daily consumption of 10, the hour from 20:00 has 10
  // * 10 * 112 / 10,000 = 1.12.
  return roundToCents((dailyConsumption * hourlyShares[hour.getHours()]! * (70 + (day % 61))) / 10_000)
}

/**
 * Counts whole hours, including those that have only begun: from 10:30 to 12:10 it adds the hours
 * of 10, 11 and 12. Neighbouring intervals therefore add up only if they meet on a full hour. An
 * empty or reversed interval gives 0.
 */
export function consumption(meter: Meter, from: Date, to: Date) {
  // Nothing is consumed in the future, whatever end a query asks for.
  const until = Math.min(to.getTime(), now().getTime())
  const hour = new Date(from)
  let sum = 0
  for (hour.setMinutes(0, 0, 0); hour.getTime() < until; hour.setHours(hour.getHours() + 1)) sum += consumptionInHour(meter, hour)
  return roundToCents(sum)
}

/** The hours of a day (`datatype` 1), the days of a month (2) or the months of a year (3), up to now. */
function intervals({ datatype, starttime, endtime }: Record<string, any>) {
  const until = Math.min(parseTime(endtime).getTime(), now().getTime())
  // Gives the start of the next hour, day or month. Only the first interval can thus begin in the
  // middle of one. The Date constructor carries over: hour 24 becomes 0:00 of the next day, and
  // month 12 becomes January.
  const next = (date: Date) => {
    const [year, month, day, hour] = [date.getFullYear(), date.getMonth(), date.getDate(), date.getHours()]
    if (Number(datatype) === 1) return new Date(year, month, day, hour + 1)
    return Number(datatype) === 2 ? new Date(year, month, day + 1) : new Date(year, month + 1, 1)
  }
  const found: { from: Date; to: Date }[] = []
  // The last interval keeps its full length even if it ends after `endtime` or now.
  for (let from = parseTime(starttime); from.getTime() < until; from = next(from)) found.push({ from, to: next(from) })
  return found
}

export const energyHistory = (scope: MeterScope): Method =>
  withMeter(scope, (meter, query) =>
    list(
      intervals(query).map(({ from, to }) => ({
        begintime: formatTime(from),
        endtime: formatTime(to),
        importenergy: consumption(meter, from, to),
      })),
      query,
    ),
  )

/** Readings, the latest first: the total so far (`totalvalue`) and what was left to use (`minflow`). */
export const waterHistory = (scope: MeterScope): Method =>
  withMeter(scope, (meter, query, _, world) => {
    // Sums what was recharged from a moment until now, so that waterHistory can take it off again
    // when it looks back.
    const boughtSince = (since: Date) =>
      world.tasks
        .filter(
          task => task.pointid === meter.pointid && task.tokentype === tokentypes.recharge && task.requestedAt >= since.getTime(),
        )
        .reduce((sum, { kwh }) => sum + Number(kwh), 0)
    const readings = intervals(query).map(({ from }) => {
      // History is derived backwards from the meter's present state. With 20 left now, 5 used
      // since then and 10 bought since then, 20 + 5 - 10 = 15 was left at that time.
      const since = consumption(meter, from, now())
      return {
        datatime: formatTime(from),
        totalvalue: roundToCents(meter.totalvalue - since),
        minflow: meter.enablevalue === null ? null : roundToCents(Math.max(0, meter.enablevalue + since - boughtSince(from))),
      }
    })
    return list(readings.reverse(), query)
  })

/** The consumption of all electricity meters, or of the meter `pointid`, and its sum. A single meter's month leaves out today. */
export const energySums =
  (scope: MeterScope): Method =>
  (query, me, world) => {
    const [from, end] = [parseTime(query.starttime), parseTime(query.endtime)]
    const today = new Date(now().setHours(0, 0, 0, 0))
    // On 10 May, a single meter's query for all of May ends at 0:00 on 10 May. If the query starts
    // today, nothing remains and the sum is 0.
    const to = query.pointid !== undefined && Number(query.datatype) === 2 && today < end ? today : end
    const meters = scope(world, me).filter(
      ({ pointid, devicetype }) =>
        devicetype === DeviceType.Electricity && (query.pointid === undefined || isSameId(pointid, query.pointid)),
    )
    // Only a query for one meter can fail this way. An account without electricity meters gets an
    // empty list and the sum 0.
    if (query.pointid !== undefined && !meters.length) return refusal('NoMeter')
    const rows = meters.map(meter => ({
      metername: meter.metername,
      meternum: meter.meterno,
      importenergy: consumption(meter, from, to),
    }))
    const byEnergy = Number(query.sortType) === 12
    rows.sort((one, other) => (byEnergy ? other.importenergy - one.importenergy : compareTexts(one.metername, other.metername)))
    // The sum is taken over all rows here, independently of what `list` does with the query.
    return { ...list(rows, query), value: { importenergy: roundToCents(rows.reduce((sum, row) => sum + row.importenergy, 0)) } }
  }

export const callInstant = (scope: MeterScope): Method =>
  withMeter(scope, meter => {
    // Written as a negation so that a missing type, which becomes NaN, is refused as well.
    if (!(Number(meter.metertype) > 0)) return refusal('NotSupport')
    if (meter.mstatus !== 1) return refusal()
    const isOn = meter.ctrlstatus === 1
    const flow = isOn ? 0.01 : 0
    // Each call on a meter that is switched on moves its stored figures: a total of 100 becomes
    // 100.01, and a remainder of 5 becomes 4.99, but never less than 0. A meter that is switched
    // off keeps both.
    meter.totalvalue = roundToCents(meter.totalvalue + flow)
    meter.enablevalue = roundToCents(Math.max(0, Number(meter.enablevalue) - flow))
    meter.enabletime = formatTime()
    // The voltage is there even when the meter is switched off; only the current drops to 0.
    const phase = (volts: number, amperes: number) => [volts, isOn ? amperes : 0]
    const [Ua, Ia] = phase(221.4, 2.36)
    const reading = {
      DataTime: formatTime(),
      ZYBM: meter.totalvalue,
      PF: 0.97,
      RemainValue: meter.enablevalue,
      CtrlStatus: isOn ? 1 : 0,
      Ia,
      Ua,
    }
    const [[Ub, Ib], [Uc, Ic]] = [phase(219.8, 1.92), phase(222.1, 2.05)]
    const others = { Ib, Ub, Ic, Uc, Result: isOn ? 1.36 : 0 }
    // The reading is JSON text inside the reply, so the caller has to parse it separately. Only
    // type 17 adds the figures of the two other phases.
    return success({ message: JSON.stringify(meter.metertype === 17 ? { ...reading, ...others } : reading) })
  })
