// Orders of every kind.
import { allOrders, ordered } from './orders'
import type { Service } from './reply'
import { orderForRoom, payFake, payOrder, payOrderSms, rentPayments } from './roomPayments'
import { walletHistory } from './roomWallet'
import { rechargeByPeriod } from './tariffs'

export const OrderService: Service = {
  TaskOrderList: allOrders(ordered),
  FixModeRecharge: rechargeByPeriod,

  CreateRoomOrder: orderForRoom,
  CreateRentOrder: orderForRoom,
  PayOrderBankSms: payOrderSms,
  PayOrderBank: payOrder,
  PayOrderFake: payFake,
  RoomWalletChangeRecordList: walletHistory,
  RoomRentList: rentPayments,
  RoomRentListTenant: rentPayments,
}
