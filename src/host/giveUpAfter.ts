/** How long to wait on once the user is back from another app, ms. */
const gracePeriod = 2000

/** A timer that runs later than this, ms, was held up while another app was in front. */
const maxTimerDelay = 300

/**
 * Calls `onTimeout` after so many milliseconds, unless the function that it returns is called before. While another app is in front
 * the web view stands still; when the user is back, overdue timers run before the answers that have come meanwhile. So a timer
 * that runs late waits a moment more for the answer.
 */
export function giveUpAfter(milliseconds: number, onTimeout: () => void): () => void {
  const dueTime = Date.now() + milliseconds
  let timer = setTimeout(() => {
    if (Date.now() < dueTime + maxTimerDelay) onTimeout()
    else timer = setTimeout(onTimeout, gracePeriod)
  }, milliseconds)
  return () => clearTimeout(timer)
}
