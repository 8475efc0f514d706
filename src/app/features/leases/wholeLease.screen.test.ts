import { expect, test } from 'vitest'
import { go } from '@/app/router'
import { setItem } from '@/app/storageHelper'
import { openScreen } from '../../../../tests/openScreen'

const room = { id: 999, idtype: 3, name: 'A栋404' }

test('a room is rented out, lived in, paid for and given back', async () => {
  const app = await openScreen('home', {}, { role: 21 })
  const openRoom = () => go('roominfo', room)
  async function actAs(accountid: 'landlord' | 'tenant') {
    app.world.tokens.set('test-token', accountid)
    await setItem('accountid', accountid)
    await setItem('menutype', accountid === 'landlord' ? '21' : '22')
    await openRoom()
  }
  async function manage(operation: string) {
    await app.tap('租房管理')
    await app.tap(operation)
  }
  async function fill(fields: Record<string, string>) {
    for (const [label, text] of Object.entries(fields)) await app.type(label, text)
    await app.tap('确 定')
  }
  async function payByCard() {
    await app.tap('立即缴费')
    await app.tap('工商银行 储蓄卡(1201)')
    await app.typeCode()
    await app.tap('确认充值')
    await app.tap('返回')
    await app.expectPath('/roominfo')
  }
  async function bookAsPaid() {
    await app.tap('虚拟充值')
    await app.tap('立即缴费')
    await app.expectToast('虚拟充值成功！')
  }

  // The landlord puts a meter into the empty room and offers it to a tenant.
  await openRoom()
  await app.tap('点击新增电表')
  await app.type('电表表号:', '37020009999')
  await app.type('电表名称:', 'A栋404')
  await app.tap(/^电价单价/)
  await app.tap('商铺电价：1.2')
  await app.tap('确 定')
  await app.expectText('037020009999')
  await manage('出租')
  await fill({ '号码：': '13800000011', '租金：': '1500', '租期：': '12', '预付：': '1' })
  await app.expectToast('房租出租成功！')
  await openRoom()
  await app.expectText('待确认')

  // The tenant accepts, and pays into the wallet and the first rent.
  await actAs('tenant')
  await app.expectText('租房')
  await app.tap('接受')
  await app.expectToast('协议接受成功！')
  await app.expectText('入住中')
  await app.expectText('1500元')
  await app.tap('水电费充值')
  await app.tap('100')
  await payByCard()
  await app.expectText('100元')
  await app.tap('房租缴纳')
  await app.type('本次缴纳房租：', '1500')
  await payByCard()
  await app.expectText(/^待缴费用： ?0元$/)

  // The landlord books what they got in cash.
  await actAs('landlord')
  await app.tap('水电费充值')
  await bookAsPaid()
  await app.expectText('150元')
  await openRoom()
  await app.tap('房租缴纳')
  await app.type('本次缴纳房租：', '400')
  await bookAsPaid()

  // Landlord and tenant see the same records.
  for (const reader of ['landlord', 'tenant'] as const) {
    await actAs(reader)
    await app.expectText('150元')
    await app.tap('水电费记录')
    await app.expectText(/^1\. 充值 \+50 余额：150元/)
    await app.expectText(/^2\. 充值 \+100 余额：100元/)
    await openRoom()
    await app.tap('交房租记录')
    await app.expectText(/^1\. [\d: -]+ 虚拟充值 订单金额：400元 支付金额：400元$/)
    await app.expectText(/^2\. [\d: -]+ 交易成功 订单金额：1500元 支付金额：1500元$/)
  }

  // The landlord defers the next rent and renews the lease.
  await actAs('landlord')
  const deferredDays = () => app.world.agreements.at(-1)!.deferred?.days
  await manage('延期')
  await fill({ 请输入延期天数: '5' })
  await app.expectToast('房租延期成功！')
  expect(deferredDays()).toBe(5)
  await openRoom()
  await manage('续租')
  await fill({ '租金：': '1600', '租期：': '6', '预付：': '1' })
  await app.expectToast('提示：成功！')
  await actAs('tenant')
  await app.expectText('续租')
  await app.tap('接受')
  await app.expectNoText('续租')
  await actAs('landlord')
  await manage('协议')
  await app.expectText('生效中')
  await app.expectText('未生效')

  // In the end the tenant moves out, and the room is free.
  await openRoom()
  await manage('退租')
  await app.expectText('合计：150元！')
  await app.tap('确定')
  await app.expectToast('房租退租请求成功！')
  await actAs('tenant')
  await app.tap('接受')
  await app.expectToast('退房成功！')
  await actAs('landlord')
  await app.expectText('未出租')
  await app.expectText('断电')
  await app.expectText('0元')
})
