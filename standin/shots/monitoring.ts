// The older monitoring pages and some for developers. No other screen links to them.
import type { Shots } from './index'

const top = { objid: 6, objtype: 98 }
const workshop = { objid: 611, objtype: 98 }

const charts = Array.from({ length: 21 }, (_, at) => ({ name: String(at + 1), params: { caseId: String(at + 1) } }))

export const shots: Shots = {
  canvas: charts,
  'serch-ch': [{ params: top }],
  'serch-th': [{ params: { objid: 61, objtype: 98 } }, { name: 'nothing', params: workshop }],
  'serch-device': [
    { params: workshop },
    { name: 'switch', params: workshop, tap: ['远程开关：'] },
    { name: 'nothing', params: { objid: 612, objtype: 98 } },
    { name: 'refused' },
  ],
  'homeone-detail': [
    { params: { objId: 611, objType: 98 } },
    { name: 'questions', params: { objId: 611, objType: 98 }, tap: ['基本信息'] },
  ],
  device: [{}, { name: 'meter', params: { pointid: 1046 } }, { name: 'plans', tap: ['定时方案'] }],
  'device-detail': [
    {},
    { name: 'mode', tap: ['定时模式'] },
    { name: 'day', tap: ['请输入结束时间'] },
    { name: 'time', tap: ['请输入结束时间', '确定', '确定'] },
  ],
  SerchWarn: [{ stored: { warnType: '0', warnStatus: '0', startTime: '2017-12-10 00:00:00', endTime: '2018-01-20 00:00:00' } }],
  warndetail: [{ params: { id: 1 } }],
  Test1: [{ params: { a: 1, b: '0000000036' }, tap: ['点击'] }],
}
