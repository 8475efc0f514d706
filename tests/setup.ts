import { afterEach, beforeEach, vi } from 'vitest'
import { closeApp } from './openScreen'

vi.mock('@/app/util/loadLateCode', () => import('./timing'))

// Waits of the app pass at once when a test says so (`app.wait(800)`); otherwise time goes on as usual. Each test begins at noon of
// the same day, wherever and whenever it runs.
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

// Nothing moves, and a list's rows are there to be found before they are scrolled into sight.
const noMotionStyle = document.createElement('style')
noMotionStyle.id = 'still'
noMotionStyle.textContent = `*, *::before, *::after {
  transition: none !important; animation: none !important; scroll-behavior: auto !important; content-visibility: visible !important
}`
document.head.append(noMotionStyle)
