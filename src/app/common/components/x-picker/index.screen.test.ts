import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { createApp, h, nextTick, reactive, type App } from 'vue'
import { readLanguage } from '@/app/i18n/global'
import '@/app/styles/theme.css'
import XPicker from './index.vue'

await readLanguage()

let app: App
afterEach(() => app.unmount())

/** Records the events of a picker, and closes it when it asks for that. */
function openPicker(props: object, show = false) {
  const events: unknown[] = []
  const state = reactive({ show })
  const close = () => {
    events.push('close')
    state.show = false
  }
  app = createApp(() =>
    h(XPicker, { ...props, ...state, onOnchange: result => events.push(result.title), onOverlayClick: close }),
  )
  app.mount(document.body.appendChild(document.createElement('div')))
  state.show = true
  return { events, reopen: () => (state.show = true) }
}

const wheel = (at: number) => page.getByRole('listbox').nth(at)
const entry = (name: string) => page.getByRole('option', { name, exact: true })
const middle = (element: Element) => element.getBoundingClientRect().top + element.getBoundingClientRect().height / 2
const expectInTheMiddle = (name: string) => {
  const element = entry(name).element()
  expect(middle(element)).toBeCloseTo(middle(element.parentElement!), -1)
}
const waitUntilInTheMiddle = (name: string) => vi.waitFor(() => expectInTheMiddle(name), 15_000)

/** Scrolls like a screen reader, or like a test before a tap. The scroll event comes with the next frame. */
const scrollTo = (name: string) => entry(name).element().scrollIntoView({ block: 'center' })
function turnTo(name: string) {
  entry(name)
    .element()
    .dispatchEvent(new TouchEvent('touchmove', { bubbles: true }))
  scrollTo(name)
}
async function waitForFrames() {
  for (let frame = 0; frame < 4; frame++) await new Promise(requestAnimationFrame)
}

test('chooses a region by turning, tapping and keys, and resets the wheels behind a turned one', async () => {
  const { events, reopen } = openPicker({ type: 'area', defaultTitle: '河北省 唐山市 路北区' })
  await waitUntilInTheMiddle('路北区')

  await userEvent.wheel(wheel(0), { delta: { y: entry('山西省').element().getBoundingClientRect().height } })
  await waitUntilInTheMiddle('太原市')
  await userEvent.click(entry('大同市'))
  ;(wheel(2).element() as HTMLElement).focus()
  await userEvent.keyboard('{ArrowDown}')
  await userEvent.click(page.getByRole('button', { name: '确定' }))
  await expect.poll(() => events).toEqual(['山西省 大同市 矿区', 'close'])

  reopen()
  await waitUntilInTheMiddle('路北区')
})

test('opens before the regions have loaded, but allows no choice until then', async () => {
  openPicker({ type: 'area' })
  await nextTick()
  const confirm = page.getByRole('button', { name: '确定' })
  expect([page.getByRole('dialog'), confirm].map(part => !!part.query())).toEqual([true, false])
  await expect.element(confirm).toBeVisible()
  expect(entry('北京市').first().query()).not.toBeNull()
})

const minutes = Array.from({ length: 60 }, (_, minute) => ({ title: String(minute) }))

test('keeps an entry that a screen reader scrolled to only if it is tapped within a second', async () => {
  const { events } = openPicker({ dataset: minutes, defaultTitle: '30' })
  await waitUntilInTheMiddle('30')
  vi.setTimerTickMode('manual')
  scrollTo('59')
  await waitForFrames()
  expectInTheMiddle('59')
  await vi.advanceTimersByTimeAsync(1000)
  await waitUntilInTheMiddle('30')

  scrollTo('57')
  await waitForFrames()
  await userEvent.click(entry('57'))
  await userEvent.click(page.getByRole('button', { name: '确定' }))
  await expect.poll(() => events).toEqual(['57', 'close'])
})

test('reports what the user has turned to, even if the scroll event comes after the tap on "确定"', async () => {
  const { events } = openPicker({ dataset: minutes })
  await waitUntilInTheMiddle('0')
  turnTo('40')
  ;(page.getByRole('button', { name: '确定' }).element() as HTMLElement).click()
  await expect.poll(() => events).toEqual(['40', 'close'])
})

test('reports no choice after "取消"', async () => {
  const { events } = openPicker({ dataset: [{ title: '+86' }, { title: '+852' }] })
  await userEvent.click(entry('+852'))
  await userEvent.click(page.getByRole('button', { name: '取消' }))
  expect(events).toEqual(['close'])
})

test('shows the chosen entries if it is open from the start', async () => {
  openPicker({ type: 'time', defaultTitle: '09 30' }, true)
  await waitUntilInTheMiddle('30')
})
