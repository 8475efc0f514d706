// The phone app's modules. Where a real phone would show a page of its own, they show a small sheet.
import type { AlipayAnswer, NativeModules } from '@/host/types'
import { payByAlipay } from './payByAlipay'
import { changeSetting, locale, restart, setting } from './settings'
import { showSheet, element, field, select } from './sheet'

const networks = ['Home', 'Landlord 2F', 'Café Garden']
/**
 * Callbacks chained to this promise never run, so a module can leave the app without any answer.
 */
const neverSettles = new Promise<never>(() => {})
/**
 * Shared by the three authorisation methods below: `jumpAlipayAuth` puts a new promise here,
 * `getAlipayAuthInfo` answers once it settles, and `clearAlipayAuthInfo` leaves later questions
 * without an answer.
 */
let authorisation: Promise<AlipayAnswer> = neverSettles

export const modules: NativeModules = {
  language: { getLanguage: answer => answer(locale()) },
  physerver: { setLanguage() {} },
  gtpush: { getClientid: answer => answer(ownId('push client')), resetBadgeEx() {} },
  deviceid: { getDeviceId: answer => answer(ownId('device')) },

  update: {
    getVersionCode: answer => void installedVersion().then(answer),
    async getAppVersion({ versioncode }) {
      const { choice } = await showSheet('Update', [`Would install version ${versioncode}.`], 'Install', 'Cancel')
      if (choice === 'Cancel') return
      // The version must be in the address before the reload, as `installedVersion` reads it from
      // there afterwards.
      changeSetting('version', String(versioncode))
      restart()
    },
  },

  close: {
    async closeApp() {
      // Sheets hang on the document element, not on the body, so this one stays visible; the
      // reload brings the body back.
      document.body.hidden = true
      await showSheet('The app is closed', [], 'Start again')
      restart()
    },
  },

  cmrscan: {
    async scanCode(answer) {
      const text = element('input', { name: 'text', autocomplete: 'off' })
      const suggestions = Object.entries(await codesToScan()).map(([what, number]) => {
        // Fills the input only; as a plain button it doesn't submit the sheet, so the user can
        // still edit the code.
        const onclick = () => {
          text.value = number
        }
        return element('button', { type: 'button', onclick }, what)
      })
      const { choice, values } = await showSheet(
        'Scan a code',
        [field('What the code says', text), element('nav', {}, ...suggestions)],
        'Scan',
        'Cancel',
      )
      // Escape counts as the last choice, so it answers `undefined` just as Cancel does.
      answer(choice === 'Scan' ? { data: values.text } : undefined)
    },
  },

  alipay: {
    hasAlipayApp: answer => answer(true),
    aliPay: order => void payByAlipay(order),
    jumpEventAliPay: title => void payByAlipay(title),
    clearAlipayAuthInfo() {
      authorisation = neverSettles
    },
    jumpAlipayAuth(request) {
      authorisation = authorise(request)
    },
    getAlipayAuthInfo: answer => void authorisation.then(answer),
  },

  configwifi: {
    jumpEvent: () => void setUpMeter('Smart Config'),
    async jumpEventAliPay(payment) {
      await payByAlipay(payment)
      // Fires once the user is back, whether they paid, cancelled or did neither, so it says
      // nothing about the outcome.
      window.dispatchEvent(new CustomEvent('payResultBack'))
    },
  },

  APOnSet: {
    jumpAPON: () => void setUpMeter('AP-on set-up'),
    async searchWifi(answer) {
      const { choice } = await showSheet('Search for WiFi', [networks.join(', ')], 'Found', 'Nothing found')
      // The meters are loaded only for a successful search; the other choice answers `null`.
      answer(choice === 'Found' ? { wifiList: networks, meterList: await wifiMeters() } : null)
    },
    async setWifiParam({ selectWifiSSID, selectMeterSN }, answer) {
      const { choice } = await showSheet('Set WiFi', [`Meter ${selectMeterSN} joins “${selectWifiSSID}”.`], 'Succeed', 'Fail')
      answer(choice === 'Succeed' ? 1 : '')
    },
  },
}

/** Returns a random id that stays the same in this browser, as on a phone. */
function ownId(kind: string) {
  const key = `phone: ${kind}`
  // The first call stores a random id and later ones find it, with one id per kind; `slice(2)`
  // drops the leading "0.".
  const id = localStorage.getItem(key) ?? Math.random().toString(36).slice(2)
  localStorage.setItem(key, id)
  return id
}

/**
 * Imported on demand, so the seed data loads only when a module needs it.
 */
const loadSeedData = () => import('../service/seed').then(({ seed }) => seed())

const wifiMeters = async () =>
  (await loadSeedData()).meters
    .filter(({ metertype }) => metertype === 10)
    .slice(0, 3)
    .map(({ meterno }) => meterno)

/** The first digits of a meter's number tell its kind. */
async function codesToScan() {
  const { meters } = await loadSeedData()
  const [electricity, water] = [0, 1] as const
  const findUsedNumber = (utility: number) => meters.find(({ devicetype }) => devicetype === utility)!.meterno
  // Keeps the five digits that tell the kind and adds six random ones: "46100" may become
  // "46100274913".
  const createNumber = (sameKind: string) => sameKind.slice(0, 5) + String(Math.random()).slice(2, 8)
  return {
    'New electricity meter': createNumber(findUsedNumber(electricity)),
    'New apportion meter': createNumber('46100'),
    'New NB meter': createNumber('44020'),
    'New water meter': createNumber(findUsedNumber(water)),
    'Meter in use': findUsedNumber(electricity),
    'Too short': '40020',
  }
}

/**
 * A version from the settings wins and stays a string; otherwise it is the highest version number
 * in the seed data.
 */
const installedVersion = async () =>
  setting('version') || Math.max(...(await loadSeedData()).versions.map(({ versioncode }) => Number(versioncode)))

async function authorise(request: string): Promise<AlipayAnswer> {
  const { choice } = await showSheet('Alipay', ['The app asks for access to your Alipay account.'], 'Allow', 'Refuse', 'Go back')
  // An async function adopts the promise it returns, so going back leaves `getAlipayAuthInfo`
  // without an answer.
  if (choice === 'Go back') return neverSettles
  if (choice === 'Refuse') return { resultStatus: '6001', memo: '用户取消' }
  return { resultStatus: '9000', targetId: new URLSearchParams(request).get('target_id') ?? '', authCode: ownId('Alipay user') }
}

/** Stands in for the phone's own WiFi set-up, which reports nothing to the app. */
async function setUpMeter(title: string) {
  // Connect is held back until the password passes these checks; Cancel, as the last choice, skips
  // them.
  const password = element('input', { type: 'password', name: 'password', minLength: 8, required: true, autocomplete: 'off' })
  const { choice, values } = await showSheet(
    title,
    [
      field('WiFi', select('network', networks)),
      field('Password', password),
      field('Meter', select('meter', await wifiMeters())),
    ],
    'Connect',
    'Cancel',
  )
  if (choice === 'Connect') await showSheet(title, [`Meter ${values.meter} is online over “${values.network}”.`], 'Done')
}
