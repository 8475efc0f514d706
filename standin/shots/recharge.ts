import type { Shots } from './index'

export const shots: Shots = {
  openpay: [
    { name: 'fees', params: { pointid: 1046 }, tap: ['100元'] },
    { name: 'virtual', params: { pointid: 1048 }, role: 21 },
    { name: 'long-name', params: { pointid: 1058 }, role: 21 },
    { name: 'popup', params: { pointid: 1046 }, tap: ['100元', '立即缴费'] },
    { name: 'confirm', params: { pointid: 1048 }, tap: ['50元', '虚拟充值'], role: 21 },
    { name: 'tokens', params: { pointid: 1048 }, tap: ['5000元', '虚拟充值', '确定'], role: 21 },
  ],
  waterpay: [
    { params: { pointid: 1070 }, tap: ['50元'] },
    { name: 'unknown', params: { pointid: 1 } },
  ],
  pay: [{ params: { pointid: 1046 }, tap: ['50元'] }],
}
