import { beforeEach, expect, test, vi } from 'vitest'
import { openScreen } from '../../../../tests/openScreen'

beforeEach(() => void vi.setSystemTime(new Date(2026, 4, 20, 15)))

test('adds a monthly mode, changes its period to days, and deletes it', async () => {
  const app = await openScreen('fixedConsumption', {}, { changeWorld: world => void (world.fixModes.length = 0) })
  const modes = app.world.fixModes
  await app.tap('添加模式')
  await app.type('模式名称:', '宿舍')
  await app.type('固定金额:', '120')
  await app.tap(/^是否按月/)
  await app.tap('是')
  await app.type('充值周期:', '12')
  // Choosing a month again fills in the period again.
  await app.tap(/^是否按月/)
  await app.tap('是')
  await app.type('提前告警天数:', '2')
  await app.tap('确 定')
  await app.expectToast('提前告警天数不能小于3天')
  await app.type('提前告警天数:', '5')
  await app.tap(/^备注/)
  await app.type('备注：', '六人间')
  await app.tap('确定')
  await app.tap('确 定')
  await app.expectToast('添加模式成功')
  await app.expectPath('/fixedConsumption')
  await app.expectText('30天(按月)')
  expect(modes).toMatchObject([{ fixmname: '宿舍', fixmvalue: '120', monthly: 1, enabledays: 30, remarks: '六人间' }])

  await app.tap('[修改]')
  await app.tap(/^是否按月/)
  await app.tap('否')
  await app.tap('确 定')
  // The service then requires the length of the period.
  await app.expectToast('参数错误 ')
  await app.type('充值周期:', '7')
  await app.tap('确 定')
  await app.expectToast('修改模式成功')
  await app.expectText('7天')
  expect(modes).toMatchObject([{ fixmname: '宿舍', monthly: 0, enabledays: '7', warndays: '5' }])

  await app.tap('[删除]')
  await app.tap('确定')
  await app.expectToast('删除模式成功')
  await app.expectNoText('宿舍')
  expect(modes).toEqual([])
})

test('a mode that a meter uses cannot be deleted', async () => {
  const app = await openScreen('fixedConsumption')
  await app.expectText('包月用电')
  await app.tap('[删除]')
  await app.tap('确定')
  await app.expectToast('不支持 ')
  await app.expectText('包月用电')
})
