// How `EnergyHistory.vue` differs between electricity and water.
import { type PeriodUnit, shiftDate } from '@/app/common/composables/usePeriod'
import { formatTime } from '@/app/filters'
import type { Amount, ByRole } from '@/app/records/common'
import type { EnergyPoint, HistoryQuery, WaterDataPoint } from '@/app/records/energy'
import { useStore } from '@/app/store'
import type { ListReply } from '@/app/store/call'
import { formatDate, type DateRange } from '@/app/util/dates'

export interface EnergyHistoryConfig<Row> {
  load: (query: HistoryQuery & ByRole) => Promise<ListReply<Row> | undefined>
  /** The period as it is sent. `next` is the start of the period after it. */
  range: (unit: PeriodUnit, start: Date, next: Date) => DateRange
  shift: typeof shiftDate
  time: (row: Row) => string
  /** The lines of the chart. Each row shows the same figures. */
  series: { name: string; color: string; value: (row: Row) => Amount | undefined }[]
  unitLabel: string
  /** In px of a page 750 wide. */
  chartHeight: number
  /** Further options, which the chart gets only once there is data. */
  chartOptionsWithData?: object
  timeLabels: (row: Row, unit: PeriodUnit) => string[]
}

/** From midnight to midnight. Some numbers have no leading zero: "2018-06-5" for a day, "2018-6-01" for the end of May. */
function halfOpenRange(unit: PeriodUnit, start: Date, next: Date): DateRange {
  const midnight = (date: Date, pattern: string) => `${formatDate(date, pattern)} 00:00:00`
  if (unit === 'day') return [start, next].map(date => midnight(date, `yyyy-MM-${date.getDate()}`)) as DateRange
  const nextPattern = unit === 'month' && next.getMonth() ? `yyyy-${next.getMonth() + 1}-dd` : 'yyyy-MM-dd'
  return [midnight(start, 'yyyy-MM-dd'), midnight(next, nextPattern)]
}

/** From the first to the last second of the period. */
const closedRange = (_: PeriodUnit, start: Date, next: Date): DateRange =>
  [start, new Date(next.getTime() - 1000)].map(date => formatDate(date)) as DateRange

export const energyHistory: EnergyHistoryConfig<EnergyPoint> = {
  load: query => useStore().AC_getPointEnergyList(query),
  range: halfOpenRange,
  shift: shiftDate,
  time: row => row.begintime,
  series: [{ name: '用电量', color: '#60c5ba', value: row => row.importenergy }],
  unitLabel: 'kWh',
  chartHeight: 600,
  chartOptionsWithData: { appendPadding: 0, background: { radius: 1, fill: '#000', padding: [3, 5] } },
  timeLabels: ({ begintime, endtime }, unit) =>
    [begintime, endtime].map(time => formatTime(time, unit === 'day' ? 'hh:mm:ss' : 'yyyy-MM-dd')),
}

export const waterHistory: EnergyHistoryConfig<WaterDataPoint> = {
  /** The service lists the latest reading first, the chart the earliest. */
  async load(query) {
    const reply = await useStore().AC_WaterMeterDataList(query)
    return reply && { ...reply, listitem: [...(reply.listitem ?? [])].reverse() }
  },
  range: closedRange,
  // A year after 29 February is 28 February, not 1 March.
  shift: (date, unit, by) => (unit === 'year' ? shiftDate(date, 'month', 12 * by) : shiftDate(date, unit, by)),
  time: row => row.datatime,
  series: [
    { name: '总水量', color: '#feee7d', value: row => row.totalvalue },
    { name: '剩余水量', color: '#60c5ba', value: row => row.minflow },
  ],
  unitLabel: 'm³',
  chartHeight: 520,
  timeLabels: row => [formatTime(row.datatime)],
}

/** The hour, day or month as a plain number. */
export const axisLabel = (time: string, unit: PeriodUnit) =>
  String(Number(formatDate(time, { day: 'hh', month: 'dd', year: 'MM' }[unit])))
