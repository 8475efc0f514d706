import { expect, test } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { go } from '@/app/router'
import type { World } from '../../../../standin/service/world'
import * as finger from '../../../../tests/finger'
import { openScreen } from '../../../../tests/openScreen'

test.each([
  { noun: '电价', list: 'electricvalue', call: 'Price', devicetype: 0, range: '电价设置范围0.1-3元/度' },
  { noun: '水价', list: 'waterprice', call: 'WaterPrice', devicetype: 1, range: '水价设置范围0.5-20元/m³' },
] as const)('adds, changes and deletes a tariff ($noun)', async ({ noun, list, call, devicetype, range }) => {
  const app = await openScreen(list)
  const tariff = () => app.world.tariffs.find(({ pricename }) => pricename.startsWith('新楼'))
  /** Puts the tariff first, where it can be seen. */
  const moveToTop = () => app.world.tariffs.unshift(...app.world.tariffs.splice(app.world.tariffs.indexOf(tariff()!), 1))

  await app.tap(`添加${noun}`)
  await app.type(`${noun}名称:`, '新楼')
  await app.type(`${noun}金额:`, '99')
  await app.tap('确 定')
  await app.expectToast(range)
  await app.type(`${noun}金额:`, '1.5')
  await app.type('备注：', '试用')
  await app.tap('确 定')
  await app.expectToast(`添加${noun}成功`)
  await app.expectPath(`/${list}`)
  expect(tariff()).toMatchObject({ pricevalue: 1.5, remarks: '试用', devicetype })

  moveToTop()
  await go(list)
  await app.expectText('新楼')
  await app.tap('[修改]')
  await app.type(`${noun}名称:`, '新楼二期')
  const releaseReplies = app.holdReplies(`/${call}List`)
  await app.tap('确 定')
  await app.expectToast(`修改${noun}成功`)
  await app.expectPath(`/${list}`)
  // While the list loads, it doesn't show the old name.
  await app.expectNoText('新楼')
  releaseReplies()
  expect(app.sent(`/update${call}`)).toEqual([
    { priceid: tariff()!.priceid, pricename: '新楼二期', pricevalue: 1.5, remarks: '试用' },
  ])

  await app.expectText('新楼二期')
  await app.tap('[删除]')
  await app.tap('取消')
  await app.expectToast('取消删除')
  await app.tap('[删除]')
  await app.tap('确定')
  await app.expectToast('删除成功')
  await app.expectNoText('新楼二期')
  expect(tariff()).toBeUndefined()
})

test.each([1, 9])(
  'shows the new price in the list and in the form if the user goes back %i s before the reply',
  async seconds => {
    const app = await openScreen('electricvalue')
    await app.expectText('0.85元/kWh')
    await app.tap('[修改]')
    await app.type('电价金额:', '1.11')
    const releaseReplies = app.holdReplies('updatePrice')
    // Until the change is saved, the service has the old price.
    const tariffs = structuredClone(app.world.tariffs)
    await app.tap('确 定')
    await expect.poll(() => app.sent('updatePrice')).toHaveLength(1)
    const changedTariffs = app.world.tariffs
    app.world.tariffs = tariffs
    await app.tap('返回')
    await app.expectPath('/electricvalue')
    for (let second = 0; second < seconds; second++) await app.advanceTime(1000)
    app.world.tariffs = changedTariffs
    releaseReplies()
    await app.expectText('1.11元/kWh')
    await app.tap('[修改]')
    await expect.poll(() => [...document.querySelectorAll('input')].map(({ value }) => value)).toContain('1.11')
  },
)

test('shows why a tariff that a meter uses cannot be deleted', async () => {
  const app = await openScreen('electricvalue')
  await app.expectText('居民电价')
  const releaseReplies = app.holdReplies('delPrice')
  await app.tap('[删除]')
  await app.tap('确定')
  // The loading mask blocks a second deletion.
  await app.expectText('加载')
  releaseReplies()
  await app.expectToast('删除失败 不支持 ')
  await app.expectNoText('加载')
  await app.expectText('居民电价')
})

test.each([
  { list: 'electricvalue', deletionCall: 'delPrice', listCall: '/PriceList', name: '新楼' },
  { list: 'fixedConsumption', deletionCall: 'delFixMode', listCall: '/FixModeList', name: '新楼' },
  { list: 'information', deletionCall: 'DelBind', listCall: '/BindInfo', name: 'new@example.com' },
] as const)('removes a deleted row from $list even if a reply is missing', async ({ list, deletionCall, listCall, name }) => {
  const fill = ({ accounts, ...world }: World) => {
    const owner = { landlord: 'landlord' }
    world.tariffs.splice(0, 99, { ...owner, priceid: 7, pricename: name, pricevalue: 1, devicetype: 0 })
    world.fixModes.splice(0, 99, { ...owner, fixmid: 7, fixmname: name, fixmvalue: 1 } as World['fixModes'][number])
    const { payees } = accounts.find(({ accountid }) => accountid === 'landlord')!
    payees.splice(0, 99, { mainid: 7, bindtype: 1, bindaccount: name })
  }
  const open = async () => {
    const app = await openScreen(list, {}, { changeWorld: fill })
    await app.expectText(name)
    await app.tap('[删除]')
    return app
  }

  // The new list fails to load.
  const app = await open()
  app.stub(listCall, null)
  await app.tap('确定')
  await app.expectToast(/^删除(模式)?成功$/)
  await app.expectNoText(name)

  // There is no reply to the deletion, but the service has done it.
  const secondApp = await open()
  secondApp.stub(deletionCall, null)
  const releaseReplies = secondApp.holdReplies(deletionCall)
  await secondApp.tap('确定')
  await secondApp.expectText('加载')
  secondApp.stub(listCall, { success: 1, listitem: [], TotalItemCount: 0 })
  releaseReplies()
  await secondApp.expectToast(noReplyText)
  await secondApp.expectNoText(name)
})

test('ignores a tap on "delete" that began before a deleted row disappeared', async () => {
  const app = await openScreen('electricvalue', {}, { changeWorld: ({ meters }) => void meters.splice(0) })
  await app.tap('[删除]')
  const releaseReplies = app.holdReplies('delPrice')
  await app.tap('确定')
  await app.expectText('加载')
  const before = performance.now()
  releaseReplies()
  await app.expectNoText('加载')
  const nextDeleteButton = await app.expectText('[删除]')
  finger.tap(nextDeleteButton, { time: before })
  await app.expectNoText('您是否确定要删除该电价？')
  finger.tap(nextDeleteButton, finger.elsewhere)
  await app.expectText('您是否确定要删除该电价？')
})

test('applies price limits that load after the form was opened', async () => {
  const app = await openScreen('waterprice')
  await app.expectText('居民水价')
  const releaseReplies = app.holdReplies('priceValueLimit')
  await go('waterprice')
  await app.tap('添加水价')
  await app.type('水价名称:', '温泉')
  releaseReplies()
  await app.expectText('水价设置范围0.5-20元/m³')
  await app.type('水价金额:', '21')
  await app.tap('确 定')
  await app.expectToast('水价设置范围0.5-20元/m³')
  expect(app.sent('addWaterPrice')).toEqual([])
})

test.each([
  [{ success: 51 }, '该电价名称已存在!'],
  [{ success: 0, errmsg: 'NoAuth' }, '添加电价失败 无权限 '],
  [null, noReplyText],
])('keeps a new tariff in the form after the reply %j', async (reply, text) => {
  const app = await openScreen('addprice')
  app.stub('addPrice', reply)
  await app.type('电价名称:', '新楼')
  await app.type('电价金额:', '1.5')
  const releaseReplies = app.holdReplies('addPrice')
  await app.tap('确 定')
  await app.tap('确 定')
  releaseReplies()
  await app.expectToast(text)
  expect(app.sent('addPrice')).toHaveLength(1)
  app.unstub('addPrice')
  await app.tap('确 定')
  await app.expectToast('添加电价成功')
  expect(app.sent('addPrice')[1]).toEqual({ pricename: '新楼', pricevalue: '1.5', remarks: '' })
})

test('does not open the list after the reply if the user has left the form', async () => {
  const app = await openScreen('addprice')
  await app.type('电价名称:', '新楼')
  await app.type('电价金额:', '1.5')
  const releaseReplies = app.holdReplies('addPrice')
  await app.tap('确 定')
  await go('noticelist')
  releaseReplies()
  await app.expectToast('添加电价成功')
  await app.advanceTime(500)
  await app.expectPath('/noticelist')
})

test('loads more rows of a long list, and restores them after a visit to a form', async () => {
  const tariffs = Array.from({ length: 25 }, (_, index) => ({ priceid: index, pricename: `第${index + 1}档`, pricevalue: 1 }))
  const ownerFields = { landlord: 'landlord', devicetype: 0 as const }
  const app = await openScreen(
    'electricvalue',
    {},
    { changeWorld: world => void (world.tariffs = tariffs.map(tariff => ({ ...tariff, ...ownerFields }))) },
  )
  await app.expectText('第10档')
  await app.scrollToEnd()
  await app.advanceTime(800)
  await app.expectText('第21档')
  expect(app.toasts).toEqual([])
  for (const leave of [() => app.raiseEvent('androidback'), () => app.tap('确 定')]) {
    await app.tap('[修改]')
    await app.expectPath('/modifyprice')
    await leave()
    await app.expectPath('/electricvalue')
    await app.expectText('第21档')
  }
  // Even if the user leaves the list again before it has loaded.
  await app.tap('[修改]')
  const releaseReplies = app.holdReplies('updatePrice')
  await app.tap('确 定')
  await expect.poll(() => app.sent('updatePrice')).toHaveLength(2)
  await app.tap('返回')
  await app.expectPath('/electricvalue')
  await app.tap('添加电价')
  await app.expectPath('/addprice')
  await app.tap('返回')
  releaseReplies()
  await app.expectText('第21档')
  await app.scrollToEnd()
  await app.advanceTime(800)
  await app.expectToast('到底啦。。。')
  await app.expectText('第25档')
})
