// What a phone app may give the bundle before it runs (window.phoneShell), and what the app asks of it.

export interface PhoneShell {
  environment?: { [Name in keyof HostEnvironment]?: HostEnvironment[Name] | null }
  storage?: KeyValueStore
  secureStorage?: KeyValueStore
  fetch?: HostFetch
  modules?: Partial<NativeModules>
  /** The phone app draws the element `mychart` itself. Otherwise charts are drawn in the web view. */
  drawsCharts?: boolean
}

export interface HostEnvironment {
  platform: 'Web' | 'iOS' | 'android'
  appVersion: string | number
  deviceModel: string
  deviceWidth: number
  deviceHeight: number
  osName: string
  osVersion: string | number
}

/** Answers come in the order of the calls. */
export interface KeyValueStore {
  getItem(key: string, answer: (a: { result: 'success' | 'failed'; data?: string }) => void): void
  setItem(key: string, value: string, answer: (a: { result: 'success' | 'failed' }) => void): void
  removeItem(key: string, answer: (a: { result: 'success' | 'failed' }) => void): void
}

export interface HostRequest {
  method: string
  url: string
  headers?: Record<string, string>
  body?: string
  timeout?: number
  type?: 'json'
}

export interface HostReply {
  status: number
  statusText: string
  ok: boolean
  data?: unknown
}

export type HostFetch = (request: HostRequest, answer: (reply: HostReply) => void) => void

/** The phone app's own modules. Any of them, and any method of one, may be missing. */
export interface NativeModules {
  language: { getLanguage?(answer: (locale?: string) => void): void }
  physerver: { setLanguage?(region: '1' | '2'): void }
  gtpush: { getClientid?(answer: (id?: string | null) => void): void; resetBadgeEx?(): void }
  deviceid: { getDeviceId?(answer: (id?: string | null) => void): void }
  update: {
    getVersionCode?(answer: (code: string | number) => void): void
    getAppVersion?(version: unknown, answer: (result: unknown) => void): void
  }
  close: { closeApp?(): void }
  cmrscan: { scanCode?(answer: (scan?: { data?: string }) => void): void }
  alipay: {
    hasAlipayApp?(answer: (has: unknown) => void): void
    aliPay?(order: string): void
    jumpEventAliPay?(title: string): void
    clearAlipayAuthInfo?(): void
    jumpAlipayAuth?(text: string): void
    getAlipayAuthInfo?(
      answer: (info: { resultStatus?: string; targetId?: string; authCode?: string; memo?: string }) => void,
    ): void
  }
  configwifi: { jumpEvent?(kind: '0'): void; jumpEventAliPay?(payment: string): void }
  APOnSet: {
    jumpAPON?(): void
    searchWifi?(answer: (networks: unknown) => void): void
    setWifiParam?(parameters: Record<string, unknown>, answer: (result: unknown) => void): void
  }
}

export type HostEvent = 'androidback' | 'payResultBack'

declare global {
  interface Window {
    phoneShell?: PhoneShell
  }
}
