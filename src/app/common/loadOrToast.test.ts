import { expect, test } from 'vitest'
import { navigationCount } from '@/app/router'
import { toasts } from '@/app/toast'
import { loadOrToast } from './loadOrToast'

test.each([
  ['shows a toast', 0, 1],
  ['shows none after the user has gone elsewhere', 1, 0],
])('code that fails to load %s', async (_, navigations, toastCount) => {
  toasts.length = 0
  const loading = loadOrToast(Promise.reject(new Error('lost')))
  navigationCount.value += navigations
  await expect(loading).resolves.toBeUndefined()
  expect(toasts).toHaveLength(toastCount)
})
