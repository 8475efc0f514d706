// A house with thirty rooms, whose tenants share the cost of its lift.
import type { World } from '../world'
import { addSampleMeter, addRooms, type MeterSample } from './meterSamples'
import { addTenants } from './people'
import { addPayments, shareAmong } from './historySamples'

// prettier-ignore
const tenants = [
  '何静', '吕文杰', '施雨桐', '张伟', '孔令仪', '曹阳', '严芳', '华子健', '金美玲', '魏东',
  '陶然', '姜海燕', '戚振华', '谢雨辰', '邹丽', '喻晓峰', '柏雪', '水建平', '窦文静', '章浩',
  '云飞', '苏婉清', '潘志强', '葛青', '奚梦瑶', '范伟明', '彭佳', '郎俊', '鲁秀兰', '韦一凡',
]

/** Five rooms on each of six floors. */
const rooms: MeterSample[] = tenants.map((tenant, index) => {
  // Index 7 gives floor 1 + 1 = 2 and door 1 + 2 = 3, so room 203.
  const room = `${1 + Math.floor(index / 5)}0${1 + (index % 5)}`
  /** The first digits of a meter's number tell its kind. */
  const firstDigits = ['38', '40', '37'][index % 3]
  // Thirty tenants take meter ids 31 to 60 and room ids 64 to 93. The shared meters below use 61
  // to 63, so a longer tenant list would collide with them.
  const ids = { id: 31 + index, room: 64 + index }
  // Spreads the balances between 12.5 and 171.5: index 5 gives 185 % 160 = 25, so 37.5.
  const more = { enablevalue: 12.5 + ((index * 37) % 160) }
  return { ...ids, name: `8栋${room}`, meterno: `${firstDigits}040000${room}`, tenant, more }
})

const shared: MeterSample[] = [
  { id: 61, name: '8栋电梯', meterno: '43190000003', more: { type: 9, dailyConsumption: 45 } },
  { id: 62, name: '8栋六楼热水器', meterno: '43190000004', more: { type: 9, dailyConsumption: 12 } },
  { id: 63, name: '8栋601门前灯', meterno: '43190000005', more: { type: 9, dailyConsumption: 1 } },
]

/**
 * Order matters here: the room meters are picked out by their position in the world's list, and
 * the shared meters must exist before costs are split under their names.
 */
export function addTower(world: World) {
  const before = world.meters.length
  addTenants(world, tenants, 13900000101)
  for (const row of rooms) addSampleMeter(world, 'cardlord', 0, row)
  // Taken before the shared meters are added, so that these do not become payers themselves.
  const roomMeters = world.meters.slice(before)
  addRooms(world, 'cardlord', rooms)
  for (const row of shared) addSampleMeter(world, 'cardlord', 0, row)
  shareAmong(world, '8栋电梯', roomMeters, [[2, 3.2], [1, 2.95], [0, null]]) // prettier-ignore
  shareAmong(world, '8栋六楼热水器', roomMeters.slice(25, 28), [[1, 21.4]])
  // Index 25 is the first room on the sixth floor, 601, which alone pays for the lamp at its door.
  // The heater above is shared by 601 to 603.
  shareAmong(world, '8栋601门前灯', roomMeters.slice(25, 26), [[1, 6.8]])
  addPayments(world, roomMeters)
}
