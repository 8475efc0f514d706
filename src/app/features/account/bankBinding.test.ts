import { expect, test } from 'vitest'
import { bankBindingOf } from './bankBinding'

test.each([
  [{ success: 1, value: { status: 0 } }, '未绑定', 'verifyamount'],
  [{ success: '1', value: { status: '1', type: '1' } }, '已绑定', 'bindings'],
  [{ success: 1, value: { status: 1, type: 2 } }, '已绑定', 'publicbindings'],
  [{ success: 1, value: { status: 1, type: 3 } }, '已绑定', undefined],
  [{ success: 1, value: { status: 2, type: 2 } }, '对公输金额', 'verifyamount'],
  [{ success: 1, value: { status: null } }, undefined, undefined],
  [{ success: 0, errmsg: 'NoData' }, '未绑定', 'bindingcard'],
  [{ success: 0, errmsg: 'NoBind' }, '未绑定', 'bindingcard'],
  [{ success: 0, errmsg: 'NoAuth' }, undefined, undefined],
  [undefined, undefined, undefined],
])('the reply %j is shown as %s and opens the page %s', (reply, stateLabel, screen) => {
  const binding = bankBindingOf(reply)
  expect([binding?.stateLabel, binding?.screen]).toEqual([stateLabel, screen])
})
