// Charts on canvases of the page itself, as the older screens draw them: a CanvasChart gives a canvas its name, and a chart
// made for that name draws there.
//
//   new G2.Chart({ container: 'c1' }).render(options)
import type { ECharts, EChartsCoreOption } from 'echarts/core'

interface Canvas {
  element: HTMLCanvasElement
  chart?: ECharts
}

const canvases = new Map<string, Canvas>()

export const CanvasElement = {
  /** A later canvas of the same name takes the place of this one. Returns what to call when the canvas leaves the page. */
  init(container: string, element: HTMLCanvasElement) {
    const canvas: Canvas = { element }
    canvases.set(container, canvas)
    return () => canvas.chart?.dispose()
  },
}

class Chart {
  private canvas: Canvas

  constructor({ container }: { container: string }) {
    const canvas = canvases.get(container)
    if (!canvas) throw new Error(`There is no canvas "${container}"`)
    this.canvas = canvas
  }

  /** Draws these options of the chart library in place of what the canvas showed. Lengths are units of the canvas. */
  async render(options: EChartsCoreOption) {
    const { init } = await import('./chartLibrary')
    this.canvas.chart ??= init(this.canvas.element)
    this.canvas.chart.setOption(options, true)
  }
}

export const G2 = { Chart }
