import type { Shots } from './index'

const home = { abroadVersion: '1' }
const abroad = { abroadVersion: '2' }
const typed = { metername: '-1' }
const long = '阳光公寓A栋三单元十二楼南向套间'

export const shots: Shots = {
  openaddmeter: [
    { params: typed, stored: home },
    {
      name: 'filled',
      stored: home,
      params: { metername: '40020009999' },
      type: { 请输电表名称: long, 请输详细地址: '布吉街道吉华路268号阳光公寓A栋三单元1201', '请输入房客(手机号)': '13800000011' },
    },
    { name: 'abroad', params: typed, stored: abroad, type: { '请输入房客(手机号)': '91234567' }, tap: ['是'] },
    {
      name: 'token',
      params: { metername: '40020009998' },
      stored: abroad,
      type: { 请输电表名称: 'A-1201', 请输安装地址: '12 Queens Road', '请输入房客(手机号)': '13800000011' },
      tap: ['确 定'],
    },
    { name: 'first-day', params: typed, stored: abroad, tap: ['是', '首次结算:'] },
    { name: 'tariffs', params: typed, tap: ['电价单价:'] },
    { name: 'time-zones', params: typed, stored: abroad, tap: ['所在时区:'] },
  ],
  openaddappmeter: [
    { params: { ...typed, meterno: '46100000009' }, stored: home },
    {
      name: 'members',
      params: { ...typed, meterno: '46100000009' },
      tap: ['参与公摊:', 'A栋201：38020000201', 'A栋一楼便利店（含冷柜、招牌灯）：45020000101'],
    },
    {
      name: 'shared',
      params: { ...typed, meterno: '46100000009' },
      stored: home,
      tap: ['参与公摊:', 'A栋201：38020000201', 'A栋一楼便利店（含冷柜、招牌灯）：45020000101', '确定'],
    },
    { name: 'abroad', params: { ...typed, meterno: '46100000009' }, stored: abroad },
  ],
  addmeter: [{ params: typed }],
  addappmeter: [{ params: typed }],
  addwater: [
    { params: typed, stored: home },
    { name: 'abroad', params: { metername: '50020009999' }, stored: abroad },
  ],
  'add-roomelec': [{ params: { roomId: 1, roomType: 3 } }, { name: '485', params: { roomId: 1, roomType: 3 }, tap: ['485表'] }],
  addroomwater: [{ params: { roomId: 1, roomType: 3 } }],
}
