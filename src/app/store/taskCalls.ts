import type { ByRole, Id, Page, Period } from '@/app/records/common'
import type { InstantQuery, RelayCommand, RelayRecord, TaskRecord, TokenCommand } from '@/app/records/task'
import { pathByRole, call, command, type ListReply, type ServiceReply } from './call'

type TaskQuery = ByRole & { sortType: 13 } & ({ pointidlist: Id[] } | (Period & { pageSize: number }))

export const taskCalls = {
  // Commands that reach the meter as a token
  /** `id` is the new task. */
  AC_setParameter: command<TokenCommand, ServiceReply & { id?: Id | null }>(
    pathByRole({
      landlord: 'TaskDataService/setParameter',
      tenant: 'TenantService/setParameter',
      other: 'TaskDataService/setParameter',
    }),
  ),
  AC_TaskList: call<TaskQuery, ListReply<TaskRecord>>(
    pathByRole({ landlord: 'TaskDataService/TaskList', tenant: 'TenantService/TaskList' }),
  ),
  AC_TaskListCount: call<ByRole & Period, ListReply<never>>(
    pathByRole({ landlord: 'TaskDataService/TaskListCount', tenant: 'TenantService/TaskListCount' }),
  ),
  /** Reports that the user has keyed in the token. */
  AC_UpdateTokenStatus: call<Pick<TaskRecord, 'payrecordid' | 'tokentype' | 'pointid'>>('TaskDataService/UpdateTokenStatus'),

  // Remote control, without a token
  AC_setRelayControl: command<RelayCommand>('RemoteService/setRelayControl'),
  AC_NoTokenTaskList: call<ByRole & Page & { pointid: Id }, ListReply<RelayRecord>>(
    pathByRole({ landlord: 'TaskDataService/queryRCRecordList', tenant: 'TenantService/queryRCRecordList', admin: '' }),
  ),
  /** `message` is an `InstantReading` as JSON text. */
  AC_callInstant: call<InstantQuery, ServiceReply & { message?: string | null }>(
    pathByRole({ landlord: 'RemoteService/callInstant', tenant: 'TenantService/callInstant' }),
  ),
}
