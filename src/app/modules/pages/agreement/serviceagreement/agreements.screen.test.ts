import { expect, test } from 'vitest'
import { go } from '@/app/router'
import { openAnyScreen, openScreen } from '../../../../../../tests/openScreen'

test('opens a published agreement in the app', async () => {
  const app = await openScreen('sla', {}, { locale: 'en-US' })
  await app.tap('充值服务协议')
  await app.expectPath('/informationdetail')
  await expect.poll(() => document.querySelector('iframe')?.src).toMatch(/\/article\/find\/view\/get\/small\/102$/)
})

test('can load the list of agreements again after a failure', async () => {
  const app = await openAnyScreen()
  app.stub('/articles/article/find/list/qepstate', null)
  await go('sla')
  await app.expectText('数据加载失败')
  app.unstub('/articles/article/find/list/qepstate')
  await app.tap('重新加载')
  await app.expectText('充值服务协议')
})
