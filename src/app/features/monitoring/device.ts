// How a device of the older monitoring product is told.
import { lang } from '@/app/i18n/global'
import type { Code } from '@/app/records/common'
import type { DeviceRecord } from '@/app/records/monitoring'
import { code } from '@/app/util/code'

/** A code that isn't known is told as it came. */
const named =
  (...names: string[]) =>
  (value: Code | undefined) => {
    const name = names[code(value) ?? -1]
    return name ? lang(name) : value
  }

export const statusOf = named('正常', '告警', '故障', '离线')
export const modeOf = named('未知', '手动模式', '自动模式')

export interface Gauge {
  reading: keyof DeviceRecord
  title: string
  unit: string
  colour: string
  width: number
}

const yellow = '#f9c100'
const red = '#f44455'
const green = '#6cc788'

/** A reading of the device itself, wider than those of its phases. */
const whole = (reading: Gauge['reading'], title: string, unit: string, colour: string): Gauge => ({
  ...{ reading, title, unit, colour },
  width: 250,
})
const phases = (unit: string, ...readings: [Gauge['reading'], string, string][]) =>
  readings.map(([reading, title, colour]): Gauge => ({ reading, title, unit, colour, width: 170 }))

/** Two rows of four. */
export const gauges: readonly Gauge[] = [
  whole('leakCurrent', '漏电流', 'mA', red),
  ...phases('A', ['currentA', 'A相', yellow], ['currentB', 'B相', red], ['currentC', 'C相', green]),
  whole('temperature', '温度', 'C', green),
  ...phases('V', ['voltageA', 'A相', yellow], ['voltageB', 'B相', red], ['voltageC', 'C相', green]),
]

/** A ring around the reading. It is the same for every reading: none of them has a known greatest value. */
export const ring = (reading: string, { unit, colour }: Gauge) => ({
  animation: false,
  title: {
    text: reading,
    subtext: unit,
    left: 'center',
    top: 'center',
    itemGap: 2,
    textStyle: { color: colour, fontSize: 26, fontWeight: 'bold' },
    subtextStyle: { color: colour, fontSize: 22, fontWeight: 'bold' },
  },
  series: [
    {
      type: 'pie',
      radius: [60, 74],
      silent: true,
      label: { show: false },
      data: [
        { value: 30, itemStyle: { color: '#2c3b46' } },
        { value: 70, itemStyle: { color: colour } },
      ],
    },
  ],
})
