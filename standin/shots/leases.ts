import type { Shots } from './index'

// Rooms of `landlord`. In `renewed`, the tenant has yet to accept a renewal.
const [livedIn, renewed, free, unknown] = [1083, 1082, 1091, 1]

const newLease = { roomId: free, roomType: 3, roomInfo: { roomDisc: 'A栋403' } }
const tenant = { 请输入用户手机号: '13800000011' }

export const shots: Shots = {
  roomrent: [
    { params: newLease },
    {
      name: 'typed',
      params: newLease,
      type: { ...tenant, '请输入租金（元）': '1500', '请输入租期(月)': '12', '请输入预付（月）': '3' },
    },
    { name: 'free', params: newLease, type: tenant, tap: ['禁用房租'] },
    { name: 'done', params: newLease, type: tenant, tap: ['禁用房租', '确 定'] },
  ],
  roomrelet: [
    { params: { roomId: livedIn } },
    { name: 'day', params: { roomId: livedIn }, tap: ['时间：'] },
    { name: 'unknown', params: { roomId: unknown } },
  ],
  roomdelay: [
    { name: 'done', params: { roomId: livedIn, agreementId: 1 }, type: { 请输入延期天数: '7' }, tap: ['确 定'] },
    { params: { roomId: livedIn, agreementId: 1 }, type: { 请输入延期天数: '7' } },
    { name: 'without', params: { roomId: free }, type: { 请输入延期天数: '7' }, tap: ['确 定'] },
  ],
  roomprotocol: [
    { params: { roomId: renewed, accountType: '21' } },
    { name: 'none', params: { roomId: free, accountType: '21' } },
    { name: 'unknown', params: { roomId: unknown, accountType: '21' } },
  ],
}
