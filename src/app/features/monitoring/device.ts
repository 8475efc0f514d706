// How a device of the older monitoring product is told.
import type { Code } from '@/app/records/common'
import type { DeviceRecord } from '@/app/records/monitoring'
import { code } from '@/app/util/code'

/** A code that isn't known is told as it came. */
const named =
  (...names: string[]) =>
  (value: Code | undefined) => {
    const name = names[code(value) ?? -1]
    return name ?? value
  }

export const statusOf = named('正常', '告警', '故障', '离线')
export const modeOf = named('未知', '手动模式', '自动模式')

/** Of the rings; the readings in them have the darker words of their tone (theme.css). */
const colours = { yellow: '#f9c100', red: '#f44455', teal: '#6cc788' }
type Tone = keyof typeof colours

export interface Gauge {
  reading: keyof DeviceRecord
  title: string
  unit: string
  tone: Tone
  width: number
}

/** A reading of the device itself, wider than those of its phases. */
const whole = (reading: Gauge['reading'], title: string, unit: string, tone: Tone): Gauge => ({
  ...{ reading, title, unit, tone },
  width: 250,
})
const phases = (unit: string, ...readings: [Gauge['reading'], string, Tone][]) =>
  readings.map(([reading, title, tone]): Gauge => ({ reading, title, unit, tone, width: 170 }))

/** Two rows of four. */
export const gauges: readonly Gauge[] = [
  whole('leakCurrent', '漏电流', 'mA', 'red'),
  ...phases('A', ['currentA', 'A相', 'yellow'], ['currentB', 'B相', 'red'], ['currentC', 'C相', 'teal']),
  whole('temperature', '温度', 'C', 'teal'),
  ...phases('V', ['voltageA', 'A相', 'yellow'], ['voltageB', 'B相', 'red'], ['voltageC', 'C相', 'teal']),
]

/** It is the same for every reading: none of them has a known greatest value. */
export const ring = (tone: Tone) => ({
  animation: false,
  color: ['#2c3b46', colours[tone]],
  series: [{ type: 'pie', radius: [60, 74], silent: true, label: { show: false }, data: [30, 70] }],
})
