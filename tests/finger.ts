// A finger as the page hears of it. The browser's driver, which taps in all other tests, plays a mouse.

interface TouchOptions {
  /** When it was, ms on the page's clock: a busy page hears of it later. */
  time?: number
  /** Where, px from the left. */
  x?: number
}

function raise(event: Event, target: Element, time = performance.now()) {
  Object.defineProperty(event, 'timeStamp', { value: time })
  return target.dispatchEvent(event)
}

export const touchDown = (target: Element, { time, x: clientX = 50 }: TouchOptions = {}) =>
  raise(new PointerEvent('pointerdown', { pointerType: 'touch', clientX, bubbles: true }), target, time)

/** Not every phone counts the taps (`detail`), and some say that a mouse clicks. False: the page doesn't take it. */
export const click = (target: Element, { time, x: clientX = 50, detail = 1 }: TouchOptions & { detail?: number } = {}) =>
  raise(new PointerEvent('click', { pointerType: 'mouse', detail, clientX, bubbles: true, cancelable: true }), target, time)

export function tap(target: Element, options: TouchOptions & { detail?: number } = {}) {
  touchDown(target, options)
  return click(target, options)
}

/** By then the user sees what has come. */
export async function waitUntilDrawn() {
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
}
