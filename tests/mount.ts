import { createApp, type VNode } from 'vue'
import { switchLang } from '@/app/i18n/global'
import { onTestFinished, vi } from 'vitest'

export function mount(render: () => VNode): HTMLElement {
  void switchLang('zh')
  const element = document.body.appendChild(document.createElement('div'))
  const app = createApp({ render })
  app.mount(element)
  // A test's clock moves in steps, and Vue ignores events from the moment in which it began to listen.
  vi.advanceTimersByTime(20)
  onTestFinished(() => {
    app.unmount()
    element.remove()
  })
  return element
}
