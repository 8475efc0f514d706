// A small factory with devices for the older monitoring product, two levels below the object 6 of type 98.
import type { DeviceRecord, WarnRecord } from '@/app/records/monitoring'
import type { World } from '../world'

/**
 * `parentId` is the `objid` of the place above, by default the root object 6. With 61 given, as
 * for 611, the place is on the second level, where the devices are.
 */
const place = (objid: number, disc: string, parentId = 6) => ({ objid, objtype: 98, disc, parentId })

/**
 * Spread at the start of a record, so that the record's own fields win. It has no `temperature`,
 * which each device that uses it gives itself.
 */
const zeroReadings = { leakCurrent: 0, currentA: 0, currentB: 0, currentC: 0, voltageA: 0, voltageB: 0, voltageC: 0 }

/**
 * The position matters, as ids are counted from it. The second record has `devStatus` and `mode`
 * as text where the others have numbers, so a strict comparison with a number misses it.
 */
const devices: DeviceRecord[] = [
  {
    devSn: '0000000035',
    devName: '一号贴片机',
    devStatus: 0,
    energy: 1284.6,
    devIp: '192.168.10.35',
    mode: 2,
    switchStatus: 1,
    leakCurrent: 12,
    currentA: 8.2,
    currentB: 7.9,
    currentC: 8.4,
    temperature: 31,
    voltageA: 221,
    voltageB: 219,
    voltageC: 222,
  },
  {
    devSn: '0000000036',
    devName: '回流焊炉',
    devStatus: '1',
    energy: 9310.2,
    devIp: '192.168.10.36',
    mode: '1',
    switchStatus: 1,
    leakCurrent: 186,
    currentA: 31.5,
    currentB: 30.8,
    currentC: 36.2,
    temperature: 74,
    voltageA: 217,
    voltageB: 218,
    voltageC: 209,
  },
  {
    ...zeroReadings,
    devSn: '0000000037',
    devName: '空压机',
    devStatus: 2,
    energy: 402,
    devIp: '192.168.10.37',
    mode: 0,
    switchStatus: 0,
    temperature: 24,
  },
  // An offline device has sent no readings.
  { devSn: '0000000038', devName: '三楼东侧走廊照明与应急照明配电箱', devStatus: 3, energy: null, devIp: null, mode: 0 },
  {
    ...zeroReadings,
    devSn: '0000000039',
    devName: '新到设备',
    devStatus: 7,
    energy: 0,
    devIp: '192.168.10.39',
    mode: 3,
    switchStatus: 0,
    temperature: 22,
  },
]

/**
 * Newest first. Alarms refer to a device by `devSn` and `devName`, which must agree with the list
 * above. `isProcess` comes as 0, as the text 0, as 1 and as null; only the alarm with 1 has been
 * confirmed.
 */
const alarms: WarnRecord[] = [
  {
    devName: '回流焊炉',
    devSn: '0000000036',
    warnType: 1,
    warnContent: '温度过高',
    warnTime: '2018-01-19 14:02:11',
    isProcess: 0,
  },
  {
    devName: '回流焊炉',
    devSn: '0000000036',
    warnType: 1,
    warnContent: '漏电流超限',
    warnTime: '2018-01-18 08:30:05',
    isProcess: '0',
  },
  {
    devName: '空压机',
    devSn: '0000000037',
    warnType: 1,
    warnContent: '设备异常',
    warnTime: '2018-01-15 22:47:59',
    confirmPerson: '周工',
    confirmTime: '2018-01-16 09:12:40',
    isProcess: 1,
  },
  {
    devName: '一号贴片机',
    devSn: '0000000035',
    warnType: 2,
    warnContent: '数据异常',
    warnTime: '2017-12-28 11:20:00',
    isProcess: null,
  },
]

/**
 * All five devices are in place 611, and the other places stay empty. Each record is copied, which
 * is enough because its values are plain, so a world can change its devices without touching the
 * constants.
 */
export const monitoringSample = (): World['monitoring'] => ({
  places: [
    place(61, '生产中心'),
    place(62, '仓储中心'),
    place(611, '贴片车间', 61),
    place(612, '组装车间', 61),
    place(621, '一号仓库', 62),
  ],
  devices: devices.map((record, at) => ({ id: 35 + at, place: 611, record: { ...record } })),
  alarms,
})
