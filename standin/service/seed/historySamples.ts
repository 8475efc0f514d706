/*
 * Gives the seeded meters a past: shared costs, recharges, unpaid orders, commands and messages.
 * Most of it goes through the service's own functions, such as `createOrder`, `pay` and `addTask`,
 * with a date in the past; relay records and messages are pushed directly. Accounts and meters
 * must exist already, as they are looked up by id or name. Shared costs have to come before the
 * recharges, one of which pays a fee.
 */
import type { TokenKind } from '@/app/records/tokenKinds'
import { alipay, bankCard, createOrder, pay } from '../orders'
import { isApportionMeter, isTenantOf } from '../scope'
import { addFees, shareCost, SplitMethod } from '../sharedCosts'
import { addTask, finishTask } from '../tasks'
import { tokentypes } from '../tokentypes'
import { DeviceType, newId, formatTime, OrderStatus, type Meter, type World } from '../world'
import { ago, days, hours, dateInMonth } from './dates'
import { findMeterNamed } from './meterSamples'

/** What each member pays; null if it isn't known yet. */
type MonthlyShare = [monthsAgo: number, yuan: number | null]

export function addSharedCosts(world: World) {
  // Meters that measure a shared cost are left out, so that none becomes a member of its own or
  // another share.
  const findMembers = (roomNames: RegExp) =>
    world.meters.filter(meter => roomNames.test(meter.metername) && !isApportionMeter(meter))
  // The anchors keep out names with a suffix, so A栋201 is a member but A栋201空调 and A栋201水表 aren't.
  // The empty A栋403 is one, too.
  const buildingA = findMembers(/^A栋[234]0\d$/)
  shareAmong(world, 'A栋公共照明', buildingA, [[2, 12.36], [1, 8.5], [0, null]]) // prettier-ignore
  // The cost of this meter hasn't been shared yet.
  shareAmong(world, 'A栋公共水表', buildingA, [])
  // Very small shares aren't paid along with a recharge (`shouldPaySharedCosts`).
  shareAmong(world, 'B栋楼道灯', findMembers(/^B栋10[12]$/), [[1, 0.05]])
}

/**
 * Registers the members first, then adds one round of fees for each month, with the same amount
 * for each member. With no `shares`, only the membership is set up.
 */
export function shareAmong(world: World, apportionMeterName: string, members: Meter[], shares: MonthlyShare[]) {
  const apportionMeter = findMeterNamed(world, apportionMeterName)
  const memberIds = members.map(({ pointid }) => pointid)
  const firstOfMonth = 1
  shareCost(apportionMeter, memberIds, SplitMethod.Equally, firstOfMonth)
  for (const [monthsAgo, yuan] of shares)
    addFees(world, apportionMeter, members, Array(members.length).fill(yuan), dateInMonth(monthsAgo, 0))
}

/** Adds a monthly recharge by each tenant for half a year. The one of last month also pays the first shared cost. */
export function addPayments(world: World, meters: Meter[]) {
  const amounts = [80, 100, 50, 200, 150]
  for (const meter of meters) {
    const tenant = world.accounts.find(account => isTenantOf(account, meter))
    if (!tenant) continue
    // Kept from before the loop, because it is written back after it, whatever the recharges did
    // to the meter.
    const { pointid, enablevalue } = meter
    const payee = world.accounts.find(({ accountid }) => accountid === meter.landlord)!
    const canPayByAlipay = payee.alipay.hasbind && tenant.payright % 2 === 1
    // Alipay needs a payee who has bound it and a tenant with an odd `payright`. Even then a third
    // of the ids pay by card: 1046 % 3 is 2, so A栋201 does.
    const ordertype = canPayByAlipay && pointid % 3 !== 2 ? alipay : bankCard
    // Matches the time as text, so it finds only a fee dated at the very start of that month, as
    // `shareAmong` does with part 0. Meters without one get undefined.
    const firstFee = world.fees.find(fee => fee.pointid === pointid && fee.createtime === formatTime(dateInMonth(2, 0)))
    for (let monthsAgo = 5; monthsAgo >= 0; monthsAgo--) {
      // Spreads the payments over the month.
      const paidAt = dateInMonth(monthsAgo, ((pointid * 37 + monthsAgo * 11 + 13) % 89) / 89)
      // The amount depends on the meter and the month: for meter 1046 this month, (1046 + 0) % 5
      // is 1, which gives 100.
      const money = meter.devicetype === DeviceType.Water ? 30 : amounts[(pointid + monthsAgo) % amounts.length]!
      // Spreading false or undefined adds nothing, so other months and meters without a fee get a
      // plain recharge.
      const feeAmounts = monthsAgo === 1 && firstFee && { apmoney: firstFee.apvalue!, aplist: [firstFee.apportionid] }
      const order = createOrder(world, tenant, meter, ordertype, { money, ...feeAmounts }, paidAt)
      pay(world, order, paidAt)
      // Ends the tasks 90 seconds after the payment. Without this, old recharges would keep open
      // tasks.
      for (const task of order.tasks) finishTask(task, meter, 1, new Date(paidAt.getTime() + 90_000))
    }
    // The energy of these recharges has been used since.
    meter.enablevalue = enablevalue
  }
}

/** Adds orders that were never paid: two that have failed, and a pending one. */
export function addOpenOrders(world: World) {
  const tenant = world.accounts.find(({ accountid }) => accountid === 'tenant')!
  const meter = findMeterNamed(world, 'A栋201')
  // None of these goes through `pay`. The status is overwritten on the order that `createOrder`
  // returns; the second order keeps the one it was created with.
  createOrder(world, tenant, meter, alipay, { money: 500 }, dateInMonth(1, 0.4)).status = OrderStatus.Failed
  createOrder(world, tenant, meter, alipay, { money: 50 }, dateInMonth(1, 0.6))
  createOrder(world, tenant, meter, bankCard, { money: 500 }, dateInMonth(1, 0.39)).status = OrderStatus.Failed
}

export function addCommands(world: World) {
  // `fields` is spread last, and in the calls below a later key replaces one from `done`, as
  // `excret: 0` does for a command that failed.
  const addCommand = (meterName: string, age: number, kind: TokenKind, fields: object) =>
    addTask(world, findMeterNamed(world, meterName), { tokentype: tokentypes[kind], ...fields }, ago(age))
  const done = { optstatus: 2, excret: 1, notes: 'Success' }
  /** Users can also type in the token of such a task. */
  const delayed = { optstatus: 9, excret: 9 }
  // For the switch commands, `price` carries the position: 0 is on and 1 is off.
  const [supplyOn, supplyOff] = [{ price: 0 }, { price: 1 }]
  addCommand('A栋201', 190 * days, 'register', done)
  addCommand('A栋201', 80 * days, 'limitPower', { ...done, price: 3000 })
  addCommand('A栋201', 70 * days, 'clearTheft', { ...done, excret: 0, notes: 'ERROR2' })
  addCommand('A栋201', 65 * days, 'clearEnergy', { ...done, kwh: 12.4, price: 0.85 })
  addCommand('A栋201', 60 * days, 'switchByLandlord', { ...done, ...supplyOff })
  addCommand('A栋201', 59 * days, 'switchByTenant', { ...done, ...supplyOn })
  addCommand('A栋203', hours / 2, 'limitPower', { ...done, price: 5000, excret: 0, notes: 'ERROR145' })
  addCommand('A栋302', hours / 2, 'limitPower', { ...done, price: 4000, excret: null, notes: null })
  addCommand('A栋401', hours / 2, 'clearTheft', delayed)
  addCommand('A栋201水表', 190 * days, 'register', done)
  addCommand('A栋201水表', 75 * days, 'switchByLandlord', { ...done, excret: 0 })
  addCommand('A栋201水表', 74 * days, 'switchByLandlord', done)
  addCommand('A栋301', 20 * days, 'limitPower', { ...delayed, price: 6000 })
  // Waits, as the meter is offline.
  addCommand('A栋304', hours / 2, 'limitPower', { price: 2000 })

  const { pointid } = findMeterNamed(world, 'A栋201空调')
  // `oprtime` is 4 seconds after `logtime`, since a smaller age is a later moment.
  const addRelayRecord = (age: number, oprvalue: 0 | 1) =>
    world.relays.push({ pointid, logtype: 0, oprvalue, logtime: formatTime(ago(age)), oprtime: formatTime(ago(age - 4000)) })
  addRelayRecord(12 * days, 0)
  addRelayRecord(11 * days, 1)
}

export function addMessages(world: World) {
  const send = (accountid: string, texts: string[]) => {
    for (const [index, data] of texts.entries()) {
      // Texts are given newest first: 2, 33 and 64 hours old, and so on in steps of 31. The first
      // three are unread.
      const createtime = formatTime(ago((index * 31 + 2) * hours))
      const [unread, read] = [0, 1]
      world.pushes.push({ accountid, getuihid: newId(world), createtime, data, status: index < 3 ? unread : read })
    }
  }
  const rentedMeters = world.meters.filter(({ landlord, useraccountid }) => landlord === 'landlord' && useraccountid)
  send('landlord', [
    '【离线提醒】A栋304（38020000304）已离线超过24小时，请检查网络或供电。',
    ...rentedMeters
      .slice(0, 14)
      .map(({ metername, meterno }) => `【余额不足】${metername}（${meterno}）剩余电量低于告警值，请提醒租客及时充值。`),
  ])
  send('tenant', [
    '【余额不足】A栋201空调（40020000202）剩余电量23.50kWh，请及时充值。',
    '【充值成功】您已为A栋201充值100元。',
    '【公摊账单】A栋公共照明本月公摊费用已生成。',
  ])
}
