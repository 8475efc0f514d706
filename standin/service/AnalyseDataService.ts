// The landlord's statistics. The tenant's are in `TenantService`.
import { energyHistory, energySums, waterHistory } from './energy'
import { orderSum, moneySum, receivedOrders } from './orders'
import { success, type Service } from './reply'
import { ownedMeters, onlyWater } from './scope'
import { formatTime } from './world'

/**
 * A constant of its own, as two entries share it and `LandlordIndexData` calls it directly.
 */
const PointEnergyStatistics = energySums(ownedMeters)

export const AnalyseDataService: Service = {
  PointEnergyStatistics,
  AccountPointEnergyStatistics: PointEnergyStatistics,
  getPointEnergyList: energyHistory(ownedMeters),
  WaterMeterDataList: waterHistory(onlyWater(ownedMeters)),
  MonthTotalMoney: moneySum(receivedOrders),

  // Combines two existing sums for the start page. Both get the same `query`, so a change to its
  // meaning affects both.
  LandlordIndexData(query, me, world) {
    // The cast relies on `energySums` replying with `importenergy` in `value`.
    const { value } = PointEnergyStatistics(query, me, world) as { value: { importenergy: number } }
    return success({
      monthReceiveMoney: orderSum(receivedOrders)(query, me, world),
      monthUseEnergy: value.importenergy,
      endTime: formatTime(),
    })
  },
}
