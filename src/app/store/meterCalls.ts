import type { CountRecord } from '@/app/records/account'
import type { ApportionFeeQuery, ApportionFeeRecord, ApportionUpdate } from '@/app/records/apportion'
import type { ByRole, Code, Id, Page } from '@/app/records/common'
import type {
  AddMeterRequest,
  MeterEasyItem,
  MeterListItem,
  MeterListQuery,
  MeterRecord,
  MeterUpdateRequest,
  TenantRecord,
  WaterMeterRecord,
} from '@/app/records/meter'
import { pathByRole, call, change, command, type ListReply, type ServiceReply, type ValueReply } from './call'

type OneMeter = ByRole & { pointid: Id; sortType?: 13 }
/** `token`: the first one to key into the meter, if it needs one. */
type AddReply = ServiceReply & { token?: string | null }

/** `success` of `AC_CountList` for a role that hasn't agreed to the usage agreement yet. */
export const consentMissingCodes: readonly unknown[] = [91, 92, 93]

export const meterCalls = {
  AC_CountList: call<ByRole & { starttime?: ''; endtime?: '' }, ServiceReply & CountRecord>(
    pathByRole({ landlord: 'ManageService/CountList', tenant: 'TenantService/CountList' }),
  ),
  AC_TenantEasyList: call<Page & { searchValue: null }, ListReply<TenantRecord>>('ManageService/TenantList'),

  AC_MeterList: call<MeterListQuery & ByRole, ListReply<MeterListItem>>(
    pathByRole({ landlord: 'ManageService/MeterList', tenant: 'TenantService/MeterList' }),
  ),
  AC_MeterDetail: call<OneMeter, ValueReply<MeterRecord>>(
    pathByRole({ landlord: 'ManageService/MeterDetail', tenant: 'TenantService/MeterDetail' }),
  ),
  AC_AddMeter: change<AddMeterRequest, AddReply>('ManageService/addMeter'),
  AC_updateMeter: change<MeterUpdateRequest>('ManageService/updateMeter'),
  AC_delMeter: change<{ pointid: Id }>('ManageService/delMeter'),
  AC_AddImei: command<{ isImport: 0; imei: string; meterno: string }>('AdminManageService/addImei', {
    withEmptyServiceHeader: true,
  }),

  AC_WaterMeterList: call<MeterListQuery & ByRole, ListReply<MeterListItem>>(
    pathByRole({ landlord: 'ManageService/WaterMeterList', tenant: 'TenantService/WaterMeterList' }),
  ),
  AC_WaterMeterDetail: call<OneMeter, ValueReply<WaterMeterRecord>>(
    pathByRole({ landlord: 'ManageService/WaterMeterDetail', tenant: 'TenantService/WaterMeterDetail' }),
  ),
  AC_addWaterMeter: change<AddMeterRequest, AddReply>('ManageService/addWaterMeter'),
  AC_updateWaterMeter: change<MeterUpdateRequest>('ManageService/updateWaterMeter'),
  AC_delWaterMeter: change<{ pointid: Id }>('ManageService/delWaterMeter'),

  AC_MeterEasyList: call<MeterListQuery, ListReply<MeterEasyItem>>('ManageService/MeterEasyList'),
  AC_updateApportion: change<ApportionUpdate>('ManageService/updateApportion'),
  AC_ApportionHistory: call<ApportionFeeQuery, ListReply<ApportionFeeRecord>>('ManageService/ApportionHistory'),
  AC_MeterApportionList: call<ApportionFeeQuery, ListReply<ApportionFeeRecord>>('TenantService/MeterApportionList'),
  AC_ClearApportionFee: change<{ pointid: Id; devicetype: Code }>('ManageService/clearApportionFee'),
}
