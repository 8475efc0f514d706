// Takes pictures of screens at 375 x 812, over the service in memory, and shows them side by side in shots/.
//
//   npm run shots                          every screen, as the landlord
//   npm run shots -- detail openpay        these screens
//   npm run shots -- home --role 22 --locale en-US --platform iOS --account newlord --out /tmp/shots
//   npm run shots -- home --text 130       as on a phone whose text size is set to 130 %
import { mkdirSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import { parseArgs } from 'node:util'
import { findChromium } from './findChromium.mjs'
import { installChromium, installPackages } from './install.mjs'

installPackages()
await installChromium()
const { chromium } = await import('playwright')
const { createServer } = await import('vite')

const { values: options, positionals: screenNames } = parseArgs({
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
const { role, locale, platform, out, text: textSize } = options
const defaultAccount = options.account ?? { 15: 'admin', 20: 'dealer', 21: 'landlord', 22: 'tenant' }[role]

const server = await createServer({ server: { port: 0, hmr: false, watch: null }, logLevel: 'error' })
await server.listen()
const { routes } = await server.ssrLoadModule('/src/app/routes.ts')
const { shots } = await server.ssrLoadModule('/standin/shots/index.ts')

const wantedShots = routes
  .filter(({ name }) => (screenNames.length ? screenNames.includes(name) : name !== 'blank'))
  .flatMap(({ name }) => (shots[name] ?? [{}]).map(shot => ({ ...shot, screen: name })))
  .filter(shot => !shot.role || String(shot.role) === role)

const browser = await chromium.launch({ executablePath: findChromium() })
mkdirSync(out, { recursive: true })
const pictures = []

/** Returns a function that waits until the page has made no request for half a second. */
function watchRequests(page) {
  let pendingCount = 0
  let lastActivity = Date.now()
  const countBy = change => () => {
    pendingCount += change
    lastActivity = Date.now()
  }
  page.on('request', countBy(1)).on('requestfinished', countBy(-1)).on('requestfailed', countBy(-1))
  return async () => {
    lastActivity = Date.now()
    for (let waited = 0; waited < 30000 && (pendingCount > 0 || Date.now() - lastActivity < 500); waited += 100)
      await page.waitForTimeout(100)
  }
}

/** Each phone takes many pictures, so that the app's code loads only once. */
async function openPhone() {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    deviceScaleFactor: 2,
    locale,
    reducedMotion: 'reduce',
    // Only mobile browsers apply `text-size-adjust`.
    isMobile: textSize !== '100',
  })
  const page = await context.newPage()
  page.setDefaultTimeout(60000)
  const waitUntilIdle = watchRequests(page)
  await page.goto(`${server.resolvedUrls.local[0]}?platform=${platform}&locale=${locale}&panel=0`)
  await page.locator('form').waitFor()
  if (textSize !== '100') await page.addStyleTag({ content: `html { text-size-adjust: ${textSize}% !important; }` })
  return { page, waitUntilIdle }
}

async function takePicture(
  { page, waitUntilIdle },
  { screen, name, account = defaultAccount, params = {}, stored = {}, type = {}, tap = [] },
) {
  const file = [screen, name, role === '21' ? '' : role, locale === 'zh-CN' ? '' : locale].filter(Boolean).join('-') + '.png'
  const errors = []
  const addError = error => errors.push((error.message ?? error.text()).slice(0, 300))
  const onConsole = message => {
    if (['error', 'warning'].includes(message.type())) addError(message)
  }
  page.on('pageerror', addError).on('console', onConsole)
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
    await waitUntilIdle()
    const translate = text =>
      page.evaluate(async text => {
        const { lang } = await import('/src/app/i18n/global.ts')
        const translation = lang(text)
        const [, label, colon] = /^(.+)([:：])$/.exec(text) ?? []
        // Some labels are translated without their colon.
        return translation === text && label ? lang(label) + lang(colon) : translation
      }, text)
    for (const [field, value] of Object.entries(type)) {
      const name = await translate(field)
      await page
        .getByLabel(name)
        .or(page.getByPlaceholder(name, { exact: true }))
        .first()
        .fill(value)
    }
    for (const text of tap) {
      const translation = await translate(text)
      // A dialog may have a button with the same name as the page behind it.
      const dialog = page.getByRole('dialog').last()
      const layer = (await dialog.count()) ? dialog : page
      const control = layer
        .getByRole('button', { name: translation, exact: true })
        .or(layer.getByText(translation, { exact: true }))
        // Texts that come from the service aren't translated.
        .or(layer.getByText(text, { exact: true }))
        .last()
      await control.click({ timeout: 5000 })
      await waitUntilIdle()
    }
  } catch (error) {
    addError(error)
  }
  await page.screenshot({ path: `${out}/${file}` })
  page.off('pageerror', addError).off('console', onConsole)
  pictures.push(file)
  console.log(`${file}${errors.length ? `  ! ${[...new Set(errors)].join(' | ')}` : ''}`)
}

const queue = [...wantedShots]
const phoneCount = Math.min(3, queue.length)
await Promise.all(
  Array.from({ length: phoneCount }, async () => {
    const phone = await openPhone()
    for (let shot = queue.shift(); shot; shot = queue.shift()) await takePicture(phone, shot)
  }),
)

const figures = pictures.sort().map(file => `<figure><img src="${file}" width="300"><figcaption>${file}</figcaption></figure>`)
const style = 'body{display:flex;flex-wrap:wrap;gap:16px;background:#ccd;font:14px sans-serif}figure{margin:0}img{display:block}'
writeFileSync(`${out}/index.html`, `<!doctype html><meta charset="utf-8"><style>${style}</style>${figures.join('\n')}`)
const sheetPage = await browser.newPage({ viewport: { width: 1600, height: 700 } })
await sheetPage.goto(pathToFileURL(resolve(out, 'index.html')).href)
await sheetPage.screenshot({ path: `${out}/sheet.png`, fullPage: true })
console.log(`\n${pictures.length} pictures, side by side in ${out}/index.html and ${out}/sheet.png`)
await browser.close()
await server.close()
