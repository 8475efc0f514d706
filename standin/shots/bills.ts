// Bills, energy statistics and the laboratory.
import type { Shots } from './index'

export const shots: Shots = {
  receivables: [
    { name: 'alipay' },
    { name: 'card', tap: ['银行卡账单'] },
    { name: 'many', account: 'cardlord', tap: ['银行卡账单', '上一个'] },
    { name: 'nothing', tap: ['下一个'] },
    { name: 'tenant', role: 22 },
  ],
  payment: [
    { name: 'alipay', role: 22, tap: ['上一个'] },
    { name: 'card', role: 22, params: { buttonIndex: 2 } },
    { name: 'nothing', role: 21 },
  ],
  taskOrderList: [{ role: 22, tap: ['上一个'] }],
  energyStatistics: [{}, { name: 'by-energy', tap: ['(kWh)'] }],
  // The summary appears after some seconds: the tap waits for it.
  analysis: [{ tap: ['总用电量'] }, { name: 'month', role: 22, tap: ['日汇总', '总用电量'] }],
}
