// The older device-monitoring product.
import type { Id } from '@/app/records/common'
import type {
  Credentials,
  DeviceQuery,
  DeviceRecord,
  DeviceTreeNode,
  SwitchCommand,
  WarnQuery,
  WarnRecord,
} from '@/app/records/monitoring'
import { call, type ListReply } from './call'
import type { LoginReply } from './session'

const runningService = 'service/smartsensor/RunningService'
const messageServices = 'service/xoqiotplatform'

type MonitoringListReply<Row> = { listItem?: Row[] | null; total?: number | string | null }

export const monitoringCalls = {
  AC_DeviceTree: call<{ objid: Id; objtype: Id; treetype: 6 }, ListReply<DeviceTreeNode>>(
    'service/commserver/AuthService/getChildrenByObject',
  ),
  AC_BasicList: call<DeviceQuery, MonitoringListReply<DeviceRecord>>(`${runningService}/queryDevs`),

  // The remote switch: `AC_SwitchCheck` checks the user's password before each command
  AC_SwitchCheck: call<Credentials, LoginReply>('service/commserver/AuthService/loginIn'),
  AC_SwitchPanel: call<SwitchCommand>(`${runningService}/devSwitch`),

  AC_WarnList: call<WarnQuery, MonitoringListReply<WarnRecord>>(`${runningService}/queryWarnInfo`),
  AC_TestList: call<WarnQuery, MonitoringListReply<WarnRecord>>(`${runningService}/queryWarnInfo`),

  // Also part of the service, but no screen makes these calls
  AC_BasicInfo: call<object, object>(`${runningService}/basicInfo`),
  // The service spells it "unning"
  AC_GetDevInfo: call<object, object>('service/smartsensor/unningMonitorService/getDevInfo'),
  AC_GetDevSurvey: call<object, object>(`${runningService}/getDevSurvey`),
  AC_GetDevThreSholdt: call<object, object>(`${runningService}/getDevThreshold`),
  AC_SetDevThreSholdt: call<object, object>(`${runningService}/setDevThreshold`),
  AC_ProcessWarn: call<object, object>(`${runningService}/processWarnInfo`),
  AC_ConfirmWarn: call<object, object>(`${runningService}/confirmWarnInfo`),
  AC_DeviceRunning: call<object, object>(`${messageServices}/SendMessageService/sendData`),
  AC_DeviceRecevied: call<object, object>(`${messageServices}/ReceiveMessageService/receiveData`),
  AC_Test: call<object, object>('service/qeptask/QepTaskService/TestMethod'),
}
