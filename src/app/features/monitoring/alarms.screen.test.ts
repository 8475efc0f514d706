import { expect, test } from 'vitest'
import { openScreen } from '../../../../tests/openScreen'

const filter = { warnType: '1', warnStatus: '0', startTime: '2017-12-10 00:00:00', endTime: '2018-01-20 00:00:00' }

test('shows the alarms of the last search, and marks the unhandled ones', async () => {
  const alarmFields = { warnType: 1, warnTime: '2018-01-01 08:00:00' }
  const alarms = [0, '0', '', 1, '1', null, undefined].map(isProcess => ({ ...alarmFields, isProcess }))
  const app = await openScreen('SerchWarn', {}, { stored: filter, changeWorld: ({ monitoring }) => (monitoring.alarms = alarms) })
  await app.expectText('告警时间：2018-01-01 08:00:00')
  const markedAsUnhandled = [...document.querySelectorAll('article')].map(({ innerText }) => innerText.includes('未处理'))
  expect(markedAsUnhandled).toEqual([true, true, true, false, false, false, false])
  const fixedFields = { objId: 6, objType: 98, treeType: 6, devSn: '', pageSize: 100, pageNum: 1 }
  expect(app.sent('queryWarnInfo')).toEqual([{ ...fixedFields, ...filter }])
})

test('sends no request while a part of the search is missing', async () => {
  const { warnType, startTime, endTime } = filter
  const app = await openScreen('SerchWarn', {}, { stored: { warnType, startTime, endTime } })
  await app.expectText('暂无数据')
  expect(app.sent('queryWarnInfo')).toEqual([])
})

test('passes a device number with "/", "?" and "%" unchanged to the next page', async () => {
  const app = await openScreen(
    'Com',
    {},
    { changeWorld: ({ monitoring }) => (monitoring.alarms = [{ devSn: 'A/7?%', warnTime: '2018-01-01 08:00:00' }]) },
  )
  await app.tap('总电量')
  await app.expectText('这是我的跳转页面')
  await app.expectText('A/7?%')
})
