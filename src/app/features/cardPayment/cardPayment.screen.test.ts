import { expect, test } from 'vitest'
import { go, router } from '@/app/router'
import { openScreen, type TestApp } from '../../../../tests/openScreen'

const tenantMeter = { pointid: 1046 }
const sentPayments = (app: TestApp) => app.sent('HzPay')

/** Opens the payment form with the tenant's first card. The last digits of its number decide what the bank replies. */
async function chooseCard(ending: string) {
  const app = await openScreen('detail', tenantMeter, {
    role: 22,
    changeWorld: ({ accounts }) => {
      const [card] = accounts.find(({ accountid }) => accountid === 'tenant')!.payCards
      card!.acccardno = `622202020000001${ending}`
    },
  })
  await app.tap('充 值')
  await app.expectText('8.5元')
  await app.tap('100元')
  await app.tap('立即缴费')
  await app.tap('银行卡')
  await app.tap('立即缴费')
  await app.expectText(/^A栋201 应付金额：108.5元$/)
  await app.tap(`工商银行 (尾号${ending})`)
  await app.expectText('108.50元')
  return app
}

test('a tenant pays for energy and shared costs with a stored card, and finds the token', async () => {
  const app = await chooseCard('1201')
  await app.expectText('李*')
  await app.typeCode()
  await app.tap('提交')
  await app.expectToast('充值成功!')
  await app.expectPath('/iossearch')
  const order = app.world.orders.at(-1)!
  expect(order).toMatchObject({ status: 2, info: { money: 100, apmoney: 8.5 } })
  await app.expectText(new RegExp(order.tasks[0]!.token!.slice(0, 4)))
  expect(sentPayments(app)).toHaveLength(1)
  // "Back" skips the list of cards, where the tenant could pay the same again.
  app.raiseEvent('androidback')
  await app.expectPath('/openpay')
})

test('shows the reason for a refusal, and keeps the form open', async () => {
  const app = await chooseCard('0001')
  await app.typeCode()
  await app.tap('提交')
  await app.expectToast('余额不足')
  await app.expectPath('/bankcardrecharge')
  await app.expectText('6222************0001')
  // The reason stays long after the toast, until the user changes something.
  await app.advanceTime(5000)
  await app.expectText('余额不足')
  await app.type('验证码:', '1')
  await app.expectNoText('余额不足')
})

test('keeps the user on the page if they pay while a slow phone is still handling "back"', async () => {
  const app = await chooseCard('1201')
  await app.typeCode()
  const storage = window.phoneShell!.storage!
  const { getItem } = storage
  let finishDelay!: () => void
  const delay = new Promise<void>(resolve => (finishDelay = resolve))
  storage.getItem = (...args) => void delay.then(() => getItem(...args))
  const releasePayment = app.holdReplies('HzPay')
  app.raiseEvent('androidback')
  await app.tap('提交')
  finishDelay()
  await app.advanceTime(1000)
  await app.expectPath('/bankcardrecharge')
  releasePayment()
  await app.expectToast('充值成功!')
  await app.expectPath('/iossearch')
})

test.each([
  ['is still handling the payment', '0002', '交易处理中，请等待成功通知或稍后发起查询'],
  ['never replies', '0003', '应答超时!'],
])('opens the bills if the bank %s, and never pays twice', async (_, ending, text) => {
  const app = await chooseCard(ending)
  await app.typeCode()
  const releaseReplies = app.holdReplies('HzPay')
  await app.tap('提交')
  await expect.poll(() => sentPayments(app)).toHaveLength(1)
  // An impatient tenant presses "back" and taps again.
  app.raiseEvent('androidback')
  await app.tap('提交')
  await app.advanceTime(4000)
  await app.tap('提交')
  releaseReplies()
  await app.advanceTime(12_000)
  await app.expectToast(text)
  await app.expectPath('/payment')
  expect(sentPayments(app)).toHaveLength(1)
})

test('reports a payment after the user has left the page, and opens no other one', async () => {
  const app = await chooseCard('1201')
  await app.typeCode()
  const releaseReplies = app.holdReplies('HzPay')
  await app.tap('提交')
  await expect.poll(() => sentPayments(app)).toHaveLength(1)
  await go('noticelist')
  releaseReplies()
  await app.expectToast('支付成功！')
  await app.expectPath('/noticelist')
})

test('without a network, shows no toast about the bills after the one about the payment', async () => {
  const app = await chooseCard('1201')
  await app.typeCode()
  app.stub('', null)
  await app.tap('提交')
  await app.expectPath('/payment')
  await app.expectText('数据加载失败')
  expect(app.toasts.at(-1)).toBe('应答超时!')
})

test('opens the next page on another tap if it failed to open after a payment, and pays nothing more', async () => {
  const app = await chooseCard('1201')
  await app.typeCode()
  const removeGuard = router.value.beforeEach(() => Promise.reject(new Error('lost')))
  await app.tap('提交')
  await app.expectToast('请求失败  请稍后再试')
  await app.advanceTime(4000)
  removeGuard()
  await app.tap('提交')
  await app.expectPath('/iossearch')
  expect(sentPayments(app)).toHaveLength(1)
})

const bankRechargeData = JSON.stringify({ paydevtype: 1, pointid: 1070, money: '50', apmoney: null, rent: null, othermoney: '' })

test('pays for water with a new card once all fields are valid', async () => {
  const app = await openScreen('PaymentCardList', {}, { role: 22, stored: { operationType: 'recharge', bankRechargeData } })
  await app.tap('添加银行卡')
  const steps = [
    ['请输入真实姓名', '李娜', '真实姓名不能为空!'],
    ['请输入身份证号', '440305199608230026', '身份证号不能为空!'],
    ['请输入银行卡号', '622588000000000', '银行卡号不能为空!'],
    ['请输入银行卡号', '6225880000000001', '银行卡号验证失败!'],
    ['请输入手机号', '13800000011', '手机号不能为空!'],
  ] as const
  for (const [field, text, error] of steps) {
    await app.tap('提交')
    await app.expectToast(error)
    await app.type(field, text)
  }
  await app.tap('提交')
  await app.expectToast('与接收验证码手机号不一致!')
  await app.typeCode()
  await app.tap('提交')
  await app.expectToast('余额不足')

  await app.type('请输入银行卡号', '6225880000000011')
  await app.advanceTime(60_000)
  await app.typeCode()
  await app.tap('提交')
  await app.expectPath('/watersearch')
  expect(app.sent('HzPayWater').at(-1)).toMatchObject({
    ...{ pointid: 1070, money: '50', rent: 0, othermoney: 0, orderid: 0, systemid: '22' },
    ...{ realname: '李娜', identitynum: '440305199608230026', cardnum: '6225880000000011', phonenum: '13800000011' },
    bankinfo: { bank: 'CMB', cardType: 'DC', bankname: '招商银行' },
  })
})

test('adds a card only once despite several taps, and opens it', async () => {
  const app = await openScreen('home', {}, { role: 22, stored: { operationType: 'manage', bankRechargeData } })
  await go('PaymentCardList')
  await app.tap('添加银行卡')
  await app.type('请输入真实姓名', '李娜')
  await app.type('请输入身份证号', '440305199608230026')
  await app.type('请输入银行卡号', '6225880000007777')
  await app.type('请输入手机号', '13800000011')
  await expect.poll(() => document.querySelector('main img')).not.toBeNull()
  // The card is added, but there is no reply.
  app.holdReplies('payCardAdd')
  await app.tap('提交')
  await app.tap('提交')
  await expect.poll(() => app.sent('payCardAdd')).toHaveLength(1)
  await app.advanceTime(16_000)
  await app.expectToast('绑定成功')
  await app.tap('提交')
  await app.advanceTime(1000)
  await app.expectPath('/paymentcardlist')
  expect(app.sent('payCardAdd')).toHaveLength(1)
  await app.expectNoText(/^应付金额/)
  await app.tap('招商银行 (尾号7777)')
  await app.expectPath('/bankcarddetail')
  app.raiseEvent('androidback')
  await app.expectPath('/paymentcardlist')
  // The history holds the list of cards only once.
  app.raiseEvent('androidback')
  await app.expectPath('/home')
})
