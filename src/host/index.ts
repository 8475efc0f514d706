// The phone beneath the app. Everything above asks here, never `window`: on a phone the answers come from the
// phone app (window.phoneShell), in a browser from the browser.
import { browserFetch } from './browserFetch'
import { browserStorage } from './browserStorage'
import { encryptedStorage } from './encryptedStorage'
import type { HostEnvironment, HostEvent, HostFetch, KeyValueStore, NativeModules } from './types'

export { giveUpAfter } from './giveUpAfter'
export type * from './types'

const shell = () => window.phoneShell ?? {}

/** Has the phone app do something. `onError` hears of it when that fails, at once or in a promise. */
export const attempt = (work: () => unknown, onError: () => void = () => undefined) => void (async () => work())().catch(onError)

const browserEnvironment = (): HostEnvironment => ({
  platform: 'Web',
  appVersion: '',
  deviceModel: '',
  deviceWidth: window.innerWidth,
  deviceHeight: window.innerHeight,
  osName: '',
  osVersion: '',
})

/** What the phone app leaves out or tells as null is as in a browser. */
export function hostEnvironment(): HostEnvironment {
  const entries = Object.entries(shell().environment ?? {}).filter(([, value]) => (value ?? null) !== null)
  return { ...browserEnvironment(), ...Object.fromEntries(entries) }
}

export const isWeb = () => hostEnvironment().platform === 'Web'
export const isIOS = () => hostEnvironment().platform === 'iOS'
export const isAndroid = () => hostEnvironment().platform === 'android'
export const hasNativeCharts = () => !isWeb() && !!shell().drawsCharts
/** iPhones with a notch report 375 x 812 points or more, at a ratio that older ones don't have. */
export const isIPhoneX = () => {
  const { deviceWidth, deviceHeight } = hostEnvironment()
  return isIOS() && deviceHeight / deviceWidth > 2
}

export const storage = (): KeyValueStore => shell().storage ?? browserStorage
export const secureStorage = (): KeyValueStore => shell().secureStorage ?? encryptedStorage
export const hostFetch: HostFetch = (request, answer) =>
  attempt(
    () => (shell().fetch ? shell().fetch!(request, answer) : browserFetch(request, answer)),
    () => answer({ status: 0, statusText: 'failed', ok: false }),
  )

/**
 * A module of the phone app, or undefined: ask for the method before calling it (`nativeModule('close')?.closeApp?.()`).
 * A method that fails is like one that never answers; it doesn't take the screen down with it.
 */
export function nativeModule<M extends keyof NativeModules>(name: M): NativeModules[M] | undefined {
  const module = shell().modules?.[name]
  const method = (_: object, key: PropertyKey) => module && makeSafe(Reflect.get(module, key), module)
  return module && (new Proxy({}, { get: method }) as NativeModules[M])
}

const makeSafe = (method: unknown, module: object) =>
  typeof method === 'function' ? (...args: unknown[]) => attempt(() => method.apply(module, args)) : undefined

/**
 * Has the phone app do something that it doesn't answer: `tryNative(({ alipay }) => alipay!.aliPay!(order))`. False when it
 * lacks the method, or when that fails.
 */
export function tryNative(work: (modules: Partial<NativeModules>) => void): boolean {
  try {
    const outcome: unknown = work(shell().modules ?? {})
    attempt(() => outcome) // a promise that fails later raises no error; `true` has been returned by then
    return true
  } catch {
    return false
  }
}

/** Listens for an event of the phone app; returns a function that ends the listening. */
export function onHostEvent(name: HostEvent, listener: (detail: unknown) => void): () => void {
  const handle = (event: Event) => listener((event as CustomEvent).detail)
  window.addEventListener(name, handle)
  return () => window.removeEventListener(name, handle)
}
