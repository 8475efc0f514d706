// Orders of every kind.
import { allOrders, ordered } from './orders'
import type { Service } from './reply'

export const OrderService: Service = {
  TaskOrderList: allOrders(ordered),
}
