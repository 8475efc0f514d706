import { expect, test } from 'vitest'
import { go } from '@/app/router'
import { openScreen } from '../../../../../../tests/openScreen'

test('a published agreement opens in the app', async () => {
  const app = await openScreen('sla', {}, { locale: 'en-US' })
  await app.tap('充值服务协议')
  await app.isAt('/informationdetail')
  await expect.poll(() => document.querySelector('iframe')?.src).toMatch(/\/article\/find\/view\/get\/small\/102$/)
})

test('without an answer the list stays empty', async () => {
  const app = await openScreen('agree')
  app.plan('qepstate', null)
  await go('sla')
  await expect.poll(() => app.screen().trim()).toBe('')
  await expect.poll(() => document.querySelector('.van-loading')).toBeNull()
  expect(app.toasts).toEqual([])
})
