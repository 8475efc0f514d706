import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { noReplyText } from '@/app/errmsg'
import { go } from '@/app/router'
import { openScreen } from '../../../../tests/openScreen'
import type { World } from '../../../../standin/service/world'

type Meter = World['meters'][number]
const [ordinaryId, abroadId, apportionId] = [1046, 1064, 1068]

/** Opens the form of a meter that has these changes. */
async function edit(
  pointid: number,
  changes: Partial<Meter> = {},
  options = {},
  screen: 'openeditmeter' | 'editmeter' = 'openeditmeter',
) {
  const meterIn = (world: World) => world.meters.find(meter => meter.pointid === pointid)!
  const type = pointid === apportionId ? 9 : 1
  const app = await openScreen(
    screen,
    { pointid, type },
    { changeWorld: world => Object.assign(meterIn(world), changes), ...options },
  )
  await app.expectText(/^(居民电价|公共用电|0\.85)/)
  return {
    ...app,
    meter: meterIn(app.world),
    save: () => app.tap('确 定'),
    sentUpdates: () => app.sent('ManageService/updateMeter'),
  }
}

test('changes a meter and shows its page with the change', async () => {
  const app = await edit(ordinaryId)
  await app.type('电表名称:', 'A栋201南')
  await app.tap(/^电价单价/)
  await app.tap(/^商铺电价/)
  await app.tap(/^备注/)
  await app.type('备注：', '朝南')
  await app.tap('确定')
  await app.save()
  await app.expectToast('修改电表成功')
  await app.expectPath(`/detail${ordinaryId}`)
  await app.expectText('A栋201南')
  expect(app.sentUpdates()).toMatchObject([
    { pointid: ordinaryId, username: '13800000011', usernickname: '13800000011', timezone: 8, addresscode: '440307' },
  ])
  expect(app.sentUpdates()[0]).not.toHaveProperty('fixmid')
  expect(app.meter).toMatchObject({ metername: 'A栋201南', priceid: 1027, remark: '朝南' })
})

test('shows the new name of a meter as soon as it is saved, however long that takes', async () => {
  const app = await edit(ordinaryId)
  await app.type('电表名称:', 'A栋201南')
  const releaseReplies = app.holdReplies('ManageService/updateMeter')
  await app.tap('确 定')
  await expect.poll(app.sentUpdates).toHaveLength(1)
  app.meter.metername = 'A栋201'
  await go('detail', { pointid: ordinaryId, type: 1 })
  for (let second = 0; second < 6; second++) await app.advanceTime(1000)
  await app.expectText('A栋201')
  app.meter.metername = 'A栋201南'
  releaseReplies()
  await app.expectText('A栋201南')
})

test.each([4, 9])('shows the new name in a form that was opened %i s before the name was saved', async seconds => {
  const app = await edit(ordinaryId)
  await app.type('电表名称:', 'A栋201南')
  const releaseReplies = app.holdReplies('ManageService/updateMeter')
  await app.save()
  await expect.poll(app.sentUpdates).toHaveLength(1)
  app.meter.metername = 'A栋201'
  await go('openeditmeter', { pointid: ordinaryId, type: 1 })
  for (let second = 0; second < seconds; second++) await app.advanceTime(1000)
  app.meter.metername = 'A栋201南'
  releaseReplies()
  await app.expectText('电表名称:')
  expect([...document.querySelectorAll('input')].map(({ value }) => value)).toContain('A栋201南')
})

test('requires another district after the user has chosen another city', async () => {
  // Two districts have this code: only the one with the stored name is ticked.
  const app = await edit(ordinaryId, { installaddress: '河北省/邢台市/桥东区/3栋/2单元', addresscode: '130502' })
  await app.tap(/^所在地区/)
  await app.expectText('襄都区')
  expect([...document.querySelectorAll('[aria-checked=true]')].map(({ textContent }) => textContent)).toEqual(['桥东区'])
  await app.tap('桥东区')
  await app.tap(/^所在城市/)
  await app.type('查询', 'bjs')
  await app.tap('北京市')
  await app.expectText('北京市/市辖区')
  await app.save()
  await app.expectToast('请选择所在地区！')
  await app.tap(/^所在地区/)
  await app.tap('东城区')
  await app.save()
  await app.expectToast('修改电表成功')
  expect(app.meter).toMatchObject({ installaddress: '北京市/市辖区/东城区/3栋/2单元', addresscode: '110101' })
})

test('abroad, accepts any address, and offers time zones and modes', async () => {
  const app = await edit(abroadId, { fixmid: 1043, timezone: -5 }, { stored: { abroadVersion: '2' } })
  await app.expectText('房客账号:852_91234567')
  await app.expectText('-5')
  await app.type('安装地址:', '1 Nathan Road')
  await app.tap(/^所在时区/)
  await app.tap('+9')
  await app.tap(/^消费模式/)
  await app.tap(/^周租套餐/)
  await app.tap('+852')
  await app.tap('+86')
  await app.save()
  await app.expectToast('用户(手机号)格式不正确')
  await app.type('请输入绑定房客', '13800000011')
  await app.save()
  await app.expectPath(`/detail${abroadId}`)
  expect(app.meter).toMatchObject({ installaddress: '1 Nathan Road', timezone: '9', fixmid: 1044, useraccountid: '13800000011' })
})

test('loads the modes again when the user wants to choose one, if they have failed to load', async () => {
  const app = await edit(abroadId, { fixmid: 1043 }, { stored: { abroadVersion: '2' } })
  app.stub('FixModeEasyList', null)
  await go('openeditmeter', { pointid: abroadId, type: 1 })
  await expect.poll(() => app.sent('FixModeEasyList')).toHaveLength(2)
  await app.expectText(/^居民电价/)
  app.unstub('FixModeEasyList')
  await app.tap(/^消费模式/)
  await app.tap(/^周租套餐/)
  await app.expectText(/^消费模式: ?周租套餐/)
})

test('shows why a change cannot be saved or was refused, and keeps the typed text', async () => {
  const app = await edit(ordinaryId)
  await app.type('电表名称:', '')
  await app.save()
  await app.expectToast('请输电表名称')
  await app.type('电表名称:', '二十一个字的名称太长了'.padEnd(21, '长'))
  await app.save()
  await app.expectToast('电表名称应不超过20个字符')
  expect(app.sentUpdates()).toEqual([])

  app.stub('ManageService/updateMeter', { success: 0, errmsg: 'ApportionOperateNotSupport' })
  await app.type('电表名称:', '新名')
  await app.save()
  await app.expectToast('修改电表失败 ApportionOperateNotSupport')
  await app.save()
  expect(app.sentUpdates()).toHaveLength(1)
  app.stub('ManageService/updateMeter', null)
  await expect.poll(() => app.save().then(() => app.sentUpdates().length), { timeout: 5000, interval: 500 }).toBe(2)
  await app.expectToast(noReplyText)
  expect(app.sentUpdates()[1]).toMatchObject({ metername: '新名' })
})

test('saves a change once on a slow network, and does not open the meter if the user has left the form', async () => {
  const app = await edit(ordinaryId)
  const releaseReplies = app.holdReplies('ManageService/updateMeter')
  await app.save()
  await app.advanceTime(3000)
  await app.save()
  await go('noticelist')
  releaseReplies()
  await app.expectToast('修改电表成功')
  await app.advanceTime(500)
  await app.expectPath('/noticelist')
  expect(app.sentUpdates()).toHaveLength(1)
})

test('offers neither tenant nor warning level for an apportion meter', async () => {
  const app = await edit(apportionId)
  await app.expectNoText('告警电量:')
  await app.expectNoText('+86')
  await app.save()
  await app.expectPath(`/detail${apportionId}`)
  expect(app.sentUpdates()).toMatchObject([{ username: '', warnkwh: 20 }])
  expect(app.sentUpdates()[0]).not.toHaveProperty('usernickname')
})

test.each([
  ['广东省/深圳市/南山区/科技园1号/A座', '科技园1号/A座', undefined],
  ['科技园1号', '科技园1号', '请选择所在地区！'],
  ['广东省/深圳市', '', '请选择所在地区！'],
  ['广东省/深圳市/南山区/undefined', '', '请输详细地址！'],
])('the stored address %s has the details %j and gives the error %s', async (installaddress, detail, error) => {
  const app = await edit(ordinaryId, { installaddress })
  expect(
    await app
      .expectText('详细地址:')
      .then(() => document.querySelector<HTMLInputElement>('input[placeholder=请输入安装地址]')!.value),
  ).toBe(detail)
  if (installaddress === '广东省/深圳市') await app.expectToast('系统检测到您的地址存在异常，请重新设置')
  await app.save()
  if (error) await app.expectToast(error)
  else await app.expectPath(`/detail${ordinaryId}`)
  expect(app.meter.installaddress).toBe(installaddress)
})

test('the search for a city does not save the meter', async () => {
  const app = await edit(ordinaryId)
  await app.tap(/^所在城市/)
  await app.type('查询', 'bjs')
  await userEvent.keyboard('{Enter}')
  await app.tap('北京市')
  await app.expectText(/^所在城市: 北京市/)
  await app.advanceTime(500)
  expect(app.sentUpdates()).toEqual([])
})

test('"back" closes the list of cities and keeps what was typed', async () => {
  const app = await edit(ordinaryId)
  await app.type('电表名称:', '新名')
  await app.tap(/^所在城市/)
  await app.expectText('阿拉善盟')
  app.raiseEvent('androidback')
  await app.expectNoText('阿拉善盟')
  await app.save()
  await app.expectToast('修改电表成功')
  expect(app.meter.metername).toBe('新名')
})

test('the older form sends tariff and remark only when they were changed', async () => {
  const app = await edit(ordinaryId, { remark: '868120241234567' }, {}, 'editmeter')
  await app.type('经度:', '114.05')
  await app.type('房客手机:', '852_91234567')
  await app.save()
  await app.expectToast('用户(手机号)格式不正确')
  await app.type('房客手机:', '13800000012')
  await app.save()
  await app.expectPath(`/detail${ordinaryId}`)
  expect(app.sentUpdates()).toMatchObject([{ longitude: '114.05', username: '13800000012' }])
  expect(Object.keys(app.sentUpdates()[0])).not.toContain('priceid')
  expect(app.meter).toMatchObject({ priceid: 1026, remark: '868120241234567' })
})

test('shows why a meter has failed to load, and offers to load it again instead of the form', async () => {
  const app = await openScreen('openeditmeter', { pointid: 1, type: 1 })
  await app.expectToast('获取电表信息失败！无此表 ')
  await app.expectNoText('确 定')
  app.stub('MeterDetail', { success: 1, value: app.world.meters.find(({ pointid }) => pointid === ordinaryId) })
  await app.tap('重新加载')
  await app.expectText('确 定')
})
