import type { ChartOptions } from '@/app/common/components/chart-holder/chartOptions'
import { toNormalFixed } from '@/app/filters'
import { lang } from '@/app/i18n/global'
import type { AnalysisChartData, AnalysisItem } from '@/app/records/energy'
import { asNumber } from '@/app/util/asNumber'

const axis = { axisLine: { show: false }, axisTick: { length: 0 } }

export const monthChart = ({ listitem }: AnalysisChartData): ChartOptions => ({
  tooltip: {},
  grid: { top: '5%', left: '3%', right: '4%', bottom: '3%', containLabel: true },
  xAxis: [{ type: 'category', boundaryGap: false, ...axis, data: (listitem ?? []).map(({ name }) => name) }],
  yAxis: [{ type: 'value', splitLine: { lineStyle: { type: 'dashed' } }, ...axis }],
  series: [
    {
      name: lang('销量'),
      type: 'line',
      areaStyle: { color: '#cfebff' },
      lineStyle: { color: '#0e9cff' },
      symbol: 'circle',
      itemStyle: { color: '#0e9cff' },
      data: (listitem ?? []).map(({ value }) => value),
    },
  ],
})

/** Also the text of the legend. The blanks after "其它" align its value with the others. */
const sliceName = ({ name, value }: AnalysisItem, unit: string) =>
  name + ' '.repeat(name === '其它' ? 15 : 2) + toNormalFixed(asNumber(value)) + '  ' + unit

export function dayChart({ listitem, yunit }: AnalysisChartData): ChartOptions {
  const slices = (listitem ?? []).map(item => ({ ...item, name: sliceName(item, yunit ?? '') }))
  return {
    // More than four rows need the whole height, or the legend would continue in a second column, out of sight.
    legend: { orient: 'vertical', left: '50%', bottom: slices.length > 4 ? '5%' : '40%', data: slices.map(({ name }) => name) },
    tooltip: { trigger: 'item', position: ['30%', '50%'], formatter: '{a} <br/>{b} : {c} ({d}%)' },
    color: ['#37a2da', '#32c5e9', '#66e1e4', '#9fe6b8', '#ffdc5c', '#ff9f7f'],
    series: [
      {
        name: lang('用电分类'),
        type: 'pie',
        radius: '80%',
        center: ['25%', '50%'],
        label: { show: false },
        labelLine: { show: false },
        showEmptyCircle: false,
        stillShowZeroSum: false,
        emphasis: { itemStyle: { shadowBlur: 10, shadowOffsetX: 0, shadowColor: 'rgba(0, 0, 0, 0.5)' } },
        data: slices,
      },
    ],
  }
}
