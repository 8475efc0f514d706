// Charts of every kind with sample data, for a black canvas of 750 x 400.
import type { EChartsCoreOption } from 'echarts/core'

const colours = ['#2b90d9', '#6cc788', '#f9c100', '#f44455', '#9b7fe6']
const paleText = { color: '#d5dadd', fontSize: 20 }
const faintLine = { lineStyle: { color: '#3b4750' } }

const months = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun']
const power = { name: 'A', data: [320, 302, 301, 334, 390, 330] }
const water = { name: 'B', data: [120, 132, 101, 134, 90, 230] }
const shares = [
  { name: 'A', value: 40 },
  { name: 'B', value: 32 },
  { name: 'C', value: 18 },
  { name: 'D', value: 10 },
]
const days = [12, 17, 9, 21, 26, 19, 24].map((value, day) => [`2018-01-${10 + day}`, value])

const axes = { axisLabel: paleText, splitLine: faintLine }
const monthAxis = { type: 'category', data: months, axisLabel: paleText }
const timeAxis = { type: 'time', axisLabel: { ...paleText, formatter: '{MM}-{dd}', hideOverlap: true } }

type Series = Record<string, unknown>
const plot = (xAxis: object, series: Series[], yAxis: object = axes): EChartsCoreOption => ({
  grid: { left: 90, right: 60, top: 40, bottom: 60 },
  xAxis,
  yAxis,
  series,
})
const bothSeries = (options: Series) => [power, water].map(row => ({ ...row, ...options }))
const linePlot = (options: Series) => plot(monthAxis, bothSeries({ type: 'line', smooth: true, showSymbol: false, ...options }))

const pie = (options: Series, data: object[] = shares): Series => ({ type: 'pie', label: paleText, data, ...options })
const innerLabel = { position: 'inner', color: '#000', fontSize: 18 }

const radar = (options: Series): EChartsCoreOption => ({
  radar: {
    radius: '76%',
    indicator: months.map(name => ({ name, max: 400 })),
    axisName: paleText,
    splitArea: { show: false },
    splitLine: faintLine,
  },
  series: [{ type: 'radar', data: [power, water].map(({ name, data }) => ({ name, value: data })), ...options }],
})

const charts: Readonly<Record<string, EChartsCoreOption>> = {
  1: plot(timeAxis, [{ type: 'scatter', symbolSize: 16, data: days }]),
  2: plot(timeAxis, [{ type: 'line', showSymbol: false, data: days }]),
  3: linePlot({}),
  4: linePlot({ showSymbol: true, symbol: 'circle', symbolSize: 12 }),
  5: linePlot({ areaStyle: { opacity: 0.4 } }),
  6: linePlot({ areaStyle: {}, stack: 'all' }),
  7: plot(monthAxis, [{ ...power, type: 'bar', colorBy: 'data' }]),
  8: plot(monthAxis, [
    { type: 'bar', stack: 'range', itemStyle: { color: 'transparent' }, data: [2, 4, 7, 12, 17, 21] },
    { type: 'bar', stack: 'range', data: [9, 8, 10, 9, 8, 7] },
  ]),
  9: plot(monthAxis, bothSeries({ type: 'bar', stack: 'all' })),
  10: {
    polar: { radius: ['25%', '90%'] },
    angleAxis: {
      max: 50,
      axisLabel: { show: false },
      splitLine: { show: false },
      axisLine: { show: false },
      axisTick: { show: false },
    },
    radiusAxis: { type: 'category', data: shares.map(({ name }) => name), axisLabel: { ...paleText, fontSize: 16 } },
    series: [{ type: 'bar', coordinateSystem: 'polar', colorBy: 'data', data: shares }],
  },
  11: plot(monthAxis, [
    {
      type: 'pictorialBar',
      symbol: 'triangle',
      data: [12, -8, 17, 5, -14, 9].map(value => ({ value, itemStyle: { color: colours[value < 0 ? 3 : 1] } })),
    },
  ]),
  12: { series: [pie({ radius: '75%' })] },
  13: { series: [pie({ radius: ['20%', '45%'], label: innerLabel }), pie({ radius: ['55%', '80%'] }, [...shares].reverse())] },
  14: { series: [pie({ radius: ['10%', '80%'], roseType: 'area' })] },
  15: radar({}),
  16: radar({ areaStyle: { opacity: 0.5 } }),
  // Each row: opening, closing, lowest and highest value.
  17: plot(monthAxis, [
    {
      type: 'candlestick',
      data: [
        [20, 34, 10, 38],
        [40, 35, 30, 50],
        [31, 38, 28, 44],
        [38, 15, 5, 42],
        [15, 26, 12, 30],
        [26, 41, 22, 45],
      ],
    },
  ]),
  18: plot(
    monthAxis,
    [
      { ...power, type: 'bar' },
      { ...water, type: 'line', smooth: true, symbol: 'circle', symbolSize: 12, yAxisIndex: 1 },
    ],
    [axes, { axisLabel: paleText, splitLine: { show: false } }],
  ),
  19: {
    series: [
      {
        type: 'gauge',
        radius: '95%',
        axisLabel: { ...paleText, distance: 24 },
        detail: { ...paleText, fontSize: 32, offsetCenter: [0, '60%'] },
        data: [{ value: 62 }],
      },
    ],
  },
  20: { series: [pie({ radius: ['55%', '80%'] })] },
}

export const sampleChart = (number: string): EChartsCoreOption | undefined =>
  Object.hasOwn(charts, number) ? { animation: false, color: colours, ...charts[number] } : undefined
