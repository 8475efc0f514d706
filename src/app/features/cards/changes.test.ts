import { expect, test } from 'vitest'
import { becameOf, isListed } from './changes'

const card = { acccardno: '6222' }

test.each([
  ['the card is no longer listed', { success: 1, listitem: [] }, { done: true, open: false }],
  ['the card is still listed', { success: 1, listitem: [card] }, { done: false, open: false }],
  ['the list is refused', { success: 0, errmsg: 'NoAccount' }, { done: false, open: true }],
  ['the list does not come', undefined, { done: false, open: true }],
])('a deletion whose answer was lost, when %s: %j', async (_, list, became) => {
  const lost = Promise.resolve(undefined)
  const lookedUp = becameOf(
    lost,
    () => Promise.resolve(list),
    now => !isListed('6222', now),
  )
  expect(await lookedUp).toEqual(became)
})
