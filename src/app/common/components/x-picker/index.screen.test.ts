import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { createApp, h, reactive, type App } from 'vue'
import { readLanguage } from '@/app/i18n/global'
import '@/app/styles/theme.css'
import XPicker from './index.vue'

readLanguage()

let app: App
afterEach(() => app.unmount())

/** A page that closes its picker whenever it is asked to, and writes down what it hears. */
function openPicker(props: object, show = false) {
  const heard: unknown[] = []
  const state = reactive({ show })
  const close = () => {
    heard.push('close')
    state.show = false
  }
  app = createApp(() => h(XPicker, { ...props, ...state, onOnchange: result => heard.push(result.title), onOverlayClick: close }))
  app.mount(document.body.appendChild(document.createElement('div')))
  state.show = true
  return { heard, reopen: () => (state.show = true) }
}

const wheel = (at: number) => page.getByRole('listbox').nth(at)
const entry = (name: string) => page.getByRole('option', { name, exact: true })
const inTheMiddle = (name: string) =>
  vi.waitFor(() => {
    const list = entry(name).element().parentElement!
    const middle = (element: Element) => element.getBoundingClientRect().top + element.getBoundingClientRect().height / 2
    expect(middle(entry(name).element())).toBeCloseTo(middle(list), -1)
  }, 15_000)

test('a region is chosen by turning, tapping and keys; the wheels behind a turned one restart', async () => {
  const { heard, reopen } = openPicker({ type: 'area', defaultTitle: '河北省 唐山市 路北区' })
  await inTheMiddle('路北区')

  await userEvent.wheel(wheel(0), { delta: { y: entry('山西省').element().getBoundingClientRect().height } })
  await inTheMiddle('太原市')
  await userEvent.click(entry('大同市'))
  ;(wheel(2).element() as HTMLElement).focus()
  await userEvent.keyboard('{ArrowDown}')
  await userEvent.click(page.getByRole('button', { name: '确定' }))
  expect(heard).toEqual(['山西省 大同市 矿区', 'close'])

  reopen()
  await inTheMiddle('路北区')
})

test('a screen reader that scrolls a wheel on its way chooses nothing', async () => {
  const { heard } = openPicker({ type: 'time', defaultTitle: '09 30' })
  await inTheMiddle('30')
  entry('59').element().scrollIntoView()
  await inTheMiddle('30')
  await userEvent.click(page.getByRole('button', { name: '确定' }))
  expect(heard).toEqual(['09 30', 'close'])
})

test('leaving reports no choice', async () => {
  const { heard } = openPicker({ dataset: [{ title: '+86' }, { title: '+852' }] })
  await userEvent.click(entry('+852'))
  await userEvent.click(page.getByRole('button', { name: '取消' }))
  expect(heard).toEqual(['close'])
})

test('a picker that is created open shows what it would report', async () => {
  openPicker({ type: 'time', defaultTitle: '09 30' }, true)
  await inTheMiddle('30')
})
