// `banktest` and the pages that it opens, for users who can only pay by card and for rooms' orders.
import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { go, router } from '@/app/router'
import type { World } from '../../../../standin/service/world'
import { openScreen } from '../../../../tests/openScreen'

const cardOnlyTenant = { role: 22, account: 'cardtenant' }

test('lets a tenant who can only pay by card buy energy, with the shared costs', async () => {
  const app = await openScreen('detail', { pointid: 1048 }, cardOnlyTenant)
  await app.tap('充 值')
  await app.expectText('8.5元')
  await app.tap('100元')
  await app.tap('立即缴费')
  await app.tap('工商银行 储蓄卡(2201)')
  await app.expectText('108.5元')
  await app.expectText('这是主人王*杰的银行卡')
  // The bank has no account for this tenant yet, so they have to agree.
  await app.tap('确认充值')
  expect(app.toasts).toEqual([])
  await app.typeCode()
  await app.tap('确认充值')
  await app.expectToast('充值成功!')
  await app.expectPath('/iossearch')
  expect(app.world.orders.at(-1)).toMatchObject({ status: 2, info: { money: 100, apmoney: 8.5 } })
  // "Back" skips the list of cards, where the tenant could pay the same again.
  app.raiseEvent('androidback')
  await app.expectPath('/openpay')
})

test('pays for water with a new card if its bank is supported and the SMS code was sent to its phone number', async () => {
  const app = await openScreen('banktest', { pointid: 1071, money: '50', hzmetertype: 2 }, cardOnlyTenant)
  await app.tap('添加银行卡')
  await app.expectText('请输入主人王俊杰的银行卡')
  await app.type('银行卡：', '6221630000012345')
  await app.expectText(/不支持该银行卡付款/)
  await app.type('银行卡：', '6217000000000012345')
  await app.expectText('中国建设银行')
  await app.type('手机号：', '13800000012')
  await app.typeCode()

  await app.tap('银行列表')
  await app.expectText('单笔最高限额1000元')
  app.raiseEvent('androidback')
  await app.expectText('中国建设银行')

  await app.type('手机号：', '13800000099')
  await app.tap('确认充值')
  await app.expectToast('与接收验证码手机号不一致!')
  await app.type('手机号：', '13800000012')
  await app.tap('确认充值')
  await app.expectPath('/watersearch')
  expect(app.sent('HzPayWater')).toMatchObject([
    { money: '50', realname: '王俊杰', bankinfo: { bank: 'CCB', cardType: 'DC', bankname: '中国建设银行' }, systemid: 22 },
  ])

  // The next payment finds the card's fields filled in, but needs a new code.
  await go('banktest', { pointid: 1071, money: '60', hzmetertype: 2 })
  await app.tap('添加银行卡')
  await app.expectText('中国建设银行')
  await app.typeCode()
  await app.tap('确认充值')
  await expect
    .poll(() => app.sent('HzPayWater'))
    .toMatchObject([{ money: '50' }, { money: '60', cardnum: '6217000000000012345' }])
})

test('keeps the recharge of a tenant who has to bind a card first', async () => {
  const changeWorld = ({ accounts }: World) =>
    void (accounts.find(({ accountid }) => accountid === 'cardtenant')!.certified = undefined)
  const stored = { pointid: '1048', type: '1' }
  const app = await openScreen('openpay', { pointid: 1048 }, { ...cardOnlyTenant, changeWorld, stored })
  await app.tap('100元')
  await app.tap('立即缴费')
  await app.tap('实名认证')
  await app.type('真实姓名：', '王俊杰')
  await app.type('身份证号：', '440303199401170019')
  await app.type('银行卡：', '6217000000000012345')
  await app.type('手机号：', '13800000012')
  await app.typeCode()
  await app.expectText('中国建设银行')
  await app.tap('确认绑定')
  await app.tap('确认绑定该银行卡账号')
  await app.tap('确定')
  await app.expectPath('/bindingsuccess')
  app.raiseEvent('androidback')
  await app.expectPath('/banktest')
  await app.expectText(/应付金额：108.5元$/)
  await app.tap(/^中国建设银行/)
  await app.expectText('108.5元')
})

test('accepts an SMS code after a visit to the list of banks, and pays nothing while that list opens', async () => {
  const app = await openScreen('Unopened', { pointid: 1071, money: '50', hzmetertype: 2, createaccount: 1 }, cardOnlyTenant)
  await app.type('银行卡：', '6217000000000012345')
  await app.expectText('中国建设银行')
  await app.type('手机号：', '13800000012')
  const releaseReplies = app.holdReplies('SendSms')
  await app.typeCode()

  let finishDelay!: () => void
  const delay = new Promise<void>(resolve => (finishDelay = resolve))
  const removeGuard = router.value.beforeEach(() => delay)
  await app.tap('银行列表')
  document.querySelector<HTMLElement>('main [type=submit]')!.click()
  removeGuard()
  finishDelay()
  await app.expectPath('/banklist')
  expect(app.sent('HzPayWater')).toEqual([])

  app.raiseEvent('androidback')
  await app.expectPath('/Unopened')
  await app.expectText('中国建设银行')
  releaseReplies()
  await app.advanceTime(100)
  await app.tap('确认充值')
  await app.expectPath('/watersearch')
})

test('does not open the payment form of a stored card until the certified owner has loaded', async () => {
  const app = await openScreen('home', {}, cardOnlyTenant)
  app.stub('CertifyInfo', null)
  await go('banktest', { pointid: 1048, money: 100, hzmetertype: 1 })
  await app.tap('工商银行 储蓄卡(2201)')
  await app.expectToast('请求失败  请稍后再试')
  app.unstub('CertifyInfo')
  await app.tap('工商银行 储蓄卡(2201)')
  await app.expectText('确认充值')
})

test('refuses a payment without an amount, and sends nothing', async () => {
  const card = { key: '6222020200000012201', phoneno: '13800000012', bank: 'ICBC', createaccount: 1 }
  const app = await openScreen('opened', card, cardOnlyTenant)
  await app.type('验证码：', '123456')
  await app.tap('确认充值')
  await app.expectToast('充值失败!')
  await app.expectText('确认充值')
  expect(app.sent('HzPay')).toEqual([])
})

const roomOrder = {
  chargeType: 'rentCharge',
  parameters: { roomId: 5, orderInfo: { orderid: 77, paymoney: 1500 } },
}

test.each([
  [{ success: 1 }, '支付成功！', '/home'],
  [{ success: 0, errordetail: '余额不足' }, '余额不足', '/opened'],
  [null, '交易处理中,前往查看操作记录!', '/payment'],
])('a room’s order with the payment reply %j shows %s', async (reply, text, expectedPath) => {
  const app = await openScreen('home', {}, { role: 22 })
  app.stub('PayOrderBankSms', { success: 1, msgid: 'm1' })
  app.stub('PayOrderBank', reply)
  await go('banklist')
  await go('banktest', roomOrder)
  await app.tap('工商银行 储蓄卡(1201)')
  await app.expectText('1500元')
  await app.tap('获取验证码')
  await app.type('验证码：', '123456')
  await app.tap('确认充值')
  await app.expectToast(text)
  if (reply?.success === 1) await app.tap('返回')
  await app.expectPath(expectedPath)
  expect(app.sent('PayOrderBank')).toMatchObject([{ orderid: 77, paymoney: 1500, msgid: 'm1', accountType: '22' }])
})

test.each([
  ['a success', { success: 1 }, '充值成功！', '/detail1046'],
  ['a refusal', { success: 0, errordetail: '余额不足' }, '充值失败！', '/detail1046'],
  ['a missing reply', null, undefined, '/iossearch'],
])('handles %s on the page that pays as soon as it opens, and never pays twice', async (_, reply, title, expectedPath) => {
  const app = await openScreen('home', {}, { role: 22 })
  app.stub('HzPay', reply)
  await go('payresult', { hzmetertype: 1, pointid: 1046, money: 50, msgid: 'm1', smscode: '123456', systemid: 99 })
  if (title) {
    await app.expectText(title)
    await userEvent.click(document.querySelector('main button')!)
  }
  await app.expectPath(expectedPath)
  app.raiseEvent('androidback')
  await app.expectPath('/home')
  expect(app.sent('HzPay')).toMatchObject([{ systemid: 22, money: 50 }])
})

test('sends no payment from another page while one is pending', async () => {
  const app = await openScreen('home', {}, { role: 22 })
  app.stub('HzPay', { success: 1 })
  const releaseReplies = app.holdReplies('HzPay')
  await go('payresult', { hzmetertype: 1, pointid: 1046, money: 50 })
  await expect.poll(() => app.sent('HzPay')).toHaveLength(1)
  await app.advanceTime(5000)
  await go('payresult', { hzmetertype: 2, pointid: 1070, money: 60 })
  await app.expectText('充值失败！')
  releaseReplies()
  await app.advanceTime(1000)
  await app.expectText('充值失败！')
  expect([app.sent('HzPay').length, app.sent('HzPayWater')]).toEqual([1, []])
})

test('"back" after a payment for water leads to the water meter', async () => {
  const stored = { pointid: '1070', type: '1' }
  const app = await openScreen('home', {}, { role: 22, stored })
  app.stub('HzPayWater', { success: 1 })
  await go('payresult', { hzmetertype: 2, pointid: 1070, money: 50 })
  await app.expectText('充值成功！')
  app.raiseEvent('androidback')
  await app.expectPath('/waterdetail1070')
})
