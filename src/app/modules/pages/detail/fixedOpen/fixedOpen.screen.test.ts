import { beforeEach, expect, test, vi } from 'vitest'
import { openScreen } from '../../../../../../tests/openScreen'

beforeEach(() => void vi.setSystemTime(new Date(2026, 4, 20, 15)))

/** Paid for by the month, until the end of May. */
const pointid = '1067'

async function open(options = {}) {
  const app = await openScreen('detail', { pointid }, options)
  await app.tap('固定消费')
  await app.expectText('2026-06-01 00:00:00')
  return { ...app, sentOrders: () => app.sent('FixModeRecharge') }
}

test('buys two months only once, even if the user taps again', async () => {
  const app = await open()
  await app.type('充值周期数:', '2')
  await app.expectText('520元')
  await app.expectText('62天')
  const releaseReplies = app.holdReplies('FixModeRecharge')
  await app.tap('立即充值')
  await app.advanceTime(3000)
  await app.tap('立即充值')
  releaseReplies()
  await app.expectToast('充值成功！')
  await app.expectText('2026-08-02 00:00:00')
  // A tap just after the reply.
  document.querySelector<HTMLElement>('main [type=submit]')!.click()
  await app.advanceTime(100)
  expect(app.sentOrders()).toEqual([{ vendingtype: 9, pointid, fixmid: 1043, fixmcount: '2', totalmoney: 520, totaldays: 62 }])
})

test('shows why the service refuses an empty number of periods, and keeps the expiry date', async () => {
  const app = await open({ platform: 'iOS' })
  await app.type('充值周期数:', '')
  await app.tap('立即充值')
  await app.expectToast('参数错误 ')
  await app.expectText('2026-06-01 00:00:00')
  // `errmsg` without `success` is a refusal, too.
  await app.advanceTime(3000)
  app.stub('FixModeRecharge', { errmsg: 'NoPrice' })
  await app.tap('立即充值')
  await app.expectToast('无对应的电价 ')
  expect(app.sentOrders()[0]).toMatchObject({ vendingtype: 8, fixmcount: '', totalmoney: 0, totaldays: 0 })
})

test.each([
  ['a lost reply', null],
  ['an empty reply', {}],
])('asks the user to check the expiry date after %s, and reports no failure', async (_, reply) => {
  const app = await open()
  app.stub('FixModeRecharge', reply)
  app.stub('MeterDetail', null)
  await app.tap('立即充值')
  await app.expectToast('没有收到充值结果，请核对到期日期后再充值')
  // The user can't buy again until the expiry date is known.
  await app.expectText(/数据加载失败/)
  await app.expectNoText('立即充值')
})
