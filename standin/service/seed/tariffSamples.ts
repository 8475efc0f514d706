/*
 * Fills a world with sample prices and fixed-period plans for two landlords. The tables hold the
 * plain figures, and addTariffs turns each row into a world record by adding its landlord and
 * device type. Rows bring fixed ids, so tests and pictures can refer to a tariff by number
 * whatever else was seeded before.
 */
import { newId, type World } from '../world'

interface TariffSample {
  /** For tests and pictures that refer to the tariff. New samples need none, or take a free one below 2000. */
  id?: number
  name: string
  value: number
  remarks?: string
}

/**
 * Ids run on without a gap through the electricity rows, the water rows, the other landlord's two
 * prices and the three plans, from 1026 to 1045.
 */
const electricity: TariffSample[] = [
  { id: 1026, name: '居民电价', value: 0.85 },
  { id: 1027, name: '商铺电价', value: 1.2, remarks: '一楼商铺' },
  { id: 1028, name: '公共用电', value: 0.68, remarks: '楼道、电梯、水泵' },
  { id: 1029, name: '夏季电价', value: 0.98, remarks: '六月至九月' },
  { id: 1030, name: '冬季电价', value: 0.9 },
  { id: 1031, name: '员工宿舍优惠价', value: 0.6 },
  { id: 1032, name: '短租电价', value: 1.5, remarks: '含服务费' },
  { id: 1033, name: '充电桩', value: 1.35 },
  { id: 1034, name: '空调专用', value: 0.95 },
  { id: 1035, name: '老租客电价', value: 0.75, remarks: '2020年以前入住的租客' },
  { id: 1036, name: '临时用电', value: 1.8 },
  { id: 1037, name: '测试电价', value: 0.1 },
]

const water: TariffSample[] = [
  { id: 1038, name: '居民水价', value: 4.5 },
  { id: 1039, name: '商铺水价', value: 6.2 },
  { id: 1040, name: '热水', value: 14 },
]

export function addTariffs(world: World) {
  // The default calls newId just for a row without an id, so rows with one use up no number.
  const add = (landlord: string, devicetype: 0 | 1, rows: TariffSample[]) => {
    for (const { id = newId(world), name, value, remarks = '' } of rows)
      world.tariffs.push({ priceid: id, pricename: name, pricevalue: value, remarks, landlord, devicetype })
  }
  add('landlord', 0, electricity)
  add('landlord', 1, water)
  add('cardlord', 0, [{ id: 1041, name: '统一电价', value: 1 }])
  add('cardlord', 1, [{ id: 1042, name: '统一水价', value: 5 }])

  // Fields common to the three plans, which all belong to the first landlord.
  const period = { landlord: 'landlord', warndays: 3, owndays: 2, remarks: '' }
  world.fixModes.push(
    { fixmid: 1043, fixmname: '包月用电', fixmvalue: 260, monthly: 1, enabledays: 30, ...period },
    { fixmid: 1044, fixmname: '周租套餐', fixmvalue: 80, monthly: 0, enabledays: 7, ...period },
    { fixmid: 1045, fixmname: '季度套餐', fixmvalue: 700, monthly: 0, enabledays: 90, ...period },
  )
}
