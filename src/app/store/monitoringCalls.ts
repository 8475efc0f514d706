// The services of the older device-monitoring product.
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

const running = 'service/smartsensor/RunningService'
const messages = 'service/xoqiotplatform'

type Rows<Row> = { listItem?: Row[] | null; total?: number | string | null }

export const monitoringCalls = {
  // Devices
  AC_DeviceTree: call<{ objid: Id; objtype: Id; treetype: 6 }, ListReply<DeviceTreeNode>>(
    'service/commserver/AuthService/getChildrenByObject',
  ),
  AC_BasicList: call<DeviceQuery, Rows<DeviceRecord>>(`${running}/queryDevs`),

  // The remote switch: the user's password is asked for before each command
  AC_SwitchCheck: call<Credentials, LoginReply>('service/commserver/AuthService/loginIn'),
  AC_SwitchPanel: call<SwitchCommand>(`${running}/devSwitch`),

  // Alarms
  AC_WarnList: call<WarnQuery, Rows<WarnRecord>>(`${running}/queryWarnInfo`),
  AC_TestList: call<WarnQuery, Rows<WarnRecord>>(`${running}/queryWarnInfo`),

  // No screen makes these calls
  AC_BasicInfo: call<object, object>(`${running}/basicInfo`),
  AC_GetDevInfo: call<object, object>('service/smartsensor/unningMonitorService/getDevInfo'),
  AC_GetDevSurvey: call<object, object>(`${running}/getDevSurvey`),
  AC_GetDevThreSholdt: call<object, object>(`${running}/getDevThreshold`),
  AC_SetDevThreSholdt: call<object, object>(`${running}/setDevThreshold`),
  AC_ProcessWarn: call<object, object>(`${running}/processWarnInfo`),
  AC_ConfirmWarn: call<object, object>(`${running}/confirmWarnInfo`),
  AC_DeviceRunning: call<object, object>(`${messages}/SendMessageService/sendData`),
  AC_DeviceRecevied: call<object, object>(`${messages}/ReceiveMessageService/receiveData`),
  AC_Test: call<object, object>('service/qeptask/QepTaskService/TestMethod'),
}
