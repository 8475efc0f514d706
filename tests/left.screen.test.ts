// Whoever has sent something hears how it went, wherever he is; only who is still there is led on.
import { expect, test } from 'vitest'
import { go } from '@/app/router'
import type { ScreenName } from '@/app/routes'
import { openScreen, type Opened } from './openScreen'

interface Case {
  screen: ScreenName
  params?: Record<string, unknown>
  fill: (app: Opened) => Promise<unknown>
  button?: string
  call: string
  refused: string
  done: string
}

test.each<Case>([
  {
    screen: 'add-room',
    async fill(app) {
      await app.sees(/^阳光公寓/)
      await app.type('房间名称:', 'C栋101')
    },
    call: 'addPhysicsStruct',
    refused: '添加房间失败 ',
    done: '添加房间成功',
  },
  {
    screen: 'add-rtu',
    async fill(app) {
      await app.sees(/^阳光公寓/)
      await app.type('集中器地址:', '20240007771')
      await app.type('集中器名称:', 'C栋')
    },
    call: 'addRtu',
    refused: '添加集中器失败, NoAuth',
    done: '添加集中器成功',
  },
  {
    screen: 'rtumanage',
    async fill(app) {
      await app.tap('[修改]')
      await app.type('名称:', 'A栋一楼')
    },
    button: '确定',
    call: 'updateRtu',
    refused: '更新集中器失败,  NoAuth',
    done: '更新集中器成功 ',
  },
  {
    screen: 'add-apportion',
    params: { pointid: 1069, id: 1, idtype: 1 },
    async fill(app) {
      await app.tap('参与公摊:')
      await app.sees(/^A栋201,/)
    },
    button: '设置公摊',
    call: 'setApportion',
    refused: '设置分摊失败 ',
    done: '设置分摊成功',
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
    refused: '密码修改失败',
    done: '密码修改成功',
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
    refused: '重置密码失败',
    done: '重置密码成功',
  },
  {
    screen: 'modifyprice',
    params: { priceid: 1026, pricename: '居民电价', pricevalue: 0.85 },
    fill: app => app.type('电价金额:', '0.9'),
    call: '/updatePrice',
    refused: '修改电价失败 无权限 ',
    done: '修改电价成功',
  },
])('who has left $screen', async ({ screen, params, fill, button = '确 定', call, refused, done }) => {
  const app = await openScreen(screen, params)
  for (const [reply, told] of [
    [{ success: 0, errmsg: 'NoAuth' }, refused],
    [{ success: 1 }, done],
  ] as const) {
    await fill(app)
    app.plan(call, reply)
    const answer = app.hold(call)
    const before = app.sent(call).length
    await app.tap(button)
    await expect.poll(() => app.sent(call)).toHaveLength(before + 1)
    await go('noticelist')
    answer()
    await app.says(told)
    await app.pass(1500)
    await app.isAt('/noticelist')
    await go(screen, params)
  }
})
