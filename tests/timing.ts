// How long a test waits for what it expects: 15 s, in which code that is being loaded doesn't count. On a busy or fresh machine that
// alone may take a minute.
import { vi } from 'vitest'

let loadingCount = 0

/** Stands in for the app's own function. */
export function loadLateCode<T>(code: Promise<T>): Promise<T> {
  loadingCount++
  return code.finally(() => loadingCount--)
}

/** Looks until nothing is thrown. */
export async function retry<T>(attempt: () => T): Promise<T> {
  for (let seconds = 15; ;) {
    try {
      return await vi.waitFor(attempt, 1000)
    } catch (error) {
      if (!loadingCount && !--seconds) throw error
    }
  }
}

/**
 * For steps that follow each other quickly, however slow the machine is: the app's clock stands still meanwhile, but for what it needs
 * to show what they look for.
 */
export async function stopClockDuring<T>(steps: () => Promise<T>): Promise<T> {
  vi.setTimerTickMode('manual')
  return steps().finally(() => vi.setTimerTickMode('interval'))
}
