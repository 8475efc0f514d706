import { afterEach, beforeEach, vi } from 'vitest'
import { closeApp } from './openScreen'

vi.mock('@/app/util/loadLateCode', () => import('./timing'))

// Time runs as usual, and `app.advanceTime(800)` skips 800 ms. Each test begins at noon on the same day, in any time zone.
beforeEach(() => {
  vi.useFakeTimers({
    now: new Date(2027, 0, 5, 12),
    shouldAdvanceTime: true,
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'],
  })
})

afterEach(() => {
  closeApp()
  vi.useRealTimers()
})

// Stops all animations, and draws a list's rows before they are scrolled into view.
const noMotionStyle = document.createElement('style')
noMotionStyle.id = 'still'
noMotionStyle.textContent = `*, *::before, *::after {
  transition: none !important; animation: none !important; scroll-behavior: auto !important; content-visibility: visible !important
}`
document.head.append(noMotionStyle)
