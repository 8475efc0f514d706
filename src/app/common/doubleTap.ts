// Some people tap twice where one tap is meant. Not every phone counts the taps: on some each click has the `detail` 1.

/** How soon after the first tap, ms, and how near to it, px, the second of a double tap comes. */
const soon = 350
const near = 30
/** No tap takes longer, ms, from the touch to the click: by their own times, however busy the page is when it hears of them. */
const longest = 1000

interface Touch {
  time: number
  x: number
  y: number
  second: boolean
}
/** The latest ones, the last first. A busy page hears of several before it hears of the first click. */
let touches: Touch[] = []
/** When something else has come under the finger; Infinity until it is drawn. */
let changedAt = -Infinity
/** The part of the page that is still what it was then. */
let unchanged: Element | null | undefined

document.addEventListener(
  'touchstart',
  ({ timeStamp: time, changedTouches }) => {
    const { clientX: x, clientY: y } = changedTouches[0]!
    const last = touches[0]
    const second = !!last && time - last.time < soon && Math.hypot(x - last.x, y - last.y) < near
    touches = [{ time, x, y, second }, ...touches.slice(0, 9)]
    if (!second && time > changedAt) changedAt = -Infinity
  },
  { capture: true, passive: true },
)

type Tap = MouseEvent & { pointerType?: string }

/**
 * The touch that a click comes from. The keyboard's clicks (`detail` 0) have none. A mouse counts by itself: what fingers did before
 * on the same screen says nothing about it.
 */
const touchOf = ({ detail, pointerType, timeStamp }: Tap) =>
  detail && pointerType !== 'mouse' ? touches.find(({ time }) => time <= timeStamp && timeStamp - time < longest) : undefined

/** Whether a click is the second of a double tap. */
export const isSecondTap = (tap: Tap) => tap.detail > 1 || !!touchOf(tap)?.second

/**
 * Something else has come under the finger: a page, a tab, the rows below a bar that went. Nothing takes the second tap of a double
 * tap then, however long the phone needs to draw, nor a tap that began before: it was meant for what was there. A part of the page that
 * has stayed the same takes them all.
 */
export function changedUnderFinger(except?: Element | null) {
  unchanged = except
  changedAt = Infinity
  // Until then the user sees, and taps, what was there before. A busy phone needs half a second to draw a page.
  requestAnimationFrame(() => requestAnimationFrame(() => (changedAt = performance.now())))
}

// A button marked `data-once` never takes the second tap, even if the answer to the first has freed it in between.
document.addEventListener(
  'click',
  tap => {
    const again = isSecondTap(tap)
    const touch = touchOf(tap)
    if (!again && (!touch || touch.time > changedAt)) changedAt = -Infinity
    const stray = changedAt > -Infinity && !unchanged?.contains(tap.target as Element)
    const takesOneTap = (tap.target as Element).closest('[data-once]')
    if (!stray && !(again && takesOneTap)) return
    tap.preventDefault()
    tap.stopPropagation()
  },
  { capture: true },
)
