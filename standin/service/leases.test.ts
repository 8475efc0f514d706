import { beforeEach, expect, test, vi } from 'vitest'
import { createService } from './index'
import { LeaseCode } from './leases'

let service: ReturnType<typeof createService>

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 4, 20, 15) })
  service = createService()
  return () => vi.useRealTimers()
})

function loginAs(accountid: string) {
  function post(path: string, record: object, headers = {}) {
    const request = { method: 'POST', path: `/home/service/razovazi/${path}`, headers, body: JSON.stringify(record) }
    return (service.answer(request) as { body: any } | undefined)?.body.data
  }
  const { HTTP_ACCESS_TOKEN } = post('AuthService/loginIn', { accountid, password: 'demo1234', jsCode: 9 })
  return (path: string, record: object = {}) => post(path, record, { HTTP_ACCESS_TOKEN })
}

const room = (name: string) => service.world.rooms.find(row => row.name === name)!

test('takes a room from renting out to check-out', () => {
  const [landlord, tenant] = [loginAs('landlord'), loginAs('tenant')]
  const { id, idtype } = room('A栋403')
  const detail = (call = tenant) => call('RentalAgreementService/queryRoomDetail', { roomId: id }).item
  const message = () => tenant('RentalAgreementService/queryUnconfirmedMessage').listitem[0]
  const answerLandlord = (status: 2 | 3) =>
    tenant('RentalAgreementService/confirmedMessage', { messageId: message().messageId, status }).success

  const terms = {
    startTime: '2026-05-20 08:00:00',
    agreementDisc: 'A栋403房租协议',
    objectId: id,
    rentMoney: '1500',
    prepaid: '2',
  }
  const rental = { type: 1, id, idtype, tenantaccountid: '13800000011', obj: terms, lease: '12' }
  const rentOut = (change = {}) => landlord('NewManageService/setRoomRentOut', { ...rental, ...change }).success
  expect(rentOut({ lease: '11' })).toBe(LeaseCode.TermsMismatch)
  expect(rentOut()).toBe(LeaseCode.Done)
  expect(rentOut()).toBe(LeaseCode.AlreadyRentedOut)
  expect(message()).toMatchObject({ type: 1, rentMoney: 1500, startTime: terms.startTime, dueTime: '2027-05-20 08:00:00' })
  expect(answerLandlord(3)).toBe(1)
  expect(detail(landlord)).toMatchObject({ roomStatus: 0 })
  expect(rentOut()).toBe(1)
  expect(answerLandlord(2)).toBe(1)
  expect(detail()).toMatchObject({ roomStatus: 2, rentMoney: 1500, totalAmountMoney: 3000, unPaidAmountMoney: 3000 })
  expect(tenant('RentalAgreementService/queryActiveAgreement', { roomId: id }).item).toMatchObject({ rentMoney: 3000 })
  expect(tenant('NewManageService/DeviceListTenant', { id }).listitem).toMatchObject([{ metername: 'A栋403' }])

  // The first payment covers half of the rent that is due, the second more than the rest.
  const { agreementId: agreementid } = detail()
  for (const amount of ['1500', '1600']) {
    const order = landlord('OrderService/CreateRentOrder', { roomid: id, amount, agreementid, vendingtype: 8 })
    expect(landlord('OrderService/CreateRoomOrder', { roomid: id, amount: 50 }).success).toBe(22)
    expect(landlord('OrderService/PayOrderFake', order).success).toBe(1)
  }
  expect(detail()).toMatchObject({ unPaidAmountMoney: 0, paidAmountMoney: 100, timeOfPayment: '2026-07-20 08:00:00' })
  expect(tenant('OrderService/RoomRentListTenant', { roomid: id, agreementid }).listitem).toMatchObject([
    { status: 12, paymoney: 1600 },
    { status: 12, paymoney: 1500 },
  ])
  expect(landlord('RentalAgreementService/deferredPayment', { roomId: id, delayDays: 5 }).success).toBe(1)
  expect(detail().timeOfPayment).toBe('2026-07-25 08:00:00')

  const next = { type: 2, obj: { ...terms, startTime: detail().dueTime }, lease: '6' }
  const renew = () => landlord('RentalAgreementService/forRenewalRentalAgreement', next).success
  expect(renew()).toBe(1)
  expect(renew()).toBe(LeaseCode.LeaseExists)
  expect(answerLandlord(2)).toBe(1)
  const states = () =>
    landlord('RentalAgreementService/queryRentalAgreementByRoom', { roomId: id }).listitem.map((row: any) => row.status)
  expect(states()).toEqual([2, 1, 5])

  const checkOut = () => landlord('NewManageService/stopRoomRent', { id, idtype }).success
  expect(checkOut()).toBe(1)
  expect(checkOut()).toBe(0)
  expect(answerLandlord(2)).toBe(1)
  expect(detail(landlord)).toMatchObject({ roomStatus: 0 })
  expect(detail()).toBeUndefined()
  expect(states()).toEqual([4, 4, 5])
  expect(landlord('RentalAgreementService/deferredPayment', { roomId: id, delayDays: 5 }).success).toBe(LeaseCode.Failed)
  expect(landlord('RentalAgreementService/forRenewalRentalAgreement', next).success).toBe(LeaseCode.NoTenant)
})

test.each([
  ['6222020200000011201', { success: 1 }, 100, 2],
  ['6222020200000000001', { errordetail: '余额不足' }, 0, 0],
  ['6222020200000000002', { errordetail: '交易处理中，请等待成功通知或稍后发起查询' }, 0, 1],
  ['6222020200000000003', undefined, 100, 2],
])('a payment for a room with card %s gets the reply %j', (cardnum, expectedReply, added, status) => {
  const tenant = loginAs('tenant')
  const { id } = room('A栋201')
  let smscode = ''
  service.world.onSms = (_, text) => (smscode = text)
  const balance = () => tenant('RentalAgreementService/queryRoomDetail', { roomId: id }).item.remainValue
  const before = balance()

  expect(tenant('TenantService/CreateRoomOrder', { roomid: id, amount: '9' }).success).toBe(55)
  const { orderid, paymoney } = tenant('TenantService/CreateRoomOrder', { roomid: id, amount: '100' })
  const { msgid } = tenant('TenantService/PayOrderBankSms', { orderid, paymoney, phonenum: '13800000011' })
  const reply = tenant('TenantService/PayOrderBank', { orderid, msgid, smscode, phonenum: '13800000011', cardnum })
  if (expectedReply) expect(reply).toMatchObject(expectedReply)
  else expect(reply).toBeUndefined()
  expect(balance()).toBeCloseTo(before + added)
  expect(service.world.roomPayments.at(-1)).toMatchObject({ status })

  // A pending payment succeeds, an unpaid order expires, and a new order is possible.
  vi.advanceTimersByTime(6 * 60_000)
  expect(balance()).toBeCloseTo(before + (status ? 100 : 0))
  expect(tenant('TenantService/CreateRoomOrder', { roomid: id, amount: 50 }).success).toBe(1)
})
