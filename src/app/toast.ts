import { reactive } from 'vue'

interface Toast {
  id: number
  text: string
  /** The user has tapped something since: the next toast replaces this one. */
  isStale?: boolean
}

export const toasts = reactive<Toast[]>([])
let lastId = 0

/** A Chinese character takes as long to read as two letters. */
const readingSeconds = (text: string) => [...text].reduce((time, char) => time + (char > '\u2e80' ? 0.09 : 0.045), 0)

/**
 * Shows a text for at least `seconds`, or as long as it takes to read. The time only begins once the app is visible: another app
 * may be in front, for example the one with an SMS code.
 */
export function toast(message: string, seconds = 1) {
  const id = ++lastId
  // Some refusals hold a number instead of a text.
  const text = String(message)
  toasts.splice(0, toasts.length, ...toasts.filter(shown => !shown.isStale && shown.text !== text), { id, text })
  const remove = () => {
    const index = toasts.findIndex(shown => shown.id === id)
    if (index >= 0) toasts.splice(index, 1)
  }
  const startTimer = () => setTimeout(remove, Math.max(seconds, readingSeconds(text)) * 1000)
  // Some tests have no document.
  if (globalThis.document?.hidden) document.addEventListener('visibilitychange', startTimer, { once: true })
  else startTimer()
}
