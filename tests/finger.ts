// A finger as the page hears of it. The browser's driver, which taps in all other tests, plays a mouse.

interface Moment {
  /** When it was, ms on the page's clock: a busy page hears of it later. */
  time?: number
  /** Where, px from the left. */
  x?: number
}

function raise(event: Event, target: Element, time = performance.now()) {
  Object.defineProperty(event, 'timeStamp', { value: time })
  return target.dispatchEvent(event)
}

export const comesDown = (target: Element, { time, x: clientX = 50 }: Moment = {}) =>
  raise(new PointerEvent('pointerdown', { pointerType: 'touch', clientX, bubbles: true }), target, time)

/** Not every phone counts the taps (`detail`), and some say that a mouse clicks. False: the page doesn't take it. */
export const clicks = (target: Element, { time, x: clientX = 50, detail = 1 }: Moment & { detail?: number } = {}) =>
  raise(new PointerEvent('click', { pointerType: 'mouse', detail, clientX, bubbles: true, cancelable: true }), target, time)

export function taps(target: Element, how: Moment & { detail?: number } = {}) {
  comesDown(target, how)
  return clicks(target, how)
}

/** By then the user sees what has come. */
export async function drawn() {
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
}
