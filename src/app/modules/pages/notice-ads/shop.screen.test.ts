import { expect, test } from 'vitest'
import { useRechargeStore } from '@/app/features/recharge/useRechargeStore'
import { replace, useParams } from '@/app/router'
import { openScreen, type ScreenOptions } from '../../../../../tests/openScreen'

const order = { paytype: 0, orderid: '5001', paymoney: 25 }

/** `sendMessage` makes the shop's page send a message to the app. */
async function openShop(options?: ScreenOptions) {
  const app = await openScreen('noticeads', { cn_url: `${location.origin}/shop` }, options)
  const shop = () => document.querySelector('iframe')?.contentDocument
  const button = () => shop()?.querySelector('button')
  // The button appears before its script has loaded.
  await expect.poll(() => button() && shop()!.readyState, { timeout: 15000 }).toBe('complete')
  const sendMessage = (message: object) => {
    button()!.dataset.message = JSON.stringify(message)
    button()!.click()
  }
  return { ...app, sendMessage }
}

test('pays an order by bank card if the shop asks for it, but not if another page does', async () => {
  // The meter that was recharged last is still stored: "back" must not lead there.
  const app = await openShop({ stored: { pointid: '1046', type: '1', hzmetertype: '1' } })
  window.postMessage(order, '*')
  await app.advanceTime(200)
  expect(app.sent('CertifyInfo')).toEqual([])

  app.sendMessage(order)
  await app.expectPath('/banktest')
  expect(useParams()).toEqual({ pointid: '5001', money: 25, hzmetertype: 2, shop: true })
  app.raiseEvent('androidback')
  await app.expectPath('/noticeads')
})

test('makes a user who is not certified bind a card first', async () => {
  const app = await openShop({ role: 22, account: 'guest', stored: { pointid: '1046', type: '1', hzmetertype: '1' } })
  app.sendMessage({ ...order, orderid: null })
  await app.expectToast(/^银行卡支付参数订单或者金额错误! \{/)
  expect(app.sent('CertifyInfo')).toEqual([])

  app.sendMessage({ ...order, paytype: '0', paymoney: 0 })
  await app.expectToast('请先绑定银行卡完成实名认证')
  await app.advanceTime(1000)
  await app.expectPath('/bindingcard')
  // "Back" leads to the order, not to the meter that was recharged last.
  await replace('bindingsuccess')
  app.raiseEvent('androidback')
  await app.expectPath('/noticeads')
})

test('ignores further payments while a card payment is opening', async () => {
  const app = await openShop()
  const releaseReplies = app.holdReplies('CertifyInfo')
  app.sendMessage(order)
  app.sendMessage({ paytype: 1, title: 'order 1' })
  app.sendMessage(order)
  await app.advanceTime(200)
  expect(app.sent('CertifyInfo')).toHaveLength(1)
  releaseReplies()
  await app.expectPath('/banktest')
  expect(app.moduleCalls.map(({ name }) => name)).not.toContain('alipay.jumpEventAliPay')
})

test('ignores a card payment while Alipay is opening', async () => {
  const app = await openShop()
  app.sendMessage({ paytype: 1, title: 'order 1' })
  await app.tap('确定')
  app.sendMessage(order)
  await app.advanceTime(1000)
  expect(app.sent('CertifyInfo')).toEqual([])
  // The user comes back without having paid.
  document.dispatchEvent(new Event('visibilitychange'))
  await app.advanceTime(100)
  app.sendMessage(order)
  await app.expectPath('/banktest')
})

test.each([
  ['does not report the failure of an earlier recharge', 3, []],
  ['reports the success of an earlier recharge', 2, ['支付宝：充值成功！']],
])('%s when the user comes back from paying an order by Alipay', async (_, status, expectedToasts) => {
  const app = await openShop()
  const rechargeStore = useRechargeStore()
  rechargeStore.onAlipayOpened(rechargeStore.addAlipayOrder('7', true))
  app.stub('PayResult', { success: 1, status })
  app.sendMessage({ paytype: 1, title: 'order 1' })
  await app.expectText(/^可以进行支付宝支付/)
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.poll(() => app.sent('PayResult')).toHaveLength(1)
  await app.advanceTime(500)
  expect(app.toasts).toEqual(expectedToasts)
})

const fail = () => {
  throw new Error('no')
}
const alipayCall = [{ name: 'alipay.jumpEventAliPay', args: ['order 1'] }]
const failedText = '在手机中调用支付宝失败! {"paytype":"1","title":"order 1"}'

test.each<[string, ScreenOptions, expectedCalls: object[], expectedToasts: string[]]>([
  ['a phone', { platform: 'android' }, alipayCall, []],
  ['a browser', { platform: 'Web' }, [], ['请在手机中运行支付']],
  ['a phone whose Alipay call fails', { modules: { alipay: { jumpEventAliPay: fail } } }, alipayCall, [failedText]],
  ['a phone without Alipay', { modules: { alipay: {} } }, [], [failedText]],
])('opens Alipay for an order from %s, or says why it cannot', async (_, options, expectedCalls, expectedToasts) => {
  const app = await openShop(options)
  app.sendMessage({ paytype: 2, title: 'order 0' })
  app.sendMessage({ paytype: '1', title: 'order 1' })
  await app.expectText(/^可以进行支付宝支付/)
  expect(app.moduleCalls.filter(({ name }) => name.startsWith('alipay'))).toEqual(expectedCalls)
  expect(app.toasts).toEqual(expectedToasts)
})
