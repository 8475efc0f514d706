// The older device-monitoring product: a tree of places, the devices in them, a remote switch, alarms. It shares the accounts.
import { AuthService } from './AuthService'
import { done, refused, same, within, without, type Method, type Service } from './reply'

const getChildrenByObject: Method = ({ objid, objtype, treetype }, _, { monitored }) => {
  if (!same(objtype, 98) || !same(treetype, 6)) return refused('ParamError')
  return done({ listitem: monitored.places.filter(({ inside }) => same(inside, objid)).map(row => without(row, 'inside')) })
}

const RunningService: Service = {
  queryDevs({ objId, objType, treeType }, _, { monitored }) {
    if (!same(objType, 98) || !same(treeType, 6)) return refused('ParamError')
    const devices = monitored.devices.filter(({ place }) => same(place, objId))
    return done({ listItem: devices.map(({ record }) => record), total: devices.length })
  },

  /** Turns the device that it names to its other state. */
  devSwitch({ objecttype, objectid, taskid }, _, { monitored }) {
    const device = monitored.devices.find(({ id }) => same(objecttype, 10) && same(id, objectid))
    if (!device || !taskid) return refused('NotMatchOrOutOfControl')
    device.record.switchStatus = device.record.switchStatus ? 0 : 1
    return done()
  },

  queryWarnInfo({ warnType, warnStatus, startTime, endTime, devSn, pageSize }, _, { monitored }) {
    const found = monitored.alarms.filter(
      alarm =>
        (same(warnType, 0) || same(warnType, alarm.warnType)) &&
        (same(warnStatus, 0) || same(warnStatus, alarm.confirmPerson ? 1 : 2)) &&
        within({ starttime: startTime, endtime: endTime }, alarm.warnTime) &&
        (!devSn || alarm.devSn === devSn),
    )
    return done({ listItem: found.slice(0, Number(pageSize)), total: found.length })
  },
}

export const commserver = { AuthService: { loginIn: AuthService.loginIn!, getChildrenByObject } }
export const smartsensor = { RunningService }
