// Switches relays at once, without a token.
import { success, list, refusal, type Method } from './reply'
import { withMeter, isOnNetwork, type MeterScope } from './scope'
import { isWithinLastMinute } from './tasks'
import { parseTime, formatTime } from './world'

export const setRelayControl = (scope: MeterScope): Method =>
  withMeter(scope, (meter, { on }, _, world) => {
    if (!isOnNetwork(meter)) return refusal('NotSupport')
    if (meter.mstatus !== 1) return refusal()
    const earlierRecords = world.relays.filter(({ pointid }) => pointid === meter.pointid)
    if (earlierRecords.some(({ logtime }) => isWithinLastMinute(parseTime(logtime).getTime())))
      return refusal('FrequentOperation')
    const supply = on ? 1 : 0
    Object.assign(meter, { ctrlstatus: supply, landrelay: supply })
    world.relays.push({ pointid: meter.pointid, logtime: formatTime(), logtype: 0, oprvalue: supply, oprtime: formatTime() })
    return success()
  })

export const relayRecords = (scope: MeterScope): Method =>
  withMeter(scope, (meter, query, _, world) =>
    list(
      world.relays
        .filter(({ pointid }) => pointid === meter.pointid)
        .sort((one, other) => String(other.logtime).localeCompare(String(one.logtime))),
      query,
    ),
  )
