// Takes a picture of screens at 375 x 812, over the service in memory, and lays them side by side in shots/.
//
//   npm run shots                          every screen, as the landlord
//   npm run shots -- detail openpay        these screens
//   npm run shots -- home --role 22 --locale en-US --platform iOS --account newlord --out /tmp/shots
//   npm run shots -- home --text 130       as on a phone whose texts are set to 130 %
import { mkdirSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import { parseArgs } from 'node:util'
import { chromium } from './chromium.mjs'
import { installChromium, installPackages } from './install.mjs'

installPackages()
await installChromium()
const { chromium: browsers } = await import('playwright')
const { createServer } = await import('vite')

const { values: options, positionals: wanted } = parseArgs({
  allowPositionals: true,
  options: {
    role: { type: 'string', default: '21' },
    account: { type: 'string' },
    locale: { type: 'string', default: 'zh-CN' },
    platform: { type: 'string', default: 'android' },
    out: { type: 'string', default: 'shots' },
    text: { type: 'string', default: '100' },
  },
})
const { role, locale, platform, out, text } = options
const usual = options.account ?? { 15: 'admin', 20: 'dealer', 21: 'landlord', 22: 'tenant' }[role]

const server = await createServer({ server: { port: 0, hmr: false, watch: null }, logLevel: 'error' })
await server.listen()
const { routes } = await server.ssrLoadModule('/src/app/routes.ts')
const { shots } = await server.ssrLoadModule('/standin/shots/index.ts')

const list = routes
  .filter(({ name }) => (wanted.length ? wanted.includes(name) : name !== 'blank'))
  .flatMap(({ name }) => (shots[name] ?? [{}]).map(shot => ({ ...shot, screen: name })))
  .filter(shot => !shot.role || String(shot.role) === role)

const browser = await browsers.launch({ executablePath: chromium() })
mkdirSync(out, { recursive: true })
const pictures = []

/** Returns a function that waits until the page has asked for nothing (code, data, pictures) for half a second. */
function watchRequests(page) {
  let underWay = 0
  let last = Date.now()
  const count = by => () => {
    underWay += by
    last = Date.now()
  }
  page.on('request', count(1)).on('requestfinished', count(-1)).on('requestfailed', count(-1))
  return async () => {
    last = Date.now()
    for (let waited = 0; waited < 30000 && (underWay > 0 || Date.now() - last < 500); waited += 100)
      await page.waitForTimeout(100)
  }
}

/** One phone takes many pictures: the app's code is loaded once. */
async function openPhone() {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    deviceScaleFactor: 2,
    locale,
    reducedMotion: 'reduce',
    // Only phones let a page's texts grow by themselves.
    isMobile: text !== '100',
  })
  const page = await context.newPage()
  page.setDefaultTimeout(60000)
  const idle = watchRequests(page)
  await page.goto(`${server.resolvedUrls.local[0]}?platform=${platform}&locale=${locale}&panel=0`)
  await page.locator('form').waitFor()
  if (text !== '100') await page.addStyleTag({ content: `html { text-size-adjust: ${text}% !important; }` })
  return { page, idle }
}

async function take({ page, idle }, { screen, name, account = usual, params = {}, stored = {}, type = {}, tap = [] }) {
  const file = [screen, name, role === '21' ? '' : role, locale === 'zh-CN' ? '' : locale].filter(Boolean).join('-') + '.png'
  const errors = []
  const note = error => errors.push((error.message ?? error.text()).slice(0, 300))
  const noteConsole = message => ['error', 'warning'].includes(message.type()) && note(message)
  page.on('pageerror', note).on('console', noteConsole)
  try {
    await page.evaluate(
      async ({ account, role, screen, params, stored }) => {
        const [{ useStore }, { go }, { setItem, removeItem }, { toasts }] = await Promise.all(
          ['store/index', 'router', 'storageHelper', 'toast'].map(module => import(`/src/app/${module}.ts`)),
        )
        toasts.length = 0
        for (const key of ['pointid', 'type', 'metername', 'hzmetertype', 'noPhone', 'homeindex']) await removeItem(key)
        if (screen === 'SLogin') return go(screen)
        await useStore().AC_Login({ accountid: account, password: 'demo1234', jsCode: 9, devicetype: 0, cid: 'shots' })
        for (const [key, value] of Object.entries({ menutype: role, cid: 'shots', show: 1, ...stored })) await setItem(key, value)
        const { paramsOf } = await import('/standin/shots/index.ts')
        await go(screen, paramsOf({ params }))
      },
      { account, role, screen, params, stored },
    )
    await idle()
    const shown = written =>
      page.evaluate(async written => {
        const { lang } = await import('/src/app/i18n/global.ts')
        const text = lang(written)
        const [, label, colon] = /^(.+)([:：])$/.exec(written) ?? []
        // Some labels are translated without their colon.
        return text === written && label ? lang(label) + lang(colon) : text
      }, written)
    for (const [field, text] of Object.entries(type)) {
      const name = await shown(field)
      await page
        .getByLabel(name)
        .or(page.getByPlaceholder(name, { exact: true }))
        .first()
        .fill(text)
    }
    for (const written of tap) {
      const text = await shown(written)
      // What lies over the page may have a button of the same name as the page.
      const dialog = page.getByRole('dialog').last()
      const layer = (await dialog.count()) ? dialog : page
      const control = layer
        .getByRole('button', { name: text, exact: true })
        .or(layer.getByText(text, { exact: true }))
        // The service's own words are the same in every language.
        .or(layer.getByText(written, { exact: true }))
        .last()
      await control.click({ timeout: 5000 })
      await idle()
    }
  } catch (error) {
    note(error)
  }
  await page.screenshot({ path: `${out}/${file}` })
  page.off('pageerror', note).off('console', noteConsole)
  pictures.push(file)
  console.log(`${file}${errors.length ? `  ! ${[...new Set(errors)].join(' | ')}` : ''}`)
}

const queue = [...list]
const phones = Math.min(3, queue.length)
await Promise.all(
  Array.from({ length: phones }, async () => {
    const phone = await openPhone()
    for (let shot = queue.shift(); shot; shot = queue.shift()) await take(phone, shot)
  }),
)

const figures = pictures.sort().map(file => `<figure><img src="${file}" width="300"><figcaption>${file}</figcaption></figure>`)
const style = 'body{display:flex;flex-wrap:wrap;gap:16px;background:#ccd;font:14px sans-serif}figure{margin:0}img{display:block}'
writeFileSync(`${out}/index.html`, `<!doctype html><meta charset="utf-8"><style>${style}</style>${figures.join('\n')}`)
const sheet = await browser.newPage({ viewport: { width: 1600, height: 700 } })
await sheet.goto(pathToFileURL(resolve(out, 'index.html')).href)
await sheet.screenshot({ path: `${out}/sheet.png`, fullPage: true })
console.log(`\n${pictures.length} pictures, side by side in ${out}/index.html and ${out}/sheet.png`)
await browser.close()
await server.close()
