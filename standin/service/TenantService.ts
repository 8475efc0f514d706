// The tenant's side: the same questions as the landlord's, about the meters that the tenant uses.
import { payByCard, sendSms } from './bank'
import { callInstant, energyHistory, energySums, waterHistory } from './energy'
import { counts, meterDetail, meterList } from './meters'
import { alipayBills, moneySum, ordered, orderRecharge, payResult } from './orders'
import { relayRecords } from './relays'
import { counted, type Service } from './reply'
import { roomList } from './rooms'
import { orderForRoom, payOrder, payOrderSms } from './roomPayments'
import { walletHistory } from './roomWallet'
import { rented, waterOf } from './scope'
import { feeList } from './sharedCosts'
import { setParameter, taskList, tenantCommands } from './tasks'

export const TenantService: Service = {
  CountList: counts(rented),
  MeterList: meterList(rented, 0),
  MeterDetail: meterDetail(rented),
  WaterMeterList: meterList(rented, 1),
  WaterMeterDetail: meterDetail(waterOf(rented)),
  MeterApportionList: feeList(rented),
  RoomList: roomList(rented),

  CreateRoomOrder: orderForRoom,
  CreateRentOrder: orderForRoom,
  PayOrderBankSms: payOrderSms,
  PayOrderBank: payOrder,
  RoomWalletChangeRecordListTenant: walletHistory,

  PointEnergyStatistics: energySums(rented),
  PointEnergyList: energyHistory(rented),
  WaterMeterDataList: waterHistory(waterOf(rented)),
  callInstant: callInstant(rented),

  setParameter: setParameter(rented, tenantCommands),
  TaskList: taskList(rented),
  TaskListCount: counted(taskList(rented)),
  queryRCRecordList: relayRecords(rented),

  Recharge: orderRecharge(rented),
  WaterRecharge: orderRecharge(rented),
  SendSms: sendSms,
  HzPay: payByCard(rented),
  HzPayWater: payByCard(rented),
  PayResult: payResult(rented),
  PayList: alipayBills(ordered),
  PayListCount: counted(alipayBills(ordered)),
  MonthTotalPayMoney: moneySum(ordered),
}
