// Some people tap twice where one tap is meant. Not every phone counts the taps: on some each click has the `detail` 1.

/** How soon after the first tap, ms, and how near to it, px, the second of a double tap comes. */
const soon = 350
const near = 30

let last = { time: -Infinity, x: 0, y: 0 }
let second = false
let changed = false

document.addEventListener(
  'touchstart',
  ({ timeStamp: time, changedTouches }) => {
    const { clientX: x, clientY: y } = changedTouches[0]!
    second = time - last.time < soon && Math.hypot(x - last.x, y - last.y) < near
    last = { time, x, y }
    changed &&= second
  },
  { capture: true, passive: true },
)

/**
 * Whether a click is the second of a double tap. The keyboard's clicks (`detail` 0) never are. A mouse counts by itself: what fingers
 * did before on the same screen says nothing about it.
 */
export const isSecondTap = ({ detail, pointerType }: MouseEvent & { pointerType?: string }) =>
  detail > 1 || (detail === 1 && second && pointerType !== 'mouse')

/**
 * Something else has come under the finger: a page, a tab, the rows below a bar that went. Nothing takes the second tap of a double
 * tap then, however long the phone needs to draw: it was meant for what was there before.
 */
export const changedUnderFinger = () => void (changed = true)

// A button marked `data-once` never takes it, even if the answer to the first tap has freed it in between.
document.addEventListener(
  'click',
  tap => {
    const again = isSecondTap(tap)
    changed &&= again
    if (!changed && !(again && (tap.target as Element).closest('[data-once]'))) return
    tap.preventDefault()
    tap.stopPropagation()
  },
  { capture: true },
)
