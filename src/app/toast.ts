import { reactive } from 'vue'

interface Toast {
  id: number
  text: string
  /** The user has tapped something since: the next toast replaces this one. */
  isStale?: boolean
}

/** The messages on show, the latest last. */
export const toasts = reactive<Toast[]>([])
let lastId = 0

/** Seconds that it takes to read a text: a Chinese character takes as long as two letters. */
const readingSeconds = (text: string) => [...text].reduce((time, char) => time + (char > '\u2e80' ? 0.09 : 0.045), 0)

/**
 * A short message over the page: for a second unless told otherwise, but never gone before it can be read.
 * Its time begins when the page is seen: another app may be in front, the one with the SMS code, say.
 * Several stand one below the other; what was said before the user's latest tap makes way for what is said after it.
 */
export function toast(message: string, seconds = 1) {
  const id = ++lastId
  // Some reasons come from the service as a number.
  const text = String(message)
  toasts.splice(0, toasts.length, ...toasts.filter(shown => !shown.isStale && shown.text !== text), { id, text })
  const remove = () => {
    const index = toasts.findIndex(shown => shown.id === id)
    if (index >= 0) toasts.splice(index, 1)
  }
  const startTimer = () => setTimeout(remove, Math.max(seconds, readingSeconds(text)) * 1000)
  // Tests of rules have no document.
  if (globalThis.document?.hidden) document.addEventListener('visibilitychange', startTimer, { once: true })
  else startTimer()
}
