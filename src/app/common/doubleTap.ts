// A tap is meant for what the user sees as the finger comes down. When the app hears of it, something else may lie there: a busy phone
// needs half a second to draw a page or a dialog, and whoever sees nothing taps again. Some people also tap twice where one tap is meant.

/** How soon after the first tap, ms, the second of a double tap comes. */
const soon = 350
/** How long it takes, ms, to see what has come under one's finger, and to tap it. Whoever taps sooner means what was there before. */
const reaction = 200
/** How far apart, px, two taps on the same thing may be. */
const near = 30
/** No page hears of a touch, or of its click, later than that, ms. */
const longest = 3000

/** When the finger came down last, ms on the page's clock. */
let touched = -Infinity
/** It was a mouse. Only this event tells: some iPhones say so of every click. */
let byMouse = false

document.addEventListener(
  'pointerdown',
  ({ timeStamp, pointerType }) => {
    byMouse = pointerType === 'mouse'
    const now = performance.now()
    // A busy page hears of it late. Some phones date events by another clock, or not at all: every tap would be too early there.
    touched = timeStamp && Math.abs(now - timeStamp) < longest ? timeStamp : now
  },
  { capture: true, passive: true },
)

/** What has come under the finger last. */
let change: { drawn: number; except?: Element | null } = { drawn: -Infinity }

/**
 * Something else comes under the finger: a page, a tab, a dialog, another button in the place of one. It takes no tap that was meant for
 * what was there before. `except`: the part of the page that has stayed the same takes them all.
 */
export function changedUnderFinger(except?: Element | null) {
  const latest = (change = { drawn: Infinity, except })
  requestAnimationFrame(() => requestAnimationFrame(() => (latest.drawn = performance.now())))
}

/** The tap before. */
let last = { x: 0, y: 0, began: -Infinity }

document.addEventListener(
  'click',
  tap => {
    const { x, y, detail } = tap
    const target = tap.target as Element
    // The clicks of the keyboard (`detail` 0) and of screen readers come from no touch. A busy page hears of several touches before it hears
    // of their clicks: the latest stands for them all.
    const began = detail && performance.now() - touched < longest ? touched : Infinity
    // The browser itself counts the clicks of a mouse. Not every phone counts taps: on some each click has the `detail` 1.
    const repeated = detail > 1 || (!byMouse && Math.hypot(x - last.x, y - last.y) < near)
    const quick = repeated && Math.abs(began - last.began) < soon
    last = { x, y, began }

    /** What was drawn after this moment, the user hadn't seen when he tapped. */
    const seen = began - (quick ? soon : repeated ? reaction : 0)
    const meantForOther = change.drawn > seen && !change.except?.contains(target)
    // A button marked `data-once` never takes the second tap, even if the answer to the first has freed it in between.
    const sentAlready = (quick || detail > 1) && target.closest('[data-once]')
    if (!meantForOther && !sentAlready) return
    tap.preventDefault()
    tap.stopPropagation()
  },
  { capture: true },
)
