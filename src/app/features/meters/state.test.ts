import { expect, test } from 'vitest'
import { connection, runningLow, taskState } from './state'

test.each([
  [{ metertype: 11, mstatus: 1 }, 'online'],
  [{ metertype: '12', mstatus: '0' }, 'offline'],
  [{ metertype: 17, mstatus: -1 }, 'offline'],
  [{ metertype: 10, mstatus: null }, 'unknown'],
  [{ metertype: 0, mstatus: 1 }, 'none'],
  [{ metertype: -1, mstatus: 1 }, 'offline'],
  [{ metertype: 25, mstatus: 1 }, 'unknown'],
])('%o is %s', (meter, state) => expect(connection(meter)).toBe(state))

test.each([
  [{ optstatus: 2, excret: 1 }, '成功'],
  [{ optstatus: '2', excret: '0' }, '失败'],
  [{ optstatus: 2, excret: null }, '未知'],
  [{ optstatus: 2, excret: 2 }, ''],
  [{ optstatus: 1, excret: null }, '正在操作'],
  [{ optstatus: 0, excret: 1 }, '等待执行'],
  [{ optstatus: null, excret: null }, '——'],
])('%o reads %s', (task, text) => expect(taskState(task)).toBe(text))

test.each([
  [10, 10, false],
  ['9.5', 10, true],
  [0, 10, true],
  [null, 10, false],
  [5, undefined, false],
])('%s left, warning at %s', (enablevalue, warnkwh, low) => expect(runningLow({ enablevalue, warnkwh })).toBe(low))
