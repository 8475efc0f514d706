/** The options of the chart library (echarts), as plain data without functions. */
export interface ChartOptions {
  /** Names the chart when a tap on its x-axis is reported. */
  tag?: string
  xAxis?: unknown
  series?: { name?: string; [option: string]: unknown }[]
  [option: string]: unknown
}
