import { expect, test } from 'vitest'
import { openScreen } from '../../../../tests/openScreen'

test('shows the picked day and time, and starts the next field on the same day', async () => {
  const app = await openScreen('device')
  await app.expectText('此设备没有电表')
  expect(app.requests).toEqual([])
  await app.tap('定时方案')
  await app.tap('查看')
  await app.expectPath('/device-detail')

  const pick = async (field: string, ...choices: string[]) => {
    await app.tap(field)
    for (const choice of choices) await app.tap(choice)
  }
  await pick('请输入开始时间', '2028', '确定', '02', '确定')
  await app.expectText('2028-01-01 02:00')
  await pick('请输入结束时间', '取消', '03', '确定')
  await app.expectText('2028-01-01 03:00')

  await app.tap('定时模式')
  await app.type('用户名', 'landlord')
  await app.tap('确定')
  await app.expectNoText('权限验证')
  await app.tap('保存')
  await app.expectToast('定时方案暂不能保存')
  expect(app.requests).toEqual([])
})
