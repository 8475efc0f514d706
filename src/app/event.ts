// Lets a screen send messages to the root screen and the home screen.
import type { HomeTab } from './resources'

interface Events {
  /** Replaces the title until the next navigation. */
  changeTitle: string
  /** Opens this tab of the home screen. Only `tab-complex` sends it, which no screen shows. */
  switchIndex: HomeTab
}

type Listener<E extends keyof Events> = (payload: Events[E]) => void
const listeners: { [E in keyof Events]: Set<Listener<E>> } = { changeTitle: new Set(), switchIndex: new Set() }

export const event = {
  on<E extends keyof Events>(name: E, listener: Listener<E>) {
    listeners[name].add(listener)
    return () => void listeners[name].delete(listener)
  },
  emit<E extends keyof Events>(name: E, payload: Events[E]) {
    for (const listener of [...listeners[name]]) listener(payload)
  },
}
