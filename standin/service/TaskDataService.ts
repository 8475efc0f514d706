// The landlord's commands, recharges and bills. Some of its calls serve every role.
import { alipayBills, moneySum, ordered, orderRecharge, payResult, received } from './orders'
import { relayRecords } from './relays'
import { counted, type Service } from './reply'
import { known, owned } from './scope'
import { confirmToken, landlordCommands, setParameter, taskList } from './tasks'

export const TaskDataService: Service = {
  setParameter: setParameter(owned, landlordCommands),
  TaskList: taskList(owned),
  TaskListCount: counted(taskList(owned)),
  UpdateTokenStatus: confirmToken(known),
  queryRCRecordList: relayRecords(owned),

  Recharge: orderRecharge(owned),
  WaterRecharge: orderRecharge(owned),
  PayResult: payResult(owned),

  RecieveList: alipayBills(received),
  RecieveListCount: counted(alipayBills(received)),
  RecieveStatistic: moneySum(received),
  PayList: alipayBills(ordered),
  PayListCount: counted(alipayBills(ordered)),
}
