// How a screen speaks to the root screen or the home screen without knowing them.
import type { HomeTab } from './resources'

interface Events {
  /** Heads the page with this text until the next route. */
  changeTitle: string
  /** Shows this tab of the home screen. */
  switchIndex: HomeTab
}

type Listener<E extends keyof Events> = (payload: Events[E]) => void
const listeners: { [E in keyof Events]: Set<Listener<E>> } = { changeTitle: new Set(), switchIndex: new Set() }

export const event = {
  /** Returns a function that ends the listening. */
  on<E extends keyof Events>(name: E, listener: Listener<E>) {
    listeners[name].add(listener)
    return () => void listeners[name].delete(listener)
  },
  emit<E extends keyof Events>(name: E, payload: Events[E]) {
    for (const listener of [...listeners[name]]) listener(payload)
  },
}
