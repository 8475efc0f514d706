// Draws the chart of chart.html, which runs in an iframe or in the web view of a phone app's `mychart` element. So only pages
// with a chart load ECharts.
import { LineChart, PieChart } from 'echarts/charts'
import { GridComponent, LegendPlainComponent, TooltipComponent } from 'echarts/components'
import { init, use } from 'echarts/core'
import { LegacyGridContainLabel } from 'echarts/features'
import { CanvasRenderer } from 'echarts/renderers'
import type { ChartOptions } from './chartOptions'

export interface ChartPage {
  setHeight(px: number): void
  setOption(options: ChartOptions | string): void
  /** Set by the phone app, for taps on the labels of the x-axis. */
  android?: { clickX(tag: string | undefined, value: unknown): void }
}

use([LineChart, PieChart, GridComponent, LegendPlainComponent, TooltipComponent, LegacyGridContainLabel, CanvasRenderer])

/** The theme of the chart: the plot fills the width, and a finger needn't hit a point. */
const phoneDefaults = {
  grid: { left: 44, right: 20, top: 24, bottom: 64 },
  tooltip: { trigger: 'axis', confine: true },
  animation: !matchMedia('(prefers-reduced-motion: reduce)').matches,
}

const page = window as unknown as ChartPage
const chartElement = document.getElementById('main')!
const chart = init(chartElement, phoneDefaults)
let tag: string | undefined

chart.on('click', ({ componentType, value }) => {
  if (componentType === 'xAxis') page.android?.clickX(tag, value)
})
addEventListener('resize', () => chart.resize())

page.setHeight = px => {
  chartElement.style.height = `${px}px`
  chart.resize()
}

page.setOption = optionsOrText => {
  const options: ChartOptions = typeof optionsOrText === 'string' ? JSON.parse(optionsOrText) : optionsOrText
  tag = options.tag
  chart.setOption(options, true)
  // Without `triggerEvent`, the labels of an axis report no taps.
  if (options.xAxis) chart.setOption({ xAxis: [options.xAxis].flat().map(() => ({ triggerEvent: true })) })
}
