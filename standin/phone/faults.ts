/*
 * Builds a new set of modules from the given one: a module set to `missing` is left out, a
 * `silent` one keeps its method names but they do nothing, and one without a fault passes
 * unchanged.
 */
import type { NativeModules } from '@/host/types'
import { faultOf } from './settings'

const silence = () => {}
const failure = () => {
  throw new Error('The phone plays a module that fails')
}

/** The modules with the faults that the settings give them. */
export function played(modules: NativeModules): Partial<NativeModules> {
  const entries = Object.entries(modules).flatMap(([name, methods]) => {
    const fault = faultOf(name)
    if (fault === 'missing') return []
    const inPlace = fault && (fault === 'silent' ? silence : failure)
    return [[name, inPlace ? Object.fromEntries(Object.keys(methods).map(method => [method, inPlace])) : methods]]
  })
  return Object.fromEntries(entries) as Partial<NativeModules>
}
