import { expect, test, vi } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { MeterKind } from '@/app/features/meters/meterState'
import type { Meter } from '../../../../../standin/service/world'
import * as finger from '../../../../../tests/finger'
import { openScreen, type ScreenOptions } from '../../../../../tests/openScreen'

/** A WiFi meter that its landlord and its tenant can both open. */
const pointid = 1046
const open = (meter: Partial<Meter> = {}, options: ScreenOptions = {}) =>
  openScreen(
    'detail',
    { pointid, type: 1 },
    {
      ...options,
      changeWorld: ({ meters }) =>
        void Object.assign(
          meters.find(one => one.pointid === pointid)!,
          meter,
        ),
    },
  )

const commandPath = 'TaskDataService/setParameter'

test('limits the power of a meter, and shows the command until it has finished', async () => {
  const app = await openScreen('home', {}, { stored: { homeindex: '1' } })
  await app.tap('A栋301')
  await app.expectPath('/detail1051')
  await app.expectText('845.60')

  await app.tap('设置')
  await app.tap('功率门限')
  await app.type('功率门限(W)：', '3005')
  await app.tap('确定')
  await app.expectToast('功率门限应为10的倍数')
  expect(app.sent(commandPath)).toEqual([])

  await app.type('功率门限(W)：', '3000')
  await app.tap('确定')
  await app.expectToast('操作处理中 前往操作记录查询页面查看')
  await app.expectToast('处理成功')
  expect(app.sent(commandPath)).toEqual([{ pointid: '1051', tokentype: 3, value: '3000', systemid: 21 }])

  await app.expectPath('/iossearch')
  await app.expectText(/功率门限值：\s*3000\s*W/)
  await app.expectText(/^秘钥执行状态：(等待执行|正在操作)$/)
  await app.advanceTime(10_000)
  await app.tap('刷 新')
  await app.expectNoText(/^秘钥执行状态：(等待执行|正在操作)$/)
  expect(app.world.tasks.at(-1)).toMatchObject({ tokentype: 3, price: 3000, optstatus: 2, excret: 1 })
})

test.each([
  [{ success: 0, errmsg: 'DeviceExpired' }, /^清电量异常/],
  [{ success: 0, errmsg: 'Unheard' }, '处理失败'],
  [{ success: 0 }, '处理失败'],
])('reports a command as failed after the reply %o, and stays on the page', async (reply, text) => {
  const app = await open()
  await app.tap('设置')
  await app.tap('清电量')
  await app.expectText('剩余电费：73.46元')
  await app.tap('确定')
  expect(app.sent(commandPath)).toEqual([])

  app.stub(commandPath, reply)
  await app.tap(/^确认清除该电表电量 ?,/)
  await app.tap('确定')
  await app.expectToast(text)
  expect(app.toasts).toHaveLength(1)
  expect(app.sent(commandPath)).toMatchObject([{ tokentype: 4, value: null }])
  await app.expectPath(`/detail${pointid}`)
})

test('opens the records of a command that gets no reply, and reports neither success nor failure', async () => {
  const app = await open()
  app.stub(commandPath, null)
  await app.tap('设置')
  await app.tap('清电量')
  await app.tap(/^确认清除该电表电量 ?,/)
  await app.tap('确定')
  await app.expectPath('/iossearch')
  expect(app.toasts).toEqual(['操作处理中 前往操作记录查询页面查看'])
})

test('sends the power limit that is shown, even if another dialog was open in between', async () => {
  const app = await open()
  app.stub(commandPath, { success: 0, errmsg: 'FrequentOperation' })
  const openLimitDialog = async () => {
    await app.tap('设置')
    await app.tap('功率门限')
  }
  await openLimitDialog()
  await app.type('功率门限(W)：', '2000')
  app.raiseEvent('androidback')
  await app.expectNoText('功率门限(W)：')
  await app.tap('断 电')
  await app.tap('取消')
  await openLimitDialog()
  await app.tap('确定')
  await app.expectToast('操作过于频繁 1分钟内只能操作一次')
  expect(app.sent(commandPath)).toMatchObject([{ tokentype: 3, value: '2000' }])
})

test('sends no command during the nightly maintenance, but keeps the dialog open to send it afterwards', async () => {
  const app = await open({ metertype: MeterKind.ThreePhase })
  await app.tap('设置')
  await app.tap('功率门限')
  await app.type('功率门限(W)：', '2000')
  vi.setSystemTime(new Date(2027, 0, 5, 23, 59, 30))
  await app.tap('确定')
  await app.expectToast('23:59至00:01为系统维护时间,请稍后再试')
  await app.tap('取消')
  await app.tap('断 电')
  await app.expectNoText('您本次的操作会导致设备断电！')
  await app.tap('设置')
  await app.tap('清窃电')
  await app.tap('确认进行清窃电操作')
  await app.tap('确定')
  expect(app.sent(commandPath)).toEqual([])

  vi.setSystemTime(new Date(2027, 0, 6, 0, 2))
  await app.tap('确定')
  await app.expectPath('/iossearch')
  // 4 would clear the energy that the tenant has paid for.
  expect(app.sent(commandPath)).toMatchObject([{ tokentype: 5 }])
})

test('lets a tenant switch the supply by token, unless the landlord has locked it', async () => {
  let app = await open({ landrelay: 0 }, { role: 22 })
  await app.tap('断 电')
  await app.expectToast('房东已拉闸 房客无权控制')

  app = await open({}, { role: 22 })
  await app.tap('断 电')
  await app.expectText('您本次的操作会导致设备断电！')
  await app.tap('确定')
  await app.expectPath('/iossearch')
  expect(app.sent('TenantService/setParameter')).toEqual([{ pointid: '1046', tokentype: 7, value: 0, systemid: 22 }])
})

test('switches a meter without tokens at once, and shows the state that the meter reports', async () => {
  const app = await open({ cantokenrelay: 0 })
  await app.tap('断 电')
  await app.expectText('您本次的操作会导致设备断电！')
  const releaseReplies = app.holdReplies('callInstant')
  await app.tap('确定')
  await expect.poll(() => app.sent('callInstant')).toHaveLength(1)
  const before = performance.now()
  releaseReplies()
  await app.expectToast('拉合闸操作成功 ')
  expect(app.sent('RemoteService/setRelayControl')).toMatchObject([{ pointid: '1046', address: '038020000201', on: false }])
  await app.expectText('断电')
  // The second tap began before the user could see the new button.
  finger.tap(await app.expectText('通 电'), { time: before })
  await app.expectNoText('您本次的操作会导致设备通电！')

  // Less than a minute after the first command.
  await app.tap('通 电')
  await app.tap('确定')
  await app.expectToast('操作过于频繁 1分钟内只能操作一次')
  expect(app.toasts.slice(-2)[0]).toBe('操作失败, 设备不在线或异常')
})

const processingText = '操作处理中 请自行前往查看电表瞬时数据'
const unreadableText = '无法读取到电表当前状态  请稍后再试'

test.each([
  ['setRelayControl', null, processingText],
  ['setRelayControl', {}, processingText],
  ['callInstant', null, unreadableText],
  ['callInstant', { success: 1, message: '{"PF":1}' }, unreadableText],
  ['callInstant', { success: 1, message: '{"CtrlStatus":0}' }, processingText],
])('shows the supply as unknown after a switch if %s replies %o, until the service confirms it', async (call, reply, text) => {
  const app = await open({ cantokenrelay: 0, ctrlstatus: 0 })
  const withSupply = (ctrlstatus: number) => (detail: any) => ({
    ...detail,
    data: { ...detail.data, value: { ...detail.data.value, ctrlstatus } },
  })
  // The service doesn't know the new state yet.
  app.stub('MeterDetail', withSupply(0))
  app.stub(call, reply)
  await app.tap('通 电')
  await app.tap('确定')
  await app.expectToast(text)
  expect(app.toasts).toEqual([text])
  await app.expectText('未知')
  await app.pullToRefresh()
  await expect.poll(() => app.sent('MeterDetail').length).toBeGreaterThan(1)
  await app.expectNoText('断电')

  app.stub('MeterDetail', withSupply(1))
  await app.pullToRefresh()
  await app.expectText('通电')
  await app.expectNoText('通 电')
})

test('lets the user switch off a supply that may be on', async () => {
  const app = await open({ cantokenrelay: 0, ctrlstatus: 0 })
  app.stub('MeterDetail', null)
  app.stub('setRelayControl', null)
  await app.tap('通 电')
  await app.tap('确定')
  await app.expectText('未知')
  app.unstub('setRelayControl')
  await app.tap('断 电')
  await app.expectText('您本次的操作会导致设备断电！')
  await app.tap('确定')
  await app.expectToast('拉合闸操作成功 ')
  await app.expectText('断电')
  expect(app.sent('setRelayControl').map(({ on }) => on)).toEqual([true, false])
})

test('fits six buttons into the width of the page', async () => {
  const app = await open({ cantokenrelay: 0, fixmid: 1043 }, { locale: 'en-US' })
  app.stub('setRelayControl', null)
  await app.tap('Power off')
  await app.tap('OK')
  await app.expectText('Power on')
  const { right } = document.querySelector('article')!.getBoundingClientRect()
  expect((await app.expectText('History')).getBoundingClientRect().right).toBeLessThan(right)
})

test('deletes a meter only after the user has ticked the confirmation', async () => {
  const app = await open()
  const remove = async () => {
    await app.tap('设置')
    await app.tap('删除电表')
    await app.expectText('A栋201:38020000201？')
  }
  await remove()
  await app.tap('确定')
  await app.tap(/^确认删除该电表 ?,/)
  await app.tap('取消')

  app.stub('ManageService/delMeter', { success: 0, errmsg: 'NoAuth' })
  await remove()
  await app.tap('确定')
  await app.expectToast('删除电表失败 无权限 ')

  app.unstub('ManageService/delMeter')
  await remove()
  await app.tap('确定')
  await app.expectPath('/home')
  await app.expectToast('删除电表成功 ')
  expect(app.sent('ManageService/delMeter')).toEqual([{ pointid: '1046' }, { pointid: '1046' }])
})

test('reports neither success nor failure of a deletion that gets no reply', async () => {
  const app = await open()
  app.stub('ManageService/delMeter', null)
  await app.tap('设置')
  await app.tap('删除电表')
  await app.tap(/^确认删除该电表 ?,/)
  await app.tap('确定')
  await app.expectToast(noReplyText)
  expect(app.toasts).toHaveLength(1)
  await app.expectPath(`/detail${pointid}`)
})

test('loads the meter and its consumption again when the user pulls down', async () => {
  const app = await open()
  await app.expectText('86.42')
  Object.assign(
    app.world.meters.find(meter => meter.pointid === pointid)!,
    { enablevalue: 5.6e-15, metertype: MeterKind.Keypad },
  )
  await app.pullToRefresh()
  await app.expectText('0.00')
  await app.expectNoText('当日用电量')
  await expect.poll(() => app.sent('AnalyseDataService/PointEnergyStatistics')).toHaveLength(4)

  // A meter that no longer exists stays on the page.
  app.stub('ManageService/MeterDetail', { success: 0, errmsg: 'NoMeter' })
  await app.pullToRefresh()
  await app.expectToast('无此表 ')
  await app.expectText('A栋201')
})

test('opens the next page once after a double tap, and does not load the current one again', async () => {
  const app = await open()
  const history = (await app.expectText('历 史')) as HTMLElement
  history.click()
  history.click()
  await app.expectPath('/history')
  await expect.poll(() => app.sent('AnalyseDataService/getPointEnergyList')).toHaveLength(1)
  expect(app.sent('ManageService/MeterDetail')).toHaveLength(1)
})

test('clears the stored type of the previous meter when a meter opens without a type', async () => {
  const app = await openScreen('detail', { pointid })
  await app.expectText('86.42')
  expect([app.stored.get('pointid'), app.stored.get('type')]).toEqual(['1046', ''])
  await app.tap('充 值')
  await app.expectPath('/openpay')
  expect([app.stored.get('outtradenostatus'), app.stored.get('outtradeno')]).toEqual(['0', ''])
})

test('shows all digits of large figures', async () => {
  const app = await open({ enablevalue: 1234567.89, totalvalue: 9999999.99 })
  await app.expectText('1234567.89')
  await document.fonts.ready
  const [display, figure] = [document.querySelector('svg')!, document.querySelector<SVGTextElement>('svg text')!]
  expect(figure.getBBox().width).toBeLessThan(display.viewBox.baseVal.width)
  const total = (await app.expectText('9999999.99')) as HTMLElement
  expect(total.scrollWidth).toBeLessThanOrEqual(total.clientWidth)
  expect(total.clientHeight).toBeLessThan(2 * parseFloat(getComputedStyle(total).fontSize))
})
