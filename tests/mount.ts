// Shows one control alone, for tests of what it does by itself.
import { createApp, type VNode } from 'vue'
import { switchLang } from '@/app/i18n/global'
import { onTestFinished, vi } from 'vitest'

/** `render` runs again whenever something reactive in it changes, as a page's template does. */
export function mount(render: () => VNode): HTMLElement {
  void switchLang('zh')
  const element = document.body.appendChild(document.createElement('div'))
  const app = createApp({ render })
  app.mount(element)
  // The clock of a test moves in steps, and Vue ignores what happens at the very moment in which it began to listen.
  vi.advanceTimersByTime(20)
  onTestFinished(() => {
    app.unmount()
    element.remove()
  })
  return element
}
