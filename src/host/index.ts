// All access to the phone: through the phone app (`window.phoneShell`) or, in a browser, through the browser itself.
import { browserFetch } from './browserFetch'
import { browserStorage } from './browserStorage'
import { encryptedStorage } from './encryptedStorage'
import type { HostEnvironment, HostEvent, HostFetch, KeyValueStore, NativeModules } from './types'

export { giveUpAfter } from './giveUpAfter'
export type * from './types'

const shell = () => window.phoneShell ?? {}

/** Calls the phone app, and `onError` if that throws or its promise fails. */
export function attempt(work: () => unknown, onError: () => void = () => undefined) {
  const outcome = (async () => work())()
  outcome.catch(onError)
}

const browserEnvironment = (): HostEnvironment => ({
  platform: 'Web',
  appVersion: '',
  deviceModel: '',
  deviceWidth: window.innerWidth,
  deviceHeight: window.innerHeight,
  osName: '',
  osVersion: '',
})

export function hostEnvironment(): HostEnvironment {
  const entries = Object.entries(shell().environment ?? {}).filter(([, value]) => (value ?? null) !== null)
  return { ...browserEnvironment(), ...Object.fromEntries(entries) }
}

export const isWeb = () => hostEnvironment().platform === 'Web'
export const isIOS = () => hostEnvironment().platform === 'iOS'
export const isAndroid = () => hostEnvironment().platform === 'android'
export const hasNativeCharts = () => !isWeb() && !!shell().drawsCharts
/** Only iPhones with a notch are more than twice as tall as wide. */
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

/** Modules and methods may be missing: `nativeModule('close')?.closeApp?.()`. A method that fails never answers. */
export function nativeModule<M extends keyof NativeModules>(name: M): NativeModules[M] | undefined {
  const module = shell().modules?.[name]
  if (!module) return undefined
  const getMethod = (_: object, key: PropertyKey) => makeSafe(Reflect.get(module, key), module)
  return new Proxy({}, { get: getMethod }) as NativeModules[M]
}

const makeSafe = (method: unknown, module: object) =>
  typeof method === 'function' ? (...args: unknown[]) => attempt(() => method.apply(module, args)) : undefined

type ArgumentsOf<Method> = NonNullable<Method> extends (...args: infer Args) => void ? Args : never

/** Returns false if the phone app lacks the method, or if it throws: `callNative('alipay', 'aliPay', order)`. */
export function callNative<M extends keyof NativeModules, Method extends keyof NativeModules[M]>(
  name: M,
  method: Method,
  ...args: ArgumentsOf<NativeModules[M][Method]>
): boolean {
  const module = shell().modules?.[name]
  const call: unknown = module && Reflect.get(module, method)
  if (typeof call !== 'function') return false
  try {
    const outcome: unknown = call.apply(module, args)
    attempt(() => outcome) // catches a promise that fails later
    return true
  } catch {
    return false
  }
}

export function onHostEvent(name: HostEvent, listener: (detail: unknown) => void): () => void {
  const handle = (event: Event) => listener((event as CustomEvent).detail)
  window.addEventListener(name, handle)
  return () => window.removeEventListener(name, handle)
}
