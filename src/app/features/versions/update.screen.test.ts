import { expect, test } from 'vitest'
import { openScreen } from '../../../../tests/openScreen'

/** Opens the dashboard right after a login, with version 1 on the phone and a newer one published. */
async function open(version: { versioncode: number; updateforce?: number }) {
  const app = await openScreen(
    'home',
    {},
    {
      stored: { homeindex: '0', show: '0' },
      changeWorld: world => (world.versions = [version]),
    },
  )
  await app.expectText('已有更新版本，请立即更新！')
  return app
}

test('does not offer an update again that the user has refused', async () => {
  const app = await open({ versioncode: 2 })
  await app.tap('取消')
  await app.tap('个人中心')
  await app.tap('首 页')
  await app.expectText('用户数')
  await app.advanceTime(500)
  await app.expectNoText('已有更新版本，请立即更新！')
  expect(app.sent('APPVersion')).toHaveLength(1)
  expect(app.moduleCalls.map(({ name }) => name)).not.toContain('close.closeApp')
})

test('hands an accepted update to the phone', async () => {
  const version = { versioncode: 2, updateforce: 1 }
  const app = await open(version)
  await app.tap('确定')
  await expect.poll(() => app.moduleCalls.find(({ name }) => name === 'update.getAppVersion')?.args[0]).toEqual(version)
  expect(app.sent('APPVersion').at(-1)).toMatchObject({ currentversion: 2, updateforce: 1 })
})

test('closes the app if the user refuses a forced update', async () => {
  const app = await open({ versioncode: 2, updateforce: 1 })
  await app.tap('退出')
  expect(app.moduleCalls.map(({ name }) => name)).toContain('close.closeApp')
})
