import { expect, test } from 'vitest'
import { go } from '@/app/router'
import type { ScreenName } from '@/app/routes'
import { openScreen, type TestApp } from './openScreen'

interface Case {
  screen: ScreenName
  params?: Record<string, unknown>
  fill: (app: TestApp) => Promise<unknown>
  button?: string
  call: string
  refusedText: string
  successText: string
}

test.each<Case>([
  {
    screen: 'add-room',
    async fill(app) {
      await app.expectText(/^阳光公寓/)
      await app.type('房间名称:', 'C栋101')
    },
    call: 'addPhysicsStruct',
    refusedText: '添加房间失败 ',
    successText: '添加房间成功',
  },
  {
    screen: 'add-rtu',
    async fill(app) {
      await app.expectText(/^阳光公寓/)
      await app.type('集中器地址:', '20240007771')
      await app.type('集中器名称:', 'C栋')
    },
    call: 'addRtu',
    refusedText: '添加集中器失败, NoAuth',
    successText: '添加集中器成功',
  },
  {
    screen: 'rtumanage',
    async fill(app) {
      await app.tap('[修改]')
      await app.type('名称:', 'A栋一楼')
    },
    button: '确定',
    call: 'updateRtu',
    refusedText: '更新集中器失败,  NoAuth',
    successText: '更新集中器成功 ',
  },
  {
    screen: 'add-apportion',
    params: { pointid: 1069, id: 1, idtype: 1 },
    async fill(app) {
      await app.tap('参与公摊:')
      await app.expectText(/^A栋201,/)
    },
    button: '设置公摊',
    call: 'setApportion',
    refusedText: '设置分摊失败 ',
    successText: '设置分摊成功',
  },
  {
    screen: 'passwordmodify',
    async fill(app) {
      await app.type('密码:', 'demo1234')
      await app.type('新密码:', 'new one')
      await app.type('确认密码:', 'new one')
    },
    button: '修 改',
    call: 'ModifyPassword',
    refusedText: '密码修改失败',
    successText: '密码修改成功',
  },
  {
    screen: 'resetPassword',
    params: { reqaccountid: 'tenant' },
    async fill(app) {
      await app.type('新密码:', 'new one')
      await app.type('确认密码:', 'new one')
    },
    button: '下一步',
    call: '/reset/service/acountreset/ResetPassword',
    refusedText: '重置密码失败',
    successText: '重置密码成功',
  },
  {
    screen: 'modifyprice',
    params: { priceid: 1026, pricename: '居民电价', pricevalue: 0.85 },
    fill: app => app.type('电价金额:', '0.9'),
    call: '/updatePrice',
    refusedText: '修改电价失败 无权限 ',
    successText: '修改电价成功',
  },
])(
  'shows the outcome after the user has left $screen, and opens no other page',
  async ({ screen, params, fill, button = '确 定', call, refusedText, successText }) => {
    const app = await openScreen(screen, params)
    for (const [reply, expectedToast] of [
      [{ success: 0, errmsg: 'NoAuth' }, refusedText],
      [{ success: 1 }, successText],
    ] as const) {
      await fill(app)
      app.stub(call, reply)
      const releaseReply = app.holdReplies(call)
      const requestCount = app.sent(call).length
      await app.tap(button)
      await expect.poll(() => app.sent(call)).toHaveLength(requestCount + 1)
      await go('noticelist')
      releaseReply()
      await app.expectToast(expectedToast)
      await app.advanceTime(1500)
      await app.expectPath('/noticelist')
      await go(screen, params)
    }
  },
)
