// Some people tap twice where one tap is meant. Not every phone counts the taps: on some each click has the `detail` 1.

/** How soon after the first tap, ms, and how near to it, px, the second of a double tap comes. */
const soon = 350
const near = 30

let last = { time: -Infinity, x: 0, y: 0 }
let second = false

document.addEventListener(
  'touchstart',
  ({ timeStamp: time, changedTouches }) => {
    const { clientX: x, clientY: y } = changedTouches[0]!
    second = time - last.time < soon && Math.hypot(x - last.x, y - last.y) < near
    last = { time, x, y }
  },
  { capture: true, passive: true },
)

/**
 * Whether a click is the second of a double tap. The keyboard's clicks (`detail` 0) never are. A mouse counts by itself: what fingers
 * did before on the same screen says nothing about it.
 */
export const isSecondTap = ({ detail, pointerType }: MouseEvent & { pointerType?: string }) =>
  detail > 1 || (detail === 1 && second && pointerType !== 'mouse')

// What is marked `data-once` doesn't take the second tap: a button, even if the answer to the first tap has freed it in between, or a
// page that has just come.
document.addEventListener(
  'click',
  tap => {
    if (!isSecondTap(tap) || !(tap.target as Element).closest('[data-once]')) return
    tap.preventDefault()
    tap.stopPropagation()
  },
  { capture: true },
)
