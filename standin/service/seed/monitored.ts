// What the older monitoring product watches: the devices of a small works, two levels below the object 6 of type 98.
import type { DeviceRecord, WarnRecord } from '@/app/records/monitoring'
import type { World } from '../world'

/**
 * `inside` is the `objid` of the place one level up. Left out, it is the root object 6, so 61 and
 * 62 are at the top and 611 is inside 61.
 */
const place = (objid: number, disc: string, inside = 6) => ({ objid, objtype: 98, disc, inside })

/** Currents in A and voltages in V, one for each phase. */
const phases = (currents: number[], voltages: number[]) => {
  // Taken by position, A to C. A list that is too short would leave the last phases undefined.
  const [currentA, currentB, currentC] = currents
  const [voltageA, voltageB, voltageC] = voltages
  return { currentA, currentB, currentC, voltageA, voltageB, voltageC }
}
/**
 * Shared by the devices that draw no current; spreading it copies the numbers into each record.
 */
const still = phases([0, 0, 0], [0, 0, 0])

/**
 * `devStatus` and `mode` are numbers in some records and text in another, and readings can be
 * null, so readers must cope with each form.
 */
const devices: DeviceRecord[] = [
  {
    ...{
      devSn: '0000000035',
      devName: '一号贴片机',
      devStatus: 0,
      energy: 1284.6,
      devIp: '192.168.10.35',
      mode: 2,
      switchStatus: 1,
    },
    ...{ leakCurrent: 12, temperature: 31, ...phases([8.2, 7.9, 8.4], [221, 219, 222]) },
  },
  {
    ...{
      devSn: '0000000036',
      devName: '回流焊炉',
      devStatus: '1',
      energy: 9310.2,
      devIp: '192.168.10.36',
      mode: '1',
      switchStatus: 1,
    },
    ...{ leakCurrent: 186, temperature: 74, ...phases([31.5, 30.8, 36.2], [217, 218, 209]) },
  },
  {
    ...{ devSn: '0000000037', devName: '空压机', devStatus: 2, energy: 402, devIp: '192.168.10.37', mode: 0, switchStatus: 0 },
    ...{ leakCurrent: 0, temperature: 24, ...still },
  },
  {
    ...{ devSn: '0000000038', devName: '三楼东侧走廊照明与应急照明配电箱', devStatus: 3, energy: null, devIp: null, mode: 0 },
    ...{ switchStatus: null, leakCurrent: null, temperature: null },
  },
  {
    ...{ devSn: '0000000039', devName: '新到设备', devStatus: 7, energy: 0, devIp: '192.168.10.39', mode: 3, switchStatus: 0 },
    ...{ leakCurrent: 0, temperature: 22, ...still },
  },
]

/**
 * `more` comes last, so an alarm counts as unconfirmed, with null in all three fields, unless it
 * says otherwise.
 */
const alarm = (devName: string, devSn: string, more: WarnRecord): WarnRecord => ({
  ...{ devName, devSn, confirmPerson: null, confirmTime: null, isProcess: null },
  ...more,
})
/**
 * Goes with `isProcess: 1`; the open alarms don't have it.
 */
const confirmed = { confirmPerson: '周工', confirmTime: '2018-01-16 09:12:40' }

/**
 * Builds new places and alarms at each call and copies each device record, so a change in one
 * world doesn't reach the next. Ids follow the position, 35 to 39, and match the ends of the
 * serial numbers only while the order of `devices` stays.
 */
export const monitored = (): World['monitored'] => ({
  places: [
    place(61, '生产中心'),
    place(62, '仓储中心'),
    place(611, '贴片车间', 61),
    place(612, '组装车间', 61),
    place(621, '一号仓库', 62),
  ],
  devices: devices.map((record, at) => ({ id: 35 + at, place: 611, record: { ...record } })),
  alarms: [
    alarm('回流焊炉', '0000000036', { warnType: 1, warnContent: '温度过高', warnTime: '2018-01-19 14:02:11', isProcess: 0 }),
    alarm('回流焊炉', '0000000036', { warnType: 1, warnContent: '漏电流超限', warnTime: '2018-01-18 08:30:05', isProcess: '0' }),
    alarm('空压机', '0000000037', {
      warnType: 1,
      warnContent: '设备异常',
      warnTime: '2018-01-15 22:47:59',
      isProcess: 1,
      ...confirmed,
    }),
    alarm('一号贴片机', '0000000035', { warnType: 2, warnContent: '数据异常', warnTime: '2017-12-28 11:20:00' }),
  ],
})
