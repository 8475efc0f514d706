// Bills by month, energy per meter, the laboratory.
import type { Shots } from './index'

const [previousIcon, nextIcon] = ['\ue63a', '\ue63f']

export const shots: Shots = {
  receivables: [
    { name: 'alipay' },
    { name: 'card', tap: ['银行卡账单'] },
    { name: 'many', account: 'cardlord', tap: ['银行卡账单', previousIcon] },
    { name: 'nothing', tap: [nextIcon] },
    { name: 'tenant', role: 22 },
  ],
  payment: [
    { name: 'alipay', role: 22, tap: [previousIcon] },
    { name: 'card', role: 22, params: { buttonIndex: 2 } },
    { name: 'nothing', role: 21 },
  ],
  taskOrderList: [{ role: 22, tap: [previousIcon] }],
  energyStatistics: [{}, { name: 'by-energy', tap: ['(kWh)'] }],
  // The summary comes after some seconds.
  analysis: [{ tap: ['总用电量'] }, { name: 'month', role: 22, tap: ['日汇总', '总用电量'] }],
}
