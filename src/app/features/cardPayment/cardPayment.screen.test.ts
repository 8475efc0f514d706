import { expect, test } from 'vitest'
import { go, router } from '@/app/router'
import { openScreen, type TestApp } from '../../../../tests/openScreen'

const tenantMeter = { pointid: 1046 }
const sentPayments = (app: TestApp) => app.sent('HzPay')

/**
 * Goes from the meter's page to the payment form, with the tenant's first card. The last digits of its number decide what the
 * bank answers.
 */
async function chooseCard(ending: string) {
  const app = await openScreen('detail', tenantMeter, {
    role: 22,
    changeWorld: ({ accounts }) => {
      const [card] = accounts.find(({ accountid }) => accountid === 'tenant')!.payCards
      card!.acccardno = `622202020000001${ending}`
    },
  })
  await app.tap('充 值')
  await app.sees('8.5元')
  await app.tap('100元')
  await app.tap('立即缴费')
  await app.tap('银行卡')
  await app.tap('立即缴费')
  await app.sees(/^A栋201 应付金额：108.5元$/)
  await app.tap(`工商银行 (尾号${ending})`)
  await app.sees('108.50元')
  return app
}

test('a tenant pays for energy and shared costs with a stored card, and finds the token', async () => {
  const app = await chooseCard('1201')
  await app.sees('李*')
  await app.typeCode()
  await app.tap('提交')
  await app.says('充值成功!')
  await app.isAt('/iossearch')
  const order = app.world.orders.at(-1)!
  expect(order).toMatchObject({ status: 2, info: { money: 100, apmoney: 8.5 } })
  await app.sees(new RegExp(order.tasks[0]!.token!.slice(0, 4)))
  expect(sentPayments(app)).toHaveLength(1)
  // "Back" skips his cards, one of which would pay the same again.
  app.raise('androidback')
  await app.isAt('/openpay')
})

test('a refusal says why, and the form stays to be put right', async () => {
  const app = await chooseCard('0001')
  await app.typeCode()
  await app.tap('提交')
  await app.says('余额不足')
  await app.isAt('/bankcardrecharge')
  await app.sees('6222************0001')
  // The reason stays long after the toast, until the user changes something.
  await app.wait(5000)
  await app.sees('余额不足')
  await app.type('验证码:', '1')
  await app.misses('余额不足')
})

test('a payment that is sent while a slow phone still handles "back" keeps the user on the page until it is answered', async () => {
  const app = await chooseCard('1201')
  await app.typeCode()
  const storage = window.phoneShell!.storage!
  const { getItem } = storage
  let finishDelay!: () => void
  const delay = new Promise<void>(resolve => (finishDelay = resolve))
  storage.getItem = (...args) => void delay.then(() => getItem(...args))
  const releasePayment = app.hold('HzPay')
  app.raise('androidback')
  await app.tap('提交')
  finishDelay()
  await app.wait(1000)
  await app.isAt('/bankcardrecharge')
  releasePayment()
  await app.says('充值成功!')
  await app.isAt('/iossearch')
})

test.each([
  ['is still handling the payment', '0002', '交易处理中，请等待成功通知或稍后发起查询'],
  ['never answers', '0003', '应答超时!'],
])('if the bank %s, the bills open, where the outcome will show; nothing is paid twice', async (_, ending, text) => {
  const app = await chooseCard(ending)
  await app.typeCode()
  const answer = app.hold('HzPay')
  await app.tap('提交')
  await expect.poll(() => sentPayments(app)).toHaveLength(1)
  // The tenant is impatient: he tries "back" and taps again.
  app.raise('androidback')
  await app.tap('提交')
  await app.wait(4000)
  await app.tap('提交')
  answer()
  await app.wait(12_000)
  await app.says(text)
  await app.isAt('/payment')
  expect(sentPayments(app)).toHaveLength(1)
})

test('who is elsewhere by then hears that he has paid, and stays there', async () => {
  const app = await chooseCard('1201')
  await app.typeCode()
  const answer = app.hold('HzPay')
  await app.tap('提交')
  await expect.poll(() => sentPayments(app)).toHaveLength(1)
  await go('noticelist')
  answer()
  await app.says('支付成功！')
  await app.isAt('/noticelist')
})

test('without a network the last toast is about the payment that got no answer, not about the bills that do not load', async () => {
  const app = await chooseCard('1201')
  await app.typeCode()
  app.stub('', null)
  await app.tap('提交')
  await app.isAt('/payment')
  await app.sees('数据加载失败')
  expect(app.toasts.at(-1)).toBe('应答超时!')
})

test('if the page after a payment does not open, another tap opens it and pays nothing more', async () => {
  const app = await chooseCard('1201')
  await app.typeCode()
  const removeGuard = router.value.beforeEach(() => Promise.reject(new Error('lost')))
  await app.tap('提交')
  await app.says('请求失败  请稍后再试')
  await app.wait(4000)
  removeGuard()
  await app.tap('提交')
  await app.isAt('/iossearch')
  expect(sentPayments(app)).toHaveLength(1)
})

const bankRechargeData = JSON.stringify({ paydevtype: 1, pointid: 1070, money: '50', apmoney: null, rent: null, othermoney: '' })

test('a new card pays for water once all is typed that the bank wants to know', async () => {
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
    await app.says(error)
    await app.type(field, text)
  }
  await app.tap('提交')
  await app.says('与接收验证码手机号不一致!')
  await app.typeCode()
  await app.tap('提交')
  await app.says('余额不足')

  await app.type('请输入银行卡号', '6225880000000011')
  await app.wait(60_000)
  await app.typeCode()
  await app.tap('提交')
  await app.isAt('/watersearch')
  expect(app.sent('HzPayWater').at(-1)).toMatchObject({
    ...{ pointid: 1070, money: '50', rent: 0, othermoney: 0, orderid: 0, systemid: '22' },
    ...{ realname: '李娜', identitynum: '440305199608230026', cardnum: '6225880000000011', phonenum: '13800000011' },
    bankinfo: { bank: 'CMB', cardType: 'DC', bankname: '招商银行' },
  })
})

test('a user who looks after his cards adds one, with however many taps, and opens it', async () => {
  const app = await openScreen('home', {}, { role: 22, stored: { operationType: 'manage', bankRechargeData } })
  await go('PaymentCardList')
  await app.tap('添加银行卡')
  await app.type('请输入真实姓名', '李娜')
  await app.type('请输入身份证号', '440305199608230026')
  await app.type('请输入银行卡号', '6225880000007777')
  await app.type('请输入手机号', '13800000011')
  await expect.poll(() => document.querySelector('main img')).not.toBeNull()
  // The card is added, though the answer is lost.
  app.hold('payCardAdd')
  await app.tap('提交')
  await app.tap('提交')
  await expect.poll(() => app.sent('payCardAdd')).toHaveLength(1)
  await app.wait(16_000)
  await app.says('绑定成功')
  await app.tap('提交')
  await app.wait(1000)
  await app.isAt('/paymentcardlist')
  expect(app.sent('payCardAdd')).toHaveLength(1)
  await app.misses(/^应付金额/)
  await app.tap('招商银行 (尾号7777)')
  await app.isAt('/bankcarddetail')
  app.raise('androidback')
  await app.isAt('/paymentcardlist')
  // There is one list of cards, not another one behind it.
  app.raise('androidback')
  await app.isAt('/home')
})
