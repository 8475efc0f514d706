import { expect, test } from 'vitest'
import {
  connectionOf,
  formatReading,
  isLowOrUnknown,
  meterKindName,
  isRunningLow,
  lastTaskStateText,
  taskStateText,
} from './meterState'

test.each([
  [{ metertype: 11, mstatus: 1 }, 'online'],
  [{ metertype: '12', mstatus: '0' }, 'offline'],
  [{ metertype: 17, mstatus: -1 }, 'offline'],
  [{ metertype: 10, mstatus: null }, 'unknown'],
  [{ metertype: 0, mstatus: 1 }, 'none'],
  [{ metertype: -1, mstatus: 1 }, 'offline'],
  [{ metertype: 25, mstatus: 1 }, 'unknown'],
])('the connection of %o is %s', (meter, state) => expect(connectionOf(meter)).toBe(state))

test.each([
  [{ optstatus: 2, excret: 1 }, '成功'],
  [{ optstatus: '2', excret: '0' }, '失败'],
  [{ optstatus: 2, excret: null }, '未知'],
  [{ optstatus: 2, excret: 2 }, ''],
  [{ optstatus: 1, excret: null }, '正在操作'],
  [{ optstatus: 0, excret: 1 }, '等待执行'],
  [{ optstatus: null, excret: null }, '——'],
])('the last task %o is shown as %j', (task, text) => expect(taskStateText(task)).toBe(text))

test.each([
  [10, 10, false],
  ['9.5', 10, true],
  [0, 10, true],
  [null, 10, false],
  [5, undefined, false],
])('with %s left and a warning level of %s, a meter is running low: %s', (enablevalue, warnkwh, low) =>
  expect(isRunningLow({ enablevalue, warnkwh })).toBe(low),
)

test.each([
  [11, '40020000203', 'GPRS单相四节表'],
  ['11', '42020000204', 'GPRS单相表'],
  [11, '400200002030', 'GPRS单相表'],
  [17, '40020000203', 'GPRS三相表'],
  [0, null, '键盘表 '],
  [14, null, ''],
  [null, null, ''],
])('a meter of the kind %s with the number %s is called %j', (metertype, meterno, name) =>
  expect(meterKindName({ metertype, meterno })).toBe(name),
)

test.each([
  [{ optstatus: 2, excret: 0 }, '执行失败'],
  [{ optstatus: 2, excret: null }, '未知'],
  [{ optstatus: 1, excret: null }, '正在操作'],
  [{ optstatus: null, excret: null }, ''],
])("on a meter's own page, the last task %o is shown as %j", (task, text) => expect(lastTaskStateText(task)).toBe(text))

test.each([
  [10, 10, false],
  [9.99, 10, true],
  [null, 10, true],
  [0, null, false],
  [-0.01, null, true],
])("with %s left and a warning level of %s, the display on a meter's own page warns: %s", (enablevalue, warnkwh, warns) =>
  expect(isLowOrUnknown({ enablevalue, warnkwh })).toBe(warns),
)

test.each([
  [12.349, '12.34'],
  ['1.15', '1.15'],
  [5, '5.00'],
  [1234567.891, '1234567.89'],
  [-3.5, '-3.50'],
  [5.6e-15, '0.00'],
  [null, '0.00'],
])('%s is displayed as %s', (amount, figure) => expect(formatReading(amount)).toBe(figure))
