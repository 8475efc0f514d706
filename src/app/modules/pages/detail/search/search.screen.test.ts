import { expect, test } from 'vitest'
import { openScreen } from '../../../../../../tests/openScreen'

test('loads readings and tasks when the page opens, and nothing when another tab opens', async () => {
  const app = await openScreen('search', { pointid: 1046 })
  await app.expectText('瞬时功率')
  await expect.poll(() => app.sent('TaskList')).toEqual([{ pointidlist: [1046], sortType: 13, systemid: 21 }])
  expect(app.sent('callInstant')[0]).not.toHaveProperty('bending')
  const requestCount = app.requests.length
  await app.tap('操作记录查询')
  await expect.poll(() => document.querySelector('[inert] dl')).toBeTruthy()
  expect(app.requests).toHaveLength(requestCount)

  await app.tap('实时数据查询')
  await app.advanceTime(5000)
  await app.tap('刷 新')
  await expect.poll(() => document.querySelectorAll('main dl').length).toBe(2)
})

test('requests no tasks for a meter that the service does not know', async () => {
  const app = await openScreen('search', { pointid: 7 })
  await app.expectToast('无此表 ')
  expect(app.sent('TaskList')).toEqual([])
})
