// The pages of a water meter.
import type { Shots } from './index'

export const shots: Shots = {
  waterdetail: [
    { params: { pointid: 1070, type: 1 } },
    { name: 'low', params: { pointid: 1071, type: 1 }, role: 21 },
    { name: 'offline', params: { pointid: 1073, type: 1 }, role: 21 },
    { name: 'apportion', params: { pointid: 1077, type: 9 }, role: 21 },
    { name: 'menu', params: { pointid: 1077, type: 9 }, role: 21, tap: ['\ue62a'] },
    { name: 'delete', params: { pointid: 1070, type: 1 }, role: 21, tap: ['\ue62a', '删除'] },
  ],
  watermodify: [
    { params: { pointid: 1070, type: 1 }, role: 21 },
    { name: 'abroad', params: { pointid: 1075, type: 1 }, role: 21 },
    { name: 'apportion', params: { pointid: 1077, type: 9 }, role: 21 },
    { name: 'tariffs', params: { pointid: 1070, type: 1 }, role: 21, tap: ['居民水价：4.5元/m³'] },
  ],
  waterhistory: [
    { params: { pointid: 1070 }, tap: ['\ue63a'] },
    { name: 'month', params: { pointid: 1070 }, tap: ['月', '\ue63a'] },
    { name: 'year', params: { pointid: 1070 }, tap: ['年', '\ue63a'] },
    { name: 'nothing', params: { pointid: 1070 }, tap: ['\ue63f'] },
  ],
  watersearch: [{ params: { pointid: 1070 } }, { name: 'nothing', params: { pointid: 1077 }, role: 21 }],
}
