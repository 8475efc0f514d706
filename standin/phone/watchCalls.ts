/*
 * Wraps a set of native modules so that `onCall` hears of each method call before the real method
 * runs. Functions among the arguments are left out of the report and replaced by versions that
 * answer in a later microtask. The wrapped method still returns what the real one returns.
 */
import type { NativeModules } from '@/host/types'

export interface ModuleCall {
  /** "module.method" */
  name: string
  /** Without callbacks. */
  args: unknown[]
}

type Method = (...args: unknown[]) => unknown

/** Answers reach the app later, as on a phone. */
export function watchCalls(modules: Partial<NativeModules>, onCall: (call: ModuleCall) => void): Partial<NativeModules> {
  const watch =
    (module: string, name: string, method: Method): Method =>
    (...args) => {
      // Reported first, so a method that throws has still been recorded.
      onCall({ name: `${module}.${name}`, args: args.filter(arg => typeof arg !== 'function') })
      return method(...args.map(arg => (typeof arg === 'function' ? callLater(arg as Method) : arg)))
    }
  // Modules without a value are dropped here, while a missing method keeps its key with the value
  // undefined.
  const entries = Object.entries(modules)
    .filter(([, methods]) => methods)
    .map(([module, methods]) => [
      module,
      Object.fromEntries(
        Object.entries(methods as Record<string, Method | undefined>).map(([name, method]) => [
          name,
          method && watch(module, name, method),
        ]),
      ),
    ])
  return Object.fromEntries(entries) as Partial<NativeModules>
}

/**
 * Even a module that answers at once gets its callback run after the caller's current code has
 * finished. The module itself receives undefined from the callback.
 */
const callLater =
  (answer: Method): Method =>
  (...args) =>
    void Promise.resolve().then(() => answer(...args))
