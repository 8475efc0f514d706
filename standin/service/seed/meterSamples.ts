// Meters of every kind (the number tells which), and their rooms.
import { newMeter } from '../meterForms'
import { isTenantOf } from '../scope'
import { roundToCents, newId, now, formatTime, tenantName, type Meter, type World } from '../world'
import { ago, days, hours } from './dates'

/**
 * One row for a meter. `addSampleMeter` turns it into a record, and `addRooms` may make a room
 * from the same row.
 */
export interface MeterSample {
  /** For tests and pictures that refer to the meter or its room. New samples need none, or take free ones below 2000. */
  id?: number
  /**
   * The id of the room that `addRooms` makes. Rows that get no room leave it out.
   */
  room?: number
  /**
   * Also the key for `findMeterNamed` and for grouping: a meter belongs to each room of the same
   * landlord whose name its own begins with. So names must be unique, and no room's name may be
   * the start of another's.
   */
  name: string
  /**
   * `meterTypeOf` reads such a number by its first digits: 38 gives 10, 45 gives 17, and a start
   * it doesn't list, such as 37, gives 0.
   */
  meterno: string
  /** `accountname` of the tenant; an empty room has none. */
  tenant?: string
  /** By default, the landlord's first one. */
  tariff?: string
  /**
   * Overrides the defaults in `addSampleMeter`, also with null. Giving `mstatus` changes
   * `enabletime` as well.
   */
  more?: Partial<Meter>
}

// prettier-ignore
const electricity: MeterSample[] = [
  { id: 1046, room: 1081, name: 'A栋201', meterno: '38020000201', tenant: '李娜', more: { enablevalue: 86.42, cantokenrelay: 1 } },
  { id: 1047, name: 'A栋201空调', meterno: '40020000202', tenant: '李娜', tariff: '空调专用', more: { enablevalue: 23.5, warnkwh: 30 } },
  { id: 1048, room: 1082, name: 'A栋202', meterno: '40020000203', tenant: '王俊杰', more: { enablevalue: 152.08, canfake: 1 } },
  { id: 1049, room: 1083, name: 'A栋203', meterno: '42020000204', tenant: '赵敏', more: { enablevalue: 64.31 } },
  { id: 1050, room: 1084, name: 'A栋204', meterno: '37020000205', tenant: '孙浩然', more: { enablevalue: 210 } },
  { id: 1051, room: 1085, name: 'A栋301', meterno: '45020000301', tenant: '周婷', more: { enablevalue: 845.6, cantokenrelay: 1, dailyConsumption: 32 } },
  { id: 1052, room: 1086, name: 'A栋302', meterno: '44020000302', tenant: '吴国强', more: { enablevalue: 41.77, remark: '868120241234567' } },
  { id: 1053, room: 1087, name: 'A栋303', meterno: '39020000303', tenant: '郑晓燕', more: { enablevalue: null, dailyConsumption: 0 } },
  { id: 1054, room: 1088, name: 'A栋304', meterno: '38020000304', tenant: '冯磊', more: { enablevalue: 12.6, mstatus: 0 } },
  { id: 1055, room: 1089, name: 'A栋401', meterno: '38020000401', tenant: '褚一鸣', more: { enablevalue: 97.9, ctrlmodel: 1 } },
  { id: 1056, room: 1090, name: 'A栋402', meterno: '40020000402', tenant: '卫兰', more: { enablevalue: 0, ctrlstatus: 0 } },
  { id: 1057, room: 1091, name: 'A栋403', meterno: '40020000403' },
  { id: 1058, room: 1092, name: 'A栋一楼便利店（含冷柜、招牌灯）', meterno: '45020000101', tenant: '蒋文博', tariff: '商铺电价', more: { enablevalue: 1320.45, dailyConsumption: 58 } },
  { id: 1059, room: 1093, name: 'B栋101', meterno: '37020000102', tenant: '沈佳怡', more: { enablevalue: 55.2 } },
  { id: 1060, room: 1094, name: 'B栋102', meterno: '38020000103', tenant: '韩冰', more: { enablevalue: 73.18, cantokenrelay: 1, landrelay: 0, ctrlstatus: 0 } },
  { id: 1061, room: 1095, name: 'B栋103', meterno: '38020000104', tenant: '杨帆', more: { enablevalue: 31.04, mstatus: -1 } },
  { id: 1062, room: 1096, name: 'B栋201', meterno: '42020000206', tenant: '朱丽华', more: { enablevalue: 118.7 } },
  { id: 1063, room: 1097, name: 'B栋202', meterno: '42020000207', tenant: '秦子轩', more: { enablevalue: 88.88 } },
  { id: 1064, room: 1098, name: 'B栋203', meterno: '44020000208', tenant: 'Emily Wong', more: { enablevalue: 67.5, remark: '868120247654321' } },
  { id: 1065, room: 1099, name: 'B栋204短租房', meterno: '38020000209', tenant: '尤建军', tariff: '短租电价', more: { enablevalue: 20.3 } },
  { id: 1066, room: 1100, name: 'B栋301', meterno: '40020000305' },
  { id: 1067, room: 1101, name: 'B栋302', meterno: '37020000306', tenant: '许诺', more: { enablevalue: 144 } },
  { id: 1068, name: 'A栋公共照明', meterno: '46100000001', tariff: '公共用电', more: { type: 9, dailyConsumption: 14 } },
  { id: 1069, name: 'B栋楼道灯', meterno: '43190000002', tariff: '公共用电', more: { type: 9, dailyConsumption: 6 } },
]

// prettier-ignore
const water: MeterSample[] = [
  { id: 1070, name: 'A栋201水表', meterno: '50020000201', tenant: '李娜', more: { enablevalue: 6.35 } },
  { id: 1071, name: 'A栋202水表', meterno: '50020000202', tenant: '王俊杰', more: { enablevalue: 2.1 } },
  { id: 1072, name: 'A栋203水表', meterno: '50020000203', tenant: '赵敏', more: { enablevalue: 11.8, canfake: 1 } },
  { id: 1073, name: 'A栋301水表', meterno: '50020000301', tenant: '周婷', more: { enablevalue: null, mstatus: 0 } },
  { id: 1074, name: 'B栋101水表', meterno: '50020000101', tenant: '沈佳怡', more: { enablevalue: 4.02 } },
  // The first is abroad, the second in an empty room, and several rooms share the third.
  { id: 1075, name: 'B栋203水表', meterno: '50020000208', tenant: 'Emily Wong', more: { enablevalue: 3, installaddress: '弥敦道100号B栋203', addresscode: null, timezone: null } },
  { id: 1076, name: 'B栋301水表', meterno: '50020000305', more: { enablevalue: 0 } },
  { id: 1077, name: 'A栋公共水表', meterno: '50020000001', tariff: '商铺水价', more: { type: 9, dailyConsumption: 1.2 } },
]

/**
 * Their landlord has no Alipay binding, so `addPayments` makes all recharges of these meters by
 * bank card.
 */
const cardlordMeters: MeterSample[] = [
  { id: 1078, room: 1102, name: '5栋1203', meterno: '40030001203', tenant: '张小雨', more: { enablevalue: 35.6 } },
  { id: 1079, room: 1103, name: '5栋1204', meterno: '38030001204', tenant: '陈建国', more: { enablevalue: 58.1 } },
]
/**
 * Kept apart from the electricity meters, because the device type is passed for a whole list and
 * rooms are made from electricity rows only. The water meter still joins room 5栋1203 through its
 * name.
 */
const cardlordWaterMeters: MeterSample[] = [
  { id: 1080, name: '5栋1203水表', meterno: '50030001203', tenant: '张小雨', more: { enablevalue: 5.5 } },
]

/**
 * Keyed by the landlord's `accountid`. The `id` becomes both the address's id and the `rootid` of
 * its rooms, which is how `roomsAtAddress` connects the two.
 */
const houses: Record<string, { id: number; name: string; address: string; addresscode: string }> = {
  landlord: { id: 1, name: '阳光公寓', address: '广东省/深圳市/龙岗区/布吉街道吉华路268号', addresscode: '440307' },
  cardlord: { id: 2, name: '锦绣花园', address: '广东省/深圳市/南山区/粤海街道科苑路15号', addresscode: '440305' },
}

export function addMeters(world: World) {
  // All meters are added before any room, since a room collects its `pointids` from `world.meters`
  // when it is made.
  for (const row of electricity) addSampleMeter(world, 'landlord', 0, row)
  for (const row of water) addSampleMeter(world, 'landlord', 1, row)
  for (const row of cardlordMeters) addSampleMeter(world, 'cardlord', 0, row)
  for (const row of cardlordWaterMeters) addSampleMeter(world, 'cardlord', 1, row)

  // In December the month is 12, which `Date` carries over to 1 January of the next year.
  const nextMonth = new Date(now().getFullYear(), now().getMonth() + 1, 1)
  Object.assign(findMeterNamed(world, 'B栋302'), { fixmid: 1043, fixexpiretime: formatTime(nextMonth) })
  // The rest pattern leaves `address` and `addresscode` in `addressinfo`; the other fields go to
  // the top level.
  for (const [landlord, { id, name, ...addressinfo }] of Object.entries(houses))
    world.addresses.push({ id, idtype: 1, name, addressinfo, landlord })
  addRooms(world, 'landlord', electricity)
  addRooms(world, 'cardlord', cardlordMeters)
  // The index gives id and number: the first is `rtuid` 1 with `commaddress` 20240001.
  for (const [index, disc] of ['A栋配电间', 'B栋楼顶'].entries()) {
    const { name: address } = houses.landlord!
    world.concentrators.push({ rtuid: index + 1, disc, commaddress: `2024000${index + 1}`, address, landlord: 'landlord' })
  }
}

/**
 * Needs the exact name of a meter that was already added. The `!` only silences the type check: an
 * unknown name gives undefined, and the caller fails when it uses it.
 */
export const findMeterNamed = (world: World, name: string) => world.meters.find(({ metername }) => metername === name)!

/**
 * Layers three sources, each overriding the one before: the record from `newMeter`, the defaults
 * for samples, and the row's `more`. Account and tariffs of the landlord must exist by now.
 */
export function addSampleMeter(
  world: World,
  landlord: string,
  devicetype: 0 | 1,
  { id, name, meterno, tenant, tariff, more }: MeterSample,
) {
  const meter = newMeter(world, landlord, devicetype, meterno, id)
  const { pointid, metertype } = meter
  // Any `mstatus` in the row, whatever its value, counts as not online here. An online meter was
  // last heard of 20 minutes ago, the others 3 days ago: A栋304, with `mstatus: 0`, gets 3 days.
  const online = metertype > 0 && more?.mstatus === undefined
  // Without a tariff name the first row left here is taken, so the order of `world.tariffs`
  // decides the default. A name that isn't among this landlord's tariffs for the device type
  // throws below.
  const tariffs = world.tariffs.filter(row => row.landlord === landlord && row.devicetype === devicetype)
  // No match, whether the row has no tenant or a misspelt one, leaves `useraccountid` null and the
  // room empty.
  const account = world.accounts.find(({ accountname }) => accountname === tenant)
  const house = houses[landlord]!
  // From 6 to 10 a day, by id: 1046 % 5 is 1, which gives 7. Zero for an empty room or a
  // `metertype` of 0.
  const dailyEnergy = metertype && tenant ? 6 + (pointid % 5) : 0
  // The id also fixes the total: 1046 % 97 is 76, so A栋201 has 500 + 76 * 31.7 = 2909.2.
  world.meters.push({
    ...meter,
    metername: name,
    priceid: tariffs.find(({ pricename }) => !tariff || pricename === tariff)!.priceid,
    monthrent: 0,
    remain: 0,
    enabletime: formatTime(ago(online ? hours / 3 : 3 * days)),
    totalvalue: roundToCents(500 + (pointid % 97) * 31.7),
    warnkwh: devicetype ? 3 : 20,
    dailyConsumption: devicetype ? 0.3 : dailyEnergy,
    cantokenrelay: 0,
    useraccountid: account ? tenantName(account) : null,
    installaddress: house.address + house.name + name,
    addresscode: house.addresscode,
    timezone: 8,
    longitude: '',
    dimension: '',
    remark: '',
    ...more,
  })
}

/** Adds a room for each ordinary electricity meter. Other meters whose names begin with the room's are in it, too. */
export function addRooms(world: World, landlord: string, rows: MeterSample[]) {
  // The default runs before the check below, so a skipped row without `room` uses up a new id,
  // too.
  for (const { room: id = newId(world), name, more } of rows) {
    if (more?.type === 9 || name.endsWith('空调')) continue
    // Read from the stored meter rather than the row, so that the room has a tenant only if the
    // meter found its account.
    const { pointid, useraccountid } = findMeterNamed(world, name)
    // A栋201 gets the meters 1046, 1047 and 1070, as its air conditioner and water meter share its
    // prefix. Its rent is 1200 + (1046 % 8) * 100 = 1800. An empty room has status 0 and no rent.
    world.rooms.push({
      account: world.accounts.find(account => isTenantOf(account, { useraccountid }))?.accountid ?? null,
      id,
      idtype: 3,
      rootid: houses[landlord]!.id,
      name,
      address: houses[landlord]!.name,
      landlord,
      // `world.meters` has electricity first, so that the room's first meter is one for electricity.
      pointids: world.meters
        .filter(meter => meter.landlord === landlord && meter.metername.startsWith(name))
        .map(meter => meter.pointid),
      status: useraccountid ? 2 : 0,
      rentmoney: useraccountid ? 1200 + (pointid % 8) * 100 : null,
    })
  }
}
