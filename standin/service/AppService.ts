// The laboratory, which analyses a day's or a month's consumption. This takes a while, and the app asks again until it is done.
import { consumption } from './energy'
import { success, refusal, type Service } from './reply'
import { ownedMeters, rentedMeters } from './scope'
import { Role, DeviceType, roundToCents, splitByWeights, now, parseTime, formatTime } from './world'

/** Percent of a household's consumption. */
const appliances = { 空调: 46, 热水器: 27, 冰箱: 12, 照明: 6, 其它: 9 }

/**
 * The values of `datatype` that are accepted; others are refused.
 */
const [day, month] = [2, 3]
const analysisDuration = 2000

export const AppService: Service = {
  // The first call only notes the time and reports status 0. The result is computed in a call that
  // comes at least two seconds later with the same parameters.
  ZorvEnergyConsume(query, me, world) {
    const [datatype, from] = [Number(query.datatype), parseTime(query.querytime)]
    if ((datatype !== day && datatype !== month) || Number.isNaN(from.getTime())) return refusal('ParamError')
    // The key of one analysis. Another account, role, type or date starts a new wait.
    const name = [me.accountid, query.systemid, datatype, query.querytime].join()
    // Keeps the time of the first request. If each call renewed it, an app that asks every second
    // would never get a result.
    const requestedAt = world.analyses.get(name) ?? now().getTime()
    world.analyses.set(name, requestedAt)
    if (now().getTime() - requestedAt < analysisDuration) return success({ svrstatus: { result: 1, status: 0 } })

    const meters = (Number(query.systemid) === Role.Tenant ? rentedMeters : ownedMeters)(world, me).filter(
      ({ devicetype }) => devicetype === DeviceType.Electricity,
    )
    const between = (start: Date, end: Date) =>
      roundToCents(meters.reduce((sum, meter) => sum + consumption(meter, start, end), 0))
    const [year, index] = [from.getFullYear(), from.getMonth()]
    const kWh = (value: number) => `${value.toFixed(2)}kWh`

    if (datatype === day) {
      // A day beyond the end of the month rolls over: from 31 May, day 32 is 1 June.
      const whole = between(from, new Date(year, index, from.getDate() + 1))
      // The parts are in the order of the keys of `appliances`, which the next line relies on. The
      // weights add up to 100.
      const parts = splitByWeights(whole, Object.values(appliances))
      const listitem = Object.keys(appliances).map((name, at) => ({ name, value: parts[at]! }))
      return success({
        suggestlist: ['空调用电最多：温度调高1度，每天可省约6%的电。'],
        sumlist: [{ name: '总用电量', value: kWh(whole) }, ...listitem.map(({ name, value }) => ({ name, value: kWh(value) }))],
        datalist: { listitem, yunit: 'kWh' },
      })
    }
    // Day 0 of the next month is the last day of this one, so February 2024 gives 29 dates.
    const days = Array.from({ length: new Date(year, index + 1, 0).getDate() }, (_, at) => new Date(year, index, at + 1))
    // Leaves out days that haven't begun. Today counts, as its midnight has passed.
    const values = days
      .filter(date => date < now())
      .map(date => ({ date, value: between(date, new Date(year, index, date.getDate() + 1)) }))
    const whole = roundToCents(values.reduce((sum, { value }) => sum + value, 0))
    // Sorts a copy, because `values` must stay in date order for `datalist`. Of equal days the
    // earlier wins, and without any day `most` is undefined, shown as `--`.
    const [most] = [...values].sort((one, other) => other.value - one.value)
    return success({
      suggestlist: ['傍晚用电最多：洗衣机和热水器改在白天使用，可以避开高峰。'],
      sumlist: [
        { name: '总用电量', value: kWh(whole) },
        { name: '日均用电量', value: kWh(values.length ? whole / values.length : 0) },
        { name: '最高日', value: most ? `${formatTime(most.date).slice(0, 10)}  ${kWh(most.value)}` : '--' },
      ],
      datalist: { listitem: values.map(({ date, value }) => ({ name: String(date.getDate()), value })), yunit: 'kWh' },
    })
  },
}
