// Takes a picture of screens at 375 x 812, over the service in memory, and lays them side by side in shots/.
//
//   npm run shots                          every screen that is built, as the landlord
//   npm run shots -- detail openpay        these screens
//   npm run shots -- home --role 22 --locale en-US --platform iOS --account newlord --out /tmp/shots
import { mkdirSync, readdirSync, writeFileSync } from 'node:fs'
import { parseArgs } from 'node:util'
import { chromium as browsers } from 'playwright'
import { createServer } from 'vite'
import { chromium } from './chromium.mjs'

const { values: options, positionals: wanted } = parseArgs({
  allowPositionals: true,
  options: {
    role: { type: 'string', default: '21' },
    account: { type: 'string' },
    locale: { type: 'string', default: 'zh-CN' },
    platform: { type: 'string', default: 'android' },
    out: { type: 'string', default: 'shots' },
  },
})
const { role, locale, platform, out } = options
const account = options.account ?? { 15: 'admin', 20: 'dealer', 21: 'landlord', 22: 'tenant' }[role]

const server = await createServer({ server: { port: 0, hmr: false, watch: null }, logLevel: 'error' })
await server.listen()
const { routes } = await server.ssrLoadModule('/src/app/routes.ts')
const { shots } = await server.ssrLoadModule('/tests/shots.ts')

const built = new Set(readdirSync('src/app/modules/pages', { recursive: true }).map(file => String(file).replaceAll('\\', '/')))
const list = routes
  .filter(({ name, file }) => (wanted.length ? wanted.includes(name) : built.has(`${file}.vue`) && name !== 'blank'))
  .flatMap(({ name }) => (shots[name] ?? [{}]).map(shot => ({ ...shot, screen: name })))
  .filter(shot => !shot.role || String(shot.role) === role)

const browser = await browsers.launch({ executablePath: chromium() })
mkdirSync(out, { recursive: true })
const pictures = []

async function take({ screen, name, params = {}, stored = {}, tap = [] }) {
  const file = [screen, name, role === '21' ? '' : role, locale === 'zh-CN' ? '' : locale].filter(Boolean).join('-') + '.png'
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    deviceScaleFactor: 2,
    locale,
    reducedMotion: 'reduce',
  })
  const page = await context.newPage()
  const errors = []
  page.on('pageerror', error => errors.push(error.message))
  page.on('console', message => ['error', 'warning'].includes(message.type()) && errors.push(message.text().slice(0, 300)))
  try {
    await page.goto(`${server.resolvedUrls.local[0]}?platform=${platform}&locale=${locale}&panel=0`)
    await page.locator('form').waitFor()
    if (screen !== 'SLogin') {
      await page.evaluate(
        async ({ account, role, screen, params, stored }) => {
          const [{ useStore }, { go }, { setItem }] = await Promise.all(
            ['store/index', 'router', 'storageHelper'].map(module => import(`/src/app/${module}.ts`)),
          )
          await useStore().AC_Login({ accountid: account, password: 'demo1234', jsCode: 9, devicetype: 0, cid: 'shots' })
          for (const [key, value] of Object.entries({ menutype: role, cid: 'shots', show: 1, ...stored }))
            await setItem(key, value)
          await go(screen, params)
        },
        { account, role, screen, params, stored },
      )
    }
    await page.waitForLoadState('networkidle')
    for (const text of tap) {
      const control = page
        .getByRole('button', { name: text, exact: true })
        .or(page.getByText(text, { exact: true }))
        .last()
      await control.click({ timeout: 4000 })
      await page.waitForTimeout(400)
    }
    await page.waitForTimeout(300)
  } catch (error) {
    errors.push(error.message.split('\n')[0])
  }
  await page.screenshot({ path: `${out}/${file}` })
  await context.close()
  pictures.push(file)
  console.log(`${file}${errors.length ? `  ! ${[...new Set(errors)].join(' | ')}` : ''}`)
}

const queue = [...list]
await Promise.all(
  Array.from({ length: 6 }, async () => {
    for (let shot = queue.shift(); shot; shot = queue.shift()) await take(shot)
  }),
)

const figures = pictures.sort().map(file => `<figure><img src="${file}" width="300"><figcaption>${file}</figcaption></figure>`)
const style = 'body{display:flex;flex-wrap:wrap;gap:16px;background:#ccd;font:14px sans-serif}figure{margin:0}img{display:block}'
writeFileSync(`${out}/index.html`, `<!doctype html><meta charset="utf-8"><style>${style}</style>${figures.join('\n')}`)
const sheet = await browser.newPage({ viewport: { width: 1600, height: 700 } })
await sheet.goto(`file://${process.cwd()}/${out}/index.html`.replace(`${process.cwd()}//`, '/'))
await sheet.screenshot({ path: `${out}/sheet.png`, fullPage: true })
console.log(`\n${pictures.length} pictures, side by side in ${out}/index.html and ${out}/sheet.png`)
await browser.close()
await server.close()
