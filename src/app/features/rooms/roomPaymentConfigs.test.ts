import { expect, test } from 'vitest'
import { walletPayment, validateRoomPayment, rentPayment } from './roomPaymentConfigs'

test.each([
  [walletPayment, 50, {}, undefined],
  [walletPayment, '0', {}, undefined],
  [walletPayment, '12.5', {}, '输入的充值金额必须为无符号整数！'],
  [walletPayment, '-5', {}, '输入的充值金额必须为无符号整数！'],
  [walletPayment, ' 5', {}, '输入的充值金额必须为无符号整数！'],
  [rentPayment, '', {}, '输入的充值金额必须为无符号整数！'],
  [rentPayment, '1500', {}, '此房屋没有协议，无法进行房租缴纳！'],
  [rentPayment, '1500', { agreementId: 0 }, false],
])('checks amount and room before a payment (case %#)', (config, amount, room, reason) =>
  expect(validateRoomPayment(config, amount, room)).toBe(reason),
)
