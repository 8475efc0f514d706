// First, as some files use these methods while they load.
import './polyfills'
import { createApp } from 'vue'
import { Config } from './app/config'
import { readLanguage } from './app/i18n/global'
import App from './app/index.vue'
import StartPage from './app/modules/pages/blank/index.vue'
import LoginPage from './app/modules/pages/razovazi/slogin/index.vue'
import { go, Router } from './app/router'
import { Store } from './app/store'
import './app/styles/theme.css'
import { routeBackButton } from './host/backButton'
import { stopFieldZoom } from './host/fieldZoom'

export function startApp(element: Element, firstScreen = () => go('/')) {
  void readLanguage()
  const app = createApp(App)
  Store(app)
  // Every start shows these two screens, so their code is part of the main bundle.
  Router(app, { blank: StartPage, SLogin: LoginPage })
  Config()
  void firstScreen()
  app.mount(element)
  return app
}

const element = document.getElementById('app')
if (element) {
  routeBackButton()
  stopFieldZoom()
  startApp(element)
}
