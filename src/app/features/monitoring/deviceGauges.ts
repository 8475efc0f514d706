import type { Code } from '@/app/records/common'
import type { DeviceRecord } from '@/app/records/monitoring'
import { asNumber } from '@/app/util/asNumber'

/** Shows unknown codes as they are. */
const nameByCode =
  (...names: string[]) =>
  (value: Code | undefined) =>
    names[asNumber(value) ?? -1] ?? value

export const statusName = nameByCode('正常', '告警', '故障', '离线')
export const modeName = nameByCode('未知', '手动模式', '自动模式')

/** For the rings. The readings inside them have the darker colours for words (`data-tone` in theme.css). */
const colours = { yellow: '#f9c100', red: '#f44455', teal: '#6cc788' }
type Tone = keyof typeof colours

export interface Gauge {
  field: keyof DeviceRecord
  title: string
  unit: string
  tone: Tone
  width: number
}

/** Two rows of four: a reading of the device itself, and those of its three phases. */
export const gauges: readonly Gauge[] = [
  { field: 'leakCurrent', title: '漏电流', unit: 'mA', tone: 'red', width: 250 },
  { field: 'currentA', title: 'A相', unit: 'A', tone: 'yellow', width: 170 },
  { field: 'currentB', title: 'B相', unit: 'A', tone: 'red', width: 170 },
  { field: 'currentC', title: 'C相', unit: 'A', tone: 'teal', width: 170 },
  { field: 'temperature', title: '温度', unit: 'C', tone: 'teal', width: 250 },
  { field: 'voltageA', title: 'A相', unit: 'V', tone: 'yellow', width: 170 },
  { field: 'voltageB', title: 'B相', unit: 'V', tone: 'red', width: 170 },
  { field: 'voltageC', title: 'C相', unit: 'V', tone: 'teal', width: 170 },
]

/** Every ring is filled to the same degree, as no maximum is known. */
export const ringOptions = (tone: Tone) => ({
  animation: false,
  color: ['#2c3b46', colours[tone]],
  series: [{ type: 'pie', radius: [60, 74], silent: true, label: { show: false }, data: [30, 70] }],
})
