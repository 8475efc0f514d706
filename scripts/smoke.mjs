// Builds the app and starts it in Chromium, as a newcomer's browser and as an old phone set to English do, and fails if it doesn't reach
// the login page. Then the network loses files once, and a new version takes the old one's place: neither may need the app to be ended.
import { readFileSync } from 'node:fs'
import { chromium as browsers } from 'playwright'
import { build, preview } from 'vite'
import { chromium } from './chromium.mjs'

/** Takes away what web views of 2021 lack (`src/polyfills.ts`). */
function playOldPhone() {
  delete Object.hasOwn
  for (const { prototype } of [Array, String]) delete prototype.at
  window.phoneShell = { modules: { language: { getLanguage: answer => answer('en-US') } } }
}

/** What becomes of code and styles that the start page doesn't name: 'lost' or 'failed' (each once), 'gone' or served. */
let network = 'well'
const lost = new Set()
const imported = new Set()

// A build of its own: that in `dist/` may hold an operator's settings, and asks his servers.
const built = { envDir: false, build: { outDir: 'node_modules/.smoke' }, logLevel: 'error' }
await build(built)
const startPage = readFileSync(`${built.build.outDir}/index.html`, 'utf8')

const lateFiles = {
  name: 'late-files',
  configurePreviewServer: ({ middlewares }) =>
    void middlewares.use((request, response, next) => {
      const { url, headers, socket } = request
      if (!/^\/assets\/.+\.(js|css)$/.test(url) || startPage.includes(url)) return next()
      if (headers['sec-fetch-dest'] !== 'empty') imported.add(url)
      if (network === 'gone') return response.writeHead(404).end()
      if (network === 'lost' && !lost.has(url)) {
        lost.add(url)
        response.writeHead(200, { 'Content-Length': 1000 }).write('/* half')
        return setTimeout(() => socket.destroy(), 20)
      }
      response.setHeader('Cache-Control', 'public, max-age=31536000, immutable')
      if (network === 'failed' && !lost.has(url)) {
        lost.add(url)
        return response.writeHead(502).end()
      }
      next()
    }),
}

const server = await preview({ ...built, preview: { port: 0, cors: false }, plugins: [lateFiles] })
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
  return page
}

/** Returns the button that logs in. */
async function fillIn(page) {
  await page.getByLabel('您的用户名').fill('landlord')
  await page.getByLabel('密码', { exact: true }).fill('demo1234')
  return page.getByRole('button', { name: '登 录' })
}

/** Taps until the page shows the text; each lost file may cost a tap. */
async function tapUntil(page, button, text) {
  for (let taps = 0; taps < 4; taps++) {
    await button.click()
    const came = page.getByText(text).first().waitFor({ timeout: 3000 })
    if (await came.then(() => true).catch(() => false)) return
  }
  throw new Error(`"${text}" doesn't come once its code was lost`)
}

try {
  await start('记住密码')
  await start('Remember password', playOldPhone)
  console.log('The built app reaches its login page, on an old phone, too.')

  network = 'lost'
  const page = await start('记住密码')
  await tapUntil(page, await fillIn(page), '充值缴费')
  await tapUntil(page, page.getByRole('tab', { name: '水表列表' }), '剩余水量')
  await tapUntil(page, page.getByText('剩余水量').first(), '水量记录时间')
  // Chromium 156 imports a lost file anew, as most phones don't: what counts is that no import had to ask the network.
  if (imported.size) throw new Error(`imported before they were fetched: ${[...imported].join(', ')}`)
  console.log('Screens whose code was lost open with the next tap.')

  network = 'failed'
  lost.clear()
  const kept = await start('记住密码')
  await tapUntil(kept, await fillIn(kept), '充值缴费')
  if (imported.size) throw new Error(`imported before they were fetched: ${[...imported].join(', ')}`)
  console.log('An error that the browser keeps for a year does no harm.')

  network = 'gone'
  const outdated = await start('记住密码')
  const logIn = await fillIn(outdated)
  const startsAnew = outdated.waitForEvent('load')
  await logIn.click()
  const said = outdated.getByText('登录成功')
  await said.waitFor()
  await outdated.waitForTimeout(1000)
  if (!(await said.isVisible())) throw new Error('what was said last is gone before it can be read')
  await startsAnew
  await outdated.getByRole('button', { name: '找回密码' }).click()
  await outdated.getByText('请求失败').waitFor()
  console.log('With a new version on the server the app starts anew, once.')
} finally {
  await browser.close()
  await server.close()
}
