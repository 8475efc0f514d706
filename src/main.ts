import { createApp } from 'vue'
import { Config } from './app/config'
import { readLanguage } from './app/i18n/global'
import Root from './app/index.vue'
import { Router, router } from './app/router'
import { Store } from './app/store'
import './app/styles/theme.css'
import { routeBackButton } from './host/backButton'

/** Starts the app: the service's calls, the screens, the settings, then the root screen. */
export function start(element: Element, firstScreen = () => router.value.push('/')) {
  readLanguage()
  const app = createApp(Root)
  Store(app)
  Router(app)
  Config()
  void firstScreen()
  app.mount(element)
  return app
}

const element = document.getElementById('app')
if (element) {
  routeBackButton()
  start(element)
}
