// The phone's settings. They are in the address (?platform=iOS&locale=en-US), so that reloads and links keep them.
import type { HostEnvironment } from '@/host/types'

/** The module is missing, does nothing, throws, or takes three seconds. */
export const faults = ['missing', 'silent', 'broken', 'slow'] as const
export type Fault = (typeof faults)[number]

export type Setting = 'platform' | 'locale' | 'version' | 'clock' | 'panel' | Fault

const settings = new URLSearchParams(location.search)

export const setting = (name: Setting) => settings.get(name) ?? ''

export function changeSetting(name: Setting, value: string) {
  if (value) settings.set(name, value)
  else settings.delete(name)
  // Replaces the address without a reload or a new history entry, and keeps the state object that
  // is already there.
  history.replaceState(history.state, '', `?${settings}`)
}

export const restart = () => location.reload()

export function platform(): HostEnvironment['platform'] {
  const name = setting('platform').toLowerCase()
  if (name === 'ios') return 'iOS'
  return name === 'web' ? 'Web' : 'android'
}

export const locale = () => setting('locale') || navigator.language

/**
 * Splitting an empty setting gives one empty name, which the filter drops.
 */
const modulesWithFault = (fault: Fault) => setting(fault).split(',').filter(Boolean)

/**
 * The order of `faults` decides when a module is listed twice: `missing` wins over `slow`.
 */
export const faultOf = (module: string) => faults.find(fault => modulesWithFault(fault).includes(module))

export function setModuleFault(module: string, newFault?: Fault) {
  // Goes through all the lists, so a module ends with one fault at most: from
  // `missing=alipay,update`, making alipay silent leaves `missing=update&silent=alipay`.
  for (const fault of faults) {
    const others = modulesWithFault(fault).filter(name => name !== module)
    changeSetting(fault, [...others, ...(fault === newFault ? [module] : [])].join())
  }
}
