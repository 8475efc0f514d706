import { expect, test, vi } from 'vitest'
import { openScreen } from '../../../../tests/openScreen'

type App = Awaited<ReturnType<typeof openScreen>>

const ofTenant = { pointid: 1046 }
const paid = (app: App) => app.sent('HzPay')

/** From the meter to the form, with the tenant's first card: the last digits of its number decide what the bank does. */
async function chooseCard(ending: string) {
  const app = await openScreen('detail', ofTenant, {
    role: 22,
    world: ({ accounts }) => {
      const [card] = accounts.find(({ accountid }) => accountid === 'tenant')!.payCards
      card!.acccardno = `622202020000001${ending}`
    },
  })
  await app.tap('充 值')
  await app.sees('8.5元')
  await app.tap('100元')
  await app.tap('立即缴费')
  await app.tap('银行卡')
  await app.tap('立即缴费')
  await app.tap(`工商银行 (尾号${ending})`)
  await app.sees('108.50元')
  return app
}

async function typeCode(app: App) {
  const before = app.messages.length
  await app.tap('获取验证码')
  await vi.waitFor(() => expect(app.messages.length).toBeGreaterThan(before))
  await app.type('请输入验证码', app.messages.at(-1)!.match(/\d{6}/)![0])
}

test('a tenant pays for energy and shared costs with a stored card, and finds the token', async () => {
  const app = await chooseCard('1201')
  await app.sees('李*')
  await typeCode(app)
  await app.tap('提交')
  await app.says('充值成功!')
  await app.isAt('/iossearch')
  const order = app.world.orders.at(-1)!
  expect(order).toMatchObject({ status: 2, info: { money: 100, apmoney: 8.5 } })
  await app.sees(new RegExp(order.tasks[0]!.token!.slice(0, 4)))
  expect(paid(app)).toHaveLength(1)
})

test('a refusal says why, and the form stays to be put right', async () => {
  const app = await chooseCard('0001')
  await typeCode(app)
  await app.tap('提交')
  await app.says('余额不足')
  await app.isAt('/bankcardrecharge')
  await app.sees('6222************0001')
})

test.each([
  ['is still at it', '0002', '交易处理中，请等待成功通知或稍后发起查询'],
  ['never answers', '0003', '应答超时!'],
])('where the bank %s, the bills will tell; nothing is paid twice', async (_, ending, text) => {
  const app = await chooseCard(ending)
  await typeCode(app)
  const answer = app.hold('HzPay')
  await app.tap('提交')
  await vi.waitFor(() => expect(paid(app)).toHaveLength(1))
  // An impatient tenant.
  app.raise('androidback')
  await app.tap('提交')
  await app.pass(4000)
  await app.tap('提交')
  answer()
  await app.pass(12_000)
  await app.says(text)
  await app.isAt('/payment')
  expect(paid(app)).toHaveLength(1)
})
