import { expect, test } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { go } from '@/app/router'
import type { World } from '../../../../standin/service/world'
import { openScreen } from '../../../../tests/openScreen'

const room = { id: 1081, idtype: 3, name: 'A栋201' }

test('reloads what failed to load, and opens the rent payment only once the room has loaded', async () => {
  const app = await openScreen('home')
  app.stub('queryRoomDetail', null)
  app.stub('DeviceList', null)
  await go('roominfo', room)
  await app.expectToast('房间信息请求失败！')
  await app.tap('租房管理')
  await app.tap('续租')
  await app.expectToast('房租信息获取中，请稍后...')
  app.raiseEvent('androidback')
  await app.expectNoText('点击新增电表')
  app.unstub('DeviceList')
  await app.tap(/^数据加载失败/)
  await app.expectText('038020000201')
  await app.tap('水电费记录')
  await app.expectText(/^1\. /)
  app.raiseEvent('androidback')
  await app.expectPath('/roominfo')
  // "Back" leads from this meter to the room, not home as from a meter that was opened there.
  await app.tap('详情')
  await app.expectPath('/detail1046')
  app.raiseEvent('androidback')
  await app.expectPath('/roominfo')

  const releaseReplies = app.holdReplies('queryRoomDetail')
  app.unstub('queryRoomDetail')
  await app.tap('房租缴纳')
  releaseReplies()
  await app.expectPath('/room_recharge')
  await app.expectText('1800/月')
})

// Paying

test('orders the chosen or typed amount, and keeps the order while the user looks at other pages', async () => {
  // The storage still holds the meter that was opened last: "back" must not lead there.
  const stored = { pointid: '1046', type: '1', hzmetertype: '1' }
  const app = await openScreen('roominfo', room, { role: 22, stored })
  await app.tap('水电费充值')
  await app.tap('300')
  await app.expectNoText('虚拟充值')
  await app.type('充值金额：', '12.5')
  await app.tap('立即缴费')
  await app.expectToast('输入的充值金额必须为无符号整数！')
  await app.type('充值金额：', '9')
  await app.tap('立即缴费')
  await app.expectToast('充值金额小于业主设置值!')
  // An order without a number can't be paid.
  app.stub('CreateRoomOrder', { success: 1 })
  await app.tap('立即缴费')
  await app.expectToast(noReplyText)
  app.stub('CreateRoomOrder', { errmsg: 'NoAuth' })
  await app.tap('立即缴费')
  await app.expectToast('无权限 ')
  app.unstub('CreateRoomOrder')
  await app.tap('300')
  const releaseReplies = app.holdReplies('CreateRoomOrder')
  await app.tap('立即缴费')
  app.raiseEvent('androidback')
  releaseReplies()
  await app.expectPath('/banktest')
  app.raiseEvent('androidback')
  await app.expectPath('/energy_recharge')
  app.raiseEvent('androidback')
  await app.expectPath('/roominfo')

  await app.tap('水电费充值')
  await app.type('充值金额：', '200')
  await app.tap('立即缴费')
  await app.expectToast('订单已经存在，请勿重复提交！')
  await app.type('充值金额：', '300')
  await app.tap('立即缴费')
  await app.tap('工商银行 储蓄卡(1201)')
  await app.expectText('300元')
  const order = { roomid: 1081, ewalletid: 1081, vendingtype: 8, accountType: '22' }
  expect(app.sent('CreateRoomOrder')).toEqual(['9', '9', '9', 300, '200', '300'].map(amount => ({ ...order, amount })))
  expect(app.world.roomPayments.filter(({ status }) => status === 0)).toHaveLength(1)
})

test('does not pay an expired order when the service refuses a new one because the rent is still unpaid', async () => {
  const app = await openScreen('roominfo', room, { role: 22 })
  const placeOrder = async (amount: string) => {
    await app.type(/^(充值金额|本次缴纳房租)：$/, amount)
    await app.tap('立即缴费')
  }
  const leave = async (form: string) => {
    for (const path of [form, '/roominfo']) {
      await app.expectPath(path === form ? '/banktest' : form)
      app.raiseEvent('androidback')
      await app.expectPath(path)
    }
  }
  await app.tap('水电费充值')
  await placeOrder('100')
  await leave('/energy_recharge')
  await app.advanceTime(5 * 60_000 + 1000)
  await app.tap('房租缴纳')
  await placeOrder('1800')
  await leave('/room_recharge')
  await app.tap('水电费充值')
  await placeOrder('100')
  await app.expectToast('订单已经存在，请勿重复提交！')
})

test('clears the amount after a payment by card', async () => {
  const app = await openScreen('roominfo', room, { role: 22 })
  await app.tap('房租缴纳')
  await app.type('本次缴纳房租：', '700')
  await app.tap('立即缴费')
  await app.tap('工商银行 储蓄卡(1201)')
  await app.typeCode()
  await app.tap('确认充值')
  await app.tap('返回')
  await app.tap('房租缴纳')
  expect(((await app.expectText('请输入充值金额')) as HTMLInputElement).value).toBe('')
})

test('lets a tenant without a saved card type in the number of one', async () => {
  const changeWorld = ({ accounts }: World) => void (accounts.find(({ accountid }) => accountid === 'tenant')!.payCards = [])
  const app = await openScreen('roominfo', room, { role: 22, changeWorld })
  await app.expectText('282.1元')
  await app.tap('水电费充值')
  await app.tap('100')
  await app.tap('立即缴费')
  await app.tap('添加银行卡')
  await app.expectText('100元')
  await app.type('银行卡：', '6217000000000010001')
  await app.type('手机号：', '13800000011')
  await app.typeCode()
  await app.tap('确认充值')
  await app.expectToast('支付失败！')
  await app.type('银行卡：', '6217000000000012345')
  await app.advanceTime(60_000)
  await app.typeCode()
  await app.tap('确认充值')
  await app.expectToast('支付成功！')
  await app.tap('返回')
  await app.expectPath('/roominfo')
  await app.expectText('382.1元')
  const { orderid } = app.world.roomPayments.at(-1)!
  const card = { orderid, paymoney: 100, cardnum: '6217000000000012345', phonenum: '13800000011', vendingtype: 8 }
  expect(app.sent('PayOrderBank').at(-1)).toMatchObject({ ...card, accountType: '22' })
})

test('leads a tenant who has to bind a card first back to the payment for the room', async () => {
  const changeWorld = ({ accounts }: World) =>
    void (accounts.find(({ accountid }) => accountid === 'tenant')!.certified = undefined)
  const app = await openScreen('roominfo', room, {
    role: 22,
    changeWorld,
    stored: { pointid: '1046', type: '1', hzmetertype: '1' },
  })
  await app.tap('水电费充值')
  await app.tap('立即缴费')
  await app.tap('实名认证')
  await app.expectPath('/bindingcard')
  app.raiseEvent('androidback')
  await app.expectPath('/banktest')
  await app.tap('取消')
  await app.expectText('工商银行 储蓄卡(1201)')
  app.raiseEvent('androidback')
  await app.expectPath('/energy_recharge')
})

test('books the rent once, however often the landlord taps, and shows the new figures', async () => {
  const app = await openScreen('roominfo', room)
  await app.tap('房租缴纳')
  await app.type('本次缴纳房租：', '700')
  await app.tap('虚拟充值')
  app.stub('PayOrderFake', { success: 0 })
  await app.tap('立即缴费')
  await app.expectToast('虚拟充值失败！')
  // The service books the same order now, but its reply is lost.
  app.stub('PayOrderFake', () => null)
  await app.tap('立即缴费')
  await app.expectToast(noReplyText)
  await app.expectText(/^下次交租已缴纳金额： ?700元$/)
  app.unstub('PayOrderFake')
  for (const wait of [0, 3000]) {
    await app.advanceTime(wait)
    await app.tap('立即缴费')
  }
  await app.expectToast('输入的充值金额必须为无符号整数！')
  expect(app.sent('PayOrderFake')).toHaveLength(2)

  await app.type('本次缴纳房租：', '100')
  await app.tap('立即缴费')
  await app.expectToast('虚拟充值成功！')
  await app.tap('立即缴费')
  await app.expectText(/^下次交租已缴纳金额： ?800元$/)
  expect(app.sent('PayOrderFake')).toHaveLength(3)

  // If the room doesn't load again, the rent must not look unpaid.
  await app.advanceTime(3000)
  app.stub('queryRoomDetail', null)
  await app.type('本次缴纳房租：', '100')
  await app.tap('立即缴费')
  await app.expectText('重新加载')
  await app.expectNoText(/^下次交租已缴纳金额/)
})

test('shows why the service refuses a replaced lease, not that the tenant pays too little', async () => {
  const app = await openScreen('roominfo', room, { role: 22 })
  await app.tap('房租缴纳')
  await app.type('本次缴纳房租：', '700')
  for (const agreement of app.world.agreements) agreement.agreementId += 1000
  await app.tap('立即缴费')
  await app.expectToast('参数错误 ')
})

test('orders nothing more after a booking without a reply until the room has loaded again', async () => {
  const app = await openScreen('roominfo', room)
  await app.tap('水电费充值')
  await app.tap('虚拟充值')
  app.stub('PayOrderFake', null)
  app.stub('queryRoomDetail', null)
  await app.tap('立即缴费')
  await app.expectText('重新加载')
  await app.tap('50')
  await app.advanceTime(3000)
  await app.tap('立即缴费')
  expect(app.sent('CreateRoomOrder')).toHaveLength(1)
  app.unstub('queryRoomDetail')
  await app.tap('重新加载')
  await app.expectText('282.1元')
  // It wasn't booked: the same order is paid. The new balance shows even if the room doesn't load.
  app.unstub('PayOrderFake')
  app.stub('queryRoomDetail', null)
  await app.tap('立即缴费')
  await app.expectText('332.1元')
  expect(app.sent('PayOrderFake')[1]).toEqual(app.sent('PayOrderFake')[0])
})

test('pays an order with the amount it was made for, and the same order again if the bank does not reply', async () => {
  const app = await openScreen('roominfo', room, { role: 22 })
  const payRent = async (amount: string) => {
    await app.tap('房租缴纳')
    await app.type('本次缴纳房租：', amount)
    await app.tap('立即缴费')
  }
  async function payByCard() {
    await app.tap('工商银行 储蓄卡(1201)')
    await app.expectText('700元')
    await app.typeCode()
    await app.tap('确认充值')
  }
  const releaseReplies = app.holdReplies('CreateRentOrder')
  await payRent('700')
  await app.type('本次缴纳房租：', '7001')
  releaseReplies()
  app.stub('PayOrderBank', null)
  await payByCard()
  await app.expectPath('/payment')

  await go('roominfo', room)
  await payRent('700')
  app.stub('PayOrderBank', { success: 0, errordetail: '交易处理中，请等待成功通知或稍后发起查询' })
  await payByCard()
  await app.expectPath('/payment')
  // While the bank is still handling the payment, the order must not be paid a second time.
  await go('roominfo', room)
  await payRent('700')
  await app.expectToast('订单已经存在，请勿重复提交！')
  const [first, second] = app.sent('PayOrderBank')
  expect(second).toMatchObject({ orderid: first.orderid, paymoney: 700 })
})

// The histories

test('loads a history page by page, and keeps its rows if the next page fails to load', async () => {
  const app = await openScreen('energy_history', { roomId: 1081, accountType: '22' }, { role: 22 })
  await app.expectToast('刷新成功')
  await app.expectText(/^20\. /)
  app.stub('RoomWalletChangeRecordListTenant', null)
  await app.scrollToEnd()
  await app.expectToast('数据加载失败')
  await app.expectText(/^20\. /)
  app.unstub('RoomWalletChangeRecordListTenant')
  app.toasts.length = 0
  await app.pullToRefresh()
  await app.expectToast('刷新成功')
  for (const last of [/^40\. /, /^60\. /, /^67\. /]) {
    await app.scrollToEnd()
    await app.expectText(last)
  }
  await app.expectToast('到底啦。。。')
  const pages = app.sent('RoomWalletChangeRecordListTenant').map(({ pageNum, pageSize }) => `${pageNum}/${pageSize}`)
  expect([...new Set(pages)]).toEqual(['1/20', '2/20', '3/20', '4/20'])
})

test('shows a history that has rows even if the service reports a failure', async () => {
  const app = await openScreen('home')
  app.stub('RoomWalletChangeRecordList', { success: 0, listitem: [{ changetype: 1, changevalue: 30 }] })
  await go('energy_history', { roomId: 1081, accountType: '21' })
  await app.expectText(/^1\. 充值 \+30/)
  expect(app.toasts).toEqual(['刷新成功'])
})

test('requests no rent payments for a room without a lease', async () => {
  const app = await openScreen('wallet_history', { roomId: 1101, accountType: '21', agreementid: null })
  await app.expectToast('无任何历史记录')
  await app.expectText('无任何历史记录！')
  expect(app.toasts).toEqual(['无任何历史记录'])
  expect(app.sent('RoomRentList')).toEqual([])
})
