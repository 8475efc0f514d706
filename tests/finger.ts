// Simulates touches. The browser's driver, which taps in all other tests, simulates a mouse.

interface TouchOptions {
  /** When the finger came down, in ms on the page's clock. A busy page gets the event later. */
  time?: number
  x?: number
}

function raise(event: Event, target: Element, time = performance.now()) {
  Object.defineProperty(event, 'timeStamp', { value: time })
  return target.dispatchEvent(event)
}

export const touchDown = (target: Element, { time, x: clientX = 50 }: TouchOptions = {}) =>
  raise(new PointerEvent('pointerdown', { pointerType: 'touch', clientX, bubbles: true }), target, time)

/** As on phones that don't count taps (`detail`) and report a mouse. Returns false if the page ignores the click. */
export const click = (target: Element, { time, x: clientX = 50, detail = 1 }: TouchOptions & { detail?: number } = {}) =>
  raise(new PointerEvent('click', { pointerType: 'mouse', detail, clientX, bubbles: true, cancelable: true }), target, time)

export function tap(target: Element, options: TouchOptions & { detail?: number } = {}) {
  touchDown(target, options)
  return click(target, options)
}

/** For a second tap that must not count as a double tap, which hits the same place. */
export const elsewhere = { x: 200 }

export async function waitUntilDrawn() {
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
}
