/*
 * Gives native modules the faults chosen for them by name, so that all methods of one module
 * misbehave in the same way. The fault is read once, while wrapping; a later change of the setting
 * does not reach modules already wrapped.
 */
import type { NativeModules } from '@/host/types'
import { type Fault, faultOf } from './settings'

type Method = (...args: never[]) => unknown

/**
 * 'missing' has no entry because it removes the whole module instead of wrapping methods. The
 * Record type makes the compiler ask for an entry when a new fault is added.
 */
const methodWithFault: Record<Exclude<Fault, 'missing'>, (method: Method) => Method> = {
  silent: () => () => {},
  broken: () => () => {
    throw new Error('The phone plays a module that fails')
  },
  // The caller gets undefined at once and the method starts 3 seconds later, so its return value
  // is lost and only callbacks can deliver an answer.
  slow:
    method =>
    (...args) =>
      void setTimeout(() => method(...args), 3000),
}

export function withFaults(modules: NativeModules): Partial<NativeModules> {
  // An empty list from flatMap leaves the module's name out of the result altogether; a module
  // without a fault passes through as the same object.
  const entries = Object.entries(modules).flatMap(([name, methods]) => {
    const fault = faultOf(name)
    if (fault === 'missing') return []
    if (!fault) return [[name, methods]]
    const faulty = Object.entries(methods as Record<string, Method>).map(([methodName, method]) => [
      methodName,
      methodWithFault[fault](method),
    ])
    return [[name, Object.fromEntries(faulty)]]
  })
  return Object.fromEntries(entries) as Partial<NativeModules>
}
