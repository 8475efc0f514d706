// A tap is meant for what the user sees as the finger comes down. When the app hears of it, something else may lie there: a busy phone
// needs half a second to draw a page or a dialog, and whoever sees nothing taps again. Some people also tap twice where one tap is meant.
import { debugLog } from '@/app/util/debugLog'

/** How soon after the first tap, ms, the second of a double tap comes. */
const doubleTapMs = 350
/** How long it takes, ms, to see what has come under one's finger, and to tap it. Whoever taps sooner means what was there before. */
const reactionMs = 200
/** How far apart, px, two taps on the same thing may be. */
const sameSpotPx = 30
/** No page hears of a touch, or of its click, later than that, ms. */
const maxEventDelayMs = 3000

/** When the finger came down last, ms on the page's clock. */
let lastTouchTime = -Infinity
/** It was a mouse. Only this event tells: some iPhones say so of every click. */
let isMouse = false

document.addEventListener(
  'pointerdown',
  ({ timeStamp, pointerType }) => {
    isMouse = pointerType === 'mouse'
    const now = performance.now()
    // A busy page hears of it late. Some phones date events by another clock, or not at all: every tap would be too early there.
    lastTouchTime = timeStamp && Math.abs(now - timeStamp) < maxEventDelayMs ? timeStamp : now
  },
  { capture: true, passive: true },
)

/** What has come under the finger last. */
let lastChange: { drawnAt: number; except?: Element | null } = { drawnAt: -Infinity }

/**
 * Something else comes under the finger: a page, a tab, a dialog, another button in the place of one. It takes no tap that was meant for
 * what was there before. `except`: the part of the page that has stayed the same takes them all.
 */
export function ignoreEarlyTaps(except?: Element | null) {
  const change = (lastChange = { drawnAt: Infinity, except })
  requestAnimationFrame(() => requestAnimationFrame(() => (change.drawnAt = performance.now())))
}

/** The tap before. */
let lastTap = { x: 0, y: 0, touchedAt: -Infinity }

document.addEventListener(
  'click',
  tap => {
    const { x, y, detail } = tap
    const target = tap.target as Element
    // The clicks of the keyboard (`detail` 0) and of screen readers come from no touch. A busy page hears of several touches before it hears
    // of their clicks: the latest stands for them all.
    const touchedAt = detail && performance.now() - lastTouchTime < maxEventDelayMs ? lastTouchTime : Infinity
    // The browser itself counts the clicks of a mouse. Not every phone counts taps: on some each click has the `detail` 1.
    const isRepeated = detail > 1 || (!isMouse && Math.hypot(x - lastTap.x, y - lastTap.y) < sameSpotPx)
    const isDoubleTap = isRepeated && Math.abs(touchedAt - lastTap.touchedAt) < doubleTapMs
    lastTap = { x, y, touchedAt }

    /** What was drawn after this moment, the user hadn't seen when he tapped. */
    let lastSeenAt = touchedAt
    if (isDoubleTap) lastSeenAt -= doubleTapMs
    else if (isRepeated) lastSeenAt -= reactionMs
    const isMeantForOther = lastChange.drawnAt > lastSeenAt && !lastChange.except?.contains(target)
    // A button marked `data-once` never takes the second tap, even if the answer to the first has freed it in between.
    const isAlreadySent = (isDoubleTap || detail > 1) && target.closest('[data-once]')
    if (!isMeantForOther && !isAlreadySent) return
    tap.preventDefault()
    tap.stopPropagation()
    debugLog(() => {
      if (!isMeantForOther) return 'tap ignored: the second of a double tap'
      const changeAge = Math.max(0, Math.round(performance.now() - lastChange.drawnAt))
      return `tap ignored: the page changed ${changeAge} ms ago`
    })
  },
  { capture: true },
)
