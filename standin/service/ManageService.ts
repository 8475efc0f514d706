// The landlord's meters, tariffs, tenants and shared costs.
import { payByCard, sendSms } from './bank'
import { addMeter, deleteMeter, updateMeter } from './meterForms'
import { meterCounts, meterDetail, meterEasyList, meterList, tenantsOf } from './meters'
import { list, type Service } from './reply'
import { ownedMeters, onlyWater } from './scope'
import { apportionHistory, clearFees, updateApportion } from './sharedCosts'
import { unbind } from './receivingAccount'
import { addPrice, delPrice, fixModeMethods, priceEasyList, priceList, priceValueLimit, updatePrice } from './tariffs'
import { DeviceType } from './world'

/**
 * The device type is fixed here, when the table is built, and not read from a request: PriceList
 * and WaterPriceList are one function called with two types.
 */
const { Electricity: electricity, Water: water } = DeviceType

/**
 * The functions that take a scope return the method that answers, so the scope given here decides
 * which meters a call can reach. index.ts refuses this whole service to accounts that are only
 * tenants, except for the function apportionHistory, which it recognizes by identity. Wrapping
 * that function here would shut tenants out of it.
 */
export const ManageService: Service = {
  CountList: meterCounts(ownedMeters),
  // A method gets its arguments as query, account, world, but tenantsOf takes the world first.
  TenantList: (query, me, world) => list(tenantsOf(world, me), query),

  MeterList: meterList(ownedMeters, electricity),
  MeterDetail: meterDetail(ownedMeters),
  MeterEasyList: meterEasyList,
  addMeter: addMeter(electricity),
  updateMeter: updateMeter(ownedMeters),
  delMeter: deleteMeter(ownedMeters),

  WaterMeterList: meterList(ownedMeters, water),
  WaterMeterDetail: meterDetail(onlyWater(ownedMeters)),
  addWaterMeter: addMeter(water),
  updateWaterMeter: updateMeter(onlyWater(ownedMeters)),
  delWaterMeter: deleteMeter(onlyWater(ownedMeters)),

  SendSms: sendSms,
  HzDelBind: unbind,
  HzPay: payByCard(ownedMeters),
  HzPayWater: payByCard(ownedMeters),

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
  ...fixModeMethods,
}
