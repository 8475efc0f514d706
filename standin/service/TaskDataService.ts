// The landlord's commands, recharges and bills. Tenants make some of these calls, too.
import { alipayBills, moneySum, ownOrders, orderRecharge, payResult, receivedOrders } from './orders'
import { relayRecords } from './relays'
import { countOnly, type Service } from './reply'
import { accessibleMeters, ownedMeters } from './scope'
import { confirmToken, landlordCommands, setParameter, taskList } from './tasks'

/**
 * Each count wraps the same method as the list it counts, so both select the same rows. Received
 * bills and paid bills differ only in the function that picks the orders. UpdateTokenStatus takes
 * accessibleMeters where the other meter calls take ownedMeters.
 */
export const TaskDataService: Service = {
  setParameter: setParameter(ownedMeters, landlordCommands),
  TaskList: taskList(ownedMeters),
  TaskListCount: countOnly(taskList(ownedMeters)),
  UpdateTokenStatus: confirmToken(accessibleMeters),
  queryRCRecordList: relayRecords(ownedMeters),

  Recharge: orderRecharge(ownedMeters),
  WaterRecharge: orderRecharge(ownedMeters),
  PayResult: payResult(ownedMeters),

  RecieveList: alipayBills(receivedOrders),
  RecieveListCount: countOnly(alipayBills(receivedOrders)),
  RecieveStatistic: moneySum(receivedOrders),
  PayList: alipayBills(ownOrders),
  PayListCount: countOnly(alipayBills(ownOrders)),
}
