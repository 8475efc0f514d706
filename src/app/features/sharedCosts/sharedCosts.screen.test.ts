import { expect, test } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { go } from '@/app/router'
import { setItem } from '@/app/storageHelper'
import { pay } from '../../../../standin/service/orders'
import { formatTime, type World } from '../../../../standin/service/world'
import { openAnyScreen, openScreen } from '../../../../tests/openScreen'

const [roomMeterId, stairsId, waterMeterId] = [1046, 1069, 1077]
const sharedMeterParams = { pointid: stairsId, type: 9 }

/** The meter of the stairs has charged nothing for thirty days. */
const addUnchargedDays = (world: World) => {
  world.meters.find(({ pointid }) => pointid === stairsId)!.chargedUntil = formatTime(new Date(Date.now() - 30 * 24 * 3600_000))
}

test('lets a landlord split the cost of a meter, and charges tenants their part with the next recharge', async () => {
  const app = await openScreen('detail', sharedMeterParams, { changeWorld: addUnchargedDays })
  await app.tap('设置')
  await app.tap('公摊配置')
  await app.expectText(/^B栋101：37020000102,\s*B栋102：38020000103$/)
  await app.tap('公摊方式:')
  await app.tap('按用电量')
  await app.tap('参与公摊:')
  await app.tap('A栋201：38020000201')
  await app.tap('B栋101：37020000102')
  await app.tap('确定')
  await app.tap('确 定')
  await app.expectToast('公摊配置修改成功')
  await app.expectPath(`/detail${stairsId}`)
  const { pointid: otherId } = app.world.meters.find(({ metername }) => metername === 'B栋102')!
  expect(app.sent('updateApportion')).toEqual([{ apid: stairsId, aptype: 2, aptimenum: 1, pointidlist: [roomMeterId, otherId] }])

  const [fee] = app.world.fees.filter(({ apid, pointid }) => apid === stairsId && pointid === roomMeterId)
  await app.tap('详 情')
  await app.expectText('No.1 表号:38020000201')
  await app.expectText(String(fee!.apvalue))

  app.world.tokens.set('test-token', 'tenant')
  void setItem('menutype', 22)
  await go('openpay', { pointid: roomMeterId })
  const owedMoney = Math.round((8.5 + fee!.apvalue!) * 100) / 100
  await app.tap(`公摊电费(详情) ${owedMoney}元`)
  await app.expectPath('/apppaydetail')
  await app.expectText('No.1 公摊表号:43190000002')
  await app.expectText(String(fee!.apvalue))
  await app.expectNoText('清理公摊')
  app.raiseEvent('androidback')
  await app.tap('100元')
  await app.tap('立即缴费')
  await app.tap('支付宝')
  await app.tap('立即缴费')
  await expect.poll(() => app.sent('TenantService/Recharge')).toMatchObject([{ money: 100, apmoney: owedMoney }])
  const order = app.world.orders.at(-1)!
  pay(app.world, order)
  app.raiseEvent('payResultBack')
  await app.expectText(`公摊费：${owedMoney}元`)

  app.world.tokens.set('test-token', 'landlord')
  void setItem('menutype', 21)
  await go('appdetail', { pointid: stairsId })
  await app.tap('各表公摊信息(已付款)')
  await app.expectText(order.outtradeno)
})

test('keeps a split that could not be saved, so that it can be sent again', async () => {
  const app = await openAnyScreen()
  app.stub('MeterEasyList', null)
  await go('appmodify', sharedMeterParams)
  await app.expectText('按平均')
  await app.tap('参与公摊:')
  await app.expectText('数据加载失败')
  app.unstub('MeterEasyList')
  await app.tap('重新加载')
  for (const member of ['B栋101：37020000102', 'B栋102：38020000103']) await app.tap(member)
  await app.tap('确定')
  await app.tap('确 定')
  await app.expectToast('公摊配置修改失败 参数错误 ')
  app.stub('updateApportion', null)
  await app.tap('确 定')
  await app.expectToast(/^没有收到答复/)
  await app.tap('参与公摊:')
  await app.tap('A栋201：38020000201')
  await app.tap('确定')
  app.unstub('updateApportion')
  await app.tap('确 定')
  await app.expectPath(`/detail${stairsId}`)
  expect(app.sent('updateApportion').map(({ pointidlist }) => pointidlist)).toEqual([[], [], [roomMeterId]])
})

test('leads back to the page of a shared water meter after its first split', async () => {
  const removeShares = ({ meters }: World) =>
    void (meters.find(({ pointid }) => pointid === waterMeterId)!.currentapportionsetting = '')
  const app = await openScreen('waterdetail', { pointid: waterMeterId, type: 9 }, { changeWorld: removeShares })
  await app.tap('设置')
  await app.tap('公摊配置')
  await app.tap('参与公摊:')
  await app.tap('A栋201：38020000201')
  await app.tap('确定')
  await app.tap('确 定')
  await app.expectPath(`/waterdetail${waterMeterId}`)
  expect(app.sent('updateApportion')).toEqual([
    { apid: String(waterMeterId), aptype: 1, aptimenum: 1, pointidlist: [roomMeterId] },
  ])
})

test('lets a landlord clear the fees that a meter owes', async () => {
  const app = await openAnyScreen()
  const answerHistory = app.holdReplies('ApportionHistory')
  await go('apppaydetail', { pointid: roomMeterId })
  expect((await app.expectText('清理公摊')).matches(':disabled')).toBe(true)
  answerHistory()
  await app.expectText('No.2 公摊表号:46100000001')
  const releaseReplies = app.holdReplies('clearApportionFee')
  app.stub('clearApportionFee', { success: 0, errmsg: 'NoAuth' })
  await app.tap('清理公摊')
  await app.tap('确定')
  await app.expectNoText('是否清理该公摊表')
  releaseReplies()
  await app.expectToast('清公摊费失败')
  expect(app.sent('clearApportionFee')).toEqual([{ pointid: roomMeterId, devicetype: 0 }])
  // The service clears the fees, but its reply is lost: the list loads again and shows it.
  app.stub('clearApportionFee', null)
  app.world.fees = []
  await app.tap('确定')
  await app.expectToast(noReplyText)
  await app.expectNoText('是否清理该公摊表')
  await app.expectText('暂无数据')
})

test('loads the fees that an apportion meter has charged page by page, and numbers them all', async () => {
  const app = await openScreen('appdetail', { pointid: 61 }, { account: 'cardlord' })
  await app.expectText(/^No\.10 /)
  await app.scrollToEnd()
  await app.expectText(/^No\.11 /)
  await app.tap('各表公摊信息(未付款)')
  await app.tap('各表公摊信息(未付款)')
  await app.expectText(/^No\.11 /)
  const requestedPages = app.sent('ApportionHistory').map(({ paystatus, pageNum }) => [paystatus, pageNum])
  expect(requestedPages).toEqual([[0, 1], [1, 1], [0, 2]]) // prettier-ignore
})

test.each([{ success: 1, listitem: [] }, null])('never gives a water meter an electricity tariff (reply %j)', async reply => {
  const app = await openScreen('add-deviceex')
  await app.type('请输入电表号', '46100000009')
  await app.type('请输入电表名称', 'A栋水泵')
  await app.expectText(/^居民电价/)
  await app.tap('所属区域:')
  await app.tap(/^阳光公寓/)
  app.stub('WaterPriceEasyList', reply)
  await app.tap('水表')
  if (reply) await app.tap('取消')
  await app.tap('确 定')
  await app.expectToast('请选择电价! ')
  expect(app.sent('addDevice')).toEqual([])
})

test('keeps the form of a new shared meter while the user adds a tariff, and empties it once the meter is added', async () => {
  const app = await openScreen('add-deviceex')
  await app.type('请输入电表号', '46100000009')
  await app.type('请输入电表名称', 'A栋水泵')
  await app.tap('所属区域:')
  await app.tap(/^阳光公寓/)
  app.stub('WaterPriceEasyList', { success: 1, listitem: [] })
  await app.tap('水表')
  await app.tap('添加水价')
  await app.expectPath('/waterprice')
  app.unstub('WaterPriceEasyList')
  app.raiseEvent('androidback')
  await app.expectText(/^居民水价/)
  await app.tap('下一步')
  await app.expectToast('添加设备成功')
  expect(app.sent('addDevice')).toMatchObject([{ meterno: '46100000009', metername: 'A栋水泵', id: 1 }])
  await app.expectPath(`/add-apportion${app.world.meters.at(-1)!.pointid}`)
  app.raiseEvent('androidback')
  await app.expectText(/^居民水价/)
  await app.tap('下一步')
  await app.expectToast('请输电表号')
})

test('keeps the chosen tariff when the tariffs load again', async () => {
  const app = await openAnyScreen()
  const answerFirst = app.holdReplies('ManageService/PriceEasyList')
  await go('add-deviceex')
  await expect.poll(() => app.sent('ManageService/PriceEasyList')).toHaveLength(1)
  const answerSecond = app.holdReplies('ManageService/PriceEasyList')
  await app.tap('单价:')
  await expect.poll(() => app.sent('ManageService/PriceEasyList')).toHaveLength(2)
  answerFirst()
  await app.tap(/^公共用电/)
  answerSecond()
  await app.advanceTime(500)
  await app.expectText(/^单价: 公共用电/)
})

test('shares the cost of a new meter among the rooms at its address, each with a weight', async () => {
  const app = await openScreen('add-deviceex')
  await app.type('请输入电表号', '46100000009')
  await app.type('请输入电表名称', 'A栋电梯')
  await app.expectText(/^居民电价/)
  await app.tap('下一步')
  await app.expectToast('请选择地址区域')
  await app.tap('所属区域:')
  await app.tap(/^阳光公寓/)
  // The electricity tariffs arrive after the user has chosen a water meter: they are ignored.
  const releaseReplies = app.holdReplies('ManageService/PriceEasyList')
  await app.tap('电表')
  await app.tap('水表')
  await app.expectText('居民水价：4.5元/m³')
  releaseReplies()
  await app.tap('下一步')
  await app.expectToast('添加设备成功')
  expect(app.toasts).not.toContain('请选择电价! ')

  const meter = app.world.meters.find(({ meterno }) => meterno === '46100000009')!
  expect(meter).toMatchObject({ devicetype: 1, metername: 'A栋电梯' })
  await app.expectPath(`/add-apportion${meter.pointid}`)
  await app.tap('参与公摊:')
  for (const room of ['A栋201', 'A栋203']) await app.tap(new RegExp(`^${room},`))
  await app.type(/^A栋203 /, '100')
  await app.tap('设置公摊')
  await app.expectToast('A栋2031≤权重值≤99!')
  expect(app.sent('setApportion')).toEqual([])
  await app.type(/^A栋203 /, '60')
  await app.tap('设置公摊')
  await app.expectPath('/home')
  const rooms = ['A栋201', 'A栋203'].map(name => app.world.rooms.find(room => room.name === name)!.id)
  const items = [{ roomid: rooms[0], weight: 1 }, { roomid: rooms[1], weight: '60' }] // prettier-ignore
  const meterFields = { pointid: String(meter.pointid), id: 1, idtype: 1, devicetype: 0, vendingtype: 1 }
  expect(app.sent('setApportion')).toEqual([{ ...meterFields, items }])
})

test('lets the user choose rooms if a meter has no shares yet, but not if its shares failed to load', async () => {
  const app = await openAnyScreen()
  app.stub('ApportionSetting', { listitem: [{ roomid: 1081, weight: 30 }] })
  await go('add-apportion', { pointid: stairsId, id: 1, idtype: 1 })
  await app.tap('参与公摊:')
  await app.expectText('数据加载失败')
  app.stub('ApportionSetting', { success: 0, errmsg: 'NoData' })
  await app.tap('重新加载')
  await app.tap(/^A栋201,/)
  await app.tap('设置公摊')
  await app.expectToast('A栋201权重值错误!')
  expect(app.sent('setApportion')).toEqual([])
})
