/** How long to wait on once the user is back from another app, ms. */
const moment = 2000

/** A timer that runs later than this, ms, was held up while another app was in front. */
const punctual = 300

/**
 * Calls `giveUp` after so many milliseconds, unless the function that it returns is called before. While another app is in front
 * the web view stands still; when the user is back, overdue timers run before the answers that have come meanwhile. So a timer
 * that runs late waits a moment more for the answer.
 */
export function giveUpAfter(milliseconds: number, giveUp: () => void): () => void {
  const due = Date.now() + milliseconds
  let waiting = setTimeout(() => {
    if (Date.now() < due + punctual) giveUp()
    else waiting = setTimeout(giveUp, moment)
  }, milliseconds)
  return () => clearTimeout(waiting)
}
