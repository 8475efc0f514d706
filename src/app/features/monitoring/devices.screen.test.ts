import { expect, test } from 'vitest'
import { openScreen, type TestApp } from '../../../../tests/openScreen'

test('leads from the top places to the data of a device', async () => {
  const app = await openScreen('serch-ch', { objid: 6, objtype: 98 })
  app.stub('getChildrenByObject', null)
  await app.tap('生产中心')
  await app.expectPath('/serch-th/61/98')
  await app.expectText('数据加载失败')
  app.unstub('getChildrenByObject')
  await app.tap('重新加载')
  await app.tap('贴片车间')
  await app.expectPath('/serch-device/611/98')
  await app.expectText(`查询结果：共${app.world.monitoring.devices.length}条`)
  expect(app.sent('queryDevs')).toEqual([{ objId: '611', objType: '98', treeType: 6 }])
  // Codes arrive as numbers or texts, and unknown ones are shown as they are.
  const shownStates = [...app.screenText().matchAll(/(?:设备状态|控制模式)：(.*)/g)].map(([, word]) => word)
  expect(shownStates.slice(0, 10)).toEqual(['正常', '自动模式', '告警', '手动模式', '故障', '未知', '离线', '未知', '7', '3'])
  await app.tap(/回流焊炉/)
  await app.expectPath('/homeone-detail/611/98')
  await expect.poll(() => app.stored.get('devSn')).toBe('0000000036')
})

const command = { objecttype: 10, afn: '1', isresive: 0, objectid: 35, content: { name: 'H210', data: '1,99,FFFF' } }

async function askToSwitch(app: TestApp, password = 'demo1234') {
  await app.tap(/^远程开关：/)
  await app.type('用户名', 'landlord')
  await app.type('密码', password)
  await app.tap('确定')
}

test.each([
  ['a wrong password sends no command', 'guess', {}, 0, '登录失败, 用户名或密码错误!, 您还有4次机会!'],
  [
    'a refused login sends no command, even if the reply holds a token',
    '',
    { loginIn: { success: 99, HTTP_ACCESS_TOKEN: 'x' } },
    0,
    '登录失败  用户名或密码错误!',
  ],
  ['no reply to the login sends no command', 'demo1234', { loginIn: null }, 0, '请求失败  请稍后再试'],
  ['the right password sends one command', 'demo1234', {}, 1, '指令已发送'],
  ['a refused command shows the reason', 'demo1234', { devSwitch: { success: 0, errmsg: 'NoAuth' } }, 1, '无权限 '],
  ['no reply does not count as a failure', 'demo1234', { devSwitch: null }, 1, '没有收到答复，操作可能已生效，请查看后再试'],
  ['an empty reply does not count as a success', 'demo1234', { devSwitch: {} }, 1, '没有收到答复，操作可能已生效，请查看后再试'],
])('remote switch: %s', async (_, password, replies, commandCount, expectedToast) => {
  const app = await openScreen('serch-device', { objid: 611, objtype: 98 })
  const before = [new Map(app.secrets), new Map(app.stored)]
  for (const [path, reply] of Object.entries(replies)) app.stub(path, reply)
  await askToSwitch(app, password)
  await app.expectToast(expectedToast)
  expect(app.sent('devSwitch')).toEqual(Array(commandCount).fill(expect.objectContaining(command)))
  expect([app.secrets, app.stored]).toEqual(before)
})

test('switches nothing if the user leaves before the login succeeds', async () => {
  const app = await openScreen('serch-th', { objid: 61, objtype: 98 })
  await app.tap('贴片车间')
  const releaseReplies = app.holdReplies('loginIn')
  await askToSwitch(app)
  await app.tap('返回')
  await app.expectText('组装车间')
  releaseReplies()
  await app.advanceTime(1000)
  expect(app.sent('devSwitch')).toEqual([])
})
