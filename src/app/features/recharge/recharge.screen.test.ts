import { expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { takeSavedState, saveState } from '@/app/common/composables/savedStates'
import { go } from '@/app/router'
import type { NativeModules } from '@/host'
import { pay } from '../../../../standin/service/orders'
import type { World } from '../../../../standin/service/world'
import { openScreen, type TestApp } from '../../../../tests/openScreen'
import { stopClockDuring } from '../../../../tests/timing'

const tenantMeter = { pointid: 1046 }
const virtualMeter = { pointid: 1048 }

async function payByAlipay(app: TestApp) {
  await app.tap('立即缴费')
  await app.tap('支付宝')
  await app.tap('立即缴费')
}

async function payByCard(app: TestApp) {
  await app.tap('立即缴费')
  await app.tap('银行卡')
  await app.tap('立即缴费')
  await app.tap(/^工商银行/)
  await app.typeCode()
  await app.tap('提交')
}

const fail = () => {
  throw new Error('no')
}

const alipayCalls = (app: TestApp) => app.moduleCalls.filter(({ name }) => name === 'configwifi.jumpEventAliPay')
const waitForAlipayCall = (app: TestApp, times = 1) => expect.poll(() => alipayCalls(app)).toHaveLength(times)
/** Alipay comes to the front and hides the app. */
async function enterAlipay(app: TestApp, times?: number) {
  await waitForAlipayCall(app, times)
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
  hidden.mockRestore()
}

test('lets a tenant pay by Alipay, including the shared costs, and shows the token', async () => {
  // For electricity, only landlords need this permission.
  const app = await openScreen('openpay', tenantMeter, { role: 22, stored: { canlandpay: '0' } })
  await app.expectText('8.5元')
  await app.tap('100元')
  await app.expectText('充值电量： 117.65 kWh')
  await app.expectText('108.5元')
  await payByAlipay(app)
  await enterAlipay(app)
  expect(app.sent('TenantService/Recharge')).toMatchObject([{ money: 100, apmoney: 8.5, paymethod: 9, systemid: 22 }])

  const order = app.world.orders.at(-1)!
  pay(app.world, order)
  app.raiseEvent('payResultBack')
  await app.expectText(`(充值成功！)电费充值 A栋201`)
  await app.expectText(order.tasks[0]!.token!)

  // The amount is cleared, so that it isn't paid again.
  await app.tap('关闭')
  expect(document.activeElement!.tagName, 'the page has the focus back').toBe('MAIN')
  await app.expectText('204.07kWh')
  await app.expectText(/^实际付款： ?0元$/)
  await app.tap('立即缴费')
  await app.expectToast('充值金额不能为空')

  // The phone reports the same return again: the amount that the user has chosen since stays.
  await app.tap('50元')
  app.raiseEvent('payResultBack')
  await app.advanceTime(100)
  await app.expectText(/^实际付款： ?50元$/)
  expect(app.sent('TenantService/PayResult')).toHaveLength(1)
})

test('offers no other payment until the meter has loaded again', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  await app.tap('100元')
  await payByAlipay(app)
  await enterAlipay(app)
  pay(app.world, app.world.orders.at(-1)!)
  app.stub('TenantService/MeterDetail', null)
  app.stub('TenantService/MeterApportionList', null)
  app.raiseEvent('payResultBack')
  await app.tap('关闭')
  await app.expectText('数据加载失败')
  await app.expectNoText('立即缴费')

  app.unstub('TenantService/MeterDetail')
  await app.tap('重新加载')
  await app.expectText('204.07kWh')
  // The shared costs have failed to load, too.
  await app.expectText('公摊电费(数据加载失败)')
  app.unstub('TenantService/MeterApportionList')
  await app.tap(/公摊电费/)
  await app.expectText('公摊电费(详情)')
})

test('sends an order only once, and keeps the payment sheet open until the reply', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22, stored: { pointid: '1046', type: '1' } })
  app.stub('TenantService/Recharge', 'silence')
  await app.tap('50元')
  await payByAlipay(app)
  await expect.poll(() => app.sent('TenantService/Recharge')).toHaveLength(1)
  app.raiseEvent('androidback')
  await app.advanceTime(12_000)
  // A tap beside the sheet.
  await userEvent.click(document.querySelector('.shade')!, { position: { x: 30, y: 20 } })
  await app.expectText('支付方式')
  await app.tap('立即缴费')
  await app.advanceTime(5000)
  await app.expectToast('充值失败! ')
  expect(app.sent('TenantService/Recharge')).toHaveLength(1)
})

test('blocks another order by Alipay for ten seconds, but not a payment by card', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  app.stub('TenantService/Recharge', { success: 0, errordetail: '余额不足' })
  await app.tap('50元')
  await payByAlipay(app)
  await app.expectToast('充值失败! 余额不足')
  await app.expectNoText('支付方式')
  await app.tap('立即缴费')
  await app.expectText('支付方式')
  const button = await app.expectText('立即缴费')
  expect(button.matches(':disabled')).toBe(true)
  await app.tap('银行卡')
  expect(button.matches(':disabled'), 'a card needs no waiting').toBe(false)
  await app.tap('支付宝')
  await app.advanceTime(10_000)
  await app.tap('立即缴费')
  await expect.poll(() => app.sent('TenantService/Recharge')).toHaveLength(2)
})

const token = '12345678901234567890'
test.each([
  ['reports a cancelled payment as failed', undefined, /^\(充值失败！\)电费充值/, 50],
  ['reports a payment as in progress if there is no reply about its result', null, /^\(充值处理中！\)/, 0],
  [
    'reports a payment as in progress if the service refuses to give its result',
    { success: 0, errmsg: 'NoAuth' },
    /^\(充值处理中！\)/,
    0,
  ],
  ['reports a payment as in progress if the reply holds no result', { success: 1 }, /^\(充值处理中！\)/, 0],
  [
    'sends the user to the records if a paid order has no tokens',
    { success: 1, status: 2 },
    '操作处理中 前往操作记录查询页面查看',
    0,
  ],
  ['shows a token even if the status is missing', { success: 1, listitem: [{ token }] }, token, 0],
])('%s', async (_name, reply, expectedText, amountDue) => {
  const app = await openScreen('openpay', { pointid: 1047 }, { role: 22 })
  await app.tap('50元')
  await payByAlipay(app)
  await enterAlipay(app)
  app.world.orders.at(-1)!.status = 3
  if (reply !== undefined) app.stub('TenantService/PayResult', reply)
  app.raiseEvent('payResultBack')
  await app.expectText(expectedText)
  await app.tap('关闭')
  await app.expectText(new RegExp(`^实际付款： ?${amountDue}元$`))
})

test('asks before a virtual recharge, and reports it as in progress if the outcome is not known', async () => {
  const app = await openScreen('openpay', virtualMeter)
  await app.tap('50元')
  await app.tap('虚拟充值')
  await app.tap('取消')
  await app.tap('虚拟充值')
  await app.tap('确定')
  await app.expectText(/^\d{20}$/)
  expect(app.sent('TaskDataService/Recharge')).toMatchObject([{ money: 50, apmoney: 8.5, fakepay: 1, paymethod: 1 }])

  for (const reply of [null, {}, { success: 1 }]) {
    await app.tap('关闭')
    await app.advanceTime(10_000)
    app.stub('TaskDataService/Recharge', reply)
    await app.tap('虚拟充值')
    await app.tap('确定')
    await app.expectText(/^\(充值处理中！\)/)
  }

  // `errordetail` alone is a refusal, too.
  await app.tap('关闭')
  await app.advanceTime(10_000)
  app.stub('TaskDataService/Recharge', { errordetail: '余额不足' })
  await app.tap('虚拟充值')
  await app.tap('确定')
  await app.expectToast('充值失败! 余额不足')
})

test('refuses recharges during the nightly maintenance', async () => {
  const app = await openScreen('openpay', virtualMeter)
  await app.tap('50元')
  vi.setSystemTime(new Date(2026, 4, 20, 23, 59, 30))
  await app.tap('立即缴费')
  await app.expectToast('23:59至00:01为系统维护时间,请稍后再试')
  await app.tap('虚拟充值')
  await app.expectNoText('确认信息！')
  await app.expectNoText('支付方式')
})

test.each([
  ['a landlord', 'openpay', virtualMeter, 21],
  ['a landlord', 'waterpay', { pointid: 1072 }, 21],
  ['a tenant', 'waterpay', { pointid: 1070 }, 22],
] as const)('does not let %s without permission pay on %s', async (_, screen, meter, role) => {
  const app = await openScreen(screen, meter, { role, stored: { canlandpay: '0' } })
  await app.tap('50元')
  await expect.poll(() => document.querySelector('footer button')).not.toBeNull()
  await expect.poll(() => document.querySelector('footer button:enabled')).toBeNull()
})

test('sends tenants who can only pay by card straight to the card page, from three yuan on', async () => {
  const app = await openScreen('openpay', virtualMeter, { role: 22, account: 'cardtenant' })
  await app.type('充值金额：', '2.5')
  await app.tap('立即缴费')
  await app.expectToast('银行充值单笔充值金额不能小于3元')
  await app.type('充值金额：', '3')
  await app.tap('立即缴费')
  await app.expectPath('/banktest')
  expect(app.stored.has('hzmetertype')).toBe(false)
})

test('stores a payment by card for the card pages', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  app.secrets.set('cardnum', '6222')
  await app.expectText('8.5元')
  await app.type('充值金额：', '12.345')
  await app.tap('立即缴费')
  await app.tap('银行卡')
  await app.tap('立即缴费')
  await app.expectPath('/paymentcardlist')
  const [uncharged, charged] = app.world.fees.filter(({ pointid, payrecordid }) => pointid === 1046 && !payrecordid).reverse()
  expect(uncharged!.apvalue).toBeNull()
  expect(Object.fromEntries(app.stored)).toMatchObject({
    hzmetertype: '1',
    operationType: 'recharge',
    bankRechargeData: `{"paydevtype":0,"money":12.35,"maxapid":${charged!.apportionid},"pointid":1046,"apcount":1,"rent":0,"othermoney":0,"apmoney":8.5}`,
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
] as const)('on %s, the %s reply %j shows %s', async (screen, call, reply, text) => {
  const app = await openScreen(screen, { pointid: screen === 'openpay' ? 1046 : 1070 }, { role: 22 })
  app.stub(`TenantService/${call}`, reply)
  await app.tap('50元')
  await payByAlipay(app)
  await app.expectToast(text)
  expect(alipayCalls(app)).toEqual([])
})

test.each<[string, Partial<NativeModules>, text: string | RegExp, orders: number]>([
  ['does not say whether Alipay is installed', { alipay: { hasAlipayApp() {} } }, '支付宝没有响应  请稍后再试', 0],
  ['has no Alipay', { alipay: { hasAlipayApp: tell => tell(false) } }, /^未安装支付宝APP/, 0],
  ['fails to open Alipay', { configwifi: { jumpEventAliPay: fail } }, '支付失败! 请更新APP!', 1],
])('shows a toast if the phone %s', async (_name, modules, text, orders) => {
  const app = await openScreen('openpay', tenantMeter, { role: 22, modules })
  await app.tap('50元')
  await payByAlipay(app)
  await app.advanceTime(5000)
  await app.expectToast(text)
  expect(app.sent('TenantService/Recharge')).toHaveLength(orders)
})

test('sends no order for a tap if the phone says too late that Alipay is installed', async () => {
  const replies: ((has: boolean) => void)[] = []
  const modules = { alipay: { hasAlipayApp: (reply: (has: boolean) => void) => void replies.push(reply) } }
  const app = await openScreen('openpay', tenantMeter, { role: 22, modules })
  await app.tap('50元')
  await payByAlipay(app)
  await app.advanceTime(5000)
  await app.tap('立即缴费')
  await expect.poll(() => replies).toHaveLength(2)
  replies.forEach(reply => reply(true))
  await enterAlipay(app)
  expect(app.sent('TenantService/Recharge')).toHaveLength(1)
})

test('shows the outcome after the return from Alipay even if the phone could not store the order', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  window.phoneShell!.storage!.setItem = (_key, _value, answer) => answer({ result: 'failed' })
  await app.tap('50元')
  await payByAlipay(app)
  await enterAlipay(app)
  pay(app.world, app.world.orders.at(-1)!)
  document.dispatchEvent(new Event('visibilitychange'))
  app.raiseEvent('payResultBack')
  await app.expectText(/^\(充值成功！\)/)
  expect(app.sent('TenantService/PayResult')).toHaveLength(1)
})

test('sends the user to the records and clears the amount if an order has no number', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  app.stub('TenantService/Recharge', { success: 1, value: 'payment' })
  await app.tap('50元')
  await payByAlipay(app)
  await enterAlipay(app)
  document.dispatchEvent(new Event('visibilitychange'))
  await app.expectText(/^\(充值处理中！\)/)
  await app.tap('关闭')
  // Only the shared costs are left.
  await app.expectText(/^实际付款： ?8.5元$/)
  expect(app.sent('PayResult')).toEqual([])
})

test('reports a payment even if the user presses "back" while Alipay is opening', async () => {
  const app = await openScreen('detail', tenantMeter, { role: 22 })
  await app.tap('充 值')
  await app.tap('50元')
  await payByAlipay(app)
  await waitForAlipayCall(app)
  app.raiseEvent('androidback')
  await app.advanceTime(1000)
  pay(app.world, app.world.orders.at(-1)!)
  document.dispatchEvent(new Event('visibilitychange'))
  await app.expectText(/^\(充值成功！\)/)
  // A user who has left Alipay by the phone's back key may press it once too often.
  app.raiseEvent('androidback')
  await app.advanceTime(300)
  await app.expectText(/^\(充值成功！\)/)
  await app.advanceTime(1000)
  app.raiseEvent('androidback')
  await app.expectNoText(/^\(充值成功！\)/)
})

test('shows the outcome at once after a quick return from Alipay, even if the app was never hidden', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  await app.tap('50元')
  await payByAlipay(app)
  await waitForAlipayCall(app)
  const startTime = Date.now()
  await stopClockDuring(async () => {
    app.raiseEvent('payResultBack')
    await app.expectText(/^\(充值处理中！\)/)
    pay(app.world, app.world.orders.at(-1)!)
    app.raiseEvent('payResultBack')
    await app.expectText(/^\(充值成功！\)/)
  })
  expect(Date.now() - startTime).toBeLessThan(4000)
})

test.each([
  ['it has succeeded', undefined, '支付宝：充值成功！\n电费充值 A栋201\n缴纳金额：100元'],
  ['it is in progress, as the service does not reply', null, '支付宝：充值处理中！\n操作处理中 前往操作记录查询页面查看'],
])(
  'reports a payment just once if Alipay opens only after the user has gone on to their cards: %s',
  async (_, reply, expectedToast) => {
    const app = await openScreen('detail', tenantMeter, { role: 22 })
    await app.tap('充 值')
    await app.tap('100元')
    await payByAlipay(app)
    await waitForAlipayCall(app)
    await app.advanceTime(5000)
    await app.tap('立即缴费')
    await app.tap('银行卡')
    await app.tap('立即缴费')
    await app.expectPath('/paymentcardlist')
    pay(app.world, app.world.orders.at(-1)!)
    if (reply === null) app.stub('PayResult', reply)
    document.dispatchEvent(new Event('visibilitychange'))
    app.raiseEvent('payResultBack')
    await app.expectToast(expectedToast)
    // The amount is cleared, so that it isn't paid again.
    app.raiseEvent('androidback')
    await app.expectPath('/openpay')
    await app.expectText(/^实际付款： ?0元$/)
    app.raiseEvent('payResultBack')
    await app.advanceTime(1000)
    await app.expectNoText(/^\(充值/)
    expect(app.toasts).toEqual([expectedToast])
  },
)

test('reports a payment even if the user leaves the page before the reply', async () => {
  const app = await openScreen('waterpay', { pointid: 1072 })
  await app.tap('50元')
  await payByAlipay(app)
  await enterAlipay(app)
  app.raiseEvent('payResultBack')
  await app.tap('关闭')
  pay(app.world, app.world.orders.at(-1)!)
  const releaseReplies = app.holdReplies('PayResult')
  app.raiseEvent('payResultBack')
  await expect.poll(() => app.sent('PayResult')).toHaveLength(2)
  await go('home')
  releaseReplies()
  await app.expectToast('支付宝：充值成功！\n水费充值 A栋203水表\n缴纳金额：50元')
})

test.each([
  ['gets no reply about its result', null, undefined],
  ['is still in progress', undefined, /^\(充值处理中！\)水费充值 A栋203水表/],
])('keeps the amount typed for one meter if the payment for another one %s', async (_, reply, expectedResult) => {
  const app = await openScreen('waterpay', { pointid: 1072 })
  await app.tap('50元')
  await payByAlipay(app)
  await enterAlipay(app)
  await go('waterpay', { pointid: 1070 })
  await app.tap('100元')
  if (reply !== undefined) app.stub('PayResult', reply)
  app.raiseEvent('payResultBack')
  await expect.poll(() => app.sent('PayResult')).toHaveLength(1)
  await app.advanceTime(500)
  if (expectedResult) {
    await app.expectText(expectedResult)
    await app.tap('关闭')
  } else await app.expectNoText(/^\(充值处理中！\)/)
  await app.expectText(/^实际付款： ?100元$/)
})

test('opens Alipay when the user is back in the app, not while they look at another one', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  const hidden = vi.spyOn(document, 'hidden', 'get')
  onTestFinished(() => hidden.mockRestore())
  await app.tap('50元')
  hidden.mockReturnValue(true)
  await payByAlipay(app)
  await expect.poll(() => app.stored.get('outtradenostatus')).toBe('1')
  expect(alipayCalls(app)).toEqual([])
  hidden.mockReturnValue(false)
  document.dispatchEvent(new Event('visibilitychange'))
  await waitForAlipayCall(app)
  await app.expectNoText(/^\(充值处理中！\)/)
})

test('reports a failed payment once, however often the phone reports the return from Alipay', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  await app.tap('50元')
  await payByAlipay(app)
  await enterAlipay(app)
  app.world.orders.at(-1)!.status = 3
  const releaseReplies = app.holdReplies('PayResult')
  app.raiseEvent('payResultBack')
  await expect.poll(() => app.sent('PayResult')).toHaveLength(1)
  app.raiseEvent('payResultBack')
  releaseReplies()
  await app.expectText(/^\(充值失败！\)/)
  await app.tap('关闭')
  app.raiseEvent('payResultBack')
  await app.advanceTime(1000)
  await app.expectNoText(/^\(充值失败！\)/)
  expect(app.sent('PayResult')).toHaveLength(1)
})

test('reports a payment that succeeds while its result is loading', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  await app.tap('50元')
  await payByAlipay(app)
  await enterAlipay(app)
  const releaseReplies = app.holdReplies('PayResult')
  app.raiseEvent('payResultBack')
  await expect.poll(() => app.sent('PayResult')).toHaveLength(1)
  pay(app.world, app.world.orders.at(-1)!)
  app.raiseEvent('payResultBack')
  releaseReplies()
  await app.expectText(/^\(充值成功！\)/)
})

test.each([
  ['after the next one is accepted', false],
  ['before the next one is accepted', true],
])('does not show the failure of an earlier order that becomes known %s', async (_, replyFirst) => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  await app.tap('50元')
  await payByAlipay(app)
  await enterAlipay(app)
  app.raiseEvent('payResultBack')
  await app.expectText(/^\(充值处理中！\)/)
  await app.tap('关闭')
  app.world.orders.at(-1)!.status = 3
  await app.advanceTime(10_000)

  await app.tap('100元')
  const releaseOrder = app.holdReplies('TenantService/Recharge')
  await payByAlipay(app)
  await expect.poll(() => app.sent('TenantService/Recharge')).toHaveLength(2)
  // Only now does the phone report the return from the first payment.
  const releaseResult = app.holdReplies('PayResult')
  app.raiseEvent('payResultBack')
  await expect.poll(() => app.sent('PayResult')).toHaveLength(2)
  const releases = [releaseOrder, releaseResult]
  if (replyFirst) releases.reverse()
  releases[0]!()
  await app.advanceTime(500)
  releases[1]!()
  await expect.poll(() => alipayCalls(app)).toHaveLength(2)
  await app.advanceTime(500)
  await app.expectNoText(/^\(充值失败！\)/)

  app.stub('PayResult', null)
  document.dispatchEvent(new Event('visibilitychange'))
  await app.expectText(/^\(充值处理中！\)/)
  app.unstub('PayResult')
  pay(app.world, app.world.orders.at(-1)!)
  app.raiseEvent('payResultBack')
  await app.expectText(/^\(充值成功！\)/)
})

test('keeps the token of a virtual recharge on the screen when an earlier payment has failed', async () => {
  const app = await openScreen('openpay', virtualMeter)
  await app.tap('50元')
  await payByAlipay(app)
  await enterAlipay(app)
  app.world.orders.at(-1)!.status = 3
  await app.advanceTime(10_000)
  await app.tap('虚拟充值')
  await app.tap('确定')
  await app.expectText(/^\d{20}$/)
  // The user comes back from another app, and only now does the phone report the return from Alipay.
  document.dispatchEvent(new Event('visibilitychange'))
  app.raiseEvent('payResultBack')
  await app.advanceTime(500)
  await app.expectText(/^\d{20}$/)
})

test('loads the shared costs again after the service has refused an order because of them', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  await app.expectText('8.5元')
  app.world.fees = []
  await app.tap('50元')
  await payByAlipay(app)
  await app.expectToast('充值失败! 公摊表参数错误 ')
  await app.expectText(/^实际付款： ?50元$/)
  await app.expectNoText('支付方式')
  await app.advanceTime(10_000)
  await payByAlipay(app)
  await enterAlipay(app)
})

test('keeps the amount while the user looks at the shared costs', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  await app.tap('100元')
  await app.type('充值金额：', '120')
  expect((await app.expectText('100元')).getAttribute('aria-checked')).toBe('false')
  await app.tap(/公摊电费/)
  await app.expectPath('/apppaydetail')
  app.raiseEvent('androidback')
  await app.expectText(/^实际付款： ?128.5元$/)
})

test('keeps the amount visible in landscape with the keyboard open', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  await app.type('充值金额：', '123')
  onTestFinished(() => page.viewport(375, 812))
  await page.viewport(667, 200)
  const field = await app.expectText('充值金额：')
  const findTopElement = () => {
    const { left, top, width, height } = field.getBoundingClientRect()
    return document.elementFromPoint(left + width / 2, top + height / 2)
  }
  await expect.poll(findTopElement).toBe(field)
})

test('clears the amount on the recharge page after a payment by card', async () => {
  const app = await openScreen('waterpay', { pointid: 1070 }, { role: 22 })
  saveState('list', 'scrolled')
  await app.tap('50元')
  await payByCard(app)
  await app.expectPath('/watersearch')
  // "Back" skips the list of cards, where the user could pay the same again.
  app.raiseEvent('androidback')
  await app.expectPath('/waterpay')
  await app.expectText(/^实际付款： ?0元$/)
  // Other saved states, such as those of lists, are kept.
  expect(takeSavedState('list')).toBe('scrolled')
})

test('does not report an earlier failed payment by Alipay after a payment by card', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  await app.tap('50元')
  await payByAlipay(app)
  await enterAlipay(app)
  app.world.orders.at(-1)!.status = 3
  await app.expectNoText('支付方式')
  await payByCard(app)
  await app.expectPath('/iossearch')
  app.raiseEvent('androidback')
  await app.expectPath('/openpay')
  await app.expectText(/^实际付款： ?0元$/)
  // Some phones send this whenever the user comes back to the app.
  app.raiseEvent('payResultBack')
  await app.advanceTime(500)
  await app.expectNoText(/^\(充值失败！\)/)
})

test('reports on the next visit that a payment by Alipay has succeeded, even after one by card', async () => {
  const app = await openScreen('waterpay', { pointid: 1072 })
  await app.tap('50元')
  await payByAlipay(app)
  await enterAlipay(app)
  await go('payresult', { hzmetertype: 2, pointid: 1072, money: 50 })
  await app.advanceTime(1000)
  pay(app.world, app.world.orders.at(-1)!)
  await go('waterpay', { pointid: 1072 })
  await app.expectText('50元')
  app.raiseEvent('payResultBack')
  await app.expectText(/^\(充值成功！\)/)
})

test('reports a payment made on a second visit to Alipay, even if the phone never reports the return', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  const returnToApp = () => document.dispatchEvent(new Event('visibilitychange'))
  await app.tap('50元')
  await payByAlipay(app)
  await enterAlipay(app)
  returnToApp()
  await app.expectText(/^\(充值处理中！\)/)
  await app.tap('关闭')
  await app.tap('100元')
  // The user has only looked at another app: there is no news to show.
  returnToApp()
  await expect.poll(() => app.sent('PayResult')).toHaveLength(2)
  await app.advanceTime(500)
  await app.expectNoText(/^\(充值处理中！\)/)
  pay(app.world, app.world.orders.at(-1)!)
  returnToApp()
  await app.expectText(/^\(充值成功！\)/)
  await app.tap('关闭')
  await app.expectText(/^实际付款： ?100元$/)
})

test.each([
  ['does not report that an earlier payment by Alipay has failed', false, undefined],
  ['reports that an earlier payment by Alipay has succeeded', true, /^\(充值成功！\)/],
])('after a virtual recharge, %s', async (_, isPaid, expectedResult) => {
  const app = await openScreen('waterpay', { pointid: 1072 })
  await app.tap('50元')
  await payByAlipay(app)
  await enterAlipay(app)
  const order = app.world.orders.at(-1)!
  await app.advanceTime(10_000)
  await app.tap('虚拟充值')
  await app.expectText(/^\d{20}$/)
  if (isPaid) pay(app.world, order)
  else order.status = 3
  await go('waterpay', { pointid: 1072 })
  await app.expectText('50元')
  app.raiseEvent('payResultBack')
  await app.advanceTime(1000)
  if (expectedResult) await app.expectText(expectedResult)
  else await app.expectNoText(/^\(充值/)
})

test('blocks the next order for three seconds after a slow reply', async () => {
  const app = await openScreen('waterpay', { pointid: 1072 })
  const releaseReplies = app.holdReplies('WaterRecharge')
  await app.tap('50元')
  await app.tap('虚拟充值')
  await expect.poll(() => app.sent('WaterRecharge')).toHaveLength(1)
  await app.advanceTime(12_000)
  releaseReplies()
  await app.tap('关闭')
  await app.tap('50元')
  expect((await app.expectText('虚拟充值')).matches(':disabled')).toBe(true)
  await app.advanceTime(3000)
  await app.tap('虚拟充值')
  await expect.poll(() => app.sent('WaterRecharge')).toHaveLength(2)
})

test('sends no order while the phone is reading or storing data for another payment', async () => {
  const app = await openScreen('waterpay', { pointid: 1072 })
  const storage = window.phoneShell!.storage!
  const { getItem, setItem } = storage
  let finish!: () => void
  const createDelay = () => new Promise<void>(resolve => (finish = resolve))
  const clickNow = async (text: string) => ((await app.expectText(text)) as HTMLElement).click()

  const delayedRead = createDelay()
  storage.getItem = (...args) => void delayedRead.then(() => getItem(...args))
  await app.tap('50元')
  await app.tap('立即缴费')
  await clickNow('虚拟充值')
  finish()
  await app.expectText('支付方式')

  const delayedWrite = createDelay()
  storage.setItem = (...args) => void delayedWrite.then(() => setItem(...args))
  await app.tap('立即缴费')
  await clickNow('支付宝')
  await clickNow('立即缴费')
  finish()
  await app.expectPath('/paymentcardlist')
  expect(app.sent('WaterRecharge')).toEqual([])
})

test('does not open the card pages if the phone could not store the payment', async () => {
  const app = await openScreen('openpay', tenantMeter, { role: 22 })
  const storage = window.phoneShell!.storage!
  const { setItem } = storage
  storage.setItem = (key, value, answer) =>
    key === 'bankRechargeData' ? answer({ result: 'failed' }) : setItem(key, value, answer)
  await app.tap('50元')
  await app.tap('立即缴费')
  await app.tap('立即缴费')
  await app.expectToast('请求失败  请稍后再试')
  await app.expectPath('/openpay')
})

test('lets a tenant buy water, and reports if the phone app cannot open Alipay', async () => {
  const app = await openScreen('waterpay', { pointid: 1070 }, { role: 22, modules: { configwifi: {} } })
  await app.expectText('6.35m³')
  await app.tap('50元')
  await app.expectText('充值水量： 11.11 m³')
  await payByAlipay(app)
  await app.expectToast('支付失败! 请更新APP!')
  expect(app.sent('TenantService/WaterRecharge')).toMatchObject([{ money: 50, aplist: [], rent: null, othermoney: 0 }])

  pay(app.world, app.world.orders.at(-1)!)
  app.raiseEvent('payResultBack')
  await app.expectText('水价：4.5元/吨')
})

test.each([
  ['openpay', 'MeterDetail', null],
  ['waterpay', 'WaterMeterDetail', { success: 0, errmsg: 'NoMeter' }],
  ['pay', 'MeterDetail', { success: 1 }],
] as const)('on %s, offers no payment until the meter has loaded, and offers to load it again', async (screen, call, reply) => {
  const app = await openScreen('home', {}, { role: 22 })
  app.stub(`TenantService/${call}`, reply)
  await go(screen, { pointid: screen === 'waterpay' ? 1070 : 1046 })
  await app.expectText('数据加载失败')
  await app.expectNoText('立即缴费')
  app.unstub(`TenantService/${call}`)
  await app.tap('重新加载')
  await app.tap('50元')
  await app.tap('立即缴费')
  if (screen === 'pay') await expect.poll(() => app.sent('TenantService/Recharge')).toMatchObject([{ pointid: 1046 }])
  else await app.expectText('支付方式')
})

test('accepts rent on the older page, and leaves the amount as it was typed', async () => {
  const app = await openScreen('pay', virtualMeter)
  await app.type('充值金额：', '50.125')
  await app.tap('立即缴费')
  await app.expectToast('充值金额应大于0且最多为两位小数！')
  await app.type('充值金额：', '50')
  await app.tap('其他附加项(合计总金额：0元)')
  await app.type('房租：', '100')
  await app.type('其他：', '20.5')
  await app.expectText('179元')
  await app.tap('立即缴费')
  await expect.poll(() => app.moduleCalls.at(-1)!.name).toBe('alipay.aliPay')
  const [order] = app.sent('TaskDataService/Recharge')
  expect(order).toMatchObject({ money: '50', rent: '100', othermoney: '20.5' })
  expect(order).not.toHaveProperty('apmoney')

  app.stub('TaskDataService/Recharge', { success: 0, errordetail: '余额不足' })
  await app.tap('虚拟充值')
  await app.expectToast('充值失败! ')
})

test('refuses to recharge water without a price', async () => {
  const removePrice = ({ meters }: World) => void (meters.find(({ pointid }) => pointid === 1070)!.priceid = undefined)
  const app = await openScreen('waterpay', { pointid: 1070 }, { role: 22, changeWorld: removePrice })
  await app.tap('50元')
  await app.tap('立即缴费')
  await app.expectToast('无对应的水价 ')
})
