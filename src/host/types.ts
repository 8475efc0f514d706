// What a phone app may give the bundle before it runs (window.phoneShell), and what the app asks of it.

/**
 * Has to be there, complete, before the page's scripts run, whenever the page loads: with a new version on the server the app starts
 * anew by itself. An app that doesn't find it takes itself for one in a browser: in Chinese, with the domestic service and the
 * browser's storage. No other page may have it, not even one shown within the app: it gives away the login.
 */
export interface PhoneShell {
  environment?: { [Name in keyof HostEnvironment]?: HostEnvironment[Name] | null }
  storage?: KeyValueStore
  /**
   * For the login, the remembered password and what users type about their cards. After an installation it has to be empty. But an
   * iPhone's keychain outlives the app: empty it at the first start. Otherwise the former password is filled in, for anybody to read.
   */
  secureStorage?: KeyValueStore
  fetch?: HostFetch
  modules?: Partial<NativeModules>
  /**
   * The phone app draws the element `mychart` itself, anew whenever its attribute `options` changes; otherwise charts are drawn
   * in the web view. The attribute is the JSON text of an ECharts chart, written as JSON once more: to show it, load `chart.html`
   * and call its `setOption(JSON.parse(options))`.
   */
  drawsCharts?: boolean
}

export interface HostEnvironment {
  /** Spelled like this. Without it, too, the app takes itself for one in a browser. */
  platform: 'Web' | 'iOS' | 'android'
  appVersion: string | number
  /** In Latin letters: it goes out as a header. */
  deviceModel: string
  /** Of the whole screen, the phone held upright. */
  deviceWidth: number
  deviceHeight: number
  osName: string
  osVersion: string | number
}

/** Every call is answered, in the order of the calls. A key that was never written, or was removed, reads as 'failed'. */
export interface KeyValueStore {
  getItem(key: string, answer: (reply: { result: 'success' | 'failed'; data?: string | null }) => void): void
  setItem(key: string, value: string, answer: (reply: { result: 'success' | 'failed' }) => void): void
  removeItem(key: string, answer: (reply: { result: 'success' | 'failed' }) => void): void
}

export interface HostRequest {
  method: string
  url: string
  headers?: Record<string, string>
  /** A POST may come without one, too. */
  body?: string
  /** How long to wait for the reply, ms. */
  timeout?: number
  type?: 'json'
}

/** A request that fails is answered, too: `{ status: 0, statusText: 'timeout', ok: false }`. */
export interface HostReply {
  status: number
  statusText?: string | null
  /** The status lies between 200 and 299. */
  ok: boolean
  /** What the reply's JSON says, a record or a list: not its text. */
  data?: unknown
}

export type HostFetch = (request: HostRequest, answer: (reply: HostReply) => void) => void

/**
 * The phone app's own modules. Any of them, and any method of one, may be missing. But each `answer` has to be called: "nothing" is
 * `answer()`, not silence: the app would wait for ever.
 */
export interface NativeModules {
  language: {
    /**
     * With hyphens and the region: "zh-CN", "zh-Hans-CN", "en-US". It chooses the app's language and the service:
     * - "-CN" or "-Hans" in it, or no answer: Chinese and the domestic service, but the overseas one if "-HK", "-MO" or "-TW" is in
     *   it, too. So "en-CN", an English iPhone in China, gets Chinese.
     * - All others: English and the overseas service. So "zh" and "zh_CN" are wrong for Chinese users.
     */
    getLanguage?(answer: (locale?: string | null) => void): void
  }
  physerver: {
    /** Hears which service the app talks to from now on: '1' is the domestic one, '2' the overseas one. */
    setLanguage?(region: '1' | '2'): void
  }
  gtpush: {
    /** The push service's id of this phone. '' means "none yet, ask again", null "never". */
    getClientid?(answer: (id?: string | null) => void): void
    /** The user looks at his messages: their number goes from the app's icon. */
    resetBadgeEx?(): void
  }
  deviceid: {
    /** An id that stays the same. From the login on, the service gets it with every request. */
    getDeviceId?(answer: (id?: string | null) => void): void
  }
  /** Not on iPhones: the app would offer them Android's versions. */
  update: {
    /** The installed version by the number that the service counts: 36, not "3.6.0". */
    getVersionCode?(answer: (code: string | number | null) => void): void
    /** Installs this version. It comes as the service has it, with every field. */
    getAppVersion?(version: { versioncode: string | number }, answer: (result: unknown) => void): void
  }
  close: {
    /** Ends the app. */
    closeApp?(): void
  }
  cmrscan: {
    /** Lets the user scan a code, and answers what it says; nothing if he gives up. */
    scanCode?(answer: (scan?: { data?: string | null } | null) => void): void
  }
  alipay: {
    /**
     * Whether Alipay is installed: true or false, no texts. Asked before a recharge, but not on iPhones: `configwifi.jumpEventAliPay`
     * says what to do there.
     */
    hasAlipayApp?(answer: (has: boolean) => void): void
    /** Pays by Alipay on the older page `pay`: for electricity, and rent with it. The order is the service's. */
    aliPay?(order: string): void
    /** Pays by Alipay in the shop, whose page gives the title. */
    jumpEventAliPay?(title: string): void
    /** Forgets what `getAlipayAuthInfo` has to tell. */
    clearAlipayAuthInfo?(): void
    /** Opens Alipay, where the user allows or refuses what the service's text asks for: to bind his account, or to unbind it. */
    jumpAlipayAuth?(text: string): void
    /** Alipay's answer to that. As long as the user has neither allowed nor refused, nothing, not `{}`: the app asks again. */
    getAlipayAuthInfo?(answer: (info?: AlipayAnswer | null) => void): void
  }
  configwifi: {
    /** Opens the phone app's own page for bringing a meter onto a network by Smart Config. */
    jumpEvent?(kind: '0'): void
    /**
     * Pays by Alipay for a recharge of electricity or water, with the service's link. Then `payResultBack` has to follow.
     *
     * On an iPhone nobody has asked whether Alipay is installed. If it isn't, the phone app itself lets the user pay on a web page, or
     * tells him in an alert that Alipay is missing. After such an alert it must not raise `payResultBack`: the app would say that the
     * payment is being processed, though there is none. The order stays open, and the service takes no other by Alipay for five
     * minutes: a web page spares him that.
     */
    jumpEventAliPay?(payment: string): void
  }
  APOnSet: {
    /** Opens the phone app's own page for bringing a meter onto a network by AP-on. */
    jumpAPON?(): void
    /** Looks for networks and meters nearby; answers nothing if there are none. */
    searchWifi?(answer: (found?: WifiScanResult | null) => void): void
    /** Tells a meter its network, and answers 1 if the meter has taken it, nothing if it hasn't. */
    setWifiParam?(settings: WifiSettings, answer: (result: unknown) => void): void
  }
}

/** "9000" is a consent, all else a refusal, `{}` too; `memo` tells the user why. */
export interface AlipayAnswer {
  resultStatus?: string | number | null
  targetId?: string | null
  authCode?: string | null
  memo?: string | null
}

/** Any list may be missing. */
export interface WifiScanResult {
  wifiList?: string[] | null
  /** Serial numbers. */
  meterList?: string[] | null
}

export type WifiSettings = Record<'selectWifiSSID' | 'selectWifiPassword' | 'selectMeterSN', string>

/**
 * The phone app raises them in the page: `window.dispatchEvent(new CustomEvent('androidback'))`. That one is the back key; the
 * app itself goes back. `payResultBack`: the user is back from a payment by `configwifi.jumpEventAliPay`, and by nothing else.
 */
export type HostEvent = 'androidback' | 'payResultBack'

declare global {
  interface Window {
    phoneShell?: PhoneShell
  }
}
