import { reactive } from 'vue'

export const shown = reactive({ text: '', id: 0 })
let timer: ReturnType<typeof setTimeout> | undefined

/** A short message in the middle of the screen, for a second unless told otherwise. A newer one takes its place. */
export function toast(text: string, seconds = 1) {
  clearTimeout(timer)
  shown.text = text
  shown.id++
  timer = setTimeout(() => (shown.text = ''), seconds * 1000)
}
