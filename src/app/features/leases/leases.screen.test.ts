import { expect, test } from 'vitest'
import { unanswered } from '@/app/errmsg'
import { go } from '@/app/router'
import { formatDate } from '@/app/util/dates'
import { openScreen } from '../../../../tests/openScreen'

const roomInfo = { roomDisc: 'A栋201' }

test('a landlord rents a room out with one order, however often he taps', async () => {
  const app = await openScreen('roomrent', { roomInfo, roomId: 201, roomType: 3 })
  await app.type('号码：', '13800138000')
  await app.type('租金：', '1500')
  await app.tap('禁用房租')
  await app.misses('起租：')
  await app.tap('启用房租')
  await app.type('租期：', '12')
  await app.type('预付：', '3')

  app.plan('setRoomRentOut', { success: 1 })
  const answer = app.hold('setRoomRentOut')
  await app.tap('确 定')
  await app.tap('确 定')
  // Who leaves now would find the room as it was.
  app.raise('androidback')
  answer()
  await app.says('房租出租成功！')
  await app.tap('确 定')
  await app.isAt('/roomrent')
  const terms = { agreementDisc: 'A栋201房租协议', objectId: 201, objectType: 3, rentMoney: '1500', prepaid: '3' }
  expect(app.sent('setRoomRentOut')).toEqual([
    {
      type: 1,
      id: 201,
      idtype: 3,
      tenantaccountid: '13800138000',
      obj: { ...terms, startTime: `${formatDate(new Date(), 'yyyy-MM-dd')} 08:00:00` },
      lease: '12',
    },
  ])
})

test('a renewal begins where the agreement ends, or on another day that the landlord chooses', async () => {
  const app = await openScreen('roomrelet', { roomId: 201 })
  app.plan('queryActiveAgreement', null)
  await app.says('房间协议信息查询失败！')
  app.plan('queryActiveAgreement', { success: 1, item: { agreementDisc: '201', dueTime: '2027-06-30 23:59:59' } })
  // Whoever tries asks for it again.
  await app.tap('确 定')
  await app.says('房租协议查询失败，无法续租！')
  await app.sees('2027-06-30')

  await app.type('租金：', '1600')
  await app.type('租期：', '6')
  await app.type('预付：', '4')
  app.plan('forRenewalRentalAgreement', { success: 53 })
  await app.tap('确 定')
  await app.says('提示：参数错误（预付超过租期或者租期不是预付的整数倍）！')
  await app.tap('时间：')
  await app.tap('29')
  await app.tap('确定')
  app.plan('forRenewalRentalAgreement', { success: 7 })
  await app.tap('确 定')
  await app.says('提示：提示码错误！')
  const renewal = { agreementDisc: '201', objectId: 201, rentMoney: '1600', prepaid: '4' }
  expect(app.sent('forRenewalRentalAgreement')).toEqual([
    { type: 2, obj: { ...renewal, startTime: '2027-06-30 23:59:59' }, lease: '6' },
    { type: 2, obj: { ...renewal, startTime: '2027-06-29 08:00:00' }, lease: '6' },
  ])
})

test.each([
  ['roomdelay', '确 定'],
  ['rentdelay', '确定'],
] as const)('rent is deferred once, also when the answer is lost (%s)', async (screen, button) => {
  const app = await openScreen(screen, { roomId: 201, agreementId: 5 })
  await app.type('请输入延期天数', '15')
  await app.tap(button)
  await app.says('延期天数不能超过14天！')
  await app.type('请输入延期天数', '7')
  app.plan('deferredPayment', null)
  app.plan('queryRoomDetail', null)
  await app.tap(button)
  await app.says(unanswered)
  // Nobody knows yet whether it has worked.
  await app.sees('重新加载')
  await app.tap(button)
  expect(app.sent('deferredPayment')).toEqual([{ roomId: 201, delayDays: 7 }])

  app.plan('queryRoomDetail', { success: 1, item: { roomStatus: 2, timeOfPayment: '2027-02-08 00:00:00' } })
  await app.tap('重新加载')
  await app.sees('2027-02-08 00:00:00')
  app.plan('deferredPayment', { success: 102 })
  await app.tap(button)
  await app.says('房租延期后超过租期')
  await app.misses('2027-02-08 00:00:00')
})

test('without a room there is nothing to defer', async () => {
  const app = await openScreen('rentdelay')
  await app.type('请输入延期天数', '7')
  await app.tap('确定')
  expect([app.toasts, app.sent('deferredPayment')]).toEqual([[], []])
})

const agreement = (number: number) => ({ agreementDisc: `协议${number}`, status: 4, startTime: '2026-01-01 00:00:00' })
const rows = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, at) => agreement(from + at))

test('a landlord reads the agreements of a room page by page; one that did not come is asked for again', async () => {
  const app = await openScreen('renewal')
  const path = 'queryRentalAgreementByRoom'
  app.plan(path, { success: 1, listitem: rows(1, 10) })
  await go('roomprotocol', { roomId: 201, accountType: '21' })
  await app.sees(/^10\. 协议10/)
  await app.says('数据加载成功！')
  app.plan(path, { success: 0 })
  await app.more()
  await app.says('数据加载失败！')
  app.plan(path, { success: 1, listitem: [{ status: 9 }] })
  await app.pull()
  await app.says('刷新成功！')
  await app.sees('未知')
  expect(app.sent(path).map(({ pageNum }) => pageNum)).toEqual([1, 2, 1])
  expect(app.screen()).toContain('下一次缴费日期：\n-')
})

test('a tenant sees the agreement in force', async () => {
  const app = await openScreen('renewal', {}, { role: 22 })
  app.plan('queryActiveAgreement', { success: 1, item: { ...agreement(1), status: 1 } })
  await go('roomprotocol', { roomId: 201, accountType: '22' })
  await app.sees('1. 协议1')
  await app.sees('生效中')
  await app.pull()
  await app.says('刷新成功！')
  expect(app.sent('queryActiveAgreement')).toEqual([
    { roomId: 201, accountType: '22' },
    { roomId: 201, accountType: '22' },
  ])
})

test.each([
  ['rentprotocol', '10、3010房间房租协议 [租金600元]'],
  ['rentprotocolhistory', '10、3010房间房租协议 [租金600元]'],
  ['rentpayrecord', '关联表号: 430000000010'],
  ['rentroomrecord', '关联表号: 430000000010'],
] as const)('%s has a sample for each meter, and leads to the meter', async (screen, text) => {
  const app = await openScreen(screen, {}, { locale: 'en-US' })
  await app.sees(text)
  await app.tap(/^2、302房间/)
  await app.isAt(`/detail${app.world.meters[1]!.pointid}`)
})
