import { expect, test } from 'vitest'
import { checkOutcome, isListed } from './checkOutcome'

const card = { acccardno: '6222' }

test.each([
  ['the card is no longer listed', { success: 1, listitem: [] }, { isDone: true, isUnknown: false }],
  ['the card is still listed', { success: 1, listitem: [card] }, { isDone: false, isUnknown: false }],
  ['the list is refused', { success: 0, errmsg: 'NoAccount' }, { isDone: false, isUnknown: true }],
  ['the list does not come', undefined, { isDone: false, isUnknown: true }],
])('a deletion whose answer was lost, when %s: %j', async (_, list, outcome) => {
  const lostReply = Promise.resolve(undefined)
  const outcomeReady = checkOutcome(
    lostReply,
    () => Promise.resolve(list),
    current => !isListed('6222', current),
  )
  expect(await outcomeReady).toEqual(outcome)
})
