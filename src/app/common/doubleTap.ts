// A tap is meant for what the user sees as the finger comes down. When the app hears of it, something else may lie there: a busy phone
// needs half a second to draw a page or a dialog, and whoever sees nothing taps again. Some people also tap twice where one tap is meant.

/** How soon after the first tap, ms, the second of a double tap comes. */
const soon = 350
/** How long it takes, ms, to see what has come under one's finger, and to tap it. Whoever taps sooner means what was there before. */
const reaction = 200
/** How far apart, px, two taps on the same thing may be. */
const near = 30
/** No tap takes longer, ms, from the touch to the click. Some phones date a click only when a busy page hears of it. */
const longest = 3000

interface Press {
  time: number
  x: number
  y: number
  /** In the same place as the one before. */
  repeated: boolean
  /** The second of a double tap. */
  double: boolean
}
/** The latest ones, the last first. A busy page hears of several before it hears of the first click. */
let presses: Press[] = []

document.addEventListener(
  'pointerdown',
  ({ timeStamp: time, clientX: x, clientY: y, pointerType }) => {
    const last = presses[0]
    // The browser itself counts the clicks of a mouse. Not every phone counts taps: on some each click has the `detail` 1.
    const repeated = pointerType !== 'mouse' && !!last && Math.hypot(x - last.x, y - last.y) < near
    presses = [{ time, x, y, repeated, double: repeated && time - last!.time < soon }, ...presses.slice(0, 9)]
  },
  { capture: true, passive: true },
)

/** The press that a click comes from. The keyboard's clicks (`detail` 0) and those of screen readers come from none. */
const pressOf = ({ detail, timeStamp }: MouseEvent) =>
  detail ? presses.find(({ time }) => time <= timeStamp && timeStamp - time < longest) : undefined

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

document.addEventListener(
  'click',
  tap => {
    const target = tap.target as Element
    const press = pressOf(tap)
    const double = tap.detail > 1 || !!press?.double
    /** What was drawn after this moment, the user hadn't seen when he tapped. */
    const seen = press ? press.time - (double ? soon : press.repeated ? reaction : 0) : Infinity
    const meantForOther = change.drawn > seen && !change.except?.contains(target)
    // A button marked `data-once` never takes the second tap, even if the answer to the first has freed it in between.
    const sentAlready = double && target.closest('[data-once]')
    if (!meantForOther && !sentAlready) return
    tap.preventDefault()
    tap.stopPropagation()
  },
  { capture: true },
)
