import type { Shots } from './index'

// Shared meters with one, three and thirty members.
const account = 'cardlord'
const [one, three, thirty] = [63, 62, 61]

const shared = { pointid: 1069, id: 1, idtype: 1, meterno: '43190000002', metername: 'B栋楼道灯' }

export const shots: Shots = {
  appmodify: [
    { params: { pointid: 1068, type: 9 } },
    { name: 'one', account, params: { pointid: one, type: 9 } },
    { name: 'three', account, params: { pointid: three, type: 9 } },
    { name: 'thirty', account, params: { pointid: thirty, type: 9 } },
    { name: 'members', account, params: { pointid: three, type: 9 }, tap: ['参与公摊:'] },
    { name: 'methods', account, params: { pointid: three, type: 9 }, tap: ['公摊方式:'] },
  ],
  appdetail: [
    { name: 'one', account, params: { pointid: one } },
    { name: 'thirty', account, params: { pointid: thirty } },
    { name: 'both', account, params: { pointid: thirty }, tap: ['各表公摊信息(已付款)'] },
    { name: 'nothing', params: { pointid: 1 } },
  ],
  apppaydetail: [
    { name: 'owed', params: { pointid: 1046 } },
    { name: 'nothing', params: { pointid: 1058 } },
    { name: 'clear', params: { pointid: 1046 }, tap: ['清理公摊'], role: 21 },
  ],
  'add-deviceex': [{ type: { 请输入电表号: '46100000009', 请输入电表名称: 'A栋电梯' } }, { name: 'areas', tap: ['所属区域:'] }],
  'add-apportion': [{ params: shared }, { name: 'rooms', params: shared, tap: ['参与公摊:', 'A栋201'] }],
  APPobject: [{ params: { pointidlist: [1046, 1048] } }],
}
