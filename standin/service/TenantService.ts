// The same calls as for landlords, but for the meters that a tenant uses.
import { payByCard, sendSms } from './bank'
import { callInstant, energyHistory, energySums, waterHistory } from './energy'
import { meterCounts, meterDetail, meterList } from './meters'
import { alipayBills, moneySum, ownOrders, orderRecharge, payResult } from './orders'
import { relayRecords } from './relays'
import { countOnly, type Service } from './reply'
import { roomList } from './rooms'
import { createRoomOrder, payOrder, payOrderSms } from './roomPayments'
import { walletHistory } from './roomWallet'
import { rentedMeters, onlyWater } from './scope'
import { feeList } from './sharedCosts'
import { setParameter, taskList, tenantCommands } from './tasks'
import { DeviceType } from './world'

/**
 * The role check in index.ts covers only ManageService, so here the scope rentedMeters decides
 * which meters an account reaches. A new call that concerns a meter has to be given that scope,
 * too. Commands are limited a second time: setParameter gets tenantCommands instead of the
 * landlord's list. Recharge and WaterRecharge are built alike, as are HzPay and HzPayWater,
 * because the request names the meter. The payment lists and the month's total all start from
 * ownOrders, so they agree on whose orders count. Calls without a scope, such as walletHistory,
 * must derive their limits from the account itself.
 */
export const TenantService: Service = {
  CountList: meterCounts(rentedMeters),
  MeterList: meterList(rentedMeters, DeviceType.Electricity),
  MeterDetail: meterDetail(rentedMeters),
  WaterMeterList: meterList(rentedMeters, DeviceType.Water),
  WaterMeterDetail: meterDetail(onlyWater(rentedMeters)),
  MeterApportionList: feeList(rentedMeters),
  RoomList: roomList(rentedMeters),

  CreateRoomOrder: createRoomOrder,
  CreateRentOrder: createRoomOrder,
  PayOrderBankSms: payOrderSms,
  PayOrderBank: payOrder,
  RoomWalletChangeRecordListTenant: walletHistory,

  PointEnergyStatistics: energySums(rentedMeters),
  PointEnergyList: energyHistory(rentedMeters),
  WaterMeterDataList: waterHistory(onlyWater(rentedMeters)),
  callInstant: callInstant(rentedMeters),

  setParameter: setParameter(rentedMeters, tenantCommands),
  TaskList: taskList(rentedMeters),
  TaskListCount: countOnly(taskList(rentedMeters)),
  queryRCRecordList: relayRecords(rentedMeters),

  Recharge: orderRecharge(rentedMeters),
  WaterRecharge: orderRecharge(rentedMeters),
  SendSms: sendSms,
  HzPay: payByCard(rentedMeters),
  HzPayWater: payByCard(rentedMeters),
  PayResult: payResult(rentedMeters),
  PayList: alipayBills(ownOrders),
  PayListCount: countOnly(alipayBills(ownOrders)),
  MonthTotalPayMoney: moneySum(ownOrders),
}
