// Starts the built app in Chromium as a newcomer's browser does, and fails if it doesn't reach the login page.
import { chromium as browsers } from 'playwright'
import { preview } from 'vite'
import { chromium } from './chromium.mjs'

const server = await preview({ preview: { port: 0 }, logLevel: 'error' })
const browser = await browsers.launch({ executablePath: chromium() })
try {
  const page = await browser.newPage({ viewport: { width: 375, height: 812 }, locale: 'zh-CN' })
  const errors = []
  page.on('pageerror', error => errors.push(error.message))
  page.on('console', message => message.type() === 'error' && errors.push(message.text()))
  await page.goto(server.resolvedUrls.local[0])
  await page.getByRole('button', { name: '登 录' }).waitFor({ timeout: 20000 })
  if (errors.length) throw new Error(`errors on the console:\n${errors.join('\n')}`)
  console.log('The built app reaches its login page.')
} finally {
  await browser.close()
  await server.close()
}
