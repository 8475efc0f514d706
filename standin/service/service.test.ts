/*
 * Tests the whole service from the outside, by sending it requests as the app would and comparing
 * the replies with the state in its world. Every test gets a new service under a fake clock, so
 * nothing carries over and delays pass only when a test advances the time. Requests go through
 * post; loginAs logs an account in and returns a function that sends its token with each call.
 * Many tests first read a figure, then act, then read it again, so the order of their lines
 * matters.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { createService } from './index'
import { bankCard } from './orders'
import { SplitMethod } from './sharedCosts'
import { tokentypes } from './tokentypes'
import { OrderStatus } from './world'

/**
 * Covers the month of the fake clock. The huge page size puts a whole list on one page, so sums
 * over its rows are complete.
 */
const month = { starttime: '2026-05-01 00:00:00', endtime: '2026-05-31 23:59:59', pageSize: 9999 }

let service: ReturnType<typeof createService>

// The clock must be set before the service is created, so that sample data dated from the present
// falls around 20 May 2026, 15:00 (month 4 is May). Vitest runs the returned function after each
// test.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 4, 20, 15) })
  service = createService()
  return () => vi.useRealTimers()
})

/**
 * The body travels as JSON, so fields that are undefined vanish from the request. The result is
 * undefined when the service gives no answer.
 */
const post = (path: string, record: object = {}, headers = {}) =>
  service.answer({ method: 'POST', path, headers, body: JSON.stringify(record) }) as { body: any } | undefined

const login = (accountid: string, password = 'demo1234') =>
  post('/home/service/razovazi/AuthService/loginIn', { accountid, password, jsCode: 9 })!.body.data

/**
 * Each call logs in anew, so two accounts can be used side by side in one test. A missing answer
 * passes through as undefined, which the bank card test relies on.
 */
function loginAs(accountid: string) {
  const { HTTP_ACCESS_TOKEN } = login(accountid)
  return (path: string, record?: object) => post(`/home/service/razovazi/${path}`, record, { HTTP_ACCESS_TOKEN })?.body.data
}

/**
 * Returns the live record from the world, not a snapshot: later changes show up in it. Copy a
 * number out first when a test needs the value from before.
 */
const findMeterNamed = (name: string) => service.world.meters.find(({ metername }) => metername === name)!

test('locks an account after five wrong passwords, and sends no token with a refusal', () => {
  // toEqual rejects additional fields, so a token in the refusal would fail the test.
  for (const remainTime of [4, 3, 2, 1, 0]) expect(login('tenant', 'guess')).toEqual({ success: 99, remainTime })
  // Even the right password is refused once no tries remain.
  expect(login('tenant')).toEqual({ success: 99, remainTime: 0 })
  // An unknown account gets no count of remaining tries.
  expect(login('nobody')).toEqual({ success: 99 })
})

test('refuses calls after the log-out', () => {
  const call = loginAs('landlord')
  expect(call('AuthService/AccountInfo').value).toMatchObject({ accountid: 'landlord', phone: '13800000001' })
  call('AuthService/loginOut', { accountid: 'landlord', cid: '' })
  expect(call('AuthService/AccountInfo').success).toBe(0)
})

test('keeps all that a landlord has when the login name changes', () => {
  const call = loginAs('landlord')
  const lists = ['MeterList', 'PriceList', 'FixModeList'].map(name => `ManageService/${name}`)
  const newer = ['RoomList', 'RootAddressList', 'RtuList'].map(name => `NewManageService/${name}`)
  // Reads just the total of each list. The period matters to the list of receipts.
  const counts = () => [...lists, ...newer, 'TaskDataService/RecieveList'].map(path => call(path, month).TotalItemCount)
  const before = counts()
  // An empty list would stay equal after the change and prove nothing.
  expect(before).not.toContain(0)
  const { value } = call('AuthService/AccountInfo')
  // Sends the whole account back with a new name. The calls after it still use the old token, so
  // the session has to survive the change.
  expect(call('AuthService/ModifyAccount', { ...value, newaccountid: 'jianguo' }).success).toBe(1)
  expect(counts()).toEqual(before)
})

test('needs consent once for each role', () => {
  const call = loginAs('landlord')
  expect(call('ManageService/CountList', { systemid: 21 }).success).toBe(1)
  // Code 93 means that consent for this role is outstanding. The landlord role, 21, passed without
  // asking, while the tenant role, 22, needs its own consent.
  expect(call('TenantService/CountList', { systemid: 22 }).success).toBe(93)
  // Sending 0 leaves the consent open, and the reply's 1 says so. Sending 1 settles it, and the
  // reply turns to 0.
  expect(call('AuthService/ProtocolAgree', { systemid: '22', agree: 0 })).toMatchObject({ success: 1, agree: 1 })
  expect(call('AuthService/ProtocolAgree', { systemid: '22', agree: 1 })).toMatchObject({ success: 1, agree: 0 })
  expect(call('TenantService/CountList', { systemid: 22 })).toMatchObject({ success: 1, metercount: 1 })
})

test('gives tenants access to their own meters only', () => {
  const call = loginAs('tenant')
  const names = call('TenantService/MeterList', { pageNum: 1, pageSize: 10, sortType: 1 }).listitem.map(
    (row: any) => row.metername,
  )
  expect(names).toEqual(['A栋201', 'A栋201空调'])
  const { pointid } = findMeterNamed('A栋202')
  // One body serves all six calls, each taking the fields it needs. The path is passed to expect
  // as a message, to show which call failed.
  for (const path of ['MeterDetail', 'Recharge', 'setParameter', 'callInstant', 'PointEnergyList', 'queryRCRecordList'])
    expect(
      call(`TenantService/${path}`, { pointid, money: 10, tokentype: tokentypes.switchByTenant, value: 1 }),
      path,
    ).toMatchObject({
      errmsg: 'NoMeter',
    })
  // A list of tasks is filtered, not refused: the foreign meter just yields no rows.
  expect(call('TenantService/TaskList', { pointidlist: [pointid] }).TotalItemCount).toBe(0)
  // Calls meant for landlords refuse a tenant in two ways: the meter's details by role, and a
  // command even for the tenant's own meter, as if it did not exist.
  expect(call('ManageService/MeterDetail', { pointid }).errmsg).toBe('NoLandAuth')
  expect(
    call('TaskDataService/setParameter', {
      pointid: findMeterNamed('A栋201').pointid,
      tokentype: tokentypes.limitPower,
      value: 2000,
    }).errmsg,
  ).toBe('NoMeter')
})

test('finishes a command after some seconds, and refuses another one in the same minute', () => {
  const call = loginAs('landlord')
  const meter = findMeterNamed('A栋201')
  const command = { pointid: meter.pointid, tokentype: tokentypes.switchByLandlord, value: 0, systemid: 21 }
  const { id } = call('TaskDataService/setParameter', command)
  // Fetches the newest record again on each use, so it shows the state at that moment.
  const task = () => call('TaskDataService/TaskList', { pointidlist: [meter.pointid], sortType: 13 }).listitem[0]

  // Records show 0 for a closed relay, 1 for an open one.
  expect(task()).toMatchObject({ payrecordid: id, optstatus: 0, price: 1, token: expect.stringMatching(/^\d{20}$/) })
  // The clock has not moved since the first command, so the repeat falls within the same minute.
  expect(call('TaskDataService/setParameter', command).errmsg).toBe('FrequentOperation')
  // After 4 seconds the command is under way but the relay has not moved. After 9 seconds in all
  // it is done, and only then does the meter change.
  vi.advanceTimersByTime(4000)
  expect(task().optstatus).toBe(1)
  expect(meter.ctrlstatus).toBe(1)
  vi.advanceTimersByTime(5000)
  expect(task()).toMatchObject({ optstatus: 2, excret: 1 })
  expect(meter).toMatchObject({ ctrlstatus: 0, landrelay: 0 })

  // The landlord has just switched the relay off, and the tenant, whose meter this is, may not
  // switch it on again.
  const tenant = { ...command, tokentype: tokentypes.switchByTenant, value: 1, systemid: 22 }
  expect(loginAs('tenant')('TenantService/setParameter', tenant).errmsg).toBe('NoAuth')
})

test('keeps a command for an offline meter until its token is typed in', () => {
  const call = loginAs('landlord')
  const { pointid } = findMeterNamed('A栋304')
  const task = () => call('TaskDataService/TaskList', { pointidlist: [pointid] }).listitem[0]
  // The sample data must hold a waiting command for this meter, as the test sends none itself.
  const { payrecordid, tokentype, optstatus } = task()
  expect(optstatus).toBe(0)
  expect(call('TaskDataService/UpdateTokenStatus', { payrecordid, tokentype, pointid }).success).toBe(1)
  // The 2 in excret marks a token entered by hand; a command that the meter carried out over the
  // network ends with 1.
  expect(task()).toMatchObject({ optstatus: 2, excret: 2 })
})

test('shows a payment in the meter, the bills and all sums', () => {
  const [landlord, tenant] = [loginAs('landlord'), loginAs('tenant')]
  const meter = findMeterNamed('A栋201')
  const { pointid } = meter
  // Reads the unpaid shares again on each call, so the same function serves before and after the
  // payment.
  const fees = () => tenant('TenantService/MeterApportionList', { pointid, paystatus: 0 }).listitem
  const sums = () => [
    landlord('AnalyseDataService/LandlordIndexData', month).monthReceiveMoney,
    tenant('TenantService/MonthTotalPayMoney', month).totalamount,
  ]
  // Copies the balance as a number, because the meter record itself changes with the payment.
  const before = { balance: meter.enablevalue!, sums: sums(), bills: tenant('TenantService/PayList', month).TotalItemCount }

  // At a price of 0.85, 85 buys 100 kWh. The shares of 8.5 come on top, so the whole payment is
  // 93.5.
  const order = { pointid, money: 85, apmoney: 8.5, aplist: fees().map((fee: any) => fee.apportionid), rent: 0, othermoney: 0 }
  // The amount for shares has to agree with the shares listed, so 1 instead of 8.5 is refused and
  // leaves no open order behind.
  expect(tenant('TenantService/Recharge', { ...order, apmoney: 1 }).errmsg).toBe('ApportionParamError')
  const { outtradeno, value } = tenant('TenantService/Recharge', order)
  expect(value).toContain(`outtradeno=${outtradeno}`)
  // While the first order is unpaid, a second one for the meter is refused with code 23.
  expect(tenant('TenantService/Recharge', order).success).toBe(23)
  expect(tenant('TenantService/PayResult', { out_trade_no: outtradeno })).toMatchObject({ status: 0, listitem: [] })

  // The payment notice is sent twice on purpose. The balance must still rise by 100, not by 200.
  post(`/pay/${outtradeno}/paid`)
  post(`/pay/${outtradeno}/paid`)

  expect(meter.enablevalue).toBeCloseTo(before.balance + 100)
  // A share whose amount is not yet known stays open, even though its id was in the paid list.
  expect(fees()).toMatchObject([{ apvalue: null }])
  const [task] = tenant('TenantService/TaskList', { pointidlist: [pointid] }).listitem
  expect(task).toMatchObject({ tokentype: tokentypes.recharge, money: 85, kwh: 100 })
  expect(tenant('TenantService/PayResult', { out_trade_no: outtradeno })).toMatchObject({
    status: 2,
    listitem: [{ money: 85, kwh: 100, token: task.token }],
    meterinfo: { money: 85, apmoney: 8.5 },
  })
  // Both sides count the full 93.5, energy and shares together.
  expect(sums()).toEqual(before.sums.map(sum => expect.closeTo(sum + 93.5)))
  expect(tenant('TenantService/PayList', month).TotalItemCount).toBe(before.bills + 1)
  // The landlord sees one receipt for the whole payment, not one for each part.
  expect(landlord('TaskDataService/RecieveList', month).listitem[0]).toMatchObject({ money: 93.5, feetype: 9, transFee: 93.5 })
})

// The card number decides the outcome: paid, too little money, still pending, or paid with the
// reply lost. In the last case the caller gets undefined although the order is paid.
test.each([
  ['6222020200000011201', { success: 1 }, OrderStatus.Paid],
  ['6222020200000000001', { success: 0, errordetail: '余额不足' }, OrderStatus.Failed],
  ['6222020200000000002', { success: 0, errordetail: '交易处理中，请等待成功通知或稍后发起查询' }, OrderStatus.Pending],
  ['6222020200000000003', undefined, OrderStatus.Paid],
])('a recharge with card %s gets the reply %j', (cardnum, expectedReply, status) => {
  const tenant = loginAs('tenant')
  const { pointid } = findMeterNamed('A栋201')
  let smscode = ''
  // Catches the code as the service sends it. This must be set before SendSms.
  service.world.onSms = (_, text) => (smscode = text)
  // Leaves out shares without an amount, which cannot be paid yet.
  const [latest] = tenant('TenantService/MeterApportionList', { pointid, paystatus: 0 }).listitem.filter(
    (fee: any) => fee.apvalue,
  )
  // The code is requested for the total, 85 + 8.5 = 93.5, not for the energy alone.
  const { msgid } = tenant('TenantService/SendSms', { pointid, money: 93.5, phonenum: '13800000011' })
  // Card payments name the shares by their count and highest id, not by a list. The order below
  // must turn that back into the list of ids.
  const fees = { apmoney: 8.5, apcount: 1, maxapid: latest.apportionid }
  const payment = { pointid, money: '85', ...fees, msgid, smscode, phonenum: '13800000011', realname: '李娜', cardnum }
  const orders = () => service.world.orders.filter(order => order.account === 'tenant' && order.ordertype === bankCard)
  const before = orders().length

  expect(tenant('TenantService/HzPay', { ...payment, smscode: '000000' }).errordetail).toBe('短信验证码错误或已失效')
  // With 90 the total is 98.5, which does not match the 93.5 the code was sent for, so the right
  // code is refused too.
  expect(tenant('TenantService/HzPay', { ...payment, money: 90 }).errordetail).toBe('短信验证码错误或已失效')
  // Neither refused attempt may leave an order behind.
  expect(orders()).toHaveLength(before)
  const reply = tenant('TenantService/HzPay', payment)
  if (expectedReply) expect(reply).toMatchObject(expectedReply)
  else expect(reply).toBeUndefined()
  // Exactly one order is added, also when the payment fails or its reply is lost.
  expect(orders().slice(before)).toMatchObject([{ status, info: { money: 85, apmoney: 8.5, aplist: [latest.apportionid] } }])
  // An SMS code is valid once.
  expect(tenant('TenantService/HzPay', payment).success).toBe(0)

  // A pending payment succeeds later.
  vi.advanceTimersByTime(11_000)
  const [bill] = tenant('AuthService/HzPayList', month).listitem
  // Card bills count in cents, so 93.5 becomes 9350. A failed payment stays in the list as failed.
  expect(bill).toMatchObject({ txnamt: 9350, status: status === OrderStatus.Pending ? OrderStatus.Paid : status })
})

test.each([
  ['equally', SplitMethod.Equally],
  ['by consumption', SplitMethod.ByConsumption],
])('splits a shared cost %s and to the cent, and keeps the fees until the landlord clears them', (_, aptype) => {
  const [landlord, tenant] = [loginAs('landlord'), loginAs('tenant')]
  const [shared, ...members] = ['B栋楼道灯', 'A栋201', 'A栋202', 'A栋203'].map(name => findMeterNamed(name).pointid)
  const split = { apid: shared, aptype, aptimenum: 5, pointidlist: members.map(String) }
  expect(landlord('ManageService/updateApportion', { ...split, pointidlist: [] }).errmsg).toBe('ParamError')
  // A shared meter cannot be one of those that pay for it.
  expect(landlord('ManageService/updateApportion', { ...split, pointidlist: [shared] }).errmsg).toBe('ApportionOperateNotSupport')
  // Saving twice must charge only once.
  const replies = [split, split].map(record => landlord('ManageService/updateApportion', record))
  expect(replies).toEqual([{ success: 1 }, { success: 1 }])

  // One page of three holds the newest share of each of the three members.
  const charged = () =>
    landlord('ManageService/ApportionHistory', { apid: shared, paystatus: 0, pageNum: 1, pageSize: 3 }).listitem
  const shares = charged().map((fee: any) => fee.apvalue)
  // Rounding may not lose or add a cent: 10.00 among three has to become something like 3.33, 3.33
  // and 3.34.
  expect(shares.reduce((sum: number, share: number) => sum + share)).toBeCloseTo(charged()[0].totoalmoney, 5)
  // Equal shares differ by a cent at most: the cost may not divide evenly.
  const areEqual = Math.max(...shares) - Math.min(...shares) < 0.011
  // The limit is a cent plus some room for floating-point error. The split by consumption must
  // fail this check, or both kinds could be computed alike.
  expect(areEqual).toBe(aptype === SplitMethod.Equally)

  const owed = () => tenant('TenantService/MeterApportionList', { pointid: members[0], paystatus: 0 }).listitem
  // Landlord and tenant must see the same record for the tenant's meter.
  expect(owed()[0]).toEqual(charged()[0])
  // The tenant may ask for the history of the shared meter, but gets just the share of their own
  // meter.
  expect(tenant('ManageService/ApportionHistory', { apid: shared, paystatus: 0 }).listitem).toEqual([owed()[0]])
  // Without a meter the call must be refused, not clear the fees of all meters.
  expect(landlord('ManageService/clearApportionFee', { pointid: null, devicetype: 0 }).errmsg).toBe('NoMeter')
  expect(landlord('ManageService/clearApportionFee', { pointid: members[0], devicetype: 0 }).success).toBe(1)
  expect(owed()).toEqual([])
  expect(charged()).toHaveLength(3)
})

test('lists a new meter, changes it and deletes it', () => {
  const call = loginAs('landlord')
  // Searches by the new meter's number, so the result holds that meter or nothing.
  const listed = () => call('ManageService/MeterList', { searchType: 0, searchValue: '40099999999', pageSize: 10 }).listitem
  const [{ priceid }] = call('ManageService/PriceEasyList', {}).listitem
  // The tenant is given by phone number. It belongs to an existing account, which is why that
  // account can open the meter below.
  const form = { meterno: '40099999999', metername: 'C栋101', priceid, username: '13800000011', warnkwh: 50, isapportion: false }
  expect(call('ManageService/addMeter', { ...form, meterno: findMeterNamed('A栋201').meterno }).errmsg).toBe('MeterExist')
  expect(call('ManageService/addMeter', { ...form, priceid: 0 }).errmsg).toBe('NoPrice')
  expect(call('ManageService/addMeter', form).token).toMatch(/^\d{20}$/)
  const [{ pointid }] = listed()
  // Sends just the name. The warning level and the price, left out here, must keep their values.
  expect(call('ManageService/updateMeter', { pointid, metername: 'C栋102' }).success).toBe(1)
  expect(loginAs('tenant')('TenantService/MeterDetail', { pointid }).value).toMatchObject({
    metername: 'C栋102',
    warnkwh: 50,
    priceid,
  })
  call('ManageService/delMeter', { pointid })
  expect(listed()).toEqual([])
})

// Neither name has an account yet. Adding the meter must create one that accepts the default
// password of login.
test.each(['13700000001', '852_61234567'])('lets the tenant of a new meter log in as %s and use it', username => {
  const call = loginAs('landlord')
  const { priceid } = findMeterNamed('A栋201')
  const meter = { meterno: '40020099001', metername: '一楼', priceid, username }
  expect(call('ManageService/addMeter', meter).success).toBe(1)
  const names = loginAs(username)('TenantService/MeterList', { pageNum: 1, pageSize: 10 }).listitem.map(
    (row: any) => row.metername,
  )
  expect(names).toEqual(['一楼'])
  const accounts = service.world.accounts.length
  // A second meter for the same tenant must reuse the account, so the number of accounts stays as
  // it was.
  expect(call('ManageService/addMeter', { ...meter, meterno: '40020099002' }).success).toBe(1)
  expect(service.world.accounts).toHaveLength(accounts)
})

test('gives readings of a water meter that agree with its recharges, and refuses water calls for other meters', () => {
  const call = loginAs('landlord')
  const { pointid } = findMeterNamed('A栋203水表')
  const period = { datatype: 2, starttime: '2026-05-01 00:00:00', endtime: '2026-05-31 23:59:59', pageSize: 31, pageNum: 1 }
  const days = call('AnalyseDataService/WaterMeterDataList', { ...period, pointid }).listitem
  // The clock stands at 20 May, so there are 20 daily rows, newest first, and none for days to
  // come.
  expect(days).toHaveLength(20)
  expect([days[0].datatime, days.at(-1).datatime]).toEqual(['2026-05-20 00:00:00', '2026-05-01 00:00:00'])
  const [{ requestedAt, kwh }] = call('TaskDataService/TaskList', { pointidlist: [pointid] }).listitem
  // The recharge must fall after the first row, or the sum below would not include it.
  expect(requestedAt).toBeGreaterThan(new Date(2026, 4, 1).getTime())
  const used = days[0].totalvalue - days.at(-1).totalvalue
  // With 10 left on the 1st, 6 used and 8 recharged, the 20th has to show 12.
  expect(days[0].minflow).toBeCloseTo(days.at(-1).minflow - used + kwh)

  // An electricity meter of the same landlord: it exists and is theirs, but the water calls must
  // not find it.
  const other = findMeterNamed('A栋201').pointid
  for (const path of ['WaterMeterDetail', 'updateWaterMeter', 'delWaterMeter'])
    expect(call(`ManageService/${path}`, { pointid: other }).errmsg, path).toBe('NoMeter')
})

test('splits a large recharge into several tokens, which add up', () => {
  const call = loginAs('landlord')
  // Destructuring copies the balance before the recharge changes it.
  const { pointid, enablevalue } = findMeterNamed('A栋202')
  // With fakepay the landlord recharges without a payment step, so the tokens can be read at once.
  // At 0.85 the 5000 buys 5882.35 kWh.
  const { success, outtradeno } = call('TaskDataService/Recharge', { pointid, money: '5000', fakepay: 1 })
  expect(success).toBe(1001)
  const { listitem } = call('TaskDataService/PayResult', { out_trade_no: outtradeno })
  expect(listitem).toHaveLength(3)
  const sum = (field: string) => listitem.reduce((total: number, row: any) => total + row[field], 0)
  expect(sum('money')).toBeCloseTo(5000)
  expect(sum('kwh')).toBeCloseTo(5882.35)
  expect(findMeterNamed('A栋202').enablevalue).toBeCloseTo(enablevalue! + 5882.35)
})

// The cases are a refused account, an amount below the landlord's minimum, an empty amount, a
// third decimal, and a landlord's option used by a tenant.
test.each([
  ['guest', '5栋1203', { money: 50 }, { success: 22 }],
  ['tenant', 'A栋201', { money: 5 }, { errmsg: 'OutOfRangeByLand' }],
  ['tenant', 'A栋201', { money: '' }, { errmsg: 'ParamOutOfRange' }],
  ['tenant', 'A栋201', { money: '12.345' }, { errmsg: 'ParamOutOfRange' }],
  ['tenant', 'A栋201', { money: 50, fakepay: 1 }, { errmsg: 'NotSupport' }],
])('refuses account %s a recharge of meter %s with %j: %j', (account, name, request, reply) => {
  const orders = service.world.orders.length
  expect(loginAs(account)('TenantService/Recharge', { pointid: findMeterNamed(name).pointid, ...request })).toMatchObject(reply)
  // A refusal must come before an order is stored.
  expect(service.world.orders).toHaveLength(orders)
})

test('shows the same figures on the dashboard as in the lists behind it', () => {
  const call = loginAs('landlord')
  // Returns a matcher, not a number, so that toEqual accepts small floating-point differences.
  const sum = (rows: any[], value: (row: any) => number) => expect.closeTo(rows.reduce((total, row) => total + value(row), 0))
  const index = call('AnalyseDataService/LandlordIndexData', { ...month, datatype: 2 })
  // Makes sure that the month has card payments; otherwise the card half of the sum would go
  // untested. Times are strings with the largest unit first, so comparing them as text follows
  // time.
  const byCard = service.world.orders.filter(({ ordertype, landlord, createtime }) => {
    return ordertype === bankCard && landlord === 'landlord' && createtime >= month.starttime
  })
  expect(byCard.length).toBeGreaterThan(0)
  const bills = [...call('TaskDataService/RecieveList', month).listitem, ...call('AuthService/HzRecieveList', month).listitem]
  // Ordinary receipts hold transFee in whole currency units. Card receipts are in cents and count
  // less their fee: 9350 with a fee of 50 adds 93.
  expect(index.monthReceiveMoney).toEqual(sum(bills, row => row.transFee ?? (row.txnamt - row.txnfee) / 100))
  const energy = call('AnalyseDataService/PointEnergyStatistics', { ...month, datatype: 2, sortType: 12 }).listitem
  expect(index.monthUseEnergy).toEqual(sum(energy, row => row.importenergy))

  const counts = call('ManageService/CountList', { systemid: 21 })
  // Uses a small page, since the total does not depend on the page size.
  const total = (path: string) => call(path, { pageNum: 1, pageSize: 10 }).TotalItemCount
  expect(counts).toMatchObject({
    metercount: total('ManageService/MeterList'),
    watercount: total('ManageService/WaterMeterList'),
    tenantcount: total('ManageService/TenantList'),
  })
})

test('resets a forgotten password only with the code from the SMS', () => {
  let code = ''
  service.world.onSms = (_, text) => (code = text)
  // The record is spread last, so a step can replace the account name or, with undefined, leave it
  // out.
  const step = (name: string, record: object) =>
    post(`/reset/service/acountreset/${name}`, { reqaccountid: 'tenant', ...record })!.body.data
  expect(step('SendSms', { reqaccountid: undefined }).success).toBe(0)
  const { requestid } = step('AvailableMethod', {})
  expect(step('SendSms', { requestid, phonenum: '13800000011' })).toEqual({ success: 1 })
  expect(step('VerifySmsCode', { requestid, smscode: 'wrong' }).success).toBe(0)
  // Having asked for an SMS is not enough: without the requestcode from a correct answer the
  // password stays.
  expect(step('ResetPassword', { requestid, password: 'stolen' }).success).toBe(0)
  const { requestcode } = step('VerifySmsCode', { requestid, smscode: code })
  // A requestcode counts for the account it was issued to, not for another one.
  expect(step('ResetPassword', { reqaccountid: 'landlord', requestid, requestcode, password: 'stolen' }).success).toBe(0)
  expect(step('ResetPassword', { requestid, requestcode, password: 'fresh' }).success).toBe(1)
  expect(login('tenant', 'fresh').success).toBe(1)
})

test('answers an unknown path with code 404, and names the missing call on the console', () => {
  const warned = vi.spyOn(console, 'warn').mockReturnValue()
  // Restores the console even when an expectation fails, so the spy cannot reach into other tests.
  onTestFinished(() => warned.mockRestore())
  expect(post('/elsewhere')).toMatchObject({ status: 404 })
  // Plain objects inherit constructor and toString, so looking calls up by name alone would find
  // functions there. They must count as unknown.
  for (const path of ['/home/', '/home/service/razovazi/AuthService/constructor', '/abroad/service/razovazi/toString/x'])
    expect(post(path)!.body.code, path).toBe(404)
  // Just the last two paths have the form of a service call, so two warnings are expected, each
  // ending with the call's name.
  expect(warned.mock.calls.flat().map(text => text.split(' ').at(-1))).toEqual(['AuthService/constructor', 'toString/x'])
})

// Two periods at 260 make 520. A count of zero, a fraction or a missing plan leaves the expiry
// date and the orders as they were.
test.each([
  [{ fixmcount: '2' }, '2026-08-02 00:00:00', 520],
  [{ fixmcount: '0' }, '2026-06-01 00:00:00', undefined],
  [{ fixmcount: 1.5 }, '2026-06-01 00:00:00', undefined],
  [{ fixmcount: 1, fixmid: '' }, '2026-06-01 00:00:00', undefined],
])('after a request for periods with %j, the fixed mode lasts until %s', (request, expiry, money) => {
  const meter = findMeterNamed('B栋302')
  const orders = service.world.orders.length
  const { fixmid, pointid } = meter
  // The service must not take the price or the days from the request.
  const sent = { pointid, fixmid, totalmoney: 0, totaldays: 9999, vendingtype: 9, ...request }
  expect(loginAs('landlord')('OrderService/FixModeRecharge', sent).success).toBe(money ? 1 : 0)
  expect(meter.fixexpiretime).toBe(expiry)
  // Reads the place where a new order would be added. After a refusal it is empty, which gives the
  // expected undefined.
  expect(service.world.orders[orders]?.info.money).toBe(money)
})

test('applies the smallest recharge to tenants, but not to their landlord', () => {
  const landlord = loginAs('landlord')
  const { pointid } = findMeterNamed('A栋201')
  expect(landlord('NewManageService/SetMinPay', { minpayvalue: '50' })).toMatchObject({ success: 1, returncode: 1 })
  const recharge = (money: number) => loginAs('tenant')('TenantService/Recharge', { pointid, money })
  // The limit itself is allowed: 49.99 is refused and 50 passes.
  expect(recharge(49.99).errmsg).toBe('OutOfRangeByLand')
  expect(recharge(50).success).toBe(1)
  // The landlord may still recharge 20, well below the limit just set.
  expect(landlord('TaskDataService/Recharge', { pointid, money: 20 }).success).toBe(1)
})
