// What the phone plays. It stands in the address (?platform=iOS&locale=en-US), so that a reload or a link keeps it.
import type { HostEnvironment } from '@/host/types'

export type Setting = 'platform' | 'locale' | 'version' | 'clock' | 'without' | 'panel'

const settings = new URLSearchParams(location.search)

export const setting = (name: Setting) => settings.get(name) ?? ''

export function change(name: Setting, value: string) {
  if (value) settings.set(name, value)
  else settings.delete(name)
  history.replaceState(history.state, '', `?${settings}`)
}

export const restart = () => location.reload()

export function platform(): HostEnvironment['platform'] {
  const asked = setting('platform').toLowerCase()
  return asked === 'ios' ? 'iOS' : asked === 'web' ? 'Web' : 'android'
}

export const locale = () => setting('locale') || navigator.language

/** Modules that the phone lacks. */
export const without = () => setting('without').split(',').filter(Boolean)
