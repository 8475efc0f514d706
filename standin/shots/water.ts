import type { Shots } from './index'

export const shots: Shots = {
  waterdetail: [
    { params: { pointid: 1070, type: 1 } },
    { name: 'low', params: { pointid: 1071, type: 1 }, role: 21 },
    { name: 'offline', params: { pointid: 1073, type: 1 }, role: 21 },
    { name: 'apportion', params: { pointid: 1077, type: 9 }, role: 21 },
    { name: 'menu', params: { pointid: 1077, type: 9 }, role: 21, tap: ['设置'] },
    { name: 'delete', params: { pointid: 1070, type: 1 }, role: 21, tap: ['设置', '删除'] },
  ],
  watermodify: [
    { params: { pointid: 1070, type: 1 }, role: 21 },
    { name: 'abroad', params: { pointid: 1075, type: 1 }, role: 21 },
    { name: 'apportion', params: { pointid: 1077, type: 9 }, role: 21 },
    { name: 'tariffs', params: { pointid: 1070, type: 1 }, role: 21, tap: ['居民水价：4.5元/m³'] },
  ],
  waterhistory: [
    { params: { pointid: 1070 }, tap: ['上一个'] },
    { name: 'month', params: { pointid: 1070 }, tap: ['月', '上一个'] },
    { name: 'year', params: { pointid: 1070 }, tap: ['年', '上一个'] },
    { name: 'nothing', params: { pointid: 1070 }, tap: ['下一个'] },
  ],
  watersearch: [{ params: { pointid: 1070 } }, { name: 'nothing', params: { pointid: 1077 }, role: 21 }],
}
