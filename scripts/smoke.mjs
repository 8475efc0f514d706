// Starts the built app in Chromium, as a newcomer's browser and as an old phone set to English do, and fails if it doesn't reach the
// login page.
import { chromium as browsers } from 'playwright'
import { preview } from 'vite'
import { chromium } from './chromium.mjs'

/** Takes away what web views of 2021 lack (`src/olderWebViews.ts`). */
function playOldPhone() {
  delete Object.hasOwn
  for (const { prototype } of [Array, String]) delete prototype.at
  window.phoneShell = { modules: { language: { getLanguage: answer => answer('en-US') } } }
}

const server = await preview({ preview: { port: 0 }, logLevel: 'error' })
const browser = await browsers.launch({ executablePath: chromium() })

async function start(remembers, before = () => {}) {
  const page = await browser.newPage({ viewport: { width: 375, height: 812 }, locale: 'zh-CN' })
  await page.addInitScript(before)
  const errors = []
  page.on('pageerror', error => errors.push(error.message))
  page.on('console', message => message.type() === 'error' && errors.push(message.text()))
  await page.goto(server.resolvedUrls.local[0])
  await page.getByText(remembers).waitFor({ timeout: 20000 })
  if (errors.length) throw new Error(`errors on the console:\n${errors.join('\n')}`)
}

try {
  await start('记住密码')
  await start('Remember password', playOldPhone)
  console.log('The built app reaches its login page, on an old phone, too.')
} finally {
  await browser.close()
  await server.close()
}
