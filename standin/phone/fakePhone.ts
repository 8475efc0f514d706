// A phone for tests. It stores values in memory, passes requests to a function and records the calls of its modules.
import type { HostReply, HostRequest, KeyValueStore, NativeModules, PhoneShell } from '@/host/types'
import { watchCalls, type ModuleCall } from './watchCalls'

export interface FakePhoneOptions {
  platform?: 'Web' | 'iOS' | 'android'
  locale?: string
  versionCode?: string | number
  storage?: Record<string, string>
  secureStorage?: Record<string, string>
  /** Replace the modules below; `undefined` removes one. */
  modules?: Partial<NativeModules>
  /** The app gets the reply as if it came as JSON. Return `undefined` for no reply at all. */
  answer(request: HostRequest): HostReply | undefined | Promise<HostReply | undefined>
}

export function createFakePhone({
  platform = 'android',
  locale = 'zh-CN',
  versionCode = 1,
  answer,
  ...options
}: FakePhoneOptions) {
  const stored = new Map(Object.entries(options.storage ?? {}))
  const secrets = new Map(Object.entries(options.secureStorage ?? {}))
  const moduleCalls: ModuleCall[] = []

  const modules: NativeModules = {
    language: { getLanguage: answer => answer(locale) },
    physerver: { setLanguage() {} },
    gtpush: { getClientid: answer => answer('push-client'), resetBadgeEx() {} },
    deviceid: { getDeviceId: answer => answer('device') },
    update: { getVersionCode: answer => answer(versionCode), getAppVersion() {} },
    close: { closeApp() {} },
    cmrscan: { scanCode: answer => answer({ data: '' }) },
    alipay: {
      hasAlipayApp: answer => answer(true),
      aliPay() {},
      jumpEventAliPay() {},
      clearAlipayAuthInfo() {},
      jumpAlipayAuth() {},
      getAlipayAuthInfo: answer => answer({ resultStatus: '9000', targetId: 'target', authCode: 'code' }),
    },
    configwifi: { jumpEvent() {}, jumpEventAliPay() {} },
    APOnSet: { jumpAPON() {}, searchWifi: answer => answer(undefined), setWifiParam: (_, answer) => answer(1) },
  }

  const shell: PhoneShell = {
    environment: { platform, appVersion: '1.0.0', deviceModel: 'Fake', osName: platform, osVersion: '1' },
    storage: createMemoryStore(stored),
    secureStorage: createMemoryStore(secrets),
    async fetch(request, onReply) {
      const reply = await answer(request)
      if (reply) onReply({ ...reply, data: reply.data === undefined ? undefined : JSON.parse(JSON.stringify(reply.data)) })
    },
    modules: watchCalls({ ...modules, ...options.modules }, call => moduleCalls.push(call)),
  }
  return { shell, stored, secrets, moduleCalls }
}

/** Answers come later, as on a phone, and in the order of the calls. */
function createMemoryStore(values: Map<string, string>): KeyValueStore {
  const runLater = (work: () => void) => void Promise.resolve().then(work)
  return {
    getItem: (key, answer) =>
      runLater(() => answer(values.has(key) ? { result: 'success', data: values.get(key) } : { result: 'failed' })),
    setItem: (key, value, answer) =>
      runLater(() => {
        values.set(key, value)
        answer({ result: 'success' })
      }),
    removeItem: (key, answer) =>
      runLater(() => {
        values.delete(key)
        answer({ result: 'success' })
      }),
  }
}
