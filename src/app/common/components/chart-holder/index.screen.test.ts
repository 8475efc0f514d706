import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { createApp, h, nextTick, reactive, type App } from 'vue'
import type { ChartPage } from './chartPage'
import ChartHolder from './index.vue'

let app: App
afterEach(() => {
  app.unmount()
  delete window.phoneShell
})

/** Has to reach the chart unchanged: its quotes must not break the JSON, nor may it be taken for code. */
const trickyLabel = 'function "1"'

const createChartOptions = () =>
  reactive({
    tag: 'usage',
    grid: { left: 0, right: 0, top: 0, bottom: 30 },
    xAxis: [{ type: 'category', data: [trickyLabel] }],
    yAxis: [{ type: 'value' }],
    series: [{ name: '用电量', type: 'line', data: [1] }],
  })

function show(options: ReturnType<typeof createChartOptions>) {
  app = createApp(() => h(ChartHolder, { options }))
  const place = document.body.appendChild(document.createElement('div'))
  app.mount(place)
  return place
}

test('draws the chart in a frame, and again when its options change', async () => {
  const options = createChartOptions()
  show(options)
  const frame = page.getByTitle('用电量').element() as HTMLIFrameElement
  await vi.waitFor(() => expect(frame.contentDocument?.querySelector('canvas')).toBeTruthy(), 10_000)

  const chart = frame.contentWindow as unknown as ChartPage
  const redraw = vi.spyOn(chart, 'setOption')
  options.series[0]!.data.push(2)
  await expect.poll(() => redraw.mock.lastCall).toMatchObject([{ series: [{ data: [1, 2] }] }])
})

test.each<[string, (frame: HTMLIFrameElement) => unknown]>([
  ['the server has no chart page', frame => (frame.srcdoc = '502 Bad Gateway')],
  ['the connection is lost', frame => (frame.src = 'http://127.0.0.1:9/')],
])('hides the frame if %s, and loads it again, once, on the next change', async (_, breakFrame) => {
  const options = createChartOptions()
  const place = show(options)
  const frame = () => place.querySelector('iframe')!
  const isFrameVisible = () => frame().checkVisibility({ visibilityProperty: true })
  breakFrame(frame())
  await vi.waitFor(() => expect(place.querySelector('button')).toBeTruthy(), 10_000)
  expect(isFrameVisible()).toBe(false)

  options.series[0]!.data.push(2)
  await nextTick()
  const secondFrame = frame()
  options.series[0]!.data.push(3)
  await vi.waitFor(() => expect(isFrameVisible()).toBe(true), 10_000)
  expect(frame().contentDocument!.querySelector('canvas')).toBeTruthy()
  expect(frame()).toBe(secondFrame)
  expect(place.querySelector('button')).toBeNull()
})

test('passes the options to a phone app that draws charts, as JSON encoded twice', async () => {
  window.phoneShell = { environment: { platform: 'android' }, drawsCharts: true }
  const options = createChartOptions()
  const element = show(options).querySelector('mychart')!
  const receivedOptions = () => JSON.parse(JSON.parse(element.getAttribute('options')!))
  expect(receivedOptions()).toEqual(options)
  options.series[0]!.data[0] = 7
  await expect.poll(() => receivedOptions()).toEqual(options)
})

test('reports a tap on the x-axis once, even if the options were set twice', async () => {
  show(createChartOptions())
  const frame = page.getByTitle('用电量').element() as HTMLIFrameElement
  await vi.waitFor(() => expect(frame.contentDocument?.querySelector('canvas')).toBeTruthy(), 10_000)
  const chart = frame.contentWindow as unknown as ChartPage
  chart.android = { clickX: vi.fn() }
  chart.setOption(JSON.stringify({ ...createChartOptions(), animation: false }))
  chart.setOption(JSON.stringify({ ...createChartOptions(), animation: false }))

  await userEvent.click(frame, { position: { x: frame.clientWidth / 2, y: frame.clientHeight - 16 } })
  await userEvent.click(frame, { position: { x: frame.clientWidth / 2, y: 20 } })
  expect(vi.mocked(chart.android.clickX).mock.calls).toEqual([['usage', trickyLabel]])
})
