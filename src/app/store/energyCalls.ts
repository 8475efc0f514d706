import type { Amount, ByRole, Id, Page, Period } from '@/app/records/common'
import type { EnergyPoint, HistoryQuery, MeterEnergyRow, WaterDataPoint } from '@/app/records/energy'
import { pathByRole, call, type ListReply, type ServiceReply } from './call'

/** `datatype`: 1 for a day, 2 for a month. */
type StatisticsQuery = ByRole & Period & { datatype: 1 | 2 }
type Energy = { importenergy?: Amount }

export const energyCalls = {
  AC_getPointEnergyList: call<HistoryQuery & ByRole, ListReply<EnergyPoint>>(
    pathByRole({ landlord: 'AnalyseDataService/getPointEnergyList', tenant: 'TenantService/PointEnergyList' }),
  ),
  AC_WaterMeterDataList: call<HistoryQuery & ByRole, ListReply<WaterDataPoint>>(
    pathByRole({ landlord: 'AnalyseDataService/WaterMeterDataList', tenant: 'TenantService/WaterMeterDataList' }),
  ),

  /** Of one meter (in `listitem[0]`) or, without `pointid`, of all (in `value`). */
  AC_AccountPointEnergyStatistics: call<StatisticsQuery & { pointid?: Id }, ListReply<Energy> & { value?: Energy | null }>(
    pathByRole({
      landlord: 'AnalyseDataService/PointEnergyStatistics',
      tenant: 'TenantService/PointEnergyStatistics',
      admin: 'AnalyseDataService/AccountPointEnergyStatistics',
    }),
  ),
  /** Of each meter. `sortType` 11 by name, 12 by energy. */
  AC_PointEnergyStatistics: call<StatisticsQuery & Page & { searchType: 0; sortType: 11 | 12 }, ListReply<MeterEnergyRow>>(
    pathByRole({
      landlord: 'AnalyseDataService/PointEnergyStatistics',
      tenant: 'TenantService/PointEnergyStatistics',
      other: 'AnalyseDataService/PointEnergyStatistics',
    }),
  ),
  /** The landlord's month so far, up to `endTime`. */
  AC_MonthMoneyAndPower: call<
    StatisticsQuery,
    ServiceReply & { monthReceiveMoney?: Amount; monthUseEnergy?: Amount; endTime?: string | null }
  >('AnalyseDataService/LandlordIndexData'),

  // Also part of the service, but no screen makes these calls
  AC_getMeterDataList: call<HistoryQuery & ByRole, ListReply<object>>(
    pathByRole({ landlord: 'AnalyseDataService/getMeterDataList', tenant: 'TenantService/MeterDataList' }),
  ),
}
