import { expect, test } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { go } from '@/app/router'
import { formatDate } from '@/app/util/dates'
import type { Agreement } from '../../../../standin/service/world'
import { openScreen, type TestApp } from '../../../../tests/openScreen'

const roomOf = (app: TestApp, id: number) => app.world.rooms.find(room => room.id === id)
const agreementsOf = (app: TestApp, id: number) => app.world.agreements.filter(({ roomid }) => roomid === id)

test('rents a room out only once despite several taps', async () => {
  const app = await openScreen('roomrent', { roomInfo: { roomDisc: 'A栋403' }, roomId: 1091, roomType: 3 })
  await app.type('号码：', '13800000011')
  await app.type('租金：', '1500')
  await app.tap('禁用房租')
  await app.expectNoText('起租：')
  await app.tap('启用房租')
  await app.type('租期：', '12')
  await app.type('预付：', '3')

  const releaseReplies = app.holdReplies('setRoomRentOut')
  await app.tap('确 定')
  await app.tap('确 定')
  // "Back" waits for the reply: until then, the room's page would show the old state.
  app.raiseEvent('androidback')
  releaseReplies()
  await app.expectToast('房租出租成功！')
  await app.tap('确 定')
  await app.expectPath('/roomrent')
  expect(app.sent('setRoomRentOut')).toHaveLength(1)
  expect(roomOf(app, 1091)).toMatchObject({ status: 4, account: 'tenant' })
  const startTime = `${formatDate(new Date(), 'yyyy-MM-dd')} 08:00:00`
  expect(agreementsOf(app, 1091)).toMatchObject([{ agreementDisc: 'A栋403房租协议', startTime, rentMoney: 1500, prepaid: 3 }])
})

test('reports a missing reply as an unknown outcome, and a refusal with its reason', async () => {
  const app = await openScreen('roomrent', { roomId: 1091, roomType: 3 })
  await app.type('号码：', '13800000011')
  await app.tap('禁用房租')
  app.stub('setRoomRentOut', null)
  await app.tap('确 定')
  await app.expectToast(noReplyText)
  app.stub('setRoomRentOut', { success: 56 })
  await app.tap('确 定')
  await app.expectToast('房租已经出租！')
  // Without `success`, a reason means a refusal.
  app.stub('setRoomRentOut', { errmsg: 'NoAuth' })
  await app.tap('确 定')
  await app.expectToast('无权限 ')
})

test('renews a lease from its end, or from another day that the landlord chooses', async () => {
  const app = await openScreen('renewal')
  app.stub('queryActiveAgreement', null)
  await go('roomrelet', { roomId: 1083 })
  await app.expectToast('房间协议信息查询失败！')
  app.unstub('queryActiveAgreement')
  // A tap on the button loads the current lease again.
  await app.tap('确 定')
  await app.expectToast('房租协议查询失败，无法续租！')
  const [{ dueTime, agreementDisc }] = agreementsOf(app, 1083) as [Agreement]
  await app.expectText(dueTime.slice(0, 10))

  await app.type('租金：', '1600')
  await app.type('租期：', '6')
  await app.type('预付：', '4')
  await app.tap('确 定')
  await app.expectToast('提示：参数错误（预付超过租期或者租期不是预付的整数倍）！')
  await app.type('预付：', '3')
  await app.tap('时间：')
  await app.tap('15')
  await app.tap('确定')
  await app.tap('确 定')
  await app.expectToast('提示：成功！')
  const obj = { agreementDisc, objectId: 1083, rentMoney: '1600' }
  expect(app.sent('forRenewalRentalAgreement')).toEqual([
    { type: 2, obj: { ...obj, prepaid: '4', startTime: dueTime }, lease: '6' },
    { type: 2, obj: { ...obj, prepaid: '3', startTime: dueTime.replace(/-01 .*/, '-15 08:00:00') }, lease: '6' },
  ])
})

test.each([
  ['roomdelay', '确 定'],
  ['rentdelay', '确定'],
] as const)('defers the rent of a room by some days on the page %s', async (screen, button) => {
  const app = await openScreen(screen, { roomId: 1083, agreementId: 5 })
  await app.type('请输入延期天数', '15')
  await app.tap(button)
  await app.expectToast('延期天数不能超过14天！')
  await app.type('请输入延期天数', '7')
  await app.tap(button)
  await app.expectToast('房租延期成功！')
  await app.advanceTime(3000)
  await app.tap(button)
  await app.expectToast('房租延迟天数为正整数！')
  expect(agreementsOf(app, 1083)[0]!.deferred).toMatchObject({ days: 7 })

  // Without a reply, the days may count already: the form clears them, so that they aren't sent twice.
  app.stub('deferredPayment', null)
  await app.type('请输入延期天数', '3')
  await app.tap(button)
  await app.expectToast(noReplyText)
  expect(document.querySelector('input')!.value).toBe('')
})

test('sends nothing if the page opens without a room', async () => {
  const app = await openScreen('rentdelay')
  await app.type('请输入延期天数', '7')
  await app.tap('确定')
  expect([app.toasts, app.sent('deferredPayment')]).toEqual([[], []])
})

test('requests a check-out once, and loads the room again if there is no reply', async () => {
  const app = await openScreen('roominfo', { id: 1081, idtype: 3, name: 'A栋201' })
  const checkOut = async () => {
    await app.tap('租房管理')
    await app.tap('退租')
    await app.tap('确定')
  }
  await app.expectText('入住中')
  app.stub('stopRoomRent', { success: 0 })
  await checkOut()
  await app.expectToast('房租退租请求失败！')
  app.stub('stopRoomRent', null)
  await checkOut()
  await app.expectToast(noReplyText)
  await expect.poll(() => app.sent('queryRoomDetail')).toHaveLength(2)
  app.unstub('stopRoomRent')
  await checkOut()
  await app.expectToast('房租退租请求成功！')
  await app.expectText('待确认')
  await checkOut()
  await app.expectToast('此房间无法执行退租功能！')
  expect(app.sent('stopRoomRent')).toEqual(Array(3).fill({ id: 1081, idtype: 3 }))
})

test('loads the leases of a room page by page, and goes on after a page that failed', async () => {
  const path = 'queryRentalAgreementByRoom'
  const room = { roomId: 1083, accountType: '21' }
  const endedAgreement = {
    roomid: 1083,
    agreementDisc: '旧协议',
    startTime: '2020-01-01 00:00:00',
    dueTime: '2021-01-01 00:00:00',
  }
  const app = await openScreen('roomprotocol', room, {
    changeWorld: ({ agreements }) => {
      for (let number = 1; number <= 11; number++)
        agreements.unshift({ ...agreements[0]!, ...endedAgreement, agreementId: number, state: 'ended' })
    },
  })
  await app.expectToast('数据加载成功！')
  await app.expectText('1. A栋203房租协议')
  await app.expectText('生效中')
  app.stub(path, null)
  await app.scrollToEnd()
  await app.expectToast('数据加载失败！')
  app.unstub(path)
  await app.pullToRefresh()
  await app.expectToast('刷新成功！')
  await app.scrollToEnd()
  await app.expectText('12. 旧协议')
  await app.scrollToEnd()
  await app.expectToast('到底啦...')
  const pages = app.sent(path).map(({ pageNum, pageSize }) => `${pageNum}/${pageSize}`)
  expect([...new Set(pages)]).toEqual(['1/10', '2/10', '3/10'])
})

test('a tenant sees the current lease', async () => {
  const app = await openScreen('roomprotocol', { roomId: 1081, accountType: '22' }, { role: 22 })
  await app.expectText('1. A栋201房租协议')
  await app.pullToRefresh()
  await app.expectToast('刷新成功！')
  expect(app.sent('queryActiveAgreement')).toEqual(Array(2).fill({ roomId: 1081, accountType: '22' }))
})

// The tenant's answer

test.each([
  ['拒绝', { success: 1 }, '协议拒绝成功！', '/roominfo'],
  ['接受', { success: 0 }, '操作失败！', '/home'],
  ['接受', null, noReplyText, '/roominfo'],
])('shows the outcome if a tenant answers "%s" and the reply is %j', async (answer, reply, expectedToast, expectedPath) => {
  const app = await openScreen('home', {}, { role: 22, account: 'cardtenant' })
  const roomToRenew = { id: 1082, idtype: 3, name: 'A栋202' }
  await go('roominfo', roomToRenew)
  await app.expectText('续租')
  app.raiseEvent('androidback')
  await app.expectPath('/home')
  await go('roominfo', roomToRenew)
  app.stub('/confirmedMessage', reply)
  await app.tap(answer)
  await app.expectToast(expectedToast)
  await app.expectPath(expectedPath)
  expect(app.sent('/confirmedMessage')).toMatchObject([{ status: answer === '接受' ? 2 : 3 }])
  // The answer may not have arrived: the question comes again.
  if (!reply) await app.expectText('续租')
})

test('lets the tenant reload a question that failed to load', async () => {
  const app = await openScreen('home', {}, { role: 22, account: 'cardtenant' })
  app.stub('queryUnconfirmedMessage', null)
  await go('roominfo', { id: 1082, idtype: 3, name: 'A栋202' })
  await app.expectToast('数据加载失败')
  app.unstub('queryUnconfirmedMessage')
  const releaseReplies = app.holdReplies('queryUnconfirmedMessage')
  await app.tap('重新加载')
  await app.expectNoText('重新加载')
  releaseReplies()
  await app.tap('接受')
  await app.expectToast('协议接受成功！')
  await expect.poll(() => app.sent('queryUnconfirmedMessage')).toHaveLength(3)
  await app.expectNoText('续租')
})

test('does not replace the question that the tenant is reading', async () => {
  const app = await openScreen('home', {}, { role: 22, account: 'cardtenant' })
  app.stub('queryRoomDetail', null)
  app.stub('queryUnconfirmedMessage', null)
  await go('roominfo', { id: 1082, idtype: 3, name: 'A栋202' })
  await app.expectText('房东的消息加载失败')
  app.unstub('queryRoomDetail')
  app.unstub('queryUnconfirmedMessage')
  const releaseReplies = app.holdReplies('queryRoomDetail')
  document.querySelector<HTMLElement>('header .link')!.click()
  await app.tap('重新加载')
  await app.expectText('续租')
  releaseReplies()
  await app.expectText('入住中')
  await expect.poll(() => app.sent('DeviceListTenant')).toHaveLength(2)
  await app.advanceTime(100)
  expect(app.sent('queryUnconfirmedMessage')).toHaveLength(2)
})

test('hides the old state of the meters once the tenant has accepted the lease', async () => {
  const app = await openScreen('home', {}, { role: 22, account: 'cardtenant' })
  app.stub('queryUnconfirmedMessage', { success: 1, listitem: [{ messageId: 1, type: 1 }] })
  app.stub('/confirmedMessage', { success: 1 })
  for (const meter of app.world.meters) meter.ctrlstatus = 0
  await go('roominfo', { id: 1082, idtype: 3, name: 'A栋202' })
  await app.expectText('断电')
  app.stub('DeviceListTenant', null)
  await app.tap('接受')
  await app.expectToast('数据加载失败')
  await app.expectNoText('断电')
})

// Drafts with sample data

test.each([
  ['rentprotocol', '10、3010房间房租协议 [租金600元]'],
  ['rentprotocolhistory', '10、3010房间房租协议 [租金600元]'],
  ['rentpayrecord', '关联表号: 430000000010'],
  ['rentroomrecord', '关联表号: 430000000010'],
] as const)('%s has a sample for each meter, and leads to the meter', async (screen, text) => {
  const app = await openScreen(screen, {}, { locale: 'en-US' })
  await app.expectText(text)
  await app.tap(/^2、302房间/)
  await app.expectPath(`/detail${app.world.meters[1]!.pointid}`)
})

test('offers to load the list again if the user has no role', async () => {
  const app = await openScreen('rentpayrecord', {}, { stored: { menutype: '' } })
  await app.expectText('重新加载')
  await app.expectNoText('加载')
  expect([app.toasts, app.sent('MeterList')]).toEqual([[], []])
})
