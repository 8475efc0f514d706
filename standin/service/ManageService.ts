// The landlord's side: meters, tariffs, tenants and shared costs.
import { payByCard, sendSms } from './bank'
import { addMeter, deleteMeter, updateMeter } from './meterForms'
import { counts, meterDetail, meterEasyList, meterList, tenantsOf } from './meters'
import { list, type Service } from './reply'
import { owned, waterOf } from './scope'
import { apportionHistory, clearFees, updateApportion } from './sharedCosts'
import { unbind } from './receivingAccount'
import { addPrice, delPrice, fixModes, priceEasyList, priceList, priceValueLimit, updatePrice } from './tariffs'

const [electricity, water] = [0, 1] as const

export const ManageService: Service = {
  CountList: counts(owned),
  TenantList: (query, me, world) => list(tenantsOf(world, me), query),

  MeterList: meterList(owned, electricity),
  MeterDetail: meterDetail(owned),
  MeterEasyList: meterEasyList,
  addMeter: addMeter(electricity),
  updateMeter: updateMeter(owned),
  delMeter: deleteMeter(owned),

  WaterMeterList: meterList(owned, water),
  WaterMeterDetail: meterDetail(waterOf(owned)),
  addWaterMeter: addMeter(water),
  updateWaterMeter: updateMeter(waterOf(owned)),
  delWaterMeter: deleteMeter(waterOf(owned)),

  SendSms: sendSms,
  HzDelBind: unbind,
  HzPay: payByCard(owned),
  HzPayWater: payByCard(owned),

  ApportionHistory: apportionHistory,
  updateApportion,
  clearApportionFee: clearFees,

  priceValueLimit,
  PriceList: priceList(electricity),
  PriceEasyList: priceEasyList(electricity),
  addPrice: addPrice(electricity),
  updatePrice: updatePrice(electricity),
  delPrice: delPrice(electricity),
  WaterPriceList: priceList(water),
  WaterPriceEasyList: priceEasyList(water),
  addWaterPrice: addPrice(water),
  updateWaterPrice: updatePrice(water),
  delWaterPrice: delPrice(water),
  ...fixModes,
}
