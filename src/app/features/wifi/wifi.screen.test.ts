import { expect, test } from 'vitest'
import { userSwitchCount } from '@/app/httpClient'
import { go } from '@/app/router'
import type { NativeModules } from '@/host'
import { openScreen, type TestApp } from '../../../../tests/openScreen'

type APOnSet = NativeModules['APOnSet']

const tickText = '已按如以上指导，显示图中字样'
const nextText = '下一步'
const wifiCalls = (app: TestApp) => app.moduleCalls.filter(({ name }) => /^(configwifi|APOnSet)/.test(name))
const fail = () => {
  throw new Error('no bridge')
}

test("opens the phone's Smart Config without a login, once the user has ticked that the meter is ready", async () => {
  const app = await openScreen(null, {}, { account: null })
  await app.tap('Wi-Fi电表网络配置')
  await app.expectText('状态指示灯连续快速闪烁')
  await app.tap(nextText)
  expect(wifiCalls(app)).toEqual([])

  await app.tap(tickText)
  await app.tap(nextText)
  expect(wifiCalls(app)).toEqual([{ name: 'configwifi.jumpEvent', args: ['0'] }])
  expect(app.toasts).toEqual([])

  await app.tap(tickText)
  await app.tap(nextText)
  expect(wifiCalls(app)).toHaveLength(1)
})

test('keeps the chosen method while the user reads its guide, and does not open AP-on on an iPhone', async () => {
  const modules = {}
  const open = async (platform: 'android' | 'iOS') => {
    const app = await openScreen('configwifi', {}, { platform, modules })
    await app.tap(tickText)
    await app.tap('AP-on 版本')
    await app.tap('如何设置电表WiFi状态？')
    await app.expectPath('/wifiapon')
    await app.expectText('出现AP-on')
    app.raiseEvent('androidback')
    await app.expectText('电表LCD上显示上图字样')
    await app.tap(nextText)
    return app
  }
  expect(wifiCalls(await open('android'))).toEqual([{ name: 'APOnSet.jumpAPON', args: [] }])
  const iPhone = await open('iOS')
  expect(wifiCalls(iPhone)).toEqual([])
  expect(iPhone.toasts).toEqual([])
})

test.each([
  ['lacks the modules', { configwifi: undefined, APOnSet: {} }],
  ['throws an error', { configwifi: { jumpEvent: fail }, APOnSet: { jumpAPON: fail } }],
])('leaves the page as it is if the phone app %s', async (_, modules) => {
  const app = await openScreen('configwifi', {}, { modules })
  await app.tap(tickText)
  for (const way of ['Smart Config 版本', 'AP-on 版本']) {
    await app.tap(way)
    await app.tap(nextText)
  }
  await app.expectText('AP-on 版本')
  expect(app.toasts).toEqual([])
})

/** Records the settings that the phone gets. `phone.answer` replies as the phone would. */
function stubSetWifiParam() {
  const phone = { receivedSettings: [] as object[], answer: (() => {}) as (result: unknown) => void }
  const setWifiParam: APOnSet['setWifiParam'] = (settings, answer) => {
    phone.receivedSettings.push(settings)
    phone.answer = answer
  }
  return { phone, setWifiParam }
}

const scanResult = { wifiList: ['Home', '二楼 WiFi'], meterList: ['38020000046'] }

async function fillIn(app: TestApp) {
  await app.tap('WiFi名称:')
  await app.tap('二楼 WiFi')
  await app.type('WiFi密码:', ' 2345678')
  await app.tap('电表序列号:')
  await app.tap('38020000046')
}

test('sends the chosen network to the meter once for each tap, and keeps the form for the next meter', async () => {
  const { phone, setWifiParam } = stubSetWifiParam()
  const app = await openScreen('home', {}, { modules: { APOnSet: { searchWifi: answer => answer(scanResult), setWifiParam } } })
  await go('qepsetwifi')
  await app.tap('设 置')
  await app.expectToast('请选择WiFi! ')
  await fillIn(app)
  await app.tap('设 置')
  await app.expectText('等待...')
  const settings = { selectWifiSSID: '二楼 WiFi', selectWifiPassword: ' 2345678', selectMeterSN: '38020000046' }
  document.querySelector('form')!.requestSubmit()
  expect(phone.receivedSettings).toEqual([settings])

  phone.answer(1)
  await app.expectToast('设置WiFi成功!')
  await app.expectNoText('等待...')
  await app.tap('设 置')
  await expect.poll(() => phone.receivedSettings).toEqual([settings, settings])

  app.raiseEvent('androidback')
  await app.expectPath('/home')
  phone.answer('')
  await app.expectToast('设置WiFi失败! ')
  expect([...app.stored.values(), ...app.secrets.values()].join()).not.toContain('2345678')
})

test.each<[string, APOnSet]>([
  ['finds none', { searchWifi: answer => answer(null) }],
  ['lacks the module', {}],
  ['throws an error', { searchWifi: fail }],
])('lets the user type the name of a network if the phone %s', async (_, APOnSet) => {
  const app = await openScreen('qepsetwifi', {}, { modules: { APOnSet } })
  await app.expectToast('未找到任何wifi ')
  await app.tap('手动输入')
  await app.type('WiFi名称:', 'Home')
  await app.type('WiFi密码:', '12345678')
  await app.tap('设 置')
  await app.expectToast('请选择电表序列号! ')
})

test.each<[string, APOnSet['setWifiParam'], string[]]>([
  ['refuses', (_, answer) => answer(0), ['设置WiFi失败! ']],
  ['throws an error', fail, ['设置WiFi失败! ']],
  ['answers neither yes nor no', (_, answer) => answer(2), []],
])('reports no success if the phone %s', async (_, setWifiParam, toasts) => {
  const app = await openScreen(
    'qepsetwifi',
    {},
    { modules: { APOnSet: { searchWifi: answer => answer(scanResult), setWifiParam } } },
  )
  await fillIn(app)
  await app.tap('设 置')
  await expect.poll(() => app.moduleCalls.some(({ name }) => name === 'APOnSet.setWifiParam')).toBe(true)
  await app.expectNoText('等待...')
  expect(app.toasts).toEqual(toasts)
})

test('lets the user go back while the phone does not answer', async () => {
  const app = await openScreen('home', {}, { modules: { APOnSet: { searchWifi() {} } } })
  await go('qepsetwifi')
  await app.expectText('载入wifi列表')
  await app.tap('返回')
  await app.expectPath('/home')
})

test('remembers a password if the user wishes, but never stores it or shows it to the next user', async () => {
  const app = await openScreen('home', {}, { modules: { APOnSet: { searchWifi: answer => answer(scanResult) } } })
  const password = async () => {
    await go('qepsetwifi')
    return (await app.expectText('请输入WiFi密码')) as HTMLInputElement
  }
  await password()
  await app.type('WiFi密码:', '12345678')
  await go('home')
  expect((await password()).value).toBe('')

  await app.type('WiFi密码:', '12345678')
  await app.tap('记住密码')
  await go('home')
  expect((await password()).value).toBe('12345678')
  expect([...app.stored.values()].join()).not.toContain('12345678')

  await go('home')
  userSwitchCount.value++
  expect((await password()).value).toBe('')
})
