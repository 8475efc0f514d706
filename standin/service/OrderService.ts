// Orders of every kind.
import { allOrders, ordered } from './orders'
import type { Service } from './reply'
import { rechargeByPeriod } from './tariffs'

export const OrderService: Service = {
  TaskOrderList: allOrders(ordered),
  FixModeRecharge: rechargeByPeriod,
}
