// Relays that are switched at once, without a token.
import { done, list, refused, type Method } from './reply'
import { aboutMeter, onNetwork, type Scope } from './scope'
import { withinMinute } from './tasks'
import { readStamp, stamp } from './world'

export const setRelayControl = (scope: Scope): Method =>
  aboutMeter(scope, (meter, { on }, _, world) => {
    if (!onNetwork(meter)) return refused('NotSupport')
    if (meter.mstatus !== 1) return refused()
    const before = world.relays.filter(({ pointid }) => pointid === meter.pointid)
    if (before.some(({ logtime }) => withinMinute(readStamp(logtime).getTime()))) return refused('FrequentOperation')
    const supply = on ? 1 : 0
    Object.assign(meter, { ctrlstatus: supply, landrelay: supply })
    world.relays.push({ pointid: meter.pointid, logtime: stamp(), logtype: 0, oprvalue: supply, oprtime: stamp() })
    return done()
  })

export const relayRecords = (scope: Scope): Method =>
  aboutMeter(scope, (meter, query, _, world) =>
    list(
      world.relays
        .filter(({ pointid }) => pointid === meter.pointid)
        .sort((one, other) => String(other.logtime).localeCompare(String(one.logtime))),
      query,
    ),
  )
