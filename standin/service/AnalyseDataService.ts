// The landlord's figures.
import { energyHistory, energySums, waterHistory } from './energy'
import { moneyOf, moneySum, received } from './orders'
import { done, type Service } from './reply'
import { owned, waterOf } from './scope'
import { stamp } from './world'

const PointEnergyStatistics = energySums(owned)

export const AnalyseDataService: Service = {
  PointEnergyStatistics,
  AccountPointEnergyStatistics: PointEnergyStatistics,
  getPointEnergyList: energyHistory(owned),
  WaterMeterDataList: waterHistory(waterOf(owned)),
  MonthTotalMoney: moneySum(received),

  LandlordIndexData(query, me, world) {
    const { value } = PointEnergyStatistics(query, me, world) as { value: { importenergy: number } }
    return done({
      monthReceiveMoney: moneyOf(received)(query, me, world),
      monthUseEnergy: value.importenergy,
      endTime: stamp(),
    })
  },
}
