/*
 * Fills a world with sample prices and fixed-period plans for two landlords. Rows are short
 * tuples, and addTariffs adds the landlord, the device type and a fresh id to each.
 */
import { newId, type World } from '../world'

type Row = [name: string, value: number, remarks?: string]

const electricity: Row[] = [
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
]

const water: Row[] = [
  ['居民水价', 4.5],
  ['商铺水价', 6.2],
  ['热水', 14],
]

/**
 * Every record draws its id from newId at the moment it is pushed, so reordering rows or calls
 * changes which id a tariff gets.
 */
export function addTariffs(world: World) {
  const add = (landlord: string, devicetype: 0 | 1, rows: Row[]) => {
    // A row without a remark gets an empty string, not undefined.
    for (const [pricename, pricevalue, remarks = ''] of rows)
      world.tariffs.push({ priceid: newId(world), pricename, pricevalue, remarks, landlord, devicetype })
  }
  add('landlord', 0, electricity)
  add('landlord', 1, water)
  add('cardlord', 0, [['统一电价', 1]])
  add('cardlord', 1, [['统一水价', 5]])

  const period = { landlord: 'landlord', warndays: 3, owndays: 2, remarks: '' }
  world.fixModes.push(
    { fixmid: newId(world), fixmname: '包月用电', fixmvalue: 260, monthly: 1, enabledays: 30, ...period },
    { fixmid: newId(world), fixmname: '周租套餐', fixmvalue: 80, monthly: 0, enabledays: 7, ...period },
    { fixmid: newId(world), fixmname: '季度套餐', fixmvalue: 700, monthly: 0, enabledays: 90, ...period },
  )
}
