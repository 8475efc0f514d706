import { expect, test } from 'vitest'
import { rentHistory, walletHistory } from './roomHistoryKinds'
import { walletPayment, validateRoomPayment, rentPayment } from './roomPaymentKinds'

test.each([
  [walletPayment, 50, {}, undefined],
  [walletPayment, '0', {}, undefined],
  [walletPayment, '12.5', {}, '输入的充值金额必须为无符号整数！'],
  [walletPayment, '-5', {}, '输入的充值金额必须为无符号整数！'],
  [walletPayment, ' 5', {}, '输入的充值金额必须为无符号整数！'],
  [rentPayment, '', {}, '输入的充值金额必须为无符号整数！'],
  [rentPayment, '1500', {}, '此房屋没有协议，无法进行房租缴纳！'],
  [rentPayment, '1500', { agreementId: 0 }, false],
])('what keeps a payment from being ordered (%#)', (kind, amount, room, reason) =>
  expect(validateRoomPayment(kind, amount, room)).toBe(reason),
)

test.each([
  [
    { changetype: '1', changevalue: 30 },
    { title: '充值', mark: '+30', tone: 'teal' },
  ],
  [
    { changetype: 2, changevalue: -12.5 },
    { title: '设备扣费', mark: '-12.5', tone: 'red' },
  ],
  [
    { changetype: 5, changevalue: 0 },
    { title: '', mark: '0', tone: 'red' },
  ],
  [{ changetype: 'x' }, { title: '', mark: '--' }],
])('a change of the wallet %j reads %j', (record, row) => expect(walletHistory.toRow(record)).toMatchObject(row))

test.each([
  [2, '交易成功', 'teal'],
  ['12', '虚拟充值', 'yellow'],
  [4, '4', 'yellow'],
])('a payment of the rent with the status %j reads "%s"', (status, mark, tone) =>
  expect(rentHistory.toRow({ status })).toMatchObject({ mark, tone }),
)
