import { expect, onTestFinished, test, vi } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { back, go, isNavigating, router } from '@/app/router'
import type { ScreenName } from '@/app/routes'
import { setItem } from '@/app/storageHelper'
import { openScreen, type TestApp } from '../../../../tests/openScreen'
import { stopClockDuring } from '../../../../tests/timing'

const scannerModules = (data?: string) => ({
  cmrscan: { scanCode: (onResult: (scan?: { data?: string }) => void) => onResult({ data }) },
})
/** The texts in all fields, without the default warning level of 50 kWh or m³. */
const fieldValues = () =>
  [...document.querySelectorAll('input')].map(({ value }) => value).filter(value => value && value !== '50')
const meterOf = (app: TestApp, number: string) => app.world.meters.find(({ meterno }) => meterno === number)

test('lets a new landlord add a tariff, scan a meter and assign it to a tenant', async () => {
  const app = await openScreen(
    'home',
    {},
    {
      account: 'newlord',
      stored: { homeindex: '1' },
      modules: scannerModules(' 4002 0009\t999\n'),
      changeWorld(world) {
        world.accounts.find(({ accountid }) => accountid === 'newlord')!.agreedRoles.push(21)
        world.emptyListsAsText = true
      },
    },
  )
  await app.tap('添加设备')
  await app.tap('扫一扫')
  await app.expectText('当前账户未添加电价，请先前往添加电价！')
  await app.tap('取消')
  await app.type('电表名称:', '一号房')
  await app.tap(/^电价单价/)
  await app.tap('添加电价')
  await app.expectPath('/electricvalue')
  await app.tap('添加电价')
  await app.type('电价名称:', '居民电价')
  await app.type('电价金额:', '0.9')
  await app.tap('确 定')
  await app.expectText('[修改]')

  await app.tap('返回')
  await app.expectPath('/add-device')
  await app.tap('扫一扫')
  await app.expectText(/居民电价：0.9/)
  await app.tap(/^所在城市/)
  await app.type('查询', 'bjs')
  await app.tap('北京市')
  await app.tap(/^所在地区/)
  await app.tap('东城区')
  await app.type('详细地址:', '某路1号/A座')
  await app.type('请输入房客(手机号)', '13800000011')
  await app.tap('确 定')
  await app.expectText('添加电表成功 token: ' + app.world.tasks.at(-1)!.token)
  await app.tap('确定')
  await app.expectPath('/home')
  await app.expectText('一号房')
  expect(meterOf(app, '40020009999')).toMatchObject({
    installaddress: '北京市/市辖区/东城区/某路1号/A座',
    addresscode: '110101',
    warnkwh: 50,
  })

  app.world.tokens.set('test-token', 'tenant')
  await setItem('menutype', 22)
  await go('home')
  await app.expectText('一号房')
})

test.each([
  { entry: 'add-device', noun: '电', typed: ['一号房', '13800000011'], tariffs: '/electricvalue' },
  { entry: 'add-water', noun: '水', typed: ['一号房', '13800000011'], tariffs: '/waterprice' },
] as const)('keeps a separate draft for each meter number (from $entry)', async ({ entry, noun, typed, tariffs }) => {
  let data = '40020009999'
  const cmrscan = { scanCode: (onResult: (scan: { data: string }) => void) => onResult({ data }) }
  const app = await openScreen(entry, {}, { modules: { cmrscan }, changeWorld: world => void (world.tariffs = []) })
  await app.tap('扫一扫')
  await app.tap('取消')
  await app.type(`${noun}表名称:`, typed[0])
  await app.type('请输入房客(手机号)', typed[1])
  await app.tap(RegExp(`^${noun}价单价`))
  await app.tap(`添加${noun}价`)
  await app.expectPath(tariffs)

  for (const [number, expected] of [
    ['40020009999', typed],
    ['40020008888', []],
    ['40020009999', typed],
  ] as const) {
    data = number
    await go(entry)
    await app.tap('扫一扫')
    await app.tap('取消')
    expect(fieldValues()).toEqual([number, ...expected])
    await app.tap(RegExp(`^${noun}价单价`))
    await app.tap(`添加${noun}价`)
    await app.expectPath(tariffs)
  }
})

test('restores a form with a typed number after a visit to the tariffs, until the meter has been added', async () => {
  const app = await openScreen('add-device', {}, { stored: { abroadVersion: '2' }, modules: scannerModules('40020009999') })
  const { tariffs } = app.world
  app.world.tariffs = []
  await app.tap('手动输入注册')
  await app.tap('取消')
  const meter = ['40020009999', '一号房', '1号', '13800000011']
  const labels = ['电表号:', '电表名称:', '安装地址:', '请输入房客(手机号)']
  for (const [index, label] of labels.entries()) await app.type(label, meter[index]!)
  await app.tap(/^电价单价/)
  await app.tap('添加电价')
  await app.expectPath('/electricvalue')
  app.world.tariffs = tariffs
  app.raiseEvent('androidback')
  await app.tap('手动输入注册')
  await app.expectText(/居民电价/)
  expect(fieldValues()).toEqual(meter)

  const releaseReplies = app.holdReplies('ManageService/addMeter')
  await app.tap('确 定')
  await expect.poll(() => app.sent('ManageService/addMeter')).toHaveLength(1)
  // The reply arrives while the form is open again with the same number.
  app.raiseEvent('androidback')
  await app.tap('扫一扫')
  await app.expectText(/居民电价/)
  expect(fieldValues()).toEqual(meter)
  releaseReplies()
  await app.expectToast('添加电表成功')
  app.raiseEvent('androidback')
  await app.advanceTime(1000)
  await app.tap('扫一扫')
  await app.expectText(/居民电价/)
  expect(fieldValues()).toEqual(['40020009999'])
})

test.each([
  ['add-roomelec', '电'],
  ['addroomwater', '水'],
] as const)('after a visit to the tariffs, %s restores what was typed, but only for the same room', async (form, noun) => {
  const app = await openScreen('roominfo', {}, { changeWorld: world => void (world.tariffs = []) })
  await go(form, { roomId: 1, roomType: 3 })
  await app.tap('取消')
  await app.type(`${noun}表名称:`, '空调')
  await app.tap(RegExp(`^${noun}价单价`))
  await app.tap(`添加${noun}价`)
  await app.expectPath(noun === '电' ? '/electricvalue' : '/waterprice')
  app.raiseEvent('androidback')
  await app.expectPath(`/${form}`)
  await app.tap('取消')
  expect(fieldValues()).toEqual(['空调'])
  await go(form, { roomId: 2, roomType: 3 })
  await app.tap('取消')
  expect(fieldValues()).toEqual([])
})

test('replaces the chosen tariff if it was deleted while the user was on another page', async () => {
  const app = await openScreen('openaddmeter', { metername: '40020009999' })
  await app.tap(/^电价单价/)
  await app.tap(/^商铺电价/)
  await app.expectText(/^电价单价: 商铺电价/)
  await go('noticelist')
  app.world.tariffs = app.world.tariffs.filter(({ pricename }) => pricename !== '商铺电价')
  back()
  await app.expectText(/^电价单价: 居民电价/)
})

test('reports missing fields one by one, and keeps the typed text if the service refuses or does not reply', async () => {
  const app = await openScreen('openaddmeter', { metername: '-1' })
  await app.expectText(/居民电价/)
  const expectRefusal = async (text: string) => {
    await app.tap('确 定')
    await app.expectToast(text)
  }
  await expectRefusal('请输电表号')
  await app.type('电表号:', '4402000999')
  await expectRefusal('电表号应为11位')
  await app.type('电表号:', '44020009999')
  await expectRefusal('请输电表名称')
  await app.type('电表名称:', '长'.repeat(21))
  await expectRefusal('电表名称应不超过20个字符')
  await app.type('电表名称:', '长'.repeat(20))
  await expectRefusal('请选择所在地区！')
  await app.tap(/^所在城市/)
  await app.tap(/^阿坝/)
  await app.tap(/^所在地区/)
  await app.tap('汶川县')
  await expectRefusal('请输详细地址！')
  await app.type('详细地址:', '1号')
  await expectRefusal('请输入用户(手机号)')
  await app.type('请输入房客(手机号)', '23800000011')
  await expectRefusal('用户(手机号)格式不正确')
  expect(app.sent('ManageService/addMeter')).toEqual([])

  await app.type('请输入房客(手机号)', '13800000011')
  await expectRefusal('NB表需要IMEI ')
  app.stub('ManageService/addMeter', null)
  await app.advanceTime(3000)
  await expectRefusal(noReplyText)
  app.unstub('ManageService/addMeter')
  await app.advanceTime(3000)
  await app.tap(/^备注/)
  await app.type('备注：', '868120240000001')
  await app.tap('确定')
  await app.tap('确 定')
  // NB meters register by themselves, without a token.
  await app.expectText('添加电表成功')
  expect(meterOf(app, '44020009999')).toMatchObject({ remark: '868120240000001', installaddress: /汶川县\/1号$/ })
})

test.each<[ScreenName, string, string]>([
  ['openaddmeter', '46100000009', '/openaddappmeter/-1'],
  ['openaddmeter', '4319', '/openaddappmeter/-1'],
  ['openaddmeter', '43', '/openaddmeter/-1'],
  ['openaddmeter', '43200000009', '/openaddmeter/-1'],
  ['openaddappmeter', '431', '/openaddmeter/-1'],
  ['openaddappmeter', '43', '/openaddappmeter/-1'],
  ['openaddappmeter', '4319', '/openaddappmeter/-1'],
])('on %s, the number %s leads to %s', async (screen, meterno, path) => {
  const app = await openScreen(screen, { metername: '-1' })
  await app.type('电表号:', meterno)
  await app.advanceTime(600)
  await app.expectPath(path)
  await app.expectText('添加电表')
  const number = document.querySelector('input')!
  expect(number.value).toBe(meterno)
  // The user can go on typing the number.
  if (meterno.length < 11) expect(document.activeElement).toBe(number)
})

test('keeps what the user types while one form replaces the other', async () => {
  const app = await openScreen('openaddmeter', { metername: '-1' })
  let finishNavigation!: () => void
  const navigationReady = new Promise<void>(resolve => (finishNavigation = resolve))
  onTestFinished(router.value.beforeEach(() => navigationReady))
  await app.type('电表号:', '461')
  await app.advanceTime(600)
  expect(isNavigating.value).toBe(true)
  await app.type('电表号:', '46120000123')
  await app.type('电表名称:', '楼道')
  finishNavigation()
  await app.expectPath('/openaddappmeter/-1')
  await expect.poll(fieldValues).toEqual(['46120000123', '楼道'])
})

test('offers to load the tariffs again if they have failed to load', async () => {
  const app = await openScreen('add-device')
  app.stub('ManageService/PriceEasyList', null)
  await app.tap('手动输入注册')
  await app.type('电表名称:', '一号房')
  await app.tap(/^电价单价/)
  await app.expectText('数据加载失败')
  app.unstub('ManageService/PriceEasyList')
  await app.tap('重新加载')
  await app.tap(/^商铺电价/)
  await app.expectText(/^电价单价: 商铺电价/)
  expect(document.querySelectorAll('input')[1]!.value).toBe('一号房')
})

test('opens the form for apportion meters after a scan, and leaves it on "back"', async () => {
  const app = await openScreen('add-device', {}, { modules: scannerModules('43190000099') })
  await app.tap('扫一扫')
  await app.expectText('公摊表')
  await app.type('电表名称:', '楼道')
  app.raiseEvent('androidback')
  await app.expectPath('/add-device')
  await app.advanceTime(1000)
  await app.tap('扫一扫')
  await app.expectText('公摊表')
  expect(fieldValues()).toEqual(['43190000099', '楼道'])
})

test('never sends a number that belongs to the other form, however quick the tap', async () => {
  const app = await openScreen('openaddmeter', { metername: '-1' }, { stored: { abroadVersion: '2' } })
  await app.expectText(/居民电价/)
  await app.type('电表名称:', '楼道')
  await app.type('安装地址:', '1号')
  await app.type('请输入房客(手机号)', '13800000011')
  // Without the tap, the other form would open after half a second.
  await stopClockDuring(async () => {
    await app.type('电表号:', '46100000009')
    await app.tap('确 定')
  })
  await app.expectPath('/openaddappmeter/-1')
  expect(app.sent('ManageService/addMeter')).toEqual([])
  // The other form takes over the fields that it has. The rest returns, too, once the number is corrected.
  await expect.poll(fieldValues).toEqual(['46100000009', '楼道', '1号'])
  await app.type('电表号:', '40020009999')
  await app.advanceTime(600)
  await app.expectPath('/openaddmeter/-1')
  await expect.poll(fieldValues).toEqual(['40020009999', '楼道', '1号', '13800000011'])
})

test('abroad, lets the user start fixed consumption on a later day', async () => {
  vi.setSystemTime(new Date(2026, 11, 30, 15))
  const timezoneMock = vi.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-480)
  onTestFinished(() => timezoneMock.mockRestore())
  const app = await openScreen('openaddmeter', { metername: '40020009999' }, { locale: 'en-US' })
  const sent = () => app.sent('ManageService/addMeter').at(-1)
  await app.type('Meter name:', 'Room 1')
  await app.type('Installation address:', 'Queens Road 1')
  await app.tap('+86')
  await app.tap('+852')
  await app.type('Phone of the tenant', '91234567')
  await app.expectText('Tenant account: 852_91234567')
  await app.tap('Yes')
  await app.expectText('2026-12-31')
  await app.tap(/^First settlement/)
  await app.tap('2027')
  await app.tap('OK')
  await app.expectText('2027-01-01')
  app.stub('ManageService/addMeter', { success: 0, errmsg: 'NoAuth' })
  await app.tap('OK')
  await expect.poll(sent).toMatchObject({
    firstdate: 'Jan 01, 2027 00:00:00 AM',
    fixmid: app.world.fixModes[0]!.fixmid,
    installaddress: 'Queens Road 1',
    addresscode: '',
    username: '852_91234567',
    usernickname: '852_91234567',
    timezone: '8',
  })

  await app.tap('No')
  await app.advanceTime(3000)
  await app.tap('OK')
  await expect.poll(sent).toMatchObject({ firstdate: null, fixmid: null })
})

test.each([
  ['have not loaded', null],
  ['do not exist yet', { success: 1, listitem: [] }],
])('requires a mode for fixed consumption even if the modes %s', async (_, modes) => {
  const app = await openScreen('openaddmeter', { metername: '40020009999' }, { stored: { abroadVersion: '2' } })
  await app.type('电表名称:', '一号房')
  await app.type('安装地址:', '1号')
  await app.type('请输入房客(手机号)', '13800000011')
  await app.expectText(/居民电价/)
  // The modes load the first time. They must not count if "yes" is tapped again and none arrive.
  await app.tap('是')
  await app.expectText(/^消费模式: ?包月用电/)
  await app.tap('否')
  app.stub('FixModeEasyList', modes)
  await app.tap('是')
  if (modes) await app.tap('取消')
  await app.tap('确 定')
  await app.expectToast('请选择消费模式！')
  expect(app.sent('ManageService/addMeter')).toEqual([])
  app.unstub('FixModeEasyList')
  await app.tap(/^消费模式/)
  await app.tap(/^包月用电/)
  await app.tap('确 定')
  await app.expectText(/^添加电表成功/)
  expect(app.sent('ManageService/addMeter')).toMatchObject([{ fixmid: app.world.fixModes[0]!.fixmid }])
})

test('adds an apportion meter whose cost several meters share', async () => {
  const app = await openScreen('openaddappmeter', { metername: '46100000009' }, { stored: { abroadVersion: '2' } })
  const members = ['A栋201', 'A栋202'].map(name => app.world.meters.find(({ metername }) => metername === name)!.pointid)
  await app.type('电表名称:', '楼道')
  await app.type('安装地址:', '1号')
  await app.tap(/^公摊方式/)
  await app.tap('按用电量')
  await app.tap(/^参与公摊/)
  for (const meter of [/^A栋201：/, /^A栋202：/, /^A栋203：/, /^A栋203：/]) await app.tap(meter)
  await app.tap('确定')
  await app.expectText(/^A栋201：\d+, A栋202：\d+$/)
  await app.tap('确 定')
  await app.expectText(/^添加电表成功/)
  const shares = members.map(pointid => ({ pointid, type: 2, calctime: 1 }))
  expect(meterOf(app, '46100000009')).toMatchObject({ type: 9, useraccountid: null, currentapportionsetting: shares })
})

test('adds a water meter without an address', async () => {
  const app = await openScreen('add-water', {}, { modules: scannerModules(' 5002 0009999') })
  await app.tap('扫一扫')
  await app.expectText(/居民水价/)
  await app.type('水表名称:', '一号房')
  await app.type('请输入房客(手机号)', '14600000011')
  await app.tap('确 定')
  await app.expectToast('用户(手机号)格式不正确')
  await app.type('请输入房客(手机号)', '13800000011')
  await app.tap('确 定')
  await app.expectText(/^添加水表成功 token: \d{20}$/)
  expect(app.sent('ManageService/addWaterMeter')).toMatchObject([
    { meterno: '50020009999', installaddress: '', addresscode: '110101', warnkwh: 50, username: '13800000011' },
  ])
  await app.tap('确定')
  await app.expectPath('/home')
})

test('requires a district if the user has chosen a city for a water meter', async () => {
  const app = await openScreen('addwater', { metername: '50020009999' })
  await app.expectText(/居民水价/)
  await app.type('水表名称:', '一号房')
  await app.type('请输入房客(手机号)', '13800000011')
  await app.tap(/^所在城市/)
  await app.tap(/^阿坝/)
  await app.tap('确 定')
  await app.expectToast('请选择所在地区！')
  expect(app.sent('ManageService/addWaterMeter')).toEqual([])
})

test('adds a meter on a 485 bus to a room, with its concentrator', async () => {
  const app = await openScreen('roominfo')
  const { id, idtype, pointids } = app.world.rooms[0]!
  await go('add-roomelec', { roomId: id, roomType: idtype })
  await app.type('电表表号:', '37020009999')
  await app.type('电表名称:', '空调')
  await app.tap('确 定')
  await app.expectToast('请选择单价! ')
  await app.tap(/^电价单价/)
  await app.tap('商铺电价：1.2')
  await app.tap('485表')
  await app.tap(/^集中器/)
  await app.tap('B栋楼顶(20240002)')
  await app.tap('确 定')
  await app.expectToast('电表添加成功！')
  await app.expectPath('/roominfo')
  expect(app.sent('NewManageService/addDevice')).toMatchObject([{ id, idtype, ispostpaid: false, rtuid: 2, devicetype: 0 }])
  expect(pointids).toContain(meterOf(app, '37020009999')!.pointid)
})

test('switches between the older forms, and keeps the number', async () => {
  const app = await openScreen('addmeter', { metername: '-1' })
  await app.type('电表号:', '4002 0009 999')
  await app.tap('公摊表')
  await app.expectPath('/addappmeter/-1')
  await app.tap('公摊表')
  await app.expectPath('/addmeter/-1')
  await app.type('电表名称:', '一号房')
  await app.type('安装地址:', '1号')
  await app.type('手机号码:', '13800000011')
  await app.expectText(/居民电价/)
  await app.tap('确 定')
  await app.expectText(/^添加电表成功/)
  expect(meterOf(app, '40020009999')).toMatchObject({ useraccountid: '13800000011', installaddress: '1号' })
})

test('does not report lists that fail to load after the user has left the form', async () => {
  const app = await openScreen('help')
  for (const list of ['MeterEasyList', 'internationalAreaCodeList']) app.stub(list, { success: 0, errmsg: 'NoAccount' })
  const releaseReplies = app.holdReplies('List')
  await go('openaddmeter', { metername: '40020009998' })
  await expect.poll(() => app.sent('internationalAreaCodeList')).toHaveLength(1)
  await go('help')
  releaseReplies()
  await app.advanceTime(100)
  expect(app.toasts).toEqual([])
})
