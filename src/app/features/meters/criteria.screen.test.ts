import { expect, test } from 'vitest'
import { openScreen } from '../../../../tests/openScreen'

test('a search for electricity meters also searches the water meters for the same text', async () => {
  const app = await openScreen('serch-input', {}, { stored: { homeindex: '1' } })
  await app.tap(/排序方式/)
  await app.tap('表号倒序')
  await app.type(/表名称/, '空调')
  await app.tap('搜 索')
  await app.expectPath('/home')
  await app.expectText('A栋201空调')
  expect(app.sent('ManageService/MeterList')).toMatchObject([{ searchValue: '空调', searchType: '1', sortType: 10 }])
  await app.tap('水表列表')
  await expect
    .poll(() => app.sent('ManageService/WaterMeterList'))
    .toMatchObject([{ searchValue: '空调', searchType: 1, sortType: 1 }])
})

test('a search for water meters starts from the defaults, and keeps the one for electricity meters', async () => {
  const before = { searchValue: '空调', searchWaterValue: '201', pickWaterDataIndex: '0' }
  const app = await openScreen('serch', {}, { stored: { homeindex: '2', ...before } })
  await app.tap('表名称')
  await app.tap('表号')
  await app.tap('搜 索')
  await expect
    .poll(() => app.sent('ManageService/WaterMeterList'))
    .toMatchObject([{ searchValue: '', searchType: '0', sortType: 1 }])
  expect(app.stored.get('searchValue')).toBe('空调')
})
