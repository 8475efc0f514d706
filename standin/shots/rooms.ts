import type { Shots } from './index'

const lived = { id: 1081, idtype: 3, name: 'A栋201' }
const item = {
  roomDisc: 'A栋201',
  gisAddress: '广东省深圳市龙岗区布吉街道吉华路268号阳光公寓',
  accountName: '李娜',
  remainValue: 86.4,
  agreementId: 1,
  rentMoney: 1500,
  prepaid: 3,
  startTime: '2026-08-01 08:00:00',
  dueTime: '2027-08-01 08:00:00',
  paidAmountMoney: 1000,
  totalAmountMoney: 4500,
}
const room = { roomId: 1081, item }
const asLandlord = { ...room, accountType: '21' }

export const shots: Shots = {
  roominfo: [
    { params: lived },
    { name: 'manage', role: 21, params: lived, tap: ['租房管理'] },
    { name: 'check-out', role: 21, params: lived, tap: ['租房管理', '退租'] },
    { name: 'rent-history', params: lived, tap: ['交房租记录'] },
    { name: 'free', role: 21, params: { id: 1091, idtype: 3, name: 'A栋403' } },
    { name: 'awaiting-the-answer', role: 21, params: { id: 1099, idtype: 3, name: 'B栋204短租房' } },
    { name: 'no-meters', role: 21, params: { id: 999, idtype: 3, name: 'A栋404' } },
    { name: 'no-agreement', role: 21, params: { id: 1101, idtype: 3, name: 'B栋302' } },
    { name: 'long-name', role: 21, params: { id: 1092, idtype: 3, name: 'A栋一楼便利店（含冷柜、招牌灯）' } },
    { name: 'message', role: 22, account: 'cardtenant', params: { id: 1082, idtype: 3, name: 'A栋202' } },
    { name: 'check-out-message', role: 22, account: 'guest', params: { id: 1102, idtype: 3, name: '5栋1203' } },
  ],
  energy_recharge: [
    { params: asLandlord },
    { name: 'booked', role: 21, params: asLandlord, tap: ['虚拟充值', '立即缴费'] },
    { name: 'no-record', params: { roomId: 1081 } },
  ],
  room_recharge: [{ params: asLandlord }, { name: 'no-record', params: { roomId: 1081 } }],
  energy_history: [{ params: room }, { name: 'nothing', role: 21, params: { roomId: 999, accountType: '21' } }],
  wallet_history: [{ name: 'no-agreement', params: room }],
}
