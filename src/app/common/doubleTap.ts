// Ignores taps that were meant for what was on the screen before. A busy phone needs half a second to draw a page or a dialog:
// users who see nothing tap again. Others always tap twice.
import { debugLog } from '@/app/util/debugLog'

const doubleTapMs = 350
/** The time it takes to see that something new has come under the finger. Only for a tap on the same spot as the last one. */
const reactionMs = 200
const sameSpotPx = 30
const maxEventDelayMs = 3000

let lastTouchTime = -Infinity
/** Known from `pointerdown` alone: some iPhones report every click as a mouse click. */
let isMouse = false

document.addEventListener(
  'pointerdown',
  ({ timeStamp, pointerType }) => {
    isMouse = pointerType === 'mouse'
    const now = performance.now()
    // A busy page gets events late: use their own time. Some phones give none, or another clock's: all taps would seem too early.
    lastTouchTime = timeStamp && Math.abs(now - timeStamp) < maxEventDelayMs ? timeStamp : now
  },
  { capture: true, passive: true },
)

let lastChange: { drawnAt: number; except?: Element | null } = { drawnAt: -Infinity }

/** Ignores taps meant for what a new page, tab, dialog or button replaces. `except`: the part of the page that stays the same. */
export function ignoreEarlyTaps(except?: Element | null) {
  const change = (lastChange = { drawnAt: Infinity, except })
  requestAnimationFrame(() => requestAnimationFrame(() => (change.drawnAt = performance.now())))
}

let lastTap = { x: 0, y: 0, touchedAt: -Infinity }

document.addEventListener(
  'click',
  tap => {
    const { x, y, detail } = tap
    const target = tap.target as Element
    // Clicks by keyboard (`detail` 0) or screen reader have no touch: they are never too early. A busy page may get several
    // touches before their clicks: then the latest counts for all.
    const hasTouch = detail > 0 && performance.now() - lastTouchTime < maxEventDelayMs
    // Browsers count mouse clicks in `detail`. For taps, some phones always give 1: there, the distance decides.
    const isSameSpot = detail > 1 || (!isMouse && Math.hypot(x - lastTap.x, y - lastTap.y) < sameSpotPx)
    const isDoubleTap = hasTouch && isSameSpot && Math.abs(lastTouchTime - lastTap.touchedAt) < doubleTapMs
    lastTap = { x, y, touchedAt: hasTouch ? lastTouchTime : -Infinity }

    /** How long before the touch a change must have been drawn: otherwise, the tap is meant for what was there before. */
    let minViewingMs = 0
    if (isDoubleTap) minViewingMs = doubleTapMs
    else if (isSameSpot) minViewingMs = reactionMs
    const isTooEarly = hasTouch && lastChange.drawnAt > lastTouchTime - minViewingMs
    const isMeantForOther = isTooEarly && !lastChange.except?.contains(target)
    // A `data-once` button ignores the second tap, even if the reply to the first has enabled it again.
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
