// Connects the charts of the older screens with their canvases by a name, the `container`: `new G2.Chart({ container: 'c1' })`
// draws on `<CanvasChart container="c1" />`.
import type { ECharts, EChartsCoreOption } from 'echarts/core'

interface Canvas {
  element: HTMLCanvasElement
  chart?: ECharts
}

const canvases = new Map<string, Canvas>()

export const CanvasElement = {
  /**
   * Registers the canvas under this name, in place of an earlier one. Returns a function that disposes of its chart: call it when
   * the canvas is removed.
   */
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

  /** Replaces what the canvas shows. Lengths are px of the canvas, whatever its size on the screen. */
  async render(options: EChartsCoreOption) {
    const { init } = await import('./chartLibrary')
    this.canvas.chart ??= init(this.canvas.element)
    this.canvas.chart.setOption(options, true)
  }
}

export const G2 = { Chart }
