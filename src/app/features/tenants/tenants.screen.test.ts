import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { go } from '@/app/router'
import { openAnyScreen, openScreen } from '../../../../tests/openScreen'

test('shows landlords their tenants, and the meters of each', async () => {
  const app = await openScreen('home', {}, { stored: { homeindex: '0' } })
  await app.tap(/用户数$/)
  await app.expectPath('/tentant')
  await app.tap('电表 2')
  await app.expectText(/^2 ?A栋201空调 ?40020000202 ?在线$/)
  expect(app.sent('MeterList')).toMatchObject([{ tenantidlist: [1004], pageSize: 9999, systemid: 21 }])
  await app.tap('关闭')

  app.stub('WaterMeterList', { success: 0, errmsg: 'Error', errordetail: 'DB 忙' })
  await app.tap('水表 1')
  await app.expectToast(' 忙')
  await app.scrollToEnd()
  await app.expectText(/^19 /)
  await app.scrollToEnd()
  await app.expectToast('到底啦。。。')
})

test('loads enough rows for a tall screen before the user scrolls', async () => {
  await page.viewport(375, 1100)
  onTestFinished(() => page.viewport(375, 812))
  const app = await openAnyScreen()
  const releaseReplies = app.holdReplies('TenantList')
  await go('tentant')
  await app.expectText('加载')
  // The loading sign shows for a moment, as on a real network: the page gets its size before the rows arrive.
  await new Promise(resolve => setTimeout(resolve, 200))
  releaseReplies()
  await app.expectText(/^19 /)
})

test('lets the admin save an IMEI, and keeps the typed numbers', async () => {
  const app = await openScreen('imeiinput', {}, { role: 15 })
  await app.tap('确 定')
  await app.expectToast('设备号不能为空!')
  await app.type('设备号:', '44020000302')
  await app.tap('确 定')
  await app.expectToast('IMEI不能为空!')
  await app.type('IMEI:', '8681')
  await app.tap('确 定')
  await app.expectToast('IMEI录入失败, ParamError')
  await app.type('IMEI:', '868120240000000')
  await app.tap('确 定')
  await app.expectToast('IMEI录入成功')
  expect(app.sent('addImei').at(-1)).toEqual({ isImport: 0, imei: '868120240000000', meterno: '44020000302' })
  expect(document.querySelector('input')!.value).toBe('44020000302')
})
