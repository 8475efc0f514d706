import { expect, test } from 'vitest'
import { logOut } from '@/app/features/account/logOut'
import { currentPath, go } from '@/app/router'
import { openAnyScreen, openScreen, type TestApp } from './openScreen'

async function logIn(app: TestApp, account: string) {
  if (currentPath() !== '/slogin') await logOut()
  await app.type('您的用户名', account)
  await app.type('密码', 'demo1234')
  await app.tap('登 录')
  await app.expectPath('/home')
}

/** The card that receives a landlord's money. */
const card = { type: 'person', bindinfo: { cardnum: '6222020200000012101' } } as const

test.each([
  ['is sent after the same user has logged in again', 'landlord', 2],
  ['is never sent in the name of the next user', 'cardlord', 1],
])('a change to the cards that waits for an earlier one %s', async (_, nextAccount, requestCount) => {
  const app = await openScreen('BankCardDetail', card)
  const releaseReply = app.holdReplies('HzUnBind')
  for (let times = 0; times < 2; times++) {
    await go('BankCardDetail', card)
    await app.tap('解绑')
    await app.tap('确定')
  }
  await logIn(app, nextAccount)
  expect(app.sent('HzUnBind')).toHaveLength(1)
  releaseReply()
  await app.advanceTime(2000)
  expect(app.sent('HzUnBind')).toHaveLength(requestCount)
})

test('lets the next user pay by card while a payment of the previous one is pending, and reports only the new one', async () => {
  const app = await openAnyScreen({ role: 22 })
  app.stub('HzPay', { success: 0, errordetail: '余额不足' })
  const releaseReply = app.holdReplies('HzPay')
  await go('payresult', { hzmetertype: 1, pointid: 1046, money: 50 })
  await expect.poll(() => app.sent('HzPay')).toHaveLength(1)
  await logIn(app, 'cardtenant')
  app.stub('HzPayWater', { success: 1 })
  await go('payresult', { hzmetertype: 2, pointid: 1070, money: 60 })
  await app.expectText('充值成功！')
  releaseReply()
  await app.advanceTime(1000)
  expect(app.toasts).toEqual(['登录成功'])
})

test('shows the next user nothing of a pending payment by Alipay', async () => {
  const app = await openScreen('waterpay', { pointid: 1070 }, { role: 22 })
  await app.tap('50元')
  await app.tap('立即缴费')
  await app.tap('支付宝')
  await app.tap('立即缴费')
  await expect.poll(() => app.stored.get('outtradenostatus')).toBe('1')
  await app.advanceTime(6000)
  await logIn(app, 'landlord')
  await go('waterpay', { pointid: 1072 })
  await app.expectText('50元')
  app.raiseEvent('payResultBack')
  await app.advanceTime(1000)
  await app.expectNoText(/^\(充值/)
  // The app would read this after a restart.
  expect(app.stored.get('outtradenostatus')).toBe('0')
})

test('does not make the next user wait for a lost reply, and reports only what they have done themselves', async () => {
  const app = await openScreen('BankCardDetail', card)
  app.stub('HzUnBind', 'silence')
  const unbind = async () => {
    const requestCount = app.sent('HzUnBind').length
    await app.tap('解绑')
    await app.tap('确定')
    await expect.poll(() => app.sent('HzUnBind')).toHaveLength(requestCount + 1)
  }
  await unbind()
  await logIn(app, 'cardlord')
  await go('BankCardDetail', card)
  await unbind()
  // The service has nothing bound for this user, so the unbinding that they have requested counts as done.
  app.stub('recCard', { success: 1 })
  await app.advanceTime(18_000)
  expect(app.toasts).toEqual(['登录成功', '解绑成功!'])
})

test.each([
  ['is there again after the same user has logged in', 'landlord', true],
  ['is not shown to the next user', 'cardlord', false],
])('what was typed before a login expired %s', async (_, nextAccount, isTextKept) => {
  const app = await openScreen('home', {}, { stored: { homeindex: '0' } })
  // The service may leave out whose login it is.
  app.stub('loginIn', (reply: any) => ({ ...reply, data: { ...reply.data, accountid: '' } }))
  const form = { metername: '40020009999' }
  await go('openaddmeter', form)
  await app.type('电表名称:', '新电表')
  app.world.tokens.clear()
  await go('home')
  await app.tap('充值缴费')
  await app.tap('重新登录')
  await app.expectPath('/slogin')
  await logIn(app, nextAccount)
  await go('openaddmeter', form)
  await app.expectText('电表名称:')
  expect([...document.querySelectorAll('input')].some(({ value }) => value === '新电表')).toBe(isTextKept)
})
