/*
 * Checks the choice of the "back" target by calling `backTarget` with made-up flow states, so that
 * no storage is read and no page is opened. The first table crosses paths with four stored
 * situations, for the back key and without a previous page. The second table holds cases that also
 * depend on the control, the payment type or the previous page. Each of its rows names only the
 * keys that differ from `emptyFlow`.
 */
import { expect, test } from 'vitest'
import { backTarget, type BackControl, type FlowState } from './backRouting'

/**
 * Null stands for a missing key, so this is the situation `none`. `previousPage` is left out, so
 * no page counts as waiting.
 */
const emptyFlow: FlowState = { metername: null, pointid: null, type: null, hzmetertype: null, noPhone: null }
/**
 * The number is part of some paths: with '7', `/detail7` has a target of its own, while `/detail8`
 * finds none and falls to 'back'.
 */
const meter = { ...emptyFlow, pointid: '7', type: '1' }
/**
 * An empty `type` counts like a missing one, which gives `untypedMeter`.
 */
const untypedMeter = { ...emptyFlow, pointid: '7', type: '' }
/**
 * `metername` is looked at before `pointid`, so this is `adding` although a meter is stored. The
 * '-1' also has to match the end of `/openaddmeter/-1`.
 */
const adding = { ...meter, metername: '-1' }
const withPreviousPage = (path: string, params = {}) => ({ ...meter, previousPage: { path, params } })
/**
 * The expected screen gets its parameters from the stored `pointid` and `type` of `meter`.
 */
const to = (name: string) => ({ name, params: { pointid: '7', type: '1' } })

// The targets while adding a meter, with a meter, with a meter without a type, and without a meter
test.each([
  ['/openaddmeter/-1', '/add-device', 'back', 'back', 'back'],
  ['/openaddappmeter/-1', '/add-device', 'back', 'back', 'back'],
  ['/openaddmeter/40012345678', 'back', 'back', 'back', 'back'],
  ['/add-device', '/home', 'back', 'back', 'back'],
  ['/electricvalue', '/add-device', '/home', '/home', '/home'],
  ['/fixedConsumption', '/add-device', '/home', '/home', '/home'],
  ['/detail7', 'back', '/home', '/home', 'back'],
  ['/detail8', 'back', 'back', 'back', 'back'],
  ['/waterdetail7', 'back', '/home', '/home', 'back'],
  ['/iossearch', 'back', to('detail'), 'back', 'back'],
  ['/payresult', 'back', to('detail'), 'back', 'back'],
  ['/openpay', 'back', to('detail'), 'back', 'back'],
  ['/waterpay', 'back', to('waterdetail'), 'back', 'back'],
  ['/bindingcard', 'back', to('detail'), '/bankcard', '/bankcard'],
  ['/bindingsuccess', 'back', to('banktest'), '/bankcard', '/bankcard'],
  ['/banktest', 'back', 'back', 'back', 'back'],
  ['/publicsuccess', 'back', '/bankcard', '/bankcard', '/bankcard'],
  ['/verifyamount', 'back', '/bankcard', '/bankcard', '/bankcard'],
  ['/bankcard', 'back', 'back', 'back', '/home'],
  ['/openperson', 'back', '/home', '/home', '/home'],
  ['/waterprice', 'back', '/home', '/home', '/home'],
  ['/payment', 'back', '/home', '/home', '/home'],
  ['/watersearch', 'back', 'back', 'back', 'back'],
  ['/constructor', 'back', 'back', 'back', 'back'],
])('finds the target of the back key on %s', (path, ...expected) => {
  // The order of the flows must match the columns of the table. For `/bindingcard`, `adding` gives
  // 'back', `meter` gives the detail page, and the last two give '/bankcard'.
  expect([adding, meter, untypedMeter, emptyFlow].map(flow => backTarget(path, flow, 'key'))).toEqual(expected)
})

// The columns are description, path, changes to `emptyFlow`, control and target. An empty
// `metername` gives 'back' on `/openpay`, although the stored meter alone would lead to `detail`.
// On `/bindingcard`, coming from `/banktest`, `hzmetertype: 2` means water and returns to the
// payment; without it and without a `chargeType`, the target is `detail`.
test.each<[string, string, Partial<FlowState>, BackControl, unknown]>([
  ['an empty number in the storage', '/openpay', { ...meter, metername: '' }, 'key', 'back'],
  ['a meter without a stored type', '/detail7', { ...meter, type: null }, 'icon', '/home'],
  ['a card payment for electricity', '/banktest', { ...meter, hzmetertype: '1' }, 'icon', to('openpay')],
  ['a card payment for water', '/banktest', { ...meter, hzmetertype: '2' }, 'key', to('waterpay')],
  ['another card payment', '/banktest', { ...meter, hzmetertype: '3' }, 'icon', 'back'],
  ['a landlord without a phone number', '/openperson', { noPhone: 'true' }, 'icon', 'askForPhone'],
  ['a landlord without a phone number who uses the back key', '/openperson', { noPhone: 'true' }, 'key', '/home'],
  ['the records of a water meter', '/watersearch', meter, 'icon', to('waterdetail')],
  ["a room's meter", '/detail7', withPreviousPage('/roominfo'), 'icon', 'back'],
  [
    'the tariffs for a new meter of a room',
    '/electricvalue',
    { ...withPreviousPage('/add-roomelec'), metername: '-1' },
    'key',
    'back',
  ],
  ['the tariffs for a new water meter', '/waterprice', withPreviousPage('/addwater'), 'icon', 'back'],
  ['a card that was bound for a payment', '/bindingsuccess', withPreviousPage('/banktest'), 'key', 'back'],
  ['a card that was bound for an order of the shop', '/bindingsuccess', withPreviousPage('/noticeads'), 'icon', 'back'],
  ["a new card for a room's order", '/bindingcard', withPreviousPage('/banktest', { chargeType: 'rentCharge' }), 'key', 'back'],
  ['a new card for water', '/bindingcard', withPreviousPage('/banktest', { pointid: 7, hzmetertype: 2 }), 'icon', 'back'],
  ['a new card for an order of the shop', '/bindingcard', withPreviousPage('/noticeads'), 'key', 'back'],
  ['a new card for an electricity meter', '/bindingcard', withPreviousPage('/banktest', { pointid: 7 }), 'key', to('detail')],
])('finds the target of "back" for %s', (_, path, flow, by, expected) =>
  expect(backTarget(path, { ...emptyFlow, ...flow }, by)).toEqual(expected),
)
