import { expect, onTestFinished, test, vi } from 'vitest'
import { go } from '@/app/router'
import { setItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { openScreen, type ScreenOptions } from '../../../../tests/openScreen'

const open = (stored = {}, options: ScreenOptions = {}) =>
  openScreen('home', {}, { ...options, stored: { homeindex: '1', ...stored } })

test('the list grows from its first row on, says when it ends, and is refreshed by a pull', async () => {
  const app = await open({}, { changeWorld: ({ meters }) => void meters.splice(24) })
  await app.sees('A栋201')
  const requestedPages = () => app.sent('ManageService/MeterList').map(({ pageNum, pageSize }) => [pageNum, pageSize])
  for (const expected of [20, 24]) {
    await app.scrollToEnd()
    await app.wait(800)
    await expect.poll(() => requestedPages().at(-1)).toEqual([1, expected])
    await expect.poll(() => document.querySelectorAll('li').length).toBe(expected)
  }
  expect(app.toasts).toEqual([])
  app.stub('ManageService/MeterList', null)
  await app.scrollToEnd()
  await app.wait(800)
  await app.says('到底啦。。。')
  await app.misses(/加载中/)
  // Nothing is missing, though this last request was lost.
  await app.misses('重新加载')
  app.unstub('ManageService/MeterList')
  await app.pullToRefresh()
  await app.says('刷新成功')
  expect(requestedPages().at(-1)).toEqual([1, 24])
})

test('who comes back from a meter finds the list where it was left; another search or role begins at the top', async () => {
  const app = await open({ pickDataIndex: '2', searchValue: '空调' })
  await app.tap(/^空调/)
  await app.sees('A栋201')
  await app.scrollToEnd()
  await app.wait(800)
  await expect.poll(() => document.querySelectorAll('li').length).toBe(20)
  const scrollTop = () => document.querySelector('.scroller')!.scrollTop
  const meter = await app.sees(/^B栋102/)
  meter.scrollIntoView({ block: 'center' })
  await app.wait(100)
  const before = scrollTop()
  expect(before).toBeGreaterThan(0)

  await app.tap(/^B栋102/)
  await app.isAt('/detail1060')
  await app.sees('B栋102')
  const answer = app.hold('ManageService/MeterList')
  await app.tap('返回')
  await app.sees('B栋102')
  await expect.poll(scrollTop).toBe(before)
  answer()
  await expect.poll(() => app.sent('ManageService/MeterList').at(-1)).toMatchObject({ pageSize: 20 })
  expect(scrollTop()).toBe(before)

  for (const [key, value, first] of [
    ['searchValue', '栋', 'A栋201'],
    ['menutype', 22, '5栋1204'],
  ] as const) {
    await go('noticelist')
    void setItem(key, value)
    await go('/home')
    await app.sees(first)
    expect(scrollTop()).toBe(0)
  }
})

test('after a payment by card the list does not show the energy from before, even if it cannot load anew', async () => {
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
    await app.isAt(path)
    await app.tap('返回')
  }
  await app.sees('数据加载失败')
})

test('that a meter runs low can be heard, too: in the list and on its own page', async () => {
  const app = await open()
  await app.tap(/^A栋201空调.*：23\.5kWh 告警/)
  await app.sees('23.50')
  await app.sees('告警')
})

test('a refused refresh says why and keeps the rows', async () => {
  const app = await open()
  await app.sees('A栋201')
  app.stub('ManageService/MeterList', { success: 0, errmsg: 'NoAuth' })
  await app.pullToRefresh()
  await app.says('无权限 ')
  expect(app.toasts).toEqual(['刷新失败', '无权限 '])
  await app.sees('A栋201')
})

test('rows that came while a command was under way are not shown again: they may be from before', async () => {
  const app = await openScreen('noticelist', {}, { stored: { homeindex: '1' } })
  const answer = app.hold('ManageService/MeterList')
  await go('home')
  await expect.poll(() => app.sent('ManageService/MeterList')).toHaveLength(1)
  await useStore().AC_setParameter({ pointid: 1046, tokentype: 4, value: null, systemid: 21 })
  answer()
  await app.sees('A栋201')
  await go('noticelist')
  app.hold('ManageService/MeterList')
  await go('home')
  await expect.poll(() => app.sent('ManageService/MeterList')).toHaveLength(2)
  await app.misses('A栋201')
})

test('who has no connection is not told that there are no meters', async () => {
  const app = await open({ homeindex: '0' })
  await app.sees('首 页')
  app.stub('ManageService/MeterList', null)
  await app.tap('充值缴费')
  await app.sees('数据加载失败')
  app.unstub('ManageService/MeterList')
  const answer = app.hold('ManageService/MeterList')
  await app.tap('重新加载')
  await app.misses('重新加载')
  await app.misses(/^未搜索到/)
  answer()
  await app.sees('A栋201')
})

test('what has come while another app was in front is shown', async () => {
  const app = await openScreen('noticelist', {}, { stored: { homeindex: '1' } })
  const answer = app.hold('ManageService/MeterList')
  await go('home')
  await expect.poll(() => app.sent('ManageService/MeterList')).toHaveLength(1)
  // Nothing has run for 20 s: all time-outs are overdue, and run first.
  vi.setSystemTime(Date.now() + 20_000)
  await app.wait(16_000)
  answer()
  await app.sees('A栋201')
  expect(app.toasts).toEqual([])
})

test('after the login has ended, the list leads to the login page', async () => {
  const app = await open({ homeindex: '0' })
  await app.sees('首 页')
  app.world.tokens.clear()
  await app.tap('充值缴费')
  await app.sees('数据加载失败')
  await app.tap('重新登录')
  await app.isAt('/slogin')
})

test('a search applies until it is cleared', async () => {
  const app = await open({ pickDataIndex: '3', searchValue: '空调', searchType: '1' })
  await app.sees('A栋201空调')
  expect(app.sent('ManageService/MeterList')[0]).toMatchObject({ searchValue: '空调', searchType: '1', sortType: 11 })
  await app.tap(/^空调/)
  await expect.poll(() => app.sent('ManageService/MeterList').at(-1)).toMatchObject({ searchValue: '' })
  expect([app.stored.has('searchValue'), app.stored.has('pickDataIndex')]).toEqual([false, false])
})

test('the meters of a search that was cleared never pass for all of them', async () => {
  const app = await open({ searchValue: '空调', searchType: '1' })
  await app.sees('A栋201空调')
  app.stub('ManageService/MeterList', null)
  await app.tap(/^空调/)
  await app.sees('数据加载失败')
  await app.misses('A栋201空调')
})

test('nor do they when a meter was opened before all of them had come', async () => {
  const app = await open({ searchValue: '空调', searchType: '1' })
  await app.sees('A栋201空调')
  app.hold('ManageService/MeterList')
  await app.tap(/^空调/)
  await app.tap(/^A栋201空调/)
  await app.isAt('/detail1047')
  app.stub('ManageService/MeterList', null)
  await app.tap('返回')
  await app.isAt('/home')
  await app.misses('A栋201空调')
})

test('who scrolls on before all meters have come is not told that the list ends with those of the search', async () => {
  const app = await open({ searchValue: '空调', searchType: '1' })
  await app.sees('A栋201空调')
  const answer = app.hold('ManageService/MeterList')
  await app.tap(/^空调/)
  await app.scrollToEnd()
  await app.sees(/加载中/)
  await app.wait(800)
  answer()
  await app.sees('A栋202')
  expect(app.toasts).toEqual([])
})

test('whoever comes back to the end of the list finds the meters there that have been added since', async () => {
  // Rows out of sight count as taller than they are, as for a user.
  const { sheet } = document.querySelector<HTMLStyleElement>('#still')!
  sheet!.disabled = true
  onTestFinished(() => void (sheet!.disabled = false))
  const app = await open({}, { changeWorld: ({ meters }) => void meters.splice(12) })
  const rows = async () => (await app.wait(800), document.querySelectorAll('li').length)
  await app.sees('A栋201')
  await app.scrollToEnd()
  await expect.poll(rows).toBe(12)
  await app.scrollToEnd()
  await app.says('到底啦。。。')
  await app.misses(/加载中/)
  await go('sla')
  app.world.meters.push({ ...app.world.meters[0]!, pointid: 1 })
  await go('home')
  await expect.poll(rows).toBe(13)
})

test('a dealer has no meters, which is no failure', async () => {
  const app = await openScreen('home', {}, { role: 20, stored: { homeindex: '1' } })
  await app.sees('未搜索到符合查询条件的电表信息，请确认查询条件！')
})

test('pulling once more at the end while the list still loads asks for nothing more', async () => {
  const app = await openScreen('home', {}, { stored: { homeindex: '1' }, changeWorld: ({ meters }) => void meters.splice(9) })
  await app.sees('A栋201')
  await app.scrollToEnd()
  await app.sees(/加载中/)
  await app.scrollToEnd()
  for (let second = 0; second < 5; second++) await app.wait(1000)
  await app.says('到底啦。。。')
  expect(app.sent('ManageService/MeterList')).toHaveLength(2)
})

test.each(['end', 'top'])('a list whose next rows were lost says so, until the user pulls at its %s', async where => {
  const app = await open()
  await app.sees('A栋201')
  app.stub('ManageService/MeterList', null)
  await app.scrollToEnd()
  await app.wait(800)
  const retryButton = await app.sees('重新加载')
  // Below the edge nobody would see it, and the list would look complete.
  const edge = document.querySelector('.scroller')!.getBoundingClientRect().bottom
  await expect.poll(() => retryButton.getBoundingClientRect().bottom).toBeLessThanOrEqual(edge)
  // The list has scrolled back to its end by itself: that asks for nothing.
  for (let second = 0; second < 3; second++) await app.wait(1000)
  expect(app.sent('ManageService/MeterList')).toHaveLength(2)

  app.unstub('ManageService/MeterList')
  // A list that is where it was when the next frame is drawn hasn't been scrolled.
  document.querySelector('.scroller')!.scrollTop -= 5
  await new Promise(resolve => requestAnimationFrame(() => requestAnimationFrame(resolve)))
  await (where === 'end' ? app.scrollToEnd() : app.pullToRefresh())
  await app.wait(800)
  await expect.poll(() => document.querySelectorAll('li').length).toBe(20)
  await app.misses('重新加载')

  // A lost refresh takes no rows away.
  app.stub('ManageService/MeterList', null)
  await app.pullToRefresh()
  await app.says('刷新失败')
  await app.misses('重新加载')
})
