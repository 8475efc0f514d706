import { expect, test } from 'vitest'
import { checkOutcome, isListed } from './checkOutcome'

const card = { acccardno: '6222' }

test.each([
  ['done if the card is no longer listed', { success: 1, listitem: [] }, { isDone: true, isUnknown: false }],
  ['not done if the card is still listed', { success: 1, listitem: [card] }, { isDone: false, isUnknown: false }],
  ['unknown if the list is refused', { success: 0, errmsg: 'NoAccount' }, { isDone: false, isUnknown: true }],
  ['unknown if there is no reply to that either', undefined, { isDone: false, isUnknown: true }],
])('reports a deletion without a reply as %s', async (_, list, outcome) => {
  const lostReply = Promise.resolve(undefined)
  const outcomeReady = checkOutcome(
    lostReply,
    () => Promise.resolve(list),
    current => !isListed('6222', current),
  )
  expect(await outcomeReady).toEqual(outcome)
})
