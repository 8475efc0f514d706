import {
  BarChart,
  CandlestickChart,
  GaugeChart,
  LineChart,
  PictorialBarChart,
  PieChart,
  RadarChart,
  ScatterChart,
} from 'echarts/charts'
import { GridComponent, PolarComponent, RadarComponent } from 'echarts/components'
import { use } from 'echarts/core'
import { CanvasRenderer } from 'echarts/renderers'

use([BarChart, CandlestickChart, GaugeChart, LineChart, PictorialBarChart, PieChart, RadarChart, ScatterChart])
use([GridComponent, PolarComponent, RadarComponent, CanvasRenderer])

export { init } from 'echarts/core'
