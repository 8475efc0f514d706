import { expect, test, vi } from 'vitest'
import { pay } from '../../../../standin/service/orders'
import type { World } from '../../../../standin/service/world'
import { openScreen, type TestApp } from '../../../../tests/openScreen'

test('shows a recharge in the bills and sums of its tenant and its landlord, exact to the fen', async () => {
  // Without `world`, the app keeps its fresh data, since `Object.assign` ignores undefined. With
  // it, the new app sees what was paid in an earlier one.
  const openDashboard = (role: number, world?: World) =>
    openScreen(
      'home',
      {},
      { role, stored: { homeindex: '0', show: '1' }, changeWorld: newWorld => void Object.assign(newWorld, world) },
    )
  async function readMonthTotal(app: TestApp) {
    // The two dots match both "已付" for tenants and "收款" for landlords. Requiring a digit waits
    // until the sum has loaded.
    const tile = (await app.expectText(/^本月..金额 ?\d/)) as HTMLElement
    return Number(tile.innerText.match(/[\d.]+/)![0])
  }
  // Both sums are read before the recharge, so that the test depends on the difference and not on
  // the sample data.
  const paidBefore = await readMonthTotal(await openDashboard(22))
  const receivedBefore = await readMonthTotal(await openDashboard(21))

  const recharge = await openScreen('openpay', { pointid: 1046 }, { role: 22 })
  await recharge.tap('100元')
  await recharge.expectText('108.5元')
  await recharge.tap('立即缴费')
  await recharge.tap('支付宝')
  await recharge.tap('立即缴费')
  await expect.poll(() => recharge.sent('TenantService/Recharge')).toHaveLength(1)
  const { world } = recharge
  // Finds the new order by its part of 8.5元 and its unpaid status. `waitFor` repeats the attempt
  // if it throws.
  await vi.waitFor(() =>
    pay(
      world,
      world.orders.find(({ info, status }) => info.apmoney === 8.5 && status === 0)!,
    ),
  )

  const tenant = await openDashboard(22, world)
  // Allows for floating-point addition, but not for a wrong fen: the default tolerance is below
  // 0.005.
  expect(await readMonthTotal(tenant)).toBeCloseTo(paidBefore + 108.5)
  await tenant.tap(/^本月已付金额/)
  await tenant.expectText('电费充值 A栋201 108.5元')

  const landlord = await openDashboard(21, world)
  expect(await readMonthTotal(landlord)).toBeCloseTo(receivedBefore + 108.5)
  await landlord.tap(/^本月收款金额/)
  await landlord.expectText(/^收款金额： ?108.5元$/)
})

/**
 * Pairs the page size with the month, such as [10, "2027-03"], which is enough to tell a longer
 * list from another month.
 */
const requestedMonths = (app: TestApp, path: string) =>
  app.sent(path).map(({ pageSize, starttime }) => [pageSize, starttime.slice(0, 7)])

test('loads ten rows for each month and bill of receipts, and never keeps those of another month', async () => {
  // Months count from 0, so this is 31 March. The step back must reach February although it has no
  // 31st; carrying the day over would land in March again.
  vi.setSystemTime(new Date(2027, 2, 31, 12))
  // The bank's bill has 33 rows.
  const app = await openScreen('receivables', {}, { account: 'cardlord' })
  await app.expectText('2027-3账单')
  await app.tap('银行卡账单')
  await app.expectText(/^2027-03/)
  await app.scrollToEnd()
  await app.advanceTime(800)
  // More rows come from a larger request for the same month, 20 instead of 10, not from a second
  // page.
  await expect.poll(() => requestedMonths(app, 'HzRecieveList')).toEqual([[10, '2027-03'], [20, '2027-03']]) // prettier-ignore

  app.stub('HzRecieveList', null)
  await app.tap('上一个')
  await app.expectToast('请求失败')
  await app.expectText('2027-2账单')
  await app.expectText('数据加载失败')
  app.unstub('HzRecieveList')
  await app.tap('重新加载')
  await app.expectText(/^2027-02/)
  // Rows of March under the title of February would look like February's receipts.
  await app.expectNoText(/^2027-03-/)
  // The count is back to 10, as receipts don't keep it from month to month.
  expect(requestedMonths(app, 'HzRecieveList').at(-1)).toEqual([10, '2027-02'])

  app.stub('TaskDataService/RecieveList', null)
  await app.tap('支付宝账单')
  await app.expectText('数据加载失败')
  await app.expectNoText(/^2027-0/)
})

test('opens another month or bill at its top, and keeps the month above it in view', async () => {
  // Each month of the bank's bill is longer than the screen.
  const app = await openScreen('receivables', {}, { account: 'cardlord' })
  await app.tap('银行卡账单')
  await app.tap('上一个')
  await app.expectText(/^2026-12-/)
  // Looks the element up again at each call, so it doesn't hold on to one that the page has
  // replaced.
  const readScrollTop = () => document.querySelector('.scroller')!.scrollTop
  const readTitleTop = async () => (await app.expectText(/账单$/)).getBoundingClientRect().top
  const titleTop = await readTitleTop()
  async function scrollDown() {
    document.querySelector('.scroller')!.scrollTop = 300
    await new Promise(requestAnimationFrame)
    // The title hasn't moved although the list has scrolled by 300 pixels.
    expect(await readTitleTop()).toBe(titleTop)
  }
  await scrollDown()
  await app.tap('上一个')
  await app.expectText(/^2026-11-/)
  expect(readScrollTop()).toBe(0)

  await scrollDown()
  await app.tap('支付宝账单')
  await app.tap('银行卡账单')
  await app.expectText(/^2026-11-/)
  // Waits a frame, so that a scroll position restored late would still be noticed.
  await new Promise(requestAnimationFrame)
  expect(readScrollTop()).toBe(0)
})

test('opens payments on the requested bill, and disables refresh and steps for three seconds after a refresh', async () => {
  const app = await openScreen('payment', { buttonIndex: 2 }, { role: 22 })
  await app.expectText(/^付款金额：/)
  // The other bill isn't loaded until the user opens it.
  expect(app.sent('TenantService/PayList')).toEqual([])
  await app.tap('刷 新')
  await expect.poll(() => app.sent('HzPayList')).toHaveLength(2)
  // The rows are there long before the three seconds are over.
  await expect.poll(() => document.querySelector('[role=progressbar]'), { timeout: 2000 }).toBeNull()
  // Clicks while the steps are still disabled. The count below must remain 2 even after the three
  // seconds, so the click isn't merely postponed.
  document.querySelector<HTMLElement>('[aria-label=上一个]')!.click()
  await app.advanceTime(3000)
  expect(app.sent('HzPayList')).toHaveLength(2)
  await app.tap('上一个')
  await app.expectText('付款失败')

  await app.tap('支付宝账单')
  await expect.poll(() => app.sent('TenantService/PayList')).toMatchObject([{ sortType: 13, systemid: 22, pageSize: 10 }])
})

test('requests no Alipay receipts for tenants, and no Alipay payments for dealers', async () => {
  const tenant = await openScreen('receivables', {}, { role: 22 })
  await tenant.expectText(/账单$/)
  await tenant.tap('上一个')
  await tenant.tap('银行卡账单')
  await expect.poll(() => tenant.sent('HzRecieveList')).toHaveLength(1)
  // The ending matches the requests for both bills, so a single match means that just the bank's
  // was sent.
  expect(tenant.requests.filter(({ path }) => path.endsWith('RecieveList'))).toHaveLength(1)
  const dealer = await openScreen('payment', {}, { role: 20 })
  await dealer.expectText(/账单$/)
  // The page opens on the Alipay bill, which is empty for dealers without asking the service. That
  // isn't a failure, hence no toast either.
  expect(dealer.requests).toEqual([])
  expect(dealer.toasts).toEqual([])
})

test('lists orders with their payment methods, and reports a failure if the user has no role', async () => {
  const app = await openScreen('taskOrderList', {}, { role: 22 })
  await app.tap('上一个')
  await app.expectText('付款失败')
  await app.expectText(/^支付方式: ?银行卡$/)
  // An empty `menutype` leaves the user without a role, so the page reports the failure before it
  // sends anything.
  const nobody = await openScreen('taskOrderList', {}, { stored: { menutype: '' } })
  await nobody.expectToast('请求失败!')
  expect(nobody.requests).toEqual([])
})

test('lists energy by name or by amount, and loads more rows until the end', async () => {
  const app = await openScreen('energyStatistics')
  const sentQueries = () => app.sent('PointEnergyStatistics').map(({ pageSize, sortType }) => [pageSize, sortType])
  await app.expectText('A栋201')
  // Ten rows don't fill the screen: the list loads more by itself.
  await app.advanceTime(800)
  await expect.poll(sentQueries).toEqual([[10, 11], [20, 11]]) // prettier-ignore
  document.querySelector('.scroller')!.scrollTop = 300
  await app.tap(/^用电量/)
  // The new order applies to the 20 rows already loaded, and the list returns to its top.
  await expect.poll(() => sentQueries().at(-1)).toEqual([20, 12])
  expect(document.querySelector('.scroller')!.scrollTop).toBe(0)
  await app.expectText(/^1 A栋一楼便利店/)

  // The toast combines the translated code with the Chinese part of the detail; "denied" is left
  // out.
  app.stub('PointEnergyStatistics', { success: 0, errmsg: 'NoAuth', errordetail: 'denied 余额不足' })
  await app.pullToRefresh()
  await app.expectToast('无权限  余额不足')
  app.stub('PointEnergyStatistics', { success: 0, errordetail: '系统忙' })
  await app.pullToRefresh()
  await app.expectToast('系统忙')
  // A failed refresh keeps the rows that were there.
  await app.expectText(/^1 A栋一楼便利店/)
})

test('requests no more rows while newly sorted ones are pending', async () => {
  const app = await openScreen('energyStatistics')
  await app.expectText('A栋201')
  // Keeps the sorted rows pending, so the list still has its old, short content when it checks
  // whether to load more.
  const releaseReplies = app.holdReplies('PointEnergyStatistics')
  await app.tap(/^用电量/)
  // Long enough for the list to notice that its rows don't fill the page.
  for (let frame = 0; frame < 6; frame++) await new Promise(requestAnimationFrame)
  await app.advanceTime(800)
  // A second request with this order would mean that the list asked for more rows before the first
  // reply.
  expect(app.sent('PointEnergyStatistics').filter(({ sortType }) => sortType === 12)).toHaveLength(1)
  releaseReplies()
  await app.expectText(/^1 A栋一楼便利店/)
})
