import { expect, onTestFinished, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { useCountdown } from './useCountdown'

test('counts the seconds while another app is in front, too', () => {
  vi.useFakeTimers({ now: 0 })
  onTestFinished(() => void vi.useRealTimers())
  const { secondsLeft, start } = effectScope().run(() => useCountdown(60))!
  start()
  vi.advanceTimersByTime(3000)
  expect(secondsLeft.value).toBe(57)
  vi.setSystemTime(40_000)
  vi.advanceTimersByTime(1000)
  expect(secondsLeft.value).toBe(19)
  vi.advanceTimersByTime(20_000)
  expect(secondsLeft.value).toBeNull()
})
