const gracePeriod = 2000
const maxTimerDelay = 300

export function giveUpAfter(milliseconds: number, onTimeout: () => void): () => void {
  const dueTime = Date.now() + milliseconds
  // While another app is in front, the web view stands still. Afterwards, overdue timers run before replies that have arrived in
  // the meantime: a timer that runs late gives them a little more time.
  let timer = setTimeout(() => {
    if (Date.now() < dueTime + maxTimerDelay) onTimeout()
    else timer = setTimeout(onTimeout, gracePeriod)
  }, milliseconds)
  return () => clearTimeout(timer)
}
