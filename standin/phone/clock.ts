import { setting } from './settings'

const RealDate = Date
let offset = 0
const now = () => RealDate.now() + offset

const ShiftedDate = new Proxy(RealDate, {
  construct: (_, args, self) => Reflect.construct(RealDate, args.length ? args : [now()], self),
  apply: () => new RealDate(now()).toString(),
  get: (_, name) => (name === 'now' ? now : Reflect.get(RealDate, name)),
})

/** Starts the phone's clock at the time in the settings. Without one, it shows the real time. */
export function setClock() {
  const [hour, minute] = setting('clock').split(':')
  offset = minute ? new RealDate().setHours(Number(hour), Number(minute), 0, 0) - RealDate.now() : 0
  globalThis.Date = offset ? ShiftedDate : RealDate
}
