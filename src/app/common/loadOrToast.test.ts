import { expect, test } from 'vitest'
import { navigationCount } from '@/app/router'
import { toasts } from '@/app/toast'
import { loadOrToast } from './loadOrToast'

test.each([
  ['is still there hears', 0, 1],
  ['has gone elsewhere does not hear', 1, 0],
])('who %s that a part of the page could not be loaded', async (_, navigations, toastCount) => {
  toasts.length = 0
  const loading = loadOrToast(Promise.reject(new Error('lost')))
  navigationCount.value += navigations
  await expect(loading).resolves.toBeUndefined()
  expect(toasts).toHaveLength(toastCount)
})
