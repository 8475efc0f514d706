// The older product for monitoring devices. It shares the accounts.
import { AuthService } from './AuthService'
import { success, refusal, isSameId, isWithin, omit, type Method, type Service } from './reply'

const getChildrenByObject: Method = ({ objid, objtype, treetype }, _, { monitoring }) => {
  if (!isSameId(objtype, 98) || !isSameId(treetype, 6)) return refusal('ParamError')
  return success({
    listitem: monitoring.places.filter(({ parentId }) => isSameId(parentId, objid)).map(row => omit(row, 'parentId')),
  })
}

const RunningService: Service = {
  queryDevs({ objId, objType, treeType }, _, { monitoring }) {
    if (!isSameId(objType, 98) || !isSameId(treeType, 6)) return refusal('ParamError')
    const devices = monitoring.devices.filter(({ place }) => isSameId(place, objId))
    return success({ listItem: devices.map(({ record }) => record), total: devices.length })
  },

  /** The request doesn't say on or off. */
  devSwitch({ objecttype, objectid, taskid }, _, { monitoring }) {
    const device = monitoring.devices.find(({ id }) => isSameId(objecttype, 10) && isSameId(id, objectid))
    if (!device || !taskid) return refusal('NotMatchOrOutOfControl')
    device.record.switchStatus = device.record.switchStatus ? 0 : 1
    return success()
  },

  queryWarnInfo({ warnType, warnStatus, startTime, endTime, devSn, pageSize }, _, { monitoring }) {
    const found = monitoring.alarms.filter(
      alarm =>
        (isSameId(warnType, 0) || isSameId(warnType, alarm.warnType)) &&
        (isSameId(warnStatus, 0) || isSameId(warnStatus, alarm.confirmPerson ? 1 : 2)) &&
        isWithin({ starttime: startTime, endtime: endTime }, alarm.warnTime) &&
        (!devSn || alarm.devSn === devSn),
    )
    return success({ listItem: found.slice(0, Number(pageSize)), total: found.length })
  },
}

export const commserver = { AuthService: { loginIn: AuthService.loginIn!, getChildrenByObject } }
export const smartsensor = { RunningService }
