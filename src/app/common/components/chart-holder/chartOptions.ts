/** ECharts options without functions: phone apps get them as JSON. */
export interface ChartOptions {
  /** Sent to the phone app with each tap on the x-axis. */
  tag?: string
  xAxis?: unknown
  series?: { name?: string; [option: string]: unknown }[]
  [option: string]: unknown
}
