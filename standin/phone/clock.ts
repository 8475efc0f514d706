import { setting } from './settings'

const Real = Date
let ahead = 0
const now = () => Real.now() + ahead

const Shifted = new Proxy(Real, {
  construct: (_, args, self) => Reflect.construct(Real, args.length ? args : [now()], self),
  apply: () => new Real(now()).toString(),
  get: (_, name) => (name === 'now' ? now : Reflect.get(Real, name)),
})

/** Sets the phone's clock to the time of day in the settings; it runs on from there. Without one it goes right. */
export function setClock() {
  const [hour, minute] = setting('clock').split(':')
  ahead = minute ? new Real().setHours(Number(hour), Number(minute), 0, 0) - Real.now() : 0
  globalThis.Date = ahead ? Shifted : Real
}
