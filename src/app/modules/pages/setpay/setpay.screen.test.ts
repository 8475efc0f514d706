import { expect, test } from 'vitest'
import { go } from '@/app/router'
import { noReplyText } from '@/app/errmsg'
import { openAnyScreen, openScreen } from '../../../../../tests/openScreen'

/** Opens the page from another one, so that it can go back. The minimum is 10 yuan. */
async function open() {
  const app = await openScreen('warn')
  void go('setpay')
  const expectAmount = (value: string) =>
    expect.poll(() => document.querySelector<HTMLInputElement>('main input')?.value, { timeout: 15_000 }).toBe(value)
  await expectAmount('10')
  return { ...app, expectAmount }
}

test('sets the minimum that tenants may recharge', async () => {
  const app = await open()
  await app.type('最小金额:', '12.5')
  await app.tap('确 定')
  await app.expectToast('最小金额必须为非负整数！')
  await app.type('最小金额:', '050')
  await app.tap('确 定')
  await app.expectToast('设置最小金额成功')
  expect(app.sent('SetMinPay')).toEqual([{ minpayvalue: 50 }])
  await app.expectPath('/warn')
})

test('saves nothing before the current minimum has loaded', async () => {
  const app = await openAnyScreen()
  app.stub('GetMinPay', null)
  await go('setpay')
  await app.expectToast('获取设置最小金额失败 ')
  await app.expectNoText('确 定')
  app.unstub('GetMinPay')
  await app.tap('重新加载')
  await app.expectText('确 定')
})

test.each([
  [{ success: 1, returncode: 0 }, '设置最小金额失败 '],
  [{ success: 0, errmsg: 'NoAuth' }, '设置最小金额失败, NoAuth'],
  [null, noReplyText],
])('keeps the typed amount after the reply %j', async (reply, text) => {
  const app = await open()
  app.stub('SetMinPay', reply)
  await app.type('最小金额:', '20')
  await app.tap('确 定')
  await app.expectToast(text)
  await app.expectAmount('20')
  await app.expectPath('/setpay')
})
