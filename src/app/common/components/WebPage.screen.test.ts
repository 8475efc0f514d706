import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { mount } from '../../../../tests/mount'
import WebPage from './WebPage.vue'

test('takes messages only from the shown page', async () => {
  const messages: unknown[] = []
  const element = mount(() =>
    h(WebPage, { address: `${location.origin}/imgserver/itsok.png`, onMessage: data => messages.push(data) }),
  )
  const frame = element.querySelector('iframe')!
  const stranger = element.appendChild(document.createElement('iframe'))
  await expect.poll(() => frame.contentDocument?.URL, { timeout: 5000 }).toContain('itsok.png')

  const postMessage = (data: string, source: Window, origin = location.origin) =>
    window.dispatchEvent(new MessageEvent('message', { data, source, origin }))
  postMessage('the page', frame.contentWindow!)
  postMessage('another window', stranger.contentWindow!)
  postMessage('the app itself', window)
  postMessage('the frame, gone elsewhere', frame.contentWindow!, 'https://elsewhere.example')

  expect(messages).toEqual(['the page'])
})

test.each([undefined, '', 'shop', 'javascript:parent.hacked=1', ' javascript:1', 'data:text/html,hello', 'file:///etc/hosts'])(
  'shows a failure instead of opening the address "%s"',
  async address => {
    const element = mount(() => h(WebPage, { address }))
    await expect.element(page.getByText('数据加载失败')).toBeVisible()
    expect(element.querySelector('iframe')).toBeNull()
  },
)

test('loads a page again after a timeout, even if the first attempt fails later', async () => {
  let failLate!: (reason: Error) => void
  const fetchSpy = vi.spyOn(window, 'fetch').mockImplementationOnce(() => new Promise((_, fail) => (failLate = fail)))
  onTestFinished(() => fetchSpy.mockRestore())
  const dropEvent = (event: Event) => event.stopImmediatePropagation()
  document.addEventListener('load', dropEvent, true)
  mount(() => h(WebPage, { address: `${location.origin}/imgserver/itsok.png` }))
  await expect.element(page.getByRole('status')).toBeVisible()
  await vi.advanceTimersByTimeAsync(20_000)
  await expect.element(page.getByText('数据加载失败')).toBeVisible()
  document.removeEventListener('load', dropEvent, true)
  await page.getByText('重新加载').click()
  await expect.element(page.getByRole('status')).not.toBeInTheDocument()
  failLate(new Error('no route'))
  await vi.advanceTimersByTimeAsync(0)
  await expect.element(page.getByText('数据加载失败')).not.toBeInTheDocument()
})

test('reports a page that cannot be reached', async () => {
  mount(() => h(WebPage, { address: 'http://127.0.0.1:9/shop' }))
  await expect.element(page.getByText('数据加载失败')).toBeVisible()
})

test.each([
  ['Web', true],
  ['android', false],
] as const)('on platform %s, allows the page to open windows: %s', (platform, isAllowed) => {
  window.phoneShell = { environment: { platform } }
  onTestFinished(() => void delete window.phoneShell)
  const element = mount(() => h(WebPage, { address: `${location.origin}/imgserver/itsok.png` }))
  expect(element.querySelector('iframe')!.sandbox.contains('allow-popups')).toBe(isAllowed)
})
