import { expect, test } from 'vitest'
import { openScreen } from '../../../../../tests/openScreen'

test('changes the password only if the current one is right', async () => {
  const app = await openScreen('passwordmodify')
  await app.expectText('新密码:')
  expect(document.activeElement).toHaveProperty('placeholder', '请输入密码')
  await app.type('密码:', 'wrong')
  await app.type('新密码:', 'demo1234')
  await app.type('确认密码:', 'demo12345')
  await app.tap('修 改')
  await app.expectToast('确认密码与新密码不同！')
  expect(app.sent('ModifyPassword')).toEqual([])

  await app.type('新密码:', ' new one')
  await app.type('确认密码:', ' new one')
  await app.tap('修 改')
  await app.expectToast('密码修改失败')

  await app.type('密码:', 'demo1234')
  await app.tap('修 改')
  await app.expectToast('密码修改成功')
  await app.tap('修 改')
  expect(app.sent('ModifyPassword')).toHaveLength(2)
  expect(app.world.accounts.find(({ accountid }) => accountid === 'landlord')!.password).toBe(' new one')
  await app.advanceTime(1000)
  await app.expectPath('/home')
})
