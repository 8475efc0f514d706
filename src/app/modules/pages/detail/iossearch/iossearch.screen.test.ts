import { expect, test } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { go } from '@/app/router'
import { openScreen } from '../../../../../../tests/openScreen'
import { addTask } from '../../../../../../standin/service/tasks'
import type { World } from '../../../../../../standin/service/world'

const findMeter = (world: World, name: string) => world.meters.find(({ metername }) => metername === name)!
/** Adds a command to limit the power. The meter carries it out after a minute. */
const addCommand = (name: string, fields: object) => (world: World) =>
  void addTask(world, findMeter(world, name), { tokentype: 3, price: 2000, ...fields }, new Date(Date.now() + 60_000))

const ids = { wifi: 1046, gprs: 1047, threePhase: 1051 }

test('shows a command until it has finished, with a token that can be copied', async () => {
  const app = await openScreen(
    'iossearch',
    { pointid: ids.wifi },
    { changeWorld: addCommand('A栋201', { token: '12345678901234567890' }) },
  )
  await app.expectText('功率门限值：2000W')
  await app.expectText('秘钥执行状态：等待执行')
  const digits = await app.expectText('12345678901234567890')
  getSelection()!.selectAllChildren(digits)
  expect(String(getSelection())).toBe('12345678901234567890')

  await app.advanceTime(70_000)
  await app.tap('刷 新')
  await app.expectNoText('秘钥执行状态：等待执行')
  expect(app.sent('TaskList')).toEqual(Array(2).fill({ pointidlist: [ids.wifi], sortType: 13, systemid: 21 }))

  await app.tap('刷 新')
  await app.advanceTime(10_000)
  await app.tap('刷 新')
  await expect.poll(() => app.sent('TaskList').length).toBe(3)
})

test('confirms tokens that the user has typed into the meter, after a tick that is needed only once', async () => {
  const delayed = { optstatus: 9, excret: 9 }
  const app = await openScreen('iossearch', { pointid: ids.threePhase }, { changeWorld: addCommand('A栋301', delayed) })
  await app.tap('已手动输入')
  await app.tap('确定')
  expect(app.sent('UpdateTokenStatus')).toEqual([])
  await app.tap(/^确认已手动输入token/)
  await app.tap('确定')
  await app.expectToast('token记录更新成功！')
  await app.expectText('详情：(手动操作)')
  const newest = Math.max(...app.world.tasks.map(({ payrecordid }) => payrecordid))
  expect(app.sent('UpdateTokenStatus')).toEqual([{ payrecordid: newest, tokentype: 3, pointid: ids.threePhase }])

  app.stub('UpdateTokenStatus', { success: 0 })
  await app.tap('已手动输入')
  await app.tap('确定')
  await app.expectToast('token记录更新失败')
})

test('still shows a token after a failed refresh', async () => {
  const app = await openScreen(
    'iossearch',
    { pointid: ids.wifi },
    { changeWorld: addCommand('A栋201', { token: '12345678901234567890' }) },
  )
  await app.expectText('12345678901234567890')
  app.stub('TaskList', null)
  await app.tap('刷 新')
  await app.expectText('数据加载失败')
  await app.expectText('12345678901234567890')
})

test('can load the records again even if the service does not know the meter', async () => {
  const app = await openScreen('iossearch', { pointid: 7 })
  await app.expectToast('无此表 ')
  await app.expectText('数据加载失败')
  await app.tap('刷 新')
  await expect.poll(() => app.sent('TaskList')).toMatchObject([{ pointidlist: [7] }])
})

test('loads the meter again when another tab opens, if it had failed to load', async () => {
  const app = await openScreen(
    'iossearch',
    { pointid: ids.threePhase },
    { changeWorld: addCommand('A栋301', { optstatus: 9, excret: 9 }) },
  )
  await app.expectText('已手动输入')
  app.stub('MeterDetail', null)
  await go('iossearch', { pointid: ids.threePhase })
  await app.expectText('数据加载失败')
  app.unstub('MeterDetail')
  await app.tap('实时数据查询')
  await app.expectText('总有功功率')
  await app.tap('操作记录查询')
  await app.expectText('已手动输入')
})

test('loads the list again if a confirmation gets no reply, and reports no failure', async () => {
  const app = await openScreen(
    'iossearch',
    { pointid: ids.threePhase },
    { changeWorld: addCommand('A栋301', { optstatus: 9, excret: 9 }) },
  )
  app.stub('UpdateTokenStatus', () => null)
  await app.tap('已手动输入')
  await app.tap(/^确认已手动输入token/)
  await app.tap('确定')
  await app.expectText('详情：(手动操作)')
  expect(app.toasts).toEqual([noReplyText])
})

test.each(['arrives', 'is lost'])('shows the records if a reload, whose reply %s, overtakes a refresh', async outcome => {
  const app = await openScreen(
    'iossearch',
    { pointid: ids.threePhase },
    { changeWorld: addCommand('A栋301', { optstatus: 9, excret: 9 }) },
  )
  const answerConfirmation = app.holdReplies('UpdateTokenStatus')
  await app.tap('已手动输入')
  await app.tap(/^确认已手动输入token/)
  await app.tap('确定')
  const answerRefresh = app.holdReplies('TaskList')
  await app.tap('刷 新')
  await expect.poll(() => app.sent('TaskList').length).toBe(2)
  const releaseReplies = app.holdReplies('TaskList')
  if (outcome === 'is lost') app.stub('TaskList', null)
  answerConfirmation()
  await expect.poll(() => app.sent('TaskList').length).toBe(3)
  // The reply to the refresh is outdated: it changes nothing, and doesn't bring back the rows that the refresh has cleared.
  answerRefresh()
  await app.advanceTime(100)
  expect(app.screenText()).not.toMatch(/无任何历史记录|功率门限值：/)
  releaseReplies()
  await expect.poll(app.screenText, { timeout: 4000 }).toContain(outcome === 'is lost' ? '功率门限值：' : '详情：(手动操作)')
})

test('ignores a late reply for another tab', async () => {
  const app = await openScreen('iossearch', { pointid: ids.threePhase })
  await app.tap('已手动输入')
  await app.tap(/^确认已手动输入token/)
  const releaseReplies = app.holdReplies('TaskList')
  await app.tap('确定')
  await expect.poll(() => app.sent('TaskList').length).toBe(2)

  await app.tap('非token操作记录')
  await app.expectToast('无数据')
  releaseReplies()
  await app.advanceTime(100)
  await app.expectNoText(/token：/)
})

test.each([
  [{ success: 0, errmsg: 'NoAuth' }, '获取操作记录失败:NoAuth'],
  [{ success: 0 }, '获取操作记录失败'],
  [null, '获取操作记录异常'],
])('after the reply %j for remote commands, says "%s"', async (reply, text) => {
  const app = await openScreen('iossearch', { pointid: ids.gprs }, { role: 22 })
  await app.expectText(/token：/)
  app.stub('TenantService/queryRCRecordList', reply)
  await app.tap('非token操作记录')
  await app.expectToast(text)
})

test('collects readings while the page is open, and keeps them if one fails', async () => {
  const app = await openScreen('iossearch', { pointid: ids.threePhase }, { platform: 'iOS' })
  await app.expectText(/token：/)
  await app.tap('实时数据查询')
  await app.expectText('总有功功率')
  expect(app.sent('callInstant')).toEqual([
    { rtuid: 1, address: '045020000301', pointid: ids.threePhase, type: 1, sortType: 13, bending: 8, systemid: 21 },
  ])
  await app.advanceTime(10_000)
  app.stub('callInstant', { success: 1, message: 'offline' })
  await app.tap('刷 新')
  await app.expectToast('无法读取到电表当前状态  请稍后再试')

  app.unstub('callInstant')
  await app.tap('操作记录查询')
  await app.expectText(/token：/)
  await app.tap('实时数据查询')
  await expect.poll(() => document.querySelectorAll('main dl').length).toBe(2)
})
