// Checks that the built app reaches its login page, also on an old phone set to English, and that it goes on working after the
// network has lost files or a new version has replaced it on the server.
import { readFileSync } from 'node:fs'
import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { findChromium } from './findChromium.mjs'

/** Removes what web views of 2021 lack (`src/polyfills.ts`), and sets the language to English. */
function playOldPhone() {
  delete Object.hasOwn
  for (const { prototype } of [Array, String]) delete prototype.at
  window.phoneShell = { modules: { language: { getLanguage: answer => answer('en-US') } } }
}

/** For files that load after the start page: 'lost' breaks each off once, 'failed' answers each once with an error. */
let networkState = 'fine'
const lostUrls = new Set()
const importedUrls = new Set()

// Not `dist/`: a build there may hold an operator's settings, and would call their servers.
const buildOptions = { envDir: false, build: { outDir: 'node_modules/.smoke' }, logLevel: 'error' }
await build(buildOptions)
const startPage = readFileSync(`${buildOptions.build.outDir}/index.html`, 'utf8')

const unreliableNetwork = {
  name: 'unreliable-network',
  configurePreviewServer: ({ middlewares }) =>
    void middlewares.use((request, response, next) => {
      const { url, headers, socket } = request
      if (!/^\/assets\/.+\.(js|css)$/.test(url) || startPage.includes(url)) return next()
      if (headers['sec-fetch-dest'] !== 'empty') importedUrls.add(url)
      if (networkState === 'gone') return response.writeHead(404).end()
      if (networkState === 'lost' && !lostUrls.has(url)) {
        lostUrls.add(url)
        response.writeHead(200, { 'Content-Length': 1000 }).write('/* half')
        return setTimeout(() => socket.destroy(), 20)
      }
      response.setHeader('Cache-Control', 'public, max-age=31536000, immutable')
      if (networkState === 'failed' && !lostUrls.has(url)) {
        lostUrls.add(url)
        return response.writeHead(502).end()
      }
      next()
    }),
}

const server = await preview({ ...buildOptions, preview: { port: 0, cors: false }, plugins: [unreliableNetwork] })
const browser = await chromium.launch({ executablePath: findChromium() })

async function openLoginPage(rememberLabel, initScript = () => {}) {
  const page = await browser.newPage({ viewport: { width: 375, height: 812 }, locale: 'zh-CN' })
  await page.addInitScript(initScript)
  const errors = []
  page.on('pageerror', error => errors.push(error.message))
  page.on('console', message => {
    if (message.type() === 'error') errors.push(message.text())
  })
  await page.goto(server.resolvedUrls.local[0])
  await page.getByText(rememberLabel).waitFor({ timeout: 20000 })
  if (errors.length) throw new Error(`errors on the console:\n${errors.join('\n')}`)
  return page
}

async function fillInLogin(page) {
  await page.getByLabel('您的用户名').fill('landlord')
  await page.getByLabel('密码', { exact: true }).fill('demo1234')
  return page.getByRole('button', { name: '登 录' })
}

/** Taps again until the page shows the text: each lost file may cost a tap. */
async function tapUntilShown(page, button, text) {
  for (let taps = 0; taps < 4; taps++) {
    await button.click()
    const textShown = page.getByText(text).first().waitFor({ timeout: 3000 })
    if (await textShown.then(() => true).catch(() => false)) return
  }
  throw new Error(`"${text}" doesn't appear after its code was lost`)
}

try {
  await openLoginPage('记住密码')
  await openLoginPage('Remember password', playOldPhone)
  console.log('The built app reaches its login page, also on an old phone.')

  networkState = 'lost'
  const page = await openLoginPage('记住密码')
  await tapUntilShown(page, await fillInLogin(page), '充值缴费')
  await tapUntilShown(page, page.getByRole('tab', { name: '水表列表' }), '剩余水量')
  await tapUntilShown(page, page.getByText('剩余水量').first(), '水量记录时间')
  // Chromium 156 imports a lost file again, but most phones don't. So no import() may get its file from the network.
  if (importedUrls.size) throw new Error(`imported before they were in the cache: ${[...importedUrls].join(', ')}`)
  console.log('Screens whose code was lost open with the next tap.')

  networkState = 'failed'
  lostUrls.clear()
  const pageAfterErrors = await openLoginPage('记住密码')
  await tapUntilShown(pageAfterErrors, await fillInLogin(pageAfterErrors), '充值缴费')
  if (importedUrls.size) throw new Error(`imported before they were in the cache: ${[...importedUrls].join(', ')}`)
  console.log('An error that the browser has cached for a year does no harm.')

  networkState = 'gone'
  const outdatedPage = await openLoginPage('记住密码')
  const loginButton = await fillInLogin(outdatedPage)
  const pageReloaded = outdatedPage.waitForEvent('load')
  await loginButton.click()
  const toast = outdatedPage.getByText('登录成功')
  await toast.waitFor()
  await outdatedPage.waitForTimeout(1000)
  if (!(await toast.isVisible())) throw new Error('the last toast disappears before it can be read')
  await pageReloaded
  await outdatedPage.getByRole('button', { name: '找回密码' }).click()
  await outdatedPage.getByText('请求失败').waitFor()
  console.log('With a new version on the server, the app restarts once.')
} finally {
  await browser.close()
  await server.close()
}
