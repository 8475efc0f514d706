// The older device-monitoring product. Its lists come in `listItem`, with a capital I.
import type { Amount, Code, Id } from './common'

export interface DeviceTreeNode {
  objid: Id
  objtype: Id
  /** Name. */
  disc?: string | null
}

export interface DeviceQuery {
  /** The node whose devices are listed. */
  objId: Id
  objType: Id
  treeType: 6
  /** 0 by number, 1 by person, 2 by name, 3 by status, 4 by name, number and person, 5 all. */
  conditionType?: number
  devName?: string
  devSn?: string
  devPrincipal?: string
  /** 0 all, 1 alarm, 2 fault, 3 offline. */
  devStatus?: number
  pageSize?: number
  pageNum?: number
}

export interface DeviceRecord {
  devSn?: string | null
  devName?: string | null
  /** 0 normal, 1 alarm, 2 fault, 3 offline. */
  devStatus?: Code
  /** kWh. */
  energy?: Amount
  devIp?: string | null
  /** 0 unknown, 1 manual, 2 automatic. */
  mode?: Code
  switchStatus?: Code
  /** mA; the other currents in A. */
  leakCurrent?: Amount
  currentA?: Amount
  currentB?: Amount
  currentC?: Amount
  temperature?: Amount
  voltageA?: Amount
  voltageB?: Amount
  voltageC?: Amount
}

/** For the older service's login. */
export interface Credentials {
  accountid: string
  password: string
}

export interface SwitchCommand {
  objecttype: number
  afn: string
  isresive: number
  objectid: number
  content: { name: string; data: string }
  requestid: string
  taskid: number
}

export interface WarnQuery {
  objId: Id
  objType: Id
  treeType: 6
  /** 0 all, 1 device, 2 data. */
  warnType: Code
  /** 0 all, 1 confirmed, 2 not confirmed. */
  warnStatus: Code
  startTime: string
  endTime: string
  devSn: string
  pageSize: number
  pageNum: number
}

export interface WarnRecord {
  devName?: string | null
  devSn?: string | null
  warnContent?: string | null
  warnTime?: string | null
  warnType?: Code
  confirmPerson?: string | null
  confirmTime?: string | null
  /** 0: not handled yet. */
  isProcess?: Code
}
