// Tests wait 15 s for what they expect. Loading code doesn't count: on a busy or fresh machine, that alone may take a minute.
import { vi } from 'vitest'

let loadingCount = 0

/** Replaces the app's own function (`setup.ts`). */
export function loadLateCode<T>(code: Promise<T>): Promise<T> {
  loadingCount++
  return code.finally(() => loadingCount--)
}

export async function retry<T>(attempt: () => T): Promise<T> {
  for (let seconds = 15; ;) {
    try {
      return await vi.waitFor(attempt, 1000)
    } catch (error) {
      if (!loadingCount && !--seconds) throw error
    }
  }
}

/** For steps that follow each other quickly, even on a slow machine: the clock moves only while a step waits for the screen. */
export async function stopClockDuring<T>(steps: () => Promise<T>): Promise<T> {
  vi.setTimerTickMode('manual')
  return steps().finally(() => vi.setTimerTickMode('interval'))
}
