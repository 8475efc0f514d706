import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { giveUpAfter } from './giveUpAfter'

beforeEach(() => void vi.useFakeTimers({ now: 0 }))
afterEach(() => void vi.useRealTimers())

test('an answer that came while another app was in front is heard', () => {
  const giveUp = vi.fn()
  const answered = giveUpAfter(15_000, giveUp)
  // Everything has stood still for 20 s: the time-out is the first to run.
  vi.setSystemTime(20_000)
  vi.advanceTimersByTime(15_000)
  expect(giveUp).not.toHaveBeenCalled()
  answered()
  vi.runAllTimers()
  expect(giveUp).not.toHaveBeenCalled()
})

test('without an answer it gives up in time, or a moment after the user is back from another app', () => {
  const giveUp = vi.fn()
  giveUpAfter(15_000, giveUp)
  vi.advanceTimersByTime(15_000)
  expect(giveUp).toHaveBeenCalledTimes(1)
  giveUpAfter(15_000, giveUp)
  vi.setSystemTime(60_000)
  vi.runAllTimers()
  expect(giveUp).toHaveBeenCalledTimes(2)
})
