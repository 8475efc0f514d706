import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { giveUpAfter } from './giveUpAfter'

beforeEach(() => void vi.useFakeTimers({ now: 0 }))
afterEach(() => void vi.useRealTimers())

test('waits for a reply that arrived while another app was in front', () => {
  const onTimeout = vi.fn()
  const cancelTimeout = giveUpAfter(15_000, onTimeout)
  // After a standstill of 20 s, the timer runs before the reply.
  vi.setSystemTime(20_000)
  vi.advanceTimersByTime(15_000)
  expect(onTimeout).not.toHaveBeenCalled()
  cancelTimeout()
  vi.runAllTimers()
  expect(onTimeout).not.toHaveBeenCalled()
})

test('gives up on time, or shortly after the user is back from another app', () => {
  const onTimeout = vi.fn()
  giveUpAfter(15_000, onTimeout)
  vi.advanceTimersByTime(15_000)
  expect(onTimeout).toHaveBeenCalledTimes(1)
  giveUpAfter(15_000, onTimeout)
  vi.setSystemTime(60_000)
  vi.runAllTimers()
  expect(onTimeout).toHaveBeenCalledTimes(2)
})
