// What the service knows when it starts. Nothing is random; dates follow today's.
import { articles, notices } from './publications'
import { createOrder, pay } from './orders'
import { kindOfNumber } from './scope'
import { addTask, finish } from './tasks'
import { cents, newId, now, stamp, type Account, type Fee, type Meter, type Order, type World } from './world'

const password = 'demo1234'

/** One for every road through the app. */
export const accountsToTry = [
  { accountid: 'landlord', password, who: 'landlord with many meters; is asked for consent when he acts as a tenant' },
  { accountid: 'tenant', password, who: 'tenant; pays by card or Alipay' },
  { accountid: 'cardlord', password, who: 'landlord who pays by card only and has no Alipay account' },
  { accountid: 'cardtenant', password, who: 'tenant who pays by card only' },
  { accountid: 'guest', password, who: "tenant of cardlord: Alipay payments are refused, as the landlord can't receive them" },
  { accountid: 'newlord', password, who: 'landlord at the first login: no consent, no phone number, no tariffs, no meters' },
  { accountid: 'dealer', password, who: 'dealer' },
  { accountid: 'admin', password, who: 'admin; the app knows no login road for this role beyond the login page' },
]

const hour = 3600_000
const day = 24 * hour
const ago = (milliseconds: number) => new Date(now().getTime() - milliseconds)

/** A moment in the month so far, or in an earlier month: `part` goes from 0, its start, to 1. */
function inMonth(monthsAgo: number, part: number) {
  const start = (months: number) => new Date(now().getFullYear(), now().getMonth() - months, 1).getTime()
  const end = monthsAgo ? start(monthsAgo - 1) : now().getTime()
  return new Date(start(monthsAgo) + (end - start(monthsAgo)) * part)
}

export function seed(): World {
  const world: World = {
    accounts: [],
    tokens: new Map(),
    oldest: { jsCode: 9, versionCode: 0 },
    meters: [],
    tariffs: [],
    fixModes: [],
    tasks: [],
    relays: [],
    fees: [],
    orders: [],
    rooms: [],
    pushes: [],
    notices: notices(),
    articles,
    versions: [{ versioncode: 109, updateforce: 0 }],
    appNotice: {
      cn_isshow: 'false',
      en_isshow: 'false',
      cn_title: '商城上线',
      cn_value: '智能锁、电表配件，房东专享价，点击进入商城',
      en_title: 'The shop is open',
      en_value: 'Smart locks and meter parts at a price for landlords. Tap to visit.',
      cn_url: '/shop',
    },
    resets: new Map(),
    sms: () => undefined,
    nextId: 1001,
  }
  addAccounts(world)
  addTariffs(world)
  addMeters(world)
  addRooms(world)
  addFees(world)
  addPayments(world)
  addCommands(world)
  addMessages(world)
  return world
}

// People

const landlordPhone = '13800000001'
const tenantPhone = '13800000011'
const cardTenantPhone = '13800000012'
const guestPhone = '13800000013'

/** Other tenants of the main landlord. They log in with their phone number. */
const neighbours = [
  '赵敏', '孙浩然', '周婷', '吴国强', '郑晓燕', '冯磊', '褚一鸣', '卫兰', '蒋文博', '沈佳怡',
  '韩冰', '杨帆', '朱丽华', '秦子轩', '尤建军', '许诺',
].map((name, index) => ({ name, phone: `139000000${String(index + 21)}` })) // prettier-ignore

/** Works in Hong Kong: a number of another country. */
const foreigner = { name: 'Emily Wong', phone: '91234567', areacode: '+852' }

function addAccounts(world: World) {
  const add = (accountid: string, accountname: string, roles: number[], more: Partial<Account> = {}) =>
    world.accounts.push({
      ...{ mainid: newId(world), accountid, accountname, roles, password, triesLeft: 5, agreed: [...roles] },
      ...{ phone: null, areacode: '+86', sex: 1, email: '', notes: '', payright: 1, canlandpay: 1, minpayvalue: null },
      ...{ alipay: { hasbind: false }, payees: [] },
      ...more,
    })
  const info = { nickname: '建国', avatar: null, province: '广东省', city: '深圳市', gender: 0 }
  const certified = { customernm: '陈建国', certifid: '440307197503120013', createaccount: 1, certtype: '01' }
  add('landlord', '陈建国', [21, 22], {
    ...{ phone: landlordPhone, email: 'jianguo@example.com', agreed: [21], minpayvalue: 10, certified },
    alipay: { hasbind: true, isold: false, info },
  })
  add('tenant', '李娜', [22], { phone: tenantPhone, sex: 0 })
  add('cardlord', '林秀英', [21], { phone: '13800000002', sex: 0, payright: 2 })
  add('cardtenant', '王俊杰', [22], { phone: cardTenantPhone, payright: 2 })
  add('guest', '张小雨', [22], { phone: guestPhone, sex: 0 })
  add('newlord', '黄志明', [21], { agreed: [] })
  add('dealer', '深圳经销商', [20], { phone: '13800000003' })
  add('admin', '系统管理员', [15], { phone: '13800000004' })
  for (const { name, phone } of neighbours) add(phone, name, [22], { phone })
  add('852_91234567', foreigner.name, [22], { phone: foreigner.phone, areacode: foreigner.areacode, sex: 0 })
}

// Tariffs

function addTariffs(world: World) {
  const add = (landlord: string, devicetype: 0 | 1, rows: [name: string, value: number, remarks?: string][]) => {
    for (const [pricename, pricevalue, remarks = ''] of rows)
      world.tariffs.push({ priceid: newId(world), pricename, pricevalue, remarks, landlord, devicetype })
  }
  add('landlord', 0, [
    ['居民电价', 0.85],
    ['商铺电价', 1.2, '一楼商铺'],
    ['公共用电', 0.68, '楼道、电梯、水泵'],
    ['夏季电价', 0.98, '六月至九月'],
    ['冬季电价', 0.9],
    ['员工宿舍优惠价', 0.6],
    ['短租电价', 1.5, '含服务费'],
    ['充电桩', 1.35],
    ['空调专用', 0.95],
    ['老租客电价', 0.75, '2020年以前入住的租客'],
    ['临时用电', 1.8],
    ['测试电价', 0.1],
  ])
  add('landlord', 1, [
    ['居民水价', 4.5],
    ['商铺水价', 6.2],
    ['热水', 14],
  ])
  add('cardlord', 0, [['统一电价', 1]])
  add('cardlord', 1, [['统一水价', 5]])
  const mode = (fixmname: string, fixmvalue: number, monthly: 0 | 1, enabledays: number) =>
    world.fixModes.push({
      ...{ fixmid: newId(world), landlord: 'landlord', fixmname, fixmvalue, monthly, enabledays },
      ...{ warndays: 3, owndays: 2, remarks: '' },
    })
  mode('包月用电', 260, 1, 30)
  mode('周租套餐', 80, 0, 7)
  mode('季度套餐', 700, 0, 90)
}

// Meters

interface Row {
  name: string
  meterno: string
  /** Phone number; none: the room is empty. */
  tenant?: string
  tariff?: string
  more?: Partial<Meter>
}

const address = '广东省/深圳市/龙岗区/布吉街道吉华路268号阳光公寓'

const electricity: Row[] = [
  { name: 'A栋201', meterno: '38020000201', tenant: tenantPhone, more: { enablevalue: 86.42, cantokenrelay: 1 } },
  { name: 'A栋201空调', meterno: '40020000202', tenant: tenantPhone, tariff: '空调专用', more: { enablevalue: 23.5, warnkwh: 30 } },
  { name: 'A栋202', meterno: '40020000203', tenant: cardTenantPhone, more: { enablevalue: 152.08, canfake: 1 } },
  { name: 'A栋203', meterno: '42020000204', tenant: neighbours[0]!.phone, more: { enablevalue: 64.31 } },
  { name: 'A栋204', meterno: '37020000205', tenant: neighbours[1]!.phone, more: { enablevalue: 210 } },
  { name: 'A栋301', meterno: '45020000301', tenant: neighbours[2]!.phone, more: { enablevalue: 845.6, cantokenrelay: 1, daily: 32 } },
  { name: 'A栋302', meterno: '44020000302', tenant: neighbours[3]!.phone, more: { enablevalue: 41.77, remark: '868120241234567' } },
  { name: 'A栋303', meterno: '39020000303', tenant: neighbours[4]!.phone, more: { enablevalue: null, daily: 0 } },
  { name: 'A栋304', meterno: '38020000304', tenant: neighbours[5]!.phone, more: { enablevalue: 12.6, mstatus: 0 } },
  { name: 'A栋401', meterno: '38020000401', tenant: neighbours[6]!.phone, more: { enablevalue: 97.9, ctrlmodel: 1 } },
  { name: 'A栋402', meterno: '40020000402', tenant: neighbours[7]!.phone, more: { enablevalue: 0, ctrlstatus: 0 } },
  { name: 'A栋403', meterno: '40020000403' },
  { name: 'A栋一楼便利店（含冷柜、招牌灯）', meterno: '45020000101', tenant: neighbours[8]!.phone, tariff: '商铺电价', more: { enablevalue: 1320.45, daily: 58 } },
  { name: 'B栋101', meterno: '37020000102', tenant: neighbours[9]!.phone, more: { enablevalue: 55.2 } },
  { name: 'B栋102', meterno: '38020000103', tenant: neighbours[10]!.phone, more: { enablevalue: 73.18, cantokenrelay: 1, landrelay: 0, ctrlstatus: 0 } },
  { name: 'B栋103', meterno: '38020000104', tenant: neighbours[11]!.phone, more: { enablevalue: 31.04, mstatus: -1 } },
  { name: 'B栋201', meterno: '42020000206', tenant: neighbours[12]!.phone, more: { enablevalue: 118.7 } },
  { name: 'B栋202', meterno: '42020000207', tenant: neighbours[13]!.phone, more: { enablevalue: 88.88 } },
  { name: 'B栋203', meterno: '44020000208', tenant: `852_${foreigner.phone}`, more: { enablevalue: 67.5, timezone: 8, remark: '868120247654321' } },
  { name: 'B栋204短租房', meterno: '38020000209', tenant: neighbours[14]!.phone, tariff: '短租电价', more: { enablevalue: 20.3 } },
  { name: 'B栋301', meterno: '40020000305' },
  { name: 'B栋302', meterno: '37020000306', tenant: neighbours[15]!.phone, more: { enablevalue: 144 } },
  { name: 'A栋公共照明', meterno: '46100000001', tariff: '公共用电', more: { type: 9, enablevalue: 0, daily: 14 } },
  { name: 'B栋楼道灯', meterno: '43190000002', tariff: '公共用电', more: { type: 9, enablevalue: 0, daily: 6 } },
] // prettier-ignore

const water: Row[] = [
  { name: 'A栋201水表', meterno: '50020000201', tenant: tenantPhone, more: { enablevalue: 6.35 } },
  { name: 'A栋202水表', meterno: '50020000202', tenant: cardTenantPhone, more: { enablevalue: 2.1, warnkwh: 3 } },
  { name: 'A栋203水表', meterno: '50020000203', tenant: neighbours[0]!.phone, more: { enablevalue: 11.8, canfake: 1 } },
  { name: 'A栋301水表', meterno: '50020000301', tenant: neighbours[2]!.phone, more: { enablevalue: null, mstatus: 0 } },
  { name: 'B栋101水表', meterno: '50020000101', tenant: neighbours[9]!.phone, more: { enablevalue: 4.02 } },
]

function addMeters(world: World) {
  for (const row of electricity) addMeter(world, 'landlord', 0, row)
  for (const row of water) addMeter(world, 'landlord', 1, row)
  addMeter(world, 'cardlord', 0, {
    name: '锦绣花园5栋1203',
    meterno: '40030001203',
    tenant: guestPhone,
    more: { enablevalue: 35.6 },
  })
  addMeter(world, 'cardlord', 0, {
    name: '锦绣花园5栋1204',
    meterno: '38030001204',
    tenant: landlordPhone,
    more: { enablevalue: 58.1 },
  })
  addMeter(world, 'cardlord', 1, {
    name: '锦绣花园5栋1203水表',
    meterno: '50030001203',
    tenant: guestPhone,
    more: { enablevalue: 5.5 },
  })
  const fixed = named(world, 'B栋302')
  const expires = new Date(now().getFullYear(), now().getMonth() + 1, 1)
  Object.assign(fixed, { fixmid: world.fixModes[0]!.fixmid, fixexpiretime: stamp(expires) })
}

function addMeter(world: World, landlord: string, devicetype: 0 | 1, { name, meterno, tenant, tariff, more }: Row) {
  const pointid = newId(world)
  const metertype = devicetype ? 13 : kindOfNumber(meterno)
  const online = metertype > 0 && more?.mstatus === undefined
  const price = world.tariffs.find(
    row => row.landlord === landlord && row.devicetype === devicetype && (!tariff || row.pricename === tariff),
  )!
  world.meters.push({
    ...{ pointid, meterid: pointid, meterno, metername: name, type: 1, metertype, devicetype, landlord },
    ...{ rtuid: 1, commaddress: `0${meterno}`, priceid: price.priceid, monthrent: 0, remain: 0 },
    ...{ enablevalue: 0, enabletime: stamp(ago(online ? 20 * 60_000 : 3 * day)), totalvalue: cents(500 + (pointid % 97) * 31.7) },
    ...{
      warnkwh: devicetype ? 3 : 20,
      mstatus: metertype > 0 ? 1 : -1,
      ctrlstatus: 1,
      landrelay: 1,
      cantokenrelay: 0,
      canfake: 0,
    },
    ...{ useraccountid: tenant ?? null, installaddress: address + name.slice(0, 5), addresscode: '440307', timezone: 8 },
    ...{ longitude: '', dimension: '', remark: '', daily: devicetype ? 0.3 : metertype && tenant ? 6 + (pointid % 5) : 0 },
    ...more,
  })
}

const named = (world: World, name: string) => world.meters.find(({ metername }) => metername === name)!

/** A room for each ordinary electricity meter, with the water meter of the same name. */
function addRooms(world: World) {
  for (const { landlord, metername, pointid, devicetype, type, useraccountid } of world.meters) {
    if (devicetype === 1 || type === 9 || metername.endsWith('空调')) continue
    const inside = world.meters.filter(meter => meter.landlord === landlord && meter.metername.startsWith(metername))
    const pointids = [pointid, ...inside.map(meter => meter.pointid).filter(other => other !== pointid)]
    const rent = { status: useraccountid ? 2 : 0, rentmoney: useraccountid ? 1200 + (pointid % 8) * 100 : null }
    world.rooms.push({
      id: newId(world),
      idtype: 3,
      rootid: 1,
      name: metername,
      address: '阳光公寓',
      landlord,
      pointids,
      ...rent,
    })
  }
}

// Money

/** What the shared meters have cost, month by month. */
function addFees(world: World) {
  const charge = (shared: Meter, members: Meter[], monthsAgo: number, share: number | null) => {
    for (const { pointid, meterno, metername } of members) {
      const fee: Fee = {
        ...{ apportionid: newId(world), apid: shared.pointid, pointid, meterno, metername, payrecordid: null, type: 1 },
        ...{ apmeterno: shared.meterno, apmetername: shared.metername, createtime: stamp(inMonth(monthsAgo, 0)) },
        ...{ totoalmoney: cents((share ?? 0) * members.length), apvalue: share },
      }
      world.fees.push(fee)
    }
  }
  const lights = (name: string, members: Meter[]) => {
    const shared = named(world, name)
    const entry = { apid: shared.pointid, type: 1, calctime: 1 }
    shared.currentapportionsetting = members.map(({ pointid }) => ({ ...entry, pointid }))
    return shared
  }
  const inA = world.meters.filter(({ metername, devicetype }) => !devicetype && /^A栋[234]0\d$/.test(metername))
  const shared = lights('A栋公共照明', inA)
  charge(shared, inA, 2, 12.36)
  charge(shared, inA, 1, 8.5)
  // Not worked out yet.
  charge(shared, inA, 0, null)
  // Less than anybody is asked to pay.
  const inB = [named(world, 'B栋101'), named(world, 'B栋102')]
  charge(lights('B栋楼道灯', inB), inB, 1, 0.05)
}

/** Half a year in which every tenant has recharged once a month. */
function addPayments(world: World) {
  const recharges = [100, 50, 200, 150, 80]
  for (const [index, meter] of world.meters.entries()) {
    const payer = world.accounts.find(({ accountid, phone }) => [accountid, phone].includes(meter.useraccountid ?? ''))
    if (!payer || meter.type === 9) continue
    for (let monthsAgo = 5; monthsAgo >= 0; monthsAgo--) {
      const at = inMonth(monthsAgo, ((index * 37 + monthsAgo * 11) % 89) / 89)
      const money = meter.devicetype ? 30 : recharges[(index + monthsAgo) % recharges.length]!
      const fee = world.fees.find(row => row.pointid === meter.pointid && monthsAgo === 1 && row.apvalue === 12.36)
      const shared = fee ? { apmoney: 12.36, aplist: [fee.apportionid] } : {}
      const byAlipay = payer.payright % 2 === 1 && index % 3 !== 2
      settled(world, meter, createOrder(world, payer, meter, byAlipay ? 1 : 2, { money, ...shared }, at), at)
    }
  }
  const tenant = world.accounts.find(({ accountid }) => accountid === 'tenant')!
  const meter = named(world, 'A栋201')
  createOrder(world, tenant, meter, 1, { money: 500 }, inMonth(1, 0.4)).status = 3
  createOrder(world, tenant, meter, 1, { money: 50 }, inMonth(1, 0.6))
}

/** Paid and used up long ago: the meter stays as it is. */
function settled(world: World, meter: Meter, order: Order, at: Date) {
  const { enablevalue } = meter
  pay(world, order, at)
  meter.enablevalue = enablevalue
  for (const task of order.tasks) finish(task, meter, 1, new Date(at.getTime() + 90_000))
}

// Commands and messages

function addCommands(world: World) {
  const command = (name: string, hoursAgo: number, tokentype: number, fields: object) =>
    addTask(world, named(world, name), { tokentype, ...fields }, ago(hoursAgo * hour))
  const ended = { optstatus: 2, excret: 1, notes: 'Success' }
  command('A栋201', 90 * 24, 2, ended)
  command('A栋201', 80 * 24, 3, { ...ended, price: 3000 })
  command('A栋201', 70 * 24, 5, { ...ended, excret: 0, notes: 'ERROR2' })
  command('A栋201', 65 * 24, 4, { ...ended, kwh: 12.4, price: 0.85 })
  command('A栋201', 60 * 24, 6, { ...ended, price: 1 })
  command('A栋201', 59 * 24, 7, { ...ended, price: 0 })
  command('A栋203', 2, 3, { ...ended, price: 5000, excret: 0, notes: 'ERROR145' })
  command('A栋302', 3, 3, { ...ended, price: 4000, excret: null, notes: null })
  command('A栋401', 5, 5, { optstatus: 9, excret: 9 })
  // The meter is offline: it waits.
  command('A栋304', 6, 3, { price: 2000 })
  const { pointid } = named(world, 'A栋201空调')
  for (const [daysAgo, oprvalue] of [
    [12, 0],
    [11, 1],
  ] as const)
    // prettier-ignore
    world.relays.push({ pointid, logtype: 0, oprvalue, logtime: stamp(ago(daysAgo * day)), oprtime: stamp(ago(daysAgo * day - 4000)) })
}

function addMessages(world: World) {
  const send = (accountid: string, texts: string[]) => {
    for (const [index, data] of texts.entries())
      world.pushes.push({
        ...{ accountid, getuihid: newId(world), data, status: index < 3 ? 0 : 1 },
        createtime: stamp(ago((index * 31 + 2) * hour)),
      })
  }
  const low = electricity.filter(({ tenant }) => tenant).slice(0, 14)
  send('landlord', [
    '【离线提醒】A栋304（38020000304）已离线超过24小时，请检查网络或供电。',
    ...low.map(({ name, meterno }) => `【余额不足】${name}（${meterno}）剩余电量低于告警值，请提醒租客及时充值。`),
  ])
  send('tenant', [
    '【余额不足】A栋201空调（40020000202）剩余电量23.50kWh，请及时充值。',
    '【充值成功】您已为A栋201充值100元。',
    '【公摊账单】A栋公共照明本月公摊费用已生成。',
  ])
}
