// People tap twice where once is meant. Not every phone counts: on some each click is the first one (`detail` 1).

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

/** Whether it is the second of a double tap. The keyboard's clicks (`detail` 0) never are. */
export const isSecondTap = ({ detail }: MouseEvent) => detail > 1 || (detail === 1 && second)

// A button that is marked so sends nothing twice, though an answer has come in between.
document.addEventListener(
  'click',
  tap => {
    if (!isSecondTap(tap) || !(tap.target as Element).closest('[data-once]')) return
    tap.preventDefault()
    tap.stopPropagation()
  },
  { capture: true },
)
