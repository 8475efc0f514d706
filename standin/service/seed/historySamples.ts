import type { TokenKind } from '@/app/records/tokenKinds'
import { createOrder, pay } from '../orders'
import { isTenantOf } from '../scope'
import { addFees, shareCost } from '../sharedCosts'
import { addTask, finishTask } from '../tasks'
import { tokentypes } from '../tokentypes'
import { newId, formatTime, type Meter, type World } from '../world'
import { ago, days, hours, dateInMonth } from './dates'
import { meterNamed } from './meterSamples'

type Share = [monthsAgo: number, yuan: number | null]

export function addSharedCosts(world: World) {
  const meters = (names: RegExp) => world.meters.filter(({ metername, type }) => names.test(metername) && type !== 9)
  // This month's share isn't known yet.
  shareAmong(world, 'A栋公共照明', meters(/^A栋[234]0\d$/), [[2, 12.36], [1, 8.5], [0, null]]) // prettier-ignore
  // The cost of this meter hasn't been shared yet.
  shareAmong(world, 'A栋公共水表', meters(/^A栋[234]0\d$/), [])
  // Very small shares aren't paid along with a recharge (`shouldPaySharedCosts`).
  shareAmong(world, 'B栋楼道灯', meters(/^B栋10[12]$/), [[1, 0.05]])
}

export function shareAmong(world: World, name: string, members: Meter[], shares: Share[]) {
  const shared = meterNamed(world, name)
  const ids = members.map(({ pointid }) => pointid)
  shareCost(shared, ids, 1, 1)
  for (const [monthsAgo, share] of shares)
    addFees(world, shared, members, Array(members.length).fill(share), dateInMonth(monthsAgo, 0))
}

/** Adds a monthly recharge by each tenant for half a year. The one of last month also pays the first shared cost. */
export function addPayments(world: World, meters: Meter[]) {
  const amounts = [80, 100, 50, 200, 150]
  for (const meter of meters) {
    const tenant = world.accounts.find(account => isTenantOf(account, meter))
    if (!tenant) continue
    const { pointid, enablevalue } = meter
    const payee = world.accounts.find(({ accountid }) => accountid === meter.landlord)!
    const byAlipay = payee.alipay.hasbind && tenant.payright % 2 && pointid % 3 !== 2
    for (let monthsAgo = 5; monthsAgo >= 0; monthsAgo--) {
      const at = dateInMonth(monthsAgo, ((pointid * 37 + monthsAgo * 11 + 13) % 89) / 89)
      const money = meter.devicetype ? 30 : amounts[(pointid + monthsAgo) % amounts.length]!
      const fee =
        monthsAgo === 1 && world.fees.find(row => row.pointid === pointid && row.createtime === formatTime(dateInMonth(2, 0)))
      const feeAmounts = fee ? { apmoney: fee.apvalue!, aplist: [fee.apportionid] } : {}
      const order = createOrder(world, tenant, meter, byAlipay ? 1 : 2, { money, ...feeAmounts }, at)
      pay(world, order, at)
      for (const task of order.tasks) finishTask(task, meter, 1, new Date(at.getTime() + 90_000))
    }
    // The energy of these recharges has been used since.
    meter.enablevalue = enablevalue
  }
}

export function addOpenOrders(world: World) {
  const tenant = world.accounts.find(({ accountid }) => accountid === 'tenant')!
  createOrder(world, tenant, meterNamed(world, 'A栋201'), 1, { money: 500 }, dateInMonth(1, 0.4)).status = 3
  createOrder(world, tenant, meterNamed(world, 'A栋201'), 1, { money: 50 }, dateInMonth(1, 0.6))
  createOrder(world, tenant, meterNamed(world, 'A栋201'), 2, { money: 500 }, dateInMonth(1, 0.39)).status = 3
}

export function addCommands(world: World) {
  const command = (name: string, age: number, kind: TokenKind, fields: object) =>
    addTask(world, meterNamed(world, name), { tokentype: tokentypes[kind], ...fields }, ago(age))
  const doneState = { optstatus: 2, excret: 1, notes: 'Success' }
  command('A栋201', 190 * days, 'register', doneState)
  command('A栋201', 80 * days, 'limitPower', { ...doneState, price: 3000 })
  command('A栋201', 70 * days, 'clearTheft', { ...doneState, excret: 0, notes: 'ERROR2' })
  command('A栋201', 65 * days, 'clearEnergy', { ...doneState, kwh: 12.4, price: 0.85 })
  command('A栋201', 60 * days, 'switchByLandlord', { ...doneState, price: 1 })
  command('A栋201', 59 * days, 'switchByTenant', { ...doneState, price: 0 })
  command('A栋203', hours / 2, 'limitPower', { ...doneState, price: 5000, excret: 0, notes: 'ERROR145' })
  command('A栋302', hours / 2, 'limitPower', { ...doneState, price: 4000, excret: null, notes: null })
  command('A栋401', hours / 2, 'clearTheft', { optstatus: 9, excret: 9 })
  command('A栋201水表', 190 * days, 'register', doneState)
  command('A栋201水表', 75 * days, 'switchByLandlord', { ...doneState, excret: 0 })
  command('A栋201水表', 74 * days, 'switchByLandlord', doneState)
  // A delayed task, whose token the user can also type in.
  command('A栋301', 20 * days, 'limitPower', { price: 6000, optstatus: 9, excret: 9 })
  // Waits, as the meter is offline.
  command('A栋304', hours / 2, 'limitPower', { price: 2000 })

  const { pointid } = meterNamed(world, 'A栋201空调')
  const addRelayRecord = (age: number, oprvalue: 0 | 1) =>
    world.relays.push({ pointid, logtype: 0, oprvalue, logtime: formatTime(ago(age)), oprtime: formatTime(ago(age - 4000)) })
  addRelayRecord(12 * days, 0)
  addRelayRecord(11 * days, 1)
}

export function addMessages(world: World) {
  const send = (accountid: string, texts: string[]) => {
    for (const [index, data] of texts.entries()) {
      const createtime = formatTime(ago((index * 31 + 2) * hours))
      world.pushes.push({ accountid, getuihid: newId(world), createtime, data, status: index < 3 ? 0 : 1 })
    }
  }
  const inUse = world.meters.filter(({ landlord, useraccountid }) => landlord === 'landlord' && useraccountid)
  send('landlord', [
    '【离线提醒】A栋304（38020000304）已离线超过24小时，请检查网络或供电。',
    ...inUse
      .slice(0, 14)
      .map(({ metername, meterno }) => `【余额不足】${metername}（${meterno}）剩余电量低于告警值，请提醒租客及时充值。`),
  ])
  send('tenant', [
    '【余额不足】A栋201空调（40020000202）剩余电量23.50kWh，请及时充值。',
    '【充值成功】您已为A栋201充值100元。',
    '【公摊账单】A栋公共照明本月公摊费用已生成。',
  ])
}
