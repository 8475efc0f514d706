import { reactive } from 'vue'

interface Toast {
  id: number
  text: string
}

/** The messages on show, the latest last. */
export const toasts = reactive<Toast[]>([])
let count = 0

/** A short message in the middle of the screen, for a second unless told otherwise. Several stand one below the other. */
export function toast(text: string, seconds = 1) {
  const same = toasts.findIndex(shown => shown.text === text)
  if (same >= 0) toasts.splice(same, 1)
  const id = ++count
  toasts.push({ id, text })
  setTimeout(() => {
    const at = toasts.findIndex(shown => shown.id === id)
    if (at >= 0) toasts.splice(at, 1)
  }, seconds * 1000)
}
