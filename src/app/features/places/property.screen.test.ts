/*
 * Follows the landlord through the screens for addresses, rooms and concentrators, against a
 * simulated service whose data (`app.world`) and replies the tests can change. An address can be
 * added in the middle of filling in a room, so several tests check what survives the detour: the
 * typed name, the choice and the proposal of the address just added. Others deal with late,
 * negative or missing replies, after which a list must still show what was done. Time is advanced
 * by hand, so countdowns take no real time.
 */
import { expect, test } from 'vitest'
import { go } from '@/app/router'
import type { World } from '../../../../standin/service/world'
import { openScreen } from '../../../../tests/openScreen'

test('lets a new landlord add an address, a room and a concentrator', async () => {
  const app = await openScreen('add-object', {}, { account: 'newlord' })
  await app.tap('添加房间')
  await app.type('房间名称:', '1栋101')
  await app.tap('确 定')
  await app.expectToast('请选择地址区域')
  await app.tap('新增地址')

  await app.type('名称:', '滨江公寓')
  await app.type('详细地址:', '江南大道88号')
  await app.tap('确 定')
  await app.expectToast('请选择所在地区！')
  await app.tap('所在地区:')
  await app.tap('确定')
  await app.tap('确 定')
  await app.expectToast('添加地址成功')
  const address = '北京市/市辖区/东城区/江南大道88号'
  const addressinfo = { timezone: 8, address, addresscode: '110101' }
  expect(app.sent('addPhysicsStruct')).toEqual([{ isroot: true, isroom: false, disc: '滨江公寓', addressinfo }])

  // The new address is proposed, and the typed name has been restored.
  await app.expectPath('/add-room')
  await app.expectText(`滨江公寓(${address})`)
  await app.tap('确 定')
  await app.expectToast('添加房间成功')
  await app.expectPath('/home')
  const { id, idtype } = app.world.addresses.find(({ name }) => name === '滨江公寓')!
  // The room names its parent by id and type together, and sends a time zone but no address of its
  // own.
  const parentFields = { objectid: id, objecttype: idtype, addressinfo: { timezone: 8 } }
  expect(app.sent('addPhysicsStruct')[1]).toEqual({ isroot: false, isroom: true, disc: '1栋101', ...parentFields })

  await go('add-rtu')
  await app.expectText(`滨江公寓(${address})`)
  await app.type('集中器地址:', '2024000777')
  await app.tap('确 定')
  // This number has 10 digits. It is refused before sending: the requests checked below hold only
  // the one with 11.
  await app.expectToast('集中器地址错误 ')
  await app.type('集中器地址:', '20240007771')
  await app.type('集中器名称:', '1栋配电间')
  await app.tap('确 定')
  await app.expectPath('/resultdetail')
  await app.expectToast('添加集中器成功')
  expect(app.sent('addRtu')).toEqual([{ rtuname: '1栋配电间', commaddress: '20240007771', id, idType: idtype }])
  // The result page counts down from 5 seconds and then opens the home screen, so 6 seconds are
  // enough.
  await app.advanceTime(6000)
  await app.expectPath('/home')
})

test('keeps a chosen address while the user looks at another page, and proposes an address that they add', async () => {
  const addTwinAddress = (world: World) => {
    const first = world.addresses.find(({ landlord }) => landlord === 'landlord')!
    // Two addresses may have the same id, if their types differ.
    world.addresses.push({ ...first, idtype: 2, name: '月光公寓' })
  }
  const app = await openScreen('add-room', {}, { changeWorld: addTwinAddress })
  await app.expectText(/^阳光公寓/)
  await app.type('房间名称:', 'C栋101')
  await app.tap(/^所属区域/)
  await app.tap(/^月光公寓/)
  await app.tap('新增地址')
  await app.expectPath('/add-address')
  app.raiseEvent('androidback')
  await app.expectPath('/add-room')
  // The reload found no new address, so the choice stays and doesn't fall back to the first
  // address.
  await app.expectText(/^月光公寓/)
  await app.expectNoText(/^阳光公寓/)

  await app.tap('新增地址')
  await app.type('名称:', '滨江公寓')
  await app.type('详细地址:', '江南大道88号')
  await app.tap('所在地区:')
  await app.tap('确定')
  await app.tap('确 定')
  await app.expectPath('/add-room')
  // Now exactly one address is new since the last load, so it replaces the user's choice.
  await app.expectText(/^滨江公寓/)
  await app.tap('确 定')
  await app.expectPath('/home')
  const { id: objectid, idtype: objecttype } = app.world.addresses.at(-1)!
  expect(app.sent('addPhysicsStruct').at(-1)).toMatchObject({ disc: 'C栋101', objectid, objecttype })
})

test('proposes a new address even if the user goes back before the reply', async () => {
  const app = await openScreen('add-room')
  await app.tap('新增地址')
  await app.type('名称:', '滨江公寓')
  await app.type('详细地址:', '江南大道88号')
  await app.tap('所在地区:')
  await app.tap('确定')
  const releaseReplies = app.holdReplies('addPhysicsStruct')
  await app.tap('确 定')
  await expect.poll(() => app.sent('addPhysicsStruct')).toHaveLength(1)
  const { addresses } = app.world
  // The service has already added the address, but its reply is held back. Hiding the address
  // until the release means that a list loaded too early lacks it, so the proposal at the end
  // proves that the room form loads the list after the change is done.
  app.world.addresses = addresses.slice(0, -1)
  app.raiseEvent('androidback')
  await app.expectPath('/add-room')
  await app.advanceTime(1000)
  app.world.addresses = addresses
  releaseReplies()
  await app.expectText(/^滨江公寓/)
})

test.each([
  ['add-room', ['RootAddressList', 'MeterEasyList', 'internationalAreaCodeList']],
  ['add-address', ['PriceEasyList', 'MeterEasyList', 'internationalAreaCodeList']],
] as const)('the screen %s requests %j', async (screen, lists) => {
  const app = await openScreen(screen)
  // Both names and order must match, and only the last part of each path is compared. Polled,
  // because the requests go out while the screen loads.
  await expect.poll(() => app.requests.map(({ path }) => path.split('/').at(-1))).toEqual(lists)
})

test('offers to load the addresses again if they have failed to load', async () => {
  const app = await openScreen('add-room')
  // From here to the unstub the address list gets no usable reply, so the picker offers a reload,
  // which must fill it in place.
  app.stub('RootAddressList', null)
  await app.tap('新增地址')
  await app.expectPath('/add-address')
  app.raiseEvent('androidback')
  await app.expectPath('/add-room')
  await app.tap(/^所属区域/)
  await app.expectText('数据加载失败')
  app.unstub('RootAddressList')
  await app.tap('重新加载')
  await app.tap(/^阳光公寓/)
  await app.expectText(/^阳光公寓/)
})

test('does not open the home screen later if the user has left the result page', async () => {
  const app = await openScreen('add-rtu')
  await go('resultdetail')
  await app.expectText('确 定5s')
  await app.tap('返回')
  await app.expectPath('/add-rtu')
  // 7 seconds exceed the countdown of 5, so a timer that outlived the page would have fired.
  await app.advanceTime(7000)
  await app.expectPath('/add-rtu')
})

test.each([
  [{ success: 0, errmsg: 'ParamError' }, '添加集中器失败, ParamError'],
  [{ success: 0 }, '添加集中器失败, '],
  [null, '没有收到答复，操作可能已生效，请查看后再试'],
])('lets the user send a new concentrator again some seconds after the reply %j', async (reply, expectedToast) => {
  const app = await openScreen('add-rtu')
  await app.expectText(/^阳光公寓/)
  await app.type('集中器地址:', '20240007771')
  await app.type('集中器名称:', 'C栋')
  app.stub('addRtu', reply)
  const releaseReplies = app.holdReplies('addRtu')
  await app.tap('确 定')
  await app.tap('确 定')
  releaseReplies()
  await app.expectToast(expectedToast)
  // The first two taps came before the reply and this one comes just after it, while the button is
  // still locked: the count stays at one. The pattern allows for text after the label.
  await app.tap(/^确 定/)
  expect(app.sent('addRtu')).toHaveLength(1)
  await app.advanceTime(6000)
  app.unstub('addRtu')
  await app.tap('确 定')
  await app.expectPath('/resultdetail')
})

test('sends a new room only once, and reports a missing reply as neither success nor failure', async () => {
  const app = await openScreen('add-room')
  await app.expectText(/^阳光公寓/)
  await app.type('房间名称:', 'C栋101')
  app.stub('addPhysicsStruct', null)
  await app.tap('确 定')
  await app.expectToast('没有收到答复，操作可能已生效，请查看后再试')
  await app.tap('确 定')
  // The room may exist already although no reply came, so another request could add it twice.
  expect(app.sent('addPhysicsStruct')).toHaveLength(1)
})

test('renames and deletes concentrators, and keeps the dialog open after a refusal', async () => {
  const app = await openScreen('rtumanage')
  await app.expectText('A栋配电间')
  await app.tap('[修改]')
  await expect.poll(() => (document.activeElement as HTMLInputElement).value).toBe('A栋配电间')
  await app.type('名称:', ' ')
  await app.tap('确定')
  await app.expectToast('集中器名称不能为空! ')
  await app.type('名称:', 'A栋一楼')
  app.stub('updateRtu', { success: 0, errmsg: 'NoAuth' })
  await app.tap('确定')
  await app.expectToast('更新集中器失败,  NoAuth')
  app.unstub('updateRtu')
  await app.tap('确定')
  await app.expectToast('更新集中器成功 ')
  await app.expectText('A栋一楼')

  // When the last concentrator is deleted, the list is empty.
  for (const name of app.world.concentrators.map(({ disc }) => disc!)) {
    // The names were copied before the loop, as the world's list shrinks with each deletion. The
    // button tapped belongs to the first name left, which the dialog confirms.
    await app.tap('[删除]')
    await app.expectText(new RegExp(`^${name}:`))
    await app.tap('确定')
    await app.expectNoText(name)
  }
  await app.expectText('暂无数据')
})

test('shows the new name of a concentrator even if the list fails to load', async () => {
  const app = await openScreen('rtumanage')
  await app.tap('[修改]')
  // The name is typed after the list has been cut off, so the new one can't come from a reload.
  app.stub('RtuList', null)
  await app.type('名称:', 'A栋一楼')
  await app.tap('确定')
  await app.expectText('A栋一楼')
  await app.expectNoText('A栋配电间')
})

test('removes a deleted concentrator from the list even if a reply is missing', async () => {
  const app = await openScreen('rtumanage')
  await app.tap('[删除]')
  app.stub('delRtu', null)
  // The stub keeps the service from deleting, so the test does it: the change took effect and just
  // the reply is missing.
  app.world.concentrators.shift()
  await app.tap('确定')
  await app.expectToast('没有收到答复，操作可能已生效，请查看后再试')
  await app.expectNoText('A栋配电间')
  await app.expectText('B栋楼顶')

  // A deleted concentrator leaves the list at once, even if the new list doesn't arrive.
  app.unstub('delRtu')
  app.stub('RtuList', null)
  await app.tap('[删除]')
  await app.tap('确定')
  await app.expectNoText('B栋楼顶')
})
