// For authors of phone apps: what a phone app offers the web app that it shows. Here, "the app" is the web app.

/**
 * Set `window.phoneShell` before the page's scripts run, with all its parts, each time the page loads: the app reloads itself
 * when the server has a new version. Without it, the app behaves as in a browser: in Chinese, with the domestic service and the
 * browser's storage.
 * No other page may get it, not even one in a frame of the app: it gives access to the login.
 */
export interface PhoneShell {
  environment?: { [Name in keyof HostEnvironment]?: HostEnvironment[Name] | null }
  storage?: KeyValueStore
  /**
   * Holds the login, the remembered password, and card details that users have typed. It must be empty after an installation. An
   * iPhone's keychain survives when the phone app is deleted: empty it at the first start. Otherwise, the login page fills in the
   * old password, and anybody can read it.
   */
  secureStorage?: KeyValueStore
  fetch?: HostFetch
  modules?: Partial<NativeModules>
  /**
   * True if the phone app itself draws the element `mychart`, and draws it again whenever the attribute `options` changes. The
   * attribute holds the options of an ECharts chart, converted to JSON twice. To draw it, load `chart.html` and call its
   * `setOption(JSON.parse(options))`. Otherwise, charts are drawn in the web view.
   */
  drawsCharts?: boolean
}

export interface HostEnvironment {
  /** Exactly in this spelling. Without it, the app behaves as in a browser. */
  platform: 'Web' | 'iOS' | 'android'
  appVersion: string | number
  /** In Latin letters, as it is sent in a header. */
  deviceModel: string
  /** The size of the whole screen, with the phone held upright. */
  deviceWidth: number
  deviceHeight: number
  osName: string
  osVersion: string | number
}

/** Answer every call, in the order of the calls. For a key that was never written, or was removed, `getItem` answers 'failed'. */
export interface KeyValueStore {
  getItem(key: string, answer: (reply: { result: 'success' | 'failed'; data?: string | null }) => void): void
  setItem(key: string, value: string, answer: (reply: { result: 'success' | 'failed' }) => void): void
  removeItem(key: string, answer: (reply: { result: 'success' | 'failed' }) => void): void
}

export interface HostRequest {
  method: string
  url: string
  headers?: Record<string, string>
  /** Some POST requests have none. */
  body?: string
  /** Milliseconds to wait for the reply. */
  timeout?: number
  type?: 'json'
}

/** Answer failed requests, too: `{ status: 0, statusText: 'timeout', ok: false }`. */
export interface HostReply {
  status: number
  statusText?: string | null
  /** True for a status from 200 to 299. */
  ok: boolean
  /** The parsed JSON of the reply, not its text. */
  data?: unknown
}

export type HostFetch = (request: HostRequest, answer: (reply: HostReply) => void) => void

/**
 * The phone app's own modules. Modules and methods may be missing. But always call `answer`, even if there is nothing to tell
 * (`answer()`): otherwise, the app may wait for ever.
 */
export interface NativeModules {
  language: {
    /**
     * The phone's language and region, with hyphens: "zh-CN", "zh-Hans-CN", "en-US". It decides the app's language and service:
     * - With "-CN" or "-Hans", or without an answer: Chinese and the domestic service, but the overseas one if it also has "-HK",
     *   "-MO" or "-TW". So "en-CN", an English iPhone in China, gets Chinese.
     * - All others: English and the overseas service. So "zh" and "zh_CN" are wrong for Chinese users.
     */
    getLanguage?(answer: (locale?: string | null) => void): void
  }
  physerver: {
    /** Tells the phone app which service the app uses from now on: '1' is the domestic one, '2' the overseas one. */
    setLanguage?(region: '1' | '2'): void
  }
  gtpush: {
    /** The id of this phone at the push service. '' means "none yet, ask again", null means "never". */
    getClientid?(answer: (id?: string | null) => void): void
    /** The user is reading their messages: remove the number of unread ones from the phone app's icon. */
    resetBadgeEx?(): void
  }
  deviceid: {
    /** An id that never changes. After a login, each request to the service has it in a header. */
    getDeviceId?(answer: (id?: string | null) => void): void
  }
  /** Leave this out on iPhones: the app would offer them Android versions. */
  update: {
    /** The installed version as the service counts it: 36, not "3.6.0". */
    getVersionCode?(answer: (code: string | number | null) => void): void
    /** Installs this version. The record has all the fields that the service has sent. */
    getAppVersion?(version: { versioncode: string | number }, answer: (result: unknown) => void): void
  }
  close: {
    /** Closes the phone app. */
    closeApp?(): void
  }
  cmrscan: {
    /** Opens the camera to scan a code, and answers with its text, or with nothing if the user gives up. */
    scanCode?(answer: (scan?: { data?: string | null } | null) => void): void
  }
  alipay: {
    /**
     * Whether Alipay is installed: true or false, not a text. The app asks before a recharge, but not on iPhones: see
     * `configwifi.jumpEventAliPay`.
     */
    hasAlipayApp?(answer: (has: boolean) => void): void
    /** Opens Alipay to pay for electricity and rent on the older page `pay`. `order` comes from the service. */
    aliPay?(order: string): void
    /** Opens Alipay to pay in the shop. `title` comes from the shop's page. */
    jumpEventAliPay?(title: string): void
    /** Called before `jumpAlipayAuth`: deletes Alipay's previous reply. */
    clearAlipayAuthInfo?(): void
    /** Opens Alipay with a text from the service, which asks the user for their consent to bind or unbind their account. */
    jumpAlipayAuth?(text: string): void
    /** Alipay's reply to `jumpAlipayAuth`. Until the user has decided, call `answer()`, not `answer({})`: the app asks again. */
    getAlipayAuthInfo?(answer: (info?: AlipayAnswer | null) => void): void
  }
  configwifi: {
    /** Opens the phone app's own page for connecting a meter to a network by Smart Config. */
    jumpEvent?(kind: '0'): void
    /**
     * Opens Alipay to pay for a recharge of electricity or water. `payment` is a link from the service. When the user comes back,
     * raise `payResultBack`.
     *
     * On iPhones, the app doesn't check whether Alipay is installed. If it isn't, the phone app must open a web page to pay on,
     * or show an alert that Alipay is missing. After the alert, don't raise `payResultBack`: the app would say that the payment
     * is being processed, though there is none. The web page is better: after the alert, the order stays open, and the service
     * accepts no other one by Alipay for five minutes.
     */
    jumpEventAliPay?(payment: string): void
  }
  APOnSet: {
    /** Opens the phone app's own page for connecting a meter to a network by AP-on. */
    jumpAPON?(): void
    /** Searches for networks and meters nearby. Answers with nothing if there are none. */
    searchWifi?(answer: (found?: WifiScanResult | null) => void): void
    /** Sends a meter the settings of its network. Answers with 1 if the meter has accepted them, or with nothing if it hasn't. */
    setWifiParam?(settings: WifiSettings, answer: (result: unknown) => void): void
  }
}

/** With the `resultStatus` '9000', the user has agreed. All else, even `{}`, is a refusal, for which the app shows `memo`. */
export interface AlipayAnswer {
  resultStatus?: string | number | null
  targetId?: string | null
  authCode?: string | null
  memo?: string | null
}

/** Either list may be missing. */
export interface WifiScanResult {
  wifiList?: string[] | null
  /** Serial numbers. */
  meterList?: string[] | null
}

export type WifiSettings = Record<'selectWifiSSID' | 'selectWifiPassword' | 'selectMeterSN', string>

/**
 * Raise these events in the page: `window.dispatchEvent(new CustomEvent('androidback'))`.
 * - `androidback`: the user has pressed the back key. The phone app itself must not go back: the app does.
 * - `payResultBack`: the user is back from a payment by `configwifi.jumpEventAliPay`. Don't raise it after any other payment.
 */
export type HostEvent = 'androidback' | 'payResultBack'

declare global {
  interface Window {
    phoneShell?: PhoneShell
  }
}
