// Shows one control alone, for tests of what it does by itself.
import { createApp, type VNode } from 'vue'
import { switchLang } from '@/app/i18n/global'
import { onTestFinished } from 'vitest'

/** `draw` runs again whenever something reactive in it changes, as a page's template does. */
export function mount(draw: () => VNode): HTMLElement {
  void switchLang('zh')
  const element = document.body.appendChild(document.createElement('div'))
  const app = createApp({ render: draw })
  app.mount(element)
  onTestFinished(() => {
    app.unmount()
    element.remove()
  })
  return element
}
