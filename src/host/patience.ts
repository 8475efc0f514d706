/** How long an answer that has come meanwhile may take to be heard, ms. */
const moment = 2000

/** While the app runs, what is due is hardly later than this, ms. */
const punctual = 300

/**
 * Gives up after so many milliseconds, unless the function that it returns is called before. While another app is in front
 * everything stands still; afterwards what is overdue happens before the answer that has come meanwhile is heard. So whoever
 * is too late waits a moment more.
 */
export function giveUpAfter(milliseconds: number, giveUp: () => void): () => void {
  const due = Date.now() + milliseconds
  let waiting = setTimeout(() => {
    if (Date.now() < due + punctual) giveUp()
    else waiting = setTimeout(giveUp, moment)
  }, milliseconds)
  return () => clearTimeout(waiting)
}
