export interface PlotRow {
  time: string | number
  tem: number
  city: string
}

/** The chart takes 400 × 400 px in the upper left corner of its canvas, labels included. */
export function plotOptions(rows: PlotRow[]) {
  const times = [...new Set(rows.map(({ time }) => String(time)))]
  const cities = [...new Set(rows.map(({ city }) => city))]
  const axisLabel = { color: '#EEE', fontFamily: 'SimSun', fontSize: 14, margin: 0 }
  return {
    animation: false,
    color: ['#feee7d', '#60c5ba'],
    grid: { left: 100, top: 20, width: 290, height: 285, outerBoundsMode: 'none' },
    xAxis: { type: 'category', data: times, axisLabel: { ...axisLabel, interval: Math.ceil(times.length / 7) - 1 } },
    yAxis: {
      type: 'value',
      min: 0,
      splitNumber: 4,
      axisLabel,
      splitLine: { show: false },
      // Dashed lines half-way between the ticks.
      minorTick: { splitNumber: 2 },
      minorSplitLine: { show: true, lineStyle: { color: '#d9d9d9', width: 1, type: [4, 4] } },
    },
    series: cities.map(city => ({
      name: city,
      type: 'line',
      smooth: true,
      symbol: 'circle',
      symbolSize: 7,
      data: rows.filter(row => row.city === city).map(({ time, tem }) => [String(time), tem]),
    })),
  }
}
