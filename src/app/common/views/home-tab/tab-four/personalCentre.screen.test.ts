import { expect, test } from 'vitest'
import { useParams } from '@/app/router'
import { getFullMonth } from '@/app/util/dates'
import { openScreen, type ScreenOptions } from '../../../../../../tests/openScreen'

const open = ({ stored, ...options }: ScreenOptions = {}) =>
  openScreen('home', {}, { ...options, stored: { homeindex: '3', ...stored } })

test('shows landlords their account, and leads to their records', async () => {
  const app = await open({ stored: { pointid: '1001' } })
  await app.expectText('（房东）')
  await app.expectText('13800000001')
  expect(app.stored.has('pointid')).toBe(false)

  const record = (await app.expectText('付款明细')).closest('li')!
  record.querySelector('button')!.click()
  await app.expectPath('/payment')
})

test.each([
  [/^陈建国/, '/openperson', { mainid: expect.any(Number) }],
  ['我的钱包', '/Account-menu-bind', { mainid: expect.any(Number) }],
  ['电价设置', '/electricvalue', {}],
])('%s opens %s', async (row, path, params) => {
  const app = await open()
  await app.expectText('（房东）')
  await app.expectText('13800000001')
  await app.tap(row)
  await app.expectPath(path)
  expect(useParams()).toEqual(params)
})

test('offers tenants on an iPhone neither the settings of landlords nor updates', async () => {
  const app = await open({ role: 22, locale: 'en-US', platform: 'iOS' })
  await app.expectText('(Tenant)')
  await app.expectText('WiFi meter setup')
  await app.expectNoText('Price Set')
  await app.expectNoText('Check for updates')
})

test('requests the counts of this month for the current role', async () => {
  const app = await open({ role: 22 })
  const [starttime, endtime] = getFullMonth()
  const month = { systemid: 22, starttime, endtime }
  await expect.poll(() => app.sent('TenantService/PayListCount')).toEqual([month, month])
  expect(app.sent('TenantService/TaskListCount')).toEqual([month, month])
  expect(app.sent('TaskDataService/RecieveListCount')[0]).toEqual({ ...month, status: 4 })
})

test('logs out after confirmation, and opens the login page', async () => {
  const app = await open({ stored: { cid: 'this-phone', abroadVersion: '2' }, modules: { language: undefined } })
  await app.expectText('（房东）')
  await app.tap('退 出')
  await app.tap('取消')
  expect(app.sent('AuthService/loginOut')).toEqual([])

  await app.tap('退 出')
  await app.tap('确定')
  await app.expectPath('/slogin')
  expect(app.sent('AuthService/loginOut')).toEqual([{ accountid: 'landlord', cid: 'this-phone' }])
  await expect.poll(() => app.world.tokens.size).toBe(0)
  // The login page has set the edition again.
  await expect.poll(() => app.stored.get('abroadVersion')).toBe('1')
})

test('logs out even if the service cannot be reached', async () => {
  const app = await openScreen('home', {}, { stored: { homeindex: '0' } })
  app.stub('AuthService/AccountInfo', null)
  app.stub('AuthService/loginOut', 'silence')
  await app.tap('个人中心')
  await app.tap('退 出')
  await app.tap('确定')
  await app.expectPath('/slogin')
  expect(app.sent('AuthService/loginOut')).toEqual([{ accountid: 'landlord', cid: 'test-phone' }])
})

test('installs the newest version, unless the phone has it already', async () => {
  let installed = 40
  const installs: unknown[] = []
  const app = await open({
    modules: { update: { getVersionCode: answer => answer(installed), getAppVersion: version => installs.push(version) } },
  })
  app.stub('AuthService/APPVersion', { success: 1, listitem: [{ versioncode: 40, url: 'new' }, { versioncode: 37 }] })
  await app.tap('检查更新')
  await app.expectToast('当前程序已是最新版本,无需升级')
  expect(installs).toEqual([])

  installed = 38
  await app.tap('检查更新')
  await expect.poll(() => installs).toEqual([{ versioncode: 40, url: 'new' }])
})

test.each([
  [{ success: 0, errmsg: 'NoAuth' }, '检测更新不可用 无权限 '],
  [{ success: 1, listitem: [] }, '检测更新不可用 '],
  [null, '检测更新不可用 '],
])('reports a failed update check with the reply %j', async (reply, text) => {
  const app = await open()
  app.stub('AuthService/APPVersion', reply)
  await app.tap('检查更新')
  await app.expectToast(text)
})

test('closes a panel by its button, or by "back" without leaving the app', async () => {
  const app = await open()
  await app.tap('二维码下载')
  await app.expectText('扫码下载')
  await app.tap('关闭')
  await app.expectNoText('扫码下载')
  await app.tap('智能客服')
  await app.expectText('“Tarvik生态”')
  app.raiseEvent('androidback')
  await app.expectNoText('“Tarvik生态”')
  await app.expectNoText('确定要残忍的退出吗？')
})

test('shows the first line of the support panel even with large text', async () => {
  const app = await open()
  await app.tap('智能客服')
  const first = await app.expectText('尊敬的用户：')
  const panel = first.closest<HTMLElement>('[role=dialog]')!
  panel.style.fontSize = '22px'
  expect(first.getBoundingClientRect().top).toBeGreaterThan(panel.getBoundingClientRect().top)
})
