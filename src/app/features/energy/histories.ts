// How much a meter has used, hour by hour, day by day or month by month: what differs between electricity and water.
import { type PeriodUnit, stepped } from '@/app/common/composables/calendar'
import { toTime } from '@/app/filters'
import type { Amount, ByRole } from '@/app/records/common'
import type { EnergyPoint, HistoryQuery, WaterDataPoint } from '@/app/records/energy'
import { useStore } from '@/app/store'
import type { ListReply } from '@/app/store/call'
import { formatDate, type Range } from '@/app/util/dates'

export interface EnergyHistoryKind<Row> {
  ask: (query: HistoryQuery & ByRole) => Promise<ListReply<Row> | undefined>
  /** What the service wants to be sent for a period; `next` is the first moment after it. */
  range: (unit: PeriodUnit, start: Date, next: Date) => Range
  /** The date that a step to another period leads to. */
  step: typeof stepped
  /** The hour, day or month that a row is about. */
  time: (row: Row) => string
  /** The lines of the chart; each row says the same in figures. */
  series: { name: string; color: string; value: (row: Row) => Amount | undefined }[]
  unit: string
  /** The chart's height, px. */
  height: number
  /** Further options of the chart, for when there are figures. */
  chart?: object
  /** What a row says beside its figures. */
  times: (row: Row, unit: PeriodUnit) => string[]
}

/** From midnight to midnight. Some numbers have no leading zero: "2018-06-5" for a day, "2018-6-01" for the end of May. */
function openRange(unit: PeriodUnit, start: Date, next: Date): Range {
  const midnight = (date: Date, pattern: string) => `${formatDate(date, pattern)} 00:00:00`
  if (unit === 'day') return [start, next].map(date => midnight(date, `yyyy-MM-${date.getDate()}`)) as Range
  const following = unit === 'month' && next.getMonth() ? `yyyy-${next.getMonth() + 1}-dd` : 'yyyy-MM-dd'
  return [midnight(start, 'yyyy-MM-dd'), midnight(next, following)]
}

/** From the first second of the period to its last. */
const closedRange = (_: PeriodUnit, start: Date, next: Date): Range =>
  [start, new Date(next.getTime() - 1000)].map(date => formatDate(date)) as Range

export const energyHistory: EnergyHistoryKind<EnergyPoint> = {
  ask: query => useStore().AC_getPointEnergyList(query),
  range: openRange,
  step: stepped,
  time: row => row.begintime,
  series: [{ name: '用电量', color: '#60c5ba', value: row => row.importenergy }],
  unit: 'kWh',
  height: 600,
  chart: { appendPadding: 0, background: { radius: 1, fill: '#000', padding: [3, 5] } },
  times: ({ begintime, endtime }, unit) =>
    [begintime, endtime].map(time => toTime(time, unit === 'day' ? 'hh:mm:ss' : 'yyyy-MM-dd')),
}

export const waterHistory: EnergyHistoryKind<WaterDataPoint> = {
  /** The service begins with the latest reading, the chart with the earliest. */
  async ask(query) {
    const reply = await useStore().AC_WaterMeterDataList(query)
    return reply && { ...reply, listitem: [...(reply.listitem ?? [])].reverse() }
  },
  range: closedRange,
  // A year on from 29 February comes 28 February, not 1 March.
  step: (date, unit, by) => (unit === 'year' ? stepped(date, 'month', 12 * by) : stepped(date, unit, by)),
  time: row => row.datatime,
  series: [
    { name: '总水量', color: '#feee7d', value: row => row.totalvalue },
    { name: '剩余水量', color: '#60c5ba', value: row => row.minflow },
  ],
  unit: 'm³',
  height: 520,
  times: row => [toTime(row.datatime)],
}

/** The name of a row on the chart's axis: its hour, day or month as a plain number. */
export const place = (time: string, unit: PeriodUnit) =>
  String(Number(formatDate(time, { day: 'hh', month: 'dd', year: 'MM' }[unit])))
