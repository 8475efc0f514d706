import { expect, test } from 'vitest'
import { rentHistory, walletHistory } from './roomHistoryConfigs'

test.each([
  [
    { changetype: '1', changevalue: 30 },
    { title: '充值', badge: '+30', tone: 'teal' },
  ],
  [
    { changetype: 2, changevalue: -12.5 },
    { title: '设备扣费', badge: '-12.5', tone: 'red' },
  ],
  [
    { changetype: 5, changevalue: 0 },
    { title: '', badge: '0', tone: 'red' },
  ],
  [{ changetype: 'x' }, { title: '', badge: '--' }],
])('shows the wallet change %j as %j', (record, row) => expect(walletHistory.toRow(record)).toMatchObject(row))

test.each([
  [2, '交易成功', 'teal'],
  ['12', '虚拟充值', 'yellow'],
  [4, '4', 'yellow'],
])('shows a rent payment with status %j as "%s"', (status, badge, tone) =>
  expect(rentHistory.toRow({ status })).toMatchObject({ badge, tone }),
)
