import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { toast } from '@/app/toast'
import { currentPath, go, isNavigating, router } from '@/app/router'
import { routes } from '@/app/routes'
import * as finger from './finger'
import { openAnyScreen, openScreen } from './openScreen'

test('starts in English on an English phone, and lets the user choose the server', async () => {
  const app = await openScreen(null, {}, { account: null, locale: 'en-GB', stored: { language: 'zh' } })
  await app.expectPath('/slogin')
  await app.expectText('Remember password')
  await app.tap('CHINA / ABROAD')
  await app.tap('CHINA')
  const [domestic, abroad] = ['1', '2']
  const editionsToldToPhone = app.moduleCalls.filter(({ name }) => name === 'physerver.setLanguage').map(({ args }) => args[0])
  // Once by the start page, once by the login page, and once after the user's choice.
  expect(editionsToldToPhone).toEqual([abroad, abroad, domestic])
  expect(app.stored.get('abroadVersion')).toBe(domestic)
})

test.each([
  ['missing', undefined],
  ['silent', { getLanguage: () => {} }],
  [
    'broken',
    {
      getLanguage() {
        throw new Error('no bridge')
      },
    },
  ],
])('starts in Chinese on a phone whose language module is %s', async (_, language) => {
  const app = await openScreen(null, {}, { modules: { language } })
  await app.advanceTime(3000)
  await app.expectPath('/slogin')
  await app.advanceTime(3000)
  await app.expectText('记住密码')
  expect(app.stored.get('abroadVersion')).toBe('1')
})

test('asks for confirmation before the back key closes the app', async () => {
  const app = await openScreen('home')
  app.raiseEvent('androidback')
  await app.expectText('确定要残忍的退出吗？')
  await app.tap('取消')
  await app.expectNoText('确定要残忍的退出吗？')
  app.raiseEvent('androidback')
  await app.expectText('确定要残忍的退出吗？')
  await go('home')
  await app.expectNoText('确定要残忍的退出吗？')
  app.raiseEvent('androidback')
  await app.tap('确定')
  expect(app.moduleCalls.map(({ name }) => name)).toContain('close.closeApp')
})

test('accepts a tap on the tab bar even if it began before a busy phone had shown the previous tab', async () => {
  await openScreen('home')
  const tabs = ['个人中心', '充值缴费'].map(name => page.getByRole('tab', { name }).element())
  await finger.waitUntilDrawn()
  tabs.forEach((tab, x) => finger.touchDown(tab, { x: 100 * x }))
  for (const tab of tabs) {
    finger.click(tab)
    await expect.poll(() => tab.ariaSelected).toBe('true')
  }
})

test('sends no form while the next page is loading', async () => {
  const app = await openScreen('setpay')
  await app.type('最小金额:', '30')
  const form = document.querySelector('form')!
  const navigation = go('noticelist')
  await expect.poll(() => isNavigating.value, { interval: 1 }).toBe(true)
  form.requestSubmit()
  await navigation
  await app.expectPath('/noticelist')
  expect(app.sent('SetMinPay')).toEqual([])
})

test('does not report that a page failed to load once the user has gone elsewhere', async () => {
  const app = await openScreen('home')
  const rejectLoads: ((reason: Error) => void)[] = []
  router.value.addRoute({ path: '/lost', component: () => new Promise<never>((_, fail) => rejectLoads.push(fail)) })
  const abandonedNavigation = go('/lost')
  await expect.poll(() => rejectLoads).toHaveLength(1)
  await go('noticelist')
  rejectLoads[0]!(new Error('late'))
  await abandonedNavigation
  expect(app.toasts).toEqual([])

  const awaitedNavigation = go('/lost')
  await expect.poll(() => rejectLoads).toHaveLength(2)
  rejectLoads[1]!(new Error('late'))
  await awaitedNavigation
  expect(app.toasts).toEqual(['请求失败  请稍后再试'])
  expect(isNavigating.value).toBe(false)
})

test.each([
  [21, 1, '添加设备', '/serch-input'],
  [21, 2, '添加设备', '/serch'],
  [22, 1, '电表列表', '/serch-input'],
  [22, 2, '水表列表', '/serch'],
])('for role %i on tab %i, shows "%s" above the list and searches on %s', async (role, tab, title, search) => {
  const app = await openScreen('home', {}, { role, stored: { homeindex: String(tab) } })
  await app.expectText(title)
  await app.tap('查询')
  await app.expectPath(search)
})

test('opens the home screen of another role once its agreement is accepted', async () => {
  const app = await openScreen('home', {}, { stored: { homeindex: '0', searchValue: 'A栋' } })
  await app.expectText('用户数')
  await app.tap('切换角色')
  app.stub('TenantService/CountList', null)
  await app.tap('房客')
  await app.expectToast('请求失败!')
  expect(app.stored.get('menutype')).toBe('21')
  app.unstub('TenantService/CountList')
  await app.tap('房客')
  await app.expectPath('/agreement')
  await app.tap('同意')
  expect(app.sent('AuthService/ProtocolAgree')).toEqual([])
  await app.tap(/^同意并登录Ostrel/)
  await app.tap('同意')
  await app.expectPath('/home')
  await app.expectText('本月已付金额')
  await app.tap('充值缴费')
  await app.expectText('电表列表')
  // The landlord's search doesn't filter the tenant's list.
  await app.expectText('5栋1204')
  expect(app.stored.get('searchValue')).toBeFalsy()
})

test('lets a landlord who is also a dealer act as one, though the service has no counts for dealers', async () => {
  const app = await openScreen('change', {}, { stored: { menutypelist: '[20,21]' } })
  await app.tap('经销商')
  await app.expectPath('/home')
  expect(app.stored.get('menutype')).toBe('20')
})

test('keeps the role if the user leaves the agreement of another role', async () => {
  const app = await openScreen('home', {}, { stored: { homeindex: '0', searchValue: 'A栋' } })
  await app.tap('切换角色')
  await app.tap('房客')
  await app.tap(/承租方功能使用须知/)
  await app.expectPath('/agree')
  await app.tap('返回')
  await app.expectText('欢迎登录Ostrel(承租方版)')
  await app.tap('返回')
  await app.expectPath('/home')
  await app.expectText('用户数')
  expect(app.stored.get('menutype')).toBe('21')
  expect(app.stored.get('searchValue')).toBe('A栋')
})

test('keeps the page clear of the notch and the home bar', async () => {
  const { style } = document.documentElement
  const insets = { '--notch': '47px', '--home-bar': '34px' }
  for (const [name, height] of Object.entries(insets)) style.setProperty(name, height)
  onTestFinished(() => Object.keys(insets).forEach(name => style.removeProperty(name)))
  const app = await openScreen('openpay', { pointid: '1', type: '1' }, { platform: 'iOS' })
  const back = (await app.expectText('返回')).getBoundingClientRect()
  const main = document.querySelector('main')!.getBoundingClientRect()
  expect(back.top).toBeGreaterThanOrEqual(47)
  expect(main.top).toBeGreaterThanOrEqual(back.bottom)
  expect(main.bottom).toBe(innerHeight - 34)
})

test('centres the page in a wide window, and gives Vant controls the colour of the app', async () => {
  await page.viewport(1000, 812)
  onTestFinished(() => page.viewport(375, 812))
  const app = await openScreen('home', {}, { stored: { homeindex: '0' } })
  await app.expectText('本月消耗电量')
  const { left, right } = document.body.getBoundingClientRect()
  expect([left, right]).toEqual([285, 715])
  expect(getComputedStyle(document.documentElement).getPropertyValue('--van-primary-color')).toBe('#2b90d9')
})

test.each([
  ['3', '帮助', '/ioshelp', 'WIFI表说明书'],
  ['0', '切换角色', '/change', '返回'],
  ['0', '电表数', '/home', '添加设备'],
  ['1', '清除搜索: A栋', '/home', '添加设备'],
])('on tab %s, ignores the second tap of a double tap on "%s" once %s is open', async (homeindex, first, path, second) => {
  const app = await openScreen('home', {}, { stored: { homeindex, searchValue: 'A栋' } })
  const firstControl = await app.expectText(first)
  await finger.waitUntilDrawn()
  const tappedAt = performance.now()
  finger.tap(firstControl, { time: tappedAt })
  await expect.poll(currentPath).toBe(path)
  // A slow phone may take long to draw a list.
  await app.advanceTime(1000)
  const control = await app.expectText(second)
  expect(finger.tap(control, { time: tappedAt + 300 })).toBe(false)
  await expect.poll(() => finger.tap(control, finger.elsewhere), { interval: 400 }).toBe(true)
})

test('loads the icon font again if it was lost at the start', async () => {
  let isFontLost = true
  class LossyFont extends FontFace {
    constructor(family: string, source: string) {
      super(family, isFontLost ? 'url("data:,")' : source)
    }
  }
  vi.stubGlobal('FontFace', LossyFont)
  onTestFinished(() => void vi.unstubAllGlobals())
  const app = await openScreen('noticelist')
  const iconFontStatus = () => [...document.fonts].find(({ family }) => family === 'iconfont')!.status
  await expect.poll(iconFontStatus).toBe('error')
  isFontLost = false
  await app.advanceTime(10_000)
  await expect.poll(iconFontStatus).toBe('loaded')
})

test('has an address for every screen even without parameters', async () => {
  await openAnyScreen()
  for (const { name } of routes) expect(router.value.resolve({ name, params: {} }).matched).toHaveLength(1)
})

test('goes back from an address that no screen has', async () => {
  const app = await openScreen('noticelist')
  await go('/no/such/screen')
  expect(app.screenText()).toBe('')
  await app.tap('返回')
  await app.expectPath('/noticelist')
})

test('shows toasts of the same moment together, until a tap brings another one', async () => {
  const app = await openScreen('passwordmodify')
  const toastText = () => document.querySelector('[role=status][aria-live]')!.textContent
  toast('刷新失败', 9)
  toast('无权限', 9)
  await expect.poll(toastText).toBe('刷新失败无权限')
  await app.tap('修 改')
  await expect.poll(toastText).toBe('旧密码不能为空！')
})

test('still shows a toast when the user comes back from another app', async () => {
  const app = await openScreen('passwordmodify')
  const toastText = () => document.querySelector('[role=status][aria-live]')!.textContent
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  toast('验证码错误')
  await app.advanceTime(60_000)
  hidden.mockRestore()
  document.dispatchEvent(new Event('visibilitychange'))
  expect(toastText()).toBe('验证码错误')
  await expect.poll(toastText).toBe('')
})

test('focuses a new page and announces its title, unless the page has focused a field', async () => {
  const app = await openScreen('home', {}, { locale: 'en-US', stored: { homeindex: '1' } })
  const focusedLabel = () => document.activeElement!.getAttribute('aria-label') ?? document.activeElement!.tagName
  await app.tap('Query')
  await app.expectPath('/serch-input')
  await expect.poll(focusedLabel).not.toMatch(/Ostrel|BODY/)
  expect(document.activeElement!.tagName).toBe('INPUT')
  await go('tentant')
  await expect.poll(focusedLabel).toBe('List of Tenants')
  expect(document.title).toBe('List of Tenants')
})

test('lets keys and screen readers reach only the top dialog, messages and a title bar that the dialog leaves free', async () => {
  const app = await openScreen('home', {}, { account: 'newlord', stored: { homeindex: '0' } })
  const parts = ['header', '.tiles', 'nav', '.prompt', '[aria-live=assertive]']
  const reachableParts = () => parts.filter(part => document.querySelector(part)?.closest('[inert]') === null)
  await app.expectText('消息数')
  await app.expectText('前往补全信息')
  await expect.poll(reachableParts).toEqual(['.prompt', '[aria-live=assertive]'])
  app.raiseEvent('androidback')
  await app.expectText('确定要残忍的退出吗？')
  await expect.poll(reachableParts).toEqual(['[aria-live=assertive]'])
  await app.tap('取消')
  await expect.poll(reachableParts).toEqual(['.prompt', '[aria-live=assertive]'])

  await app.tap('前往补全信息')
  await app.expectPath('/openperson')
  await expect.poll(reachableParts).toEqual(['header', '[aria-live=assertive]'])
  await go('change')
  await app.expectText('房东')
  await expect.poll(reachableParts).toEqual(['header', '[aria-live=assertive]'])
})
