/*
 * Maps the calls for bills, recharges by period, and room and rent payments to their methods. Two
 * names often share one method, such as createRoomOrder, so changing it changes both calls.
 */
import { allBills, ownOrders } from './orders'
import type { Service } from './reply'
import { createRoomOrder, payFake, payOrder, payOrderSms, rentPayments } from './roomPayments'
import { walletHistory } from './roomWallet'
import { rechargeByPeriod } from './tariffs'

export const OrderService: Service = {
  TaskOrderList: allBills(ownOrders),
  FixModeRecharge: rechargeByPeriod,

  CreateRoomOrder: createRoomOrder,
  CreateRentOrder: createRoomOrder,
  PayOrderBankSms: payOrderSms,
  PayOrderBank: payOrder,
  PayOrderFake: payFake,
  RoomWalletChangeRecordList: walletHistory,
  RoomRentList: rentPayments,
  RoomRentListTenant: rentPayments,
}
