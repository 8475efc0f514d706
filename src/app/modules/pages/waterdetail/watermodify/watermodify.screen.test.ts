/*
 * Drives the form for changing a water meter as a user would: opens it on prepared data, types and
 * taps, then checks the toasts, the path and the updates sent to the service. `edit` opens the
 * form directly; the last test comes from the meter's detail page instead, because there the
 * form's own loading must fail. A successful save leads back to the detail page, so the tests wait
 * for that path before they look at what was sent.
 */
import { expect, test } from 'vitest'
import type { World } from '../../../../../../standin/service/world'
import { openScreen } from '../../../../../../tests/openScreen'

const [ordinaryId, apportionId] = [1070, 1077]
type Meter = World['meters'][number]

/**
 * `options` is spread last, so a `changeWorld` in it would replace the one that applies `changes`,
 * and these would be lost.
 */
async function edit(changes: Partial<Meter> = {}, options = {}, pointid = ordinaryId) {
  const meterIn = (world: World) => world.meters.find(meter => meter.pointid === pointid)!
  const params = { pointid, type: pointid === apportionId ? 9 : 1 }
  const app = await openScreen('watermodify', params, {
    changeWorld: world => Object.assign(meterIn(world), changes),
    ...options,
  })
  // `meter` is looked up once, here, and shows a later save because the stored object itself gets
  // changed. `sentUpdates` is a function, so it reads the requests at the time of the call.
  return { ...app, meter: meterIn(app.world), sentUpdates: () => app.sent('ManageService/updateWaterMeter') }
}

test('changes a water meter, and shows the change on its page', async () => {
  const app = await edit({ useraccountid: '852_91234567', timezone: null })
  await app.expectText('房客账号:852_91234567')
  await app.expectText('+8')
  await app.type('水表名称:', 'A栋201冷水')
  await app.tap(/^居民水价/)
  await app.tap(/^商铺水价/)
  await app.tap(/^所在时区/)
  await app.tap('+3')
  await app.type('告警水量:', '5')
  await app.tap('确 定')
  await app.expectToast('修改水表成功')
  await app.expectPath(`/waterdetail${ordinaryId}`)
  await app.expectText('A栋201冷水')
  const account = { username: '852_91234567', usernickname: '852_91234567' }
  // Arrays must also match in length, so this proves that exactly one update was sent.
  expect(app.sentUpdates()).toMatchObject([{ ...account, timezone: '3', warnkwh: '5', monthrent: 0, addresscode: '440307' }])
  expect(app.meter.priceid).toBe(app.world.tariffs.find(({ pricename }) => pricename === '商铺水价')!.priceid)
})

test.each([
  ['广东省/深圳市/南山区/3栋/2单元', '440305', undefined, '广东省/深圳市/南山区/3栋/2单元'],
  ['阳光小区3栋', null, undefined, '阳光小区3栋'],
  ['广东省/深圳市', null, undefined, '广东省/深圳市'],
  ['//阳光小区3栋', null, '阳光小区4栋', '/阳光小区4栋'],
  ['广东省/深圳市/南山区/3栋', '440305', '4栋', '广东省/深圳市/南山区/4栋'],
])('saves the address "%s" (code %s, new detail: %s) as "%s"', async (installaddress, addresscode, detail, saved) => {
  const app = await edit({ installaddress, addresscode })
  // Wait for the tariff's name: without a listed tariff, confirming gives a toast and sends
  // nothing.
  await app.expectText(/^居民水价/)
  if (detail) await app.type('详细地址:', detail)
  await app.tap('确 定')
  await app.expectPath(`/waterdetail${ordinaryId}`)
  expect(app.sentUpdates()).toMatchObject([{ installaddress: saved, addresscode: addresscode ?? '' }])
})

test('needs a new district after a change of city, and saves the code of that district', async () => {
  // 110100 is not the code expected at the end, so 110101 must come from choosing the district
  // again.
  const app = await edit({ installaddress: '北京市/市辖区/东城区/3栋', addresscode: '110100' })
  await app.expectText(/^居民水价/)
  await app.tap(/^所在城市/)
  await app.type('查询', 'bjs')
  await app.tap('北京市')
  // Picking the same city again still clears the district, while the detail "3栋" survives until
  // the save.
  await app.expectNoText('北京市/市辖区/东城区')
  await app.tap('确 定')
  await app.expectToast('请选择所在地区！')
  expect(app.sentUpdates()).toEqual([])
  await app.tap(/^所在地区/)
  await app.tap('东城区')
  await app.tap('确 定')
  await app.expectPath(`/waterdetail${ordinaryId}`)
  expect(app.sentUpdates()).toMatchObject([{ installaddress: '北京市/市辖区/东城区/3栋', addresscode: '110101' }])
})

test('has one field for the whole address in English, whatever the edition', async () => {
  const app = await edit({}, { locale: 'en-US', stored: { abroadVersion: '1' } })
  await app.type('Installation address:', '1 Nathan Road')
  await app.expectText(/^居民水价/)
  await app.tap('OK')
  await app.expectPath(`/waterdetail${ordinaryId}`)
  expect(app.meter.installaddress).toBe('1 Nathan Road')
})

test('saves a shared meter without a tenant, but other meters only with a tenant and a listed tariff', async () => {
  let app = await edit({ useraccountid: null }, {}, apportionId)
  await app.expectText(/^商铺水价/)
  await app.tap('确 定')
  await app.expectPath(`/waterdetail${apportionId}`)
  expect(app.sentUpdates()).toMatchObject([{ username: '', usernickname: '' }])

  // Two faults at once: the tariff is checked first, then the tenant. 12000000011 has 11 digits,
  // but no Chinese mobile number starts with 12.
  app = await edit({ useraccountid: '12000000011', priceid: 1 })
  app.stub('WaterPriceEasyList', null)
  await app.expectText('房客账号:12000000011')
  await app.tap('确 定')
  await app.expectToast('请选择水价! ')
  // A tap on the row loads the missing list.
  app.unstub('WaterPriceEasyList')
  await app.tap(/^水价单价/)
  await app.tap(/^居民水价/)
  await app.tap('确 定')
  await app.expectToast('用户(手机号)格式不正确')
  expect(app.sentUpdates()).toEqual([])
})

test.each([
  [{ success: 0, errmsg: 'MeterIllegal' }, '获取水表信息失败！水表表号错误 '],
  [{ success: 0, errmsg: 'Odd' }, 'Odd'],
  [null, '获取水表信息失败！'],
])('does not let the user change a meter that failed to load with the reply %o', async (reply, text) => {
  const app = await openScreen('waterdetail', { pointid: ordinaryId, type: 1 })
  // Wait until the detail page has loaded before stubbing, so that the failing reply meets the
  // form's request.
  await app.expectText('6.35')
  app.stub('WaterMeterDetail', reply)
  await app.tap('修改')
  await app.expectToast(text)
  await app.expectText('数据加载失败')
  await app.expectNoText('确 定')
  app.unstub('WaterMeterDetail')
  app.stub('updateWaterMeter', { success: 0, errmsg: 'NoPrice' })
  await app.tap('重新加载')
  await app.expectText(/^居民水价/)
  await app.tap('确 定')
  await app.expectToast('修改水表失败 无对应的电价 ')
})
