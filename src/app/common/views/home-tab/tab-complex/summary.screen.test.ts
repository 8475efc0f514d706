import { expect, onTestFinished, test } from 'vitest'
import { event } from '@/app/event'
import { go, router } from '@/app/router'
import { openScreen, type ScreenOptions } from '../../../../../../tests/openScreen'
import Summary from './index.vue'

/** No screen shows this tab, so it gets a route of its own. */
async function openSummary(options: ScreenOptions = {}) {
  const app = await openScreen('noticelist', {}, options)
  router.value.addRoute({ path: '/summary', component: Summary })
  await go('/summary')
  return app
}

test('opens the list behind each count', async () => {
  const app = await openSummary({ changeWorld: ({ rooms }) => void rooms.splice(20) })
  await app.expectText(/^20 ?房间数$/)
  await app.expectToast('刷新成功')
  const expectedQuery = { pageNum: 1, pageSize: 10, vendingtype: 88, searchType: 1, searchValue: '', systemid: 21 }
  expect(app.sent('NewManageService/RoomList')).toEqual([expectedQuery])

  await app.tap(/电表数$/)
  await app.expectText('A栋201空调')
  expect(app.stored.get('switchIndex')).toBe('1')

  const tabs: number[] = []
  onTestFinished(event.on('switchIndex', tab => tabs.push(tab)))
  await app.tap(/水表数$/)
  expect(tabs).toEqual([2])
  await app.expectText('A栋201空调')
})

test('applies the search for electricity meters to rooms, and opens a room', async () => {
  const app = await openSummary({ stored: { pickDataIndex: '1', searchValue: '0' } })
  await app.expectToast('刷新成功')
  expect(app.sent('NewManageService/RoomList')).toMatchObject([{ searchType: 0, sortType: 10, searchValue: '0' }])
  app.stub('NewManageService/RoomList', { success: 0, errmsg: 'NoAuth' })
  await app.pullToRefresh()
  await app.expectToast('刷新失败')
  const room = document.querySelector('li b')!.textContent!
  await app.tap(new RegExp(`^${room}`))
  await app.expectPath('/roominfo')
  expect(router.value.options.history.state.params).toMatchObject({ name: room })
})
