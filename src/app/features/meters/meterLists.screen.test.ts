import { expect, onTestFinished, test, vi } from 'vitest'
import { go } from '@/app/router'
import { setItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { openScreen, type ScreenOptions } from '../../../../tests/openScreen'

const open = (stored = {}, options: ScreenOptions = {}) =>
  openScreen('home', {}, { ...options, stored: { homeindex: '1', ...stored } })

test('loads more rows at the end of the list, reports when it is complete, and refreshes on a pull', async () => {
  const app = await open({}, { changeWorld: ({ meters }) => void meters.splice(24) })
  await app.expectText('A栋201')
  const requestedPages = () => app.sent('ManageService/MeterList').map(({ pageNum, pageSize }) => [pageNum, pageSize])
  for (const expected of [20, 24]) {
    await app.scrollToEnd()
    await app.advanceTime(800)
    await expect.poll(() => requestedPages().at(-1)).toEqual([1, expected])
    await expect.poll(() => document.querySelectorAll('li').length).toBe(expected)
  }
  expect(app.toasts).toEqual([])
  app.stub('ManageService/MeterList', null)
  await app.scrollToEnd()
  await app.advanceTime(800)
  await app.expectToast('到底啦。。。')
  await app.expectNoText(/加载中/)
  // The list is complete, although this last request has failed.
  await app.expectNoText('重新加载')
  app.unstub('ManageService/MeterList')
  await app.pullToRefresh()
  await app.expectToast('刷新成功')
  expect(requestedPages().at(-1)).toEqual([1, 24])
})

test('restores rows and scroll position after a visit to a meter, but not for another search or role', async () => {
  const app = await open({ pickDataIndex: '2', searchValue: '空调' })
  await app.tap(/^空调/)
  await app.expectText('A栋201')
  await app.scrollToEnd()
  await app.advanceTime(800)
  await expect.poll(() => document.querySelectorAll('li').length).toBe(20)
  const scrollTop = () => document.querySelector('.scroller')!.scrollTop
  const meter = await app.expectText(/^B栋102/)
  meter.scrollIntoView({ block: 'center' })
  await app.advanceTime(100)
  const before = scrollTop()
  expect(before).toBeGreaterThan(0)

  await app.tap(/^B栋102/)
  await app.expectPath('/detail1060')
  await app.expectText('B栋102')
  const releaseReplies = app.holdReplies('ManageService/MeterList')
  await app.tap('返回')
  await app.expectText('B栋102')
  await expect.poll(scrollTop).toBe(before)
  releaseReplies()
  await expect.poll(() => app.sent('ManageService/MeterList').at(-1)).toMatchObject({ pageSize: 20 })
  expect(scrollTop()).toBe(before)

  for (const [key, value, first] of [
    ['searchValue', '栋', 'A栋201'],
    ['menutype', 22, '5栋1204'],
  ] as const) {
    await go('noticelist')
    void setItem(key, value)
    await go('/home')
    await app.expectText(first)
    expect(scrollTop()).toBe(0)
  }
})

test('does not show the old energy after a payment by card, even if the list fails to load', async () => {
  const app = await openScreen('home', {}, { role: 22, stored: { homeindex: '1' } })
  await app.tap(/^A栋201/)
  await app.tap('充 值')
  await app.tap('50元')
  await app.tap('立即缴费')
  await app.tap('银行卡')
  await app.tap('立即缴费')
  await app.tap(/^工商银行/)
  await app.typeCode()
  await app.tap('提交')
  app.stub('MeterList', null)
  for (const path of ['/iossearch', '/detail1046']) {
    await app.expectPath(path)
    await app.tap('返回')
  }
  await app.expectText('数据加载失败')
})

test('tells screen readers that a meter is running low, in the list and on its own page', async () => {
  const app = await open()
  await app.tap(/^A栋201空调.*：23\.5kWh 告警/)
  await app.expectText('23.50')
  await app.expectText('告警')
})

test('shows why a refresh was refused, and keeps the rows', async () => {
  const app = await open()
  await app.expectText('A栋201')
  app.stub('ManageService/MeterList', { success: 0, errmsg: 'NoAuth' })
  await app.pullToRefresh()
  await app.expectToast('无权限 ')
  expect(app.toasts).toEqual(['刷新失败', '无权限 '])
  await app.expectText('A栋201')
})

test('does not restore rows that were requested before a command', async () => {
  const app = await openScreen('noticelist', {}, { stored: { homeindex: '1' } })
  const releaseReplies = app.holdReplies('ManageService/MeterList')
  await go('home')
  await expect.poll(() => app.sent('ManageService/MeterList')).toHaveLength(1)
  await useStore().AC_setParameter({ pointid: 1046, tokentype: 4, value: null, systemid: 21 })
  releaseReplies()
  await app.expectText('A栋201')
  await go('noticelist')
  app.holdReplies('ManageService/MeterList')
  await go('home')
  await expect.poll(() => app.sent('ManageService/MeterList')).toHaveLength(2)
  await app.expectNoText('A栋201')
})

test('offers to load again if the connection fails, and does not call the list empty', async () => {
  const app = await open({ homeindex: '0' })
  await app.expectText('首 页')
  app.stub('ManageService/MeterList', null)
  await app.tap('充值缴费')
  await app.expectText('数据加载失败')
  app.unstub('ManageService/MeterList')
  const releaseReplies = app.holdReplies('ManageService/MeterList')
  await app.tap('重新加载')
  await app.expectNoText('重新加载')
  await app.expectNoText(/^未搜索到/)
  releaseReplies()
  await app.expectText('A栋201')
})

test('shows rows whose reply arrives after a long time in the background', async () => {
  const app = await openScreen('noticelist', {}, { stored: { homeindex: '1' } })
  const releaseReplies = app.holdReplies('ManageService/MeterList')
  await go('home')
  await expect.poll(() => app.sent('ManageService/MeterList')).toHaveLength(1)
  // No timer has run for 20 s: all timeouts are overdue, and run before the reply arrives.
  vi.setSystemTime(Date.now() + 20_000)
  await app.advanceTime(16_000)
  releaseReplies()
  await app.expectText('A栋201')
  expect(app.toasts).toEqual([])
})

test('offers to log in again once the login has expired', async () => {
  const app = await open({ homeindex: '0' })
  await app.expectText('首 页')
  app.world.tokens.clear()
  await app.tap('充值缴费')
  await app.expectText('数据加载失败')
  await app.tap('重新登录')
  await app.expectPath('/slogin')
})

test('a search applies until it is cleared', async () => {
  const app = await open({ pickDataIndex: '3', searchValue: '空调', searchType: '1' })
  await app.expectText('A栋201空调')
  expect(app.sent('ManageService/MeterList')[0]).toMatchObject({ searchValue: '空调', searchType: '1', sortType: 11 })
  await app.tap(/^空调/)
  await expect.poll(() => app.sent('ManageService/MeterList').at(-1)).toMatchObject({ searchValue: '' })
  expect([app.stored.has('searchValue'), app.stored.has('pickDataIndex')]).toEqual([false, false])
})

test('does not show the results of a cleared search if the full list fails to load', async () => {
  const app = await open({ searchValue: '空调', searchType: '1' })
  await app.expectText('A栋201空调')
  app.stub('ManageService/MeterList', null)
  await app.tap(/^空调/)
  await app.expectText('数据加载失败')
  await app.expectNoText('A栋201空调')
})

test('does not restore the results of a cleared search after a visit to a meter', async () => {
  const app = await open({ searchValue: '空调', searchType: '1' })
  await app.expectText('A栋201空调')
  app.holdReplies('ManageService/MeterList')
  await app.tap(/^空调/)
  await app.tap(/^A栋201空调/)
  await app.expectPath('/detail1047')
  app.stub('ManageService/MeterList', null)
  await app.tap('返回')
  await app.expectPath('/home')
  await app.expectNoText('A栋201空调')
})

test('does not report the end of the list if the user scrolls before a cleared search has loaded', async () => {
  const app = await open({ searchValue: '空调', searchType: '1' })
  await app.expectText('A栋201空调')
  const releaseReplies = app.holdReplies('ManageService/MeterList')
  await app.tap(/^空调/)
  await app.scrollToEnd()
  await app.expectText(/加载中/)
  await app.advanceTime(800)
  releaseReplies()
  await app.expectText('A栋202')
  expect(app.toasts).toEqual([])
})

test('shows meters that were added after the user had left the end of the list', async () => {
  // Rows outside the screen count as taller than they are, as they do for users.
  const { sheet } = document.querySelector<HTMLStyleElement>('#still')!
  sheet!.disabled = true
  onTestFinished(() => void (sheet!.disabled = false))
  const app = await open({}, { changeWorld: ({ meters }) => void meters.splice(12) })
  const rows = async () => {
    await app.advanceTime(800)
    return document.querySelectorAll('li').length
  }
  await app.expectText('A栋201')
  await app.scrollToEnd()
  await expect.poll(rows).toBe(12)
  await app.scrollToEnd()
  await app.expectToast('到底啦。。。')
  await app.expectNoText(/加载中/)
  await go('sla')
  app.world.meters.push({ ...app.world.meters[0]!, pointid: 1 })
  await go('home')
  await expect.poll(rows).toBe(13)
})

test('shows dealers, who have no meters, an empty list and no failure', async () => {
  const app = await openScreen('home', {}, { role: 20, stored: { homeindex: '1' } })
  await app.expectText('未搜索到符合查询条件的电表信息，请确认查询条件！')
})

test('sends no other request if the user scrolls to the end again while more rows load', async () => {
  const app = await openScreen('home', {}, { stored: { homeindex: '1' }, changeWorld: ({ meters }) => void meters.splice(9) })
  await app.expectText('A栋201')
  await app.scrollToEnd()
  await app.expectText(/加载中/)
  await app.scrollToEnd()
  for (let second = 0; second < 5; second++) await app.advanceTime(1000)
  await app.expectToast('到底啦。。。')
  expect(app.sent('ManageService/MeterList')).toHaveLength(2)
})

test.each(['end', 'top'])(
  'offers to load the next rows again after a failure, until the user scrolls or pulls beyond the %s of the list',
  async where => {
    const app = await open()
    await app.expectText('A栋201')
    app.stub('ManageService/MeterList', null)
    await app.scrollToEnd()
    await app.advanceTime(800)
    const retryButton = await app.expectText('重新加载')
    // The button must be in view, or the list would look complete.
    const edge = document.querySelector('.scroller')!.getBoundingClientRect().bottom
    await expect.poll(() => retryButton.getBoundingClientRect().bottom).toBeLessThanOrEqual(edge)
    // The list has scrolled to its end by itself: that must not load anything.
    for (let second = 0; second < 3; second++) await app.advanceTime(1000)
    expect(app.sent('ManageService/MeterList')).toHaveLength(2)

    app.unstub('ManageService/MeterList')
    // Browsers report a scroll only if the position has changed between two frames.
    document.querySelector('.scroller')!.scrollTop -= 5
    await new Promise(resolve => requestAnimationFrame(() => requestAnimationFrame(resolve)))
    await (where === 'end' ? app.scrollToEnd() : app.pullToRefresh())
    await app.advanceTime(800)
    await expect.poll(() => document.querySelectorAll('li').length).toBe(20)
    await app.expectNoText('重新加载')

    // A failed refresh removes no rows.
    app.stub('ManageService/MeterList', null)
    await app.pullToRefresh()
    await app.expectToast('刷新失败')
    await app.expectNoText('重新加载')
  },
)
