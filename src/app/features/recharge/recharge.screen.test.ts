import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { go } from '@/app/router'
import { pay } from '../../../../standin/service/orders'
import { openScreen } from '../../../../tests/openScreen'

type App = Awaited<ReturnType<typeof openScreen>>

const ofTenant = { pointid: 1046 }
const virtual = { pointid: 1048 }

async function payByAlipay(app: App) {
  await app.tap('立即缴费')
  await app.tap('支付宝')
  await app.tap('立即缴费')
}

const opened = (app: App) => app.called.filter(({ name }) => name === 'configwifi.jumpEventAliPay')
const inAlipay = (app: App) => vi.waitFor(() => expect(opened(app)).toHaveLength(1))

test('a tenant pays by Alipay, with the shared costs, and reads the token', async () => {
  const app = await openScreen('openpay', ofTenant, { role: 22 })
  await app.sees('8.5元')
  await app.tap('100元')
  await app.sees('充值电量： 117.65 kWh')
  await app.sees('108.5元')
  await payByAlipay(app)
  await inAlipay(app)
  expect(app.sent('TenantService/Recharge')).toMatchObject([{ money: 100, apmoney: 8.5, paymethod: 9, systemid: 22 }])

  const order = app.world.orders.at(-1)!
  pay(app.world, order)
  app.raise('payResultBack')
  await app.sees(`(充值成功！)电费充值 A栋201`)
  await app.sees(order.tasks[0]!.token!)

  // What has been paid isn't asked for again, even when nothing can be read anew.
  app.plan('TenantService/MeterDetail', null)
  app.plan('TenantService/MeterApportionList', null)
  await app.tap('关闭')
  await app.sees(/^实际付款： ?100元$/)
  await app.misses('86.42kWh')

  app.unplan('TenantService/MeterDetail')
  app.raise('payResultBack')
  await app.tap('关闭')
  await app.sees('204.07kWh')
})

test('an order that is still out is neither sent again nor left behind', async () => {
  const app = await openScreen('openpay', ofTenant, { role: 22, stored: { pointid: '1046', type: '1' } })
  app.plan('TenantService/Recharge', 'silence')
  await app.tap('50元')
  await payByAlipay(app)
  await vi.waitFor(() => expect(app.sent('TenantService/Recharge')).toHaveLength(1))
  app.raise('androidback')
  await app.pass(12_000)
  // Beside the sheet, on the title bar.
  await userEvent.click(document.querySelector('.shade')!, { position: { x: 30, y: 20 } })
  await app.sees('支付方式')
  await app.tap('立即缴费')
  await app.pass(5000)
  await app.says('充值失败! ')
  expect(app.sent('TenantService/Recharge')).toHaveLength(1)
})

test('the next order waits for ten seconds', async () => {
  const app = await openScreen('openpay', ofTenant, { role: 22 })
  app.plan('TenantService/Recharge', { success: 0, errordetail: '余额不足' })
  await app.tap('50元')
  await payByAlipay(app)
  await app.says('充值失败! 余额不足')
  await app.misses('支付方式')
  await app.pass(4000)
  await payByAlipay(app)
  await app.pass(3500)
  expect(app.sent('TenantService/Recharge')).toHaveLength(1)
  await app.pass(3000)
  await app.tap('立即缴费')
  await vi.waitFor(() => expect(app.sent('TenantService/Recharge')).toHaveLength(2))
})

test.each([
  ['a cancelled payment has failed', undefined, /^\(充值失败！\)电费充值/],
  ['one that nobody hears of is open', null, /^\(充值处理中！\)/],
  ['so is one that the service says nothing about', { success: 0, errmsg: 'NoAuth' }, /^\(充值处理中！\)/],
])('%s', async (_name, reply, title) => {
  const app = await openScreen('openpay', ofTenant, { role: 22 })
  await app.tap('50元')
  await payByAlipay(app)
  await inAlipay(app)
  app.world.orders.at(-1)!.status = 3
  if (reply !== undefined) app.plan('TenantService/PayResult', reply)
  app.raise('payResultBack')
  await app.sees(title)
})

test('a virtual recharge is confirmed first; without an answer it is open', async () => {
  const app = await openScreen('openpay', virtual)
  await app.tap('50元')
  await app.tap('虚拟充值')
  await app.tap('取消')
  await app.tap('虚拟充值')
  await app.tap('确定')
  await app.sees(/^5\d{19}$/)
  expect(app.sent('TaskDataService/Recharge')).toMatchObject([{ money: 50, apmoney: 8.5, fakepay: 1, paymethod: 1 }])

  await app.tap('关闭')
  await app.pass(10_000)
  app.plan('TaskDataService/Recharge', null)
  await app.tap('虚拟充值')
  await app.tap('确定')
  await app.sees(/^\(充值处理中！\)/)
})

test('nothing is recharged while the service is looked after', async () => {
  const app = await openScreen('openpay', virtual)
  await app.tap('50元')
  vi.setSystemTime(new Date(2026, 4, 20, 23, 59, 30))
  await app.tap('立即缴费')
  await app.says('23:59至00:01为系统维护时间,请稍后再试')
  await app.tap('虚拟充值')
  await app.misses('确认信息！')
  await app.misses('支付方式')
})

test('a landlord without the right sees what is owed, but cannot pay', async () => {
  const app = await openScreen('openpay', virtual, { stored: { canlandpay: '0' } })
  await app.tap('50元')
  await vi.waitFor(() => expect(document.querySelectorAll('footer button:disabled')).toHaveLength(2))
})

test('who may pay by card only goes to his cards, with three yuan at least', async () => {
  const app = await openScreen('openpay', virtual, { role: 22, account: 'cardtenant' })
  await app.type('充值金额：', '2.5')
  await app.tap('立即缴费')
  await app.says('银行充值单笔充值金额不能小于3元')
  await app.type('充值金额：', '3')
  await app.tap('立即缴费')
  await app.isAt('/banktest')
  expect(app.stored.has('hzmetertype')).toBe(false)
})

test('a payment by card is handed over to the card pages', async () => {
  const app = await openScreen('openpay', ofTenant, { role: 22 })
  app.secrets.set('cardnum', '6222')
  await app.sees('8.5元')
  await app.type('充值金额：', '12.345')
  await app.tap('立即缴费')
  await app.tap('银行卡')
  await app.tap('立即缴费')
  await app.isAt('/paymentcardlist')
  const [late, first] = app.world.fees.filter(({ pointid, payrecordid }) => pointid === 1046 && !payrecordid).reverse()
  expect(late!.apvalue).toBeNull()
  expect(Object.fromEntries(app.stored)).toMatchObject({
    hzmetertype: '1',
    operationType: 'recharge',
    bankRechargeData: `{"paydevtype":0,"money":12.35,"maxapid":${first!.apportionid},"pointid":1046,"apcount":1,"rent":0,"othermoney":0,"apmoney":8.5}`,
  })
  expect(app.secrets.has('cardnum')).toBe(false)
})

test.each([
  ['openpay', 'Recharge', { success: 23 }, '充值失败! 由于您上一次交易未结束，请5分钟后再次充值'],
  ['openpay', 'Recharge', { success: 22 }, '充值失败! 房东未绑定支付宝'],
  ['openpay', 'Recharge', { success: 0, errmsg: 'FrequentOperation' }, '操作过于频繁 1分钟内只能操作一次'],
  ['openpay', 'Recharge', { success: 0, errmsg: 'OutOfRangeByLand' }, '充值失败! 充值金额不在房东设置范围内 '],
  ['openpay', 'Recharge', { success: 1, outtradeno: '7' }, '充值失败! 生成支付二维码失败'],
  ['waterpay', 'WaterRecharge', { success: 23, errmsg: 'PayNotFinish' }, '充值失败! 支付未结束 '],
] as const)('%s, order answered %s %j: %s', async (screen, call, reply, text) => {
  const app = await openScreen(screen, { pointid: screen === 'openpay' ? 1046 : 1070 }, { role: 22 })
  app.plan(`TenantService/${call}`, reply)
  await app.tap('50元')
  await payByAlipay(app)
  await app.says(text)
  expect(opened(app)).toEqual([])
})

test('a tenant buys water; the phone app must know Alipay', async () => {
  const app = await openScreen('waterpay', { pointid: 1070 }, { role: 22, modules: { configwifi: {} } })
  await app.sees('6.35m³')
  await app.tap('50元')
  await app.sees('充值水量： 11.11 m³')
  await payByAlipay(app)
  await app.says('支付失败! 请更新APP!')
  expect(app.sent('TenantService/WaterRecharge')).toMatchObject([{ money: 50, aplist: [], rent: null, othermoney: 0 }])

  pay(app.world, app.world.orders.at(-1)!)
  app.raise('payResultBack')
  await app.sees('水价：4.5元/吨')
})

test('whoever is faster than the network still pays for the right meter', async () => {
  const app = await openScreen('home', {}, { role: 22 })
  app.hold('TenantService/WaterMeterDetail')
  await go('waterpay', { pointid: 1070 })
  await app.tap('50元')
  await payByAlipay(app)
  await inAlipay(app)
  expect(app.sent('TenantService/WaterRecharge')).toMatchObject([{ pointid: 1070 }])
})

test('the older page takes rent along, and leaves the amount as it was typed', async () => {
  const app = await openScreen('pay', virtual)
  await app.type('充值金额：', '50.125')
  await app.tap('立即缴费')
  await app.says('充值金额应大于0且最多为两位小数！')
  await app.type('充值金额：', '50')
  await app.tap('其他附加项(合计总金额：0元)')
  await app.type('房租：', '100')
  await app.type('其他：', '20.5')
  await app.sees('179元')
  await app.tap('立即缴费')
  await vi.waitFor(() => expect(app.called.at(-1)!.name).toBe('alipay.aliPay'))
  const [order] = app.sent('TaskDataService/Recharge')
  expect(order).toMatchObject({ money: '50', rent: '100', othermoney: '20.5' })
  expect(order).not.toHaveProperty('apmoney')
})
