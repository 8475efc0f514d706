import { afterEach, expect, test, vi } from 'vitest'
import { createApp, h, reactive, type App, type VNode } from 'vue'
import LinePlot from '../line-plot/index.vue'
import { G2 } from './canvases'
import CanvasChart from './index.vue'

let app: App
afterEach(() => app.unmount())

function show(content: () => VNode[]) {
  app = createApp(() => content())
  const place = document.body.appendChild(document.createElement('div'))
  app.mount(place)
  return [...place.querySelectorAll('canvas')]
}

const picture = (canvas: HTMLCanvasElement) => canvas.toDataURL()
const isBlank = (canvas: HTMLCanvasElement) =>
  !canvas
    .getContext('2d')!
    .getImageData(0, 0, canvas.width, canvas.height)
    .data.some(value => value > 0)

test('draws a chart on the canvas of its name after `onChartReady`', async () => {
  const onOnChartReady = vi.fn(({ target }: { target: { container: string } }) =>
    new G2.Chart(target).render({ animation: false, series: [{ type: 'pie', data: [30, 70] }] }),
  )
  const [first, second] = show(() => [
    h(CanvasChart, { container: '0-c1', width: '170', height: 190 }),
    h(CanvasChart, { container: '0-c2', width: '170', height: 190, onOnChartReady }),
  ])
  await vi.waitFor(() => expect(isBlank(second!)).toBe(false), 10_000)
  expect(isBlank(first!)).toBe(true)
  expect(onOnChartReady.mock.lastCall).toMatchObject([{ target: { container: '0-c2', element: second } }])
})

test('redraws a plot when one of its rows changes', async () => {
  const canvasdata = reactive([1, 5, 3].map((tem, day) => ({ time: `${day + 1}`, tem, city: '北京' })))
  const [canvas] = show(() => [h(LinePlot, { canvasdata })])
  await vi.waitFor(() => expect(isBlank(canvas!)).toBe(false), 10_000)
  const before = picture(canvas!)
  canvasdata[0]!.tem = 4
  await expect.poll(() => picture(canvas!)).not.toBe(before)
})
