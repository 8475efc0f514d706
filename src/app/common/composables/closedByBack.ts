import { watch } from 'vue'

const open: (() => void)[] = []

/** "Back" closes what lies over a page and leaves the page, with all that was typed there, as it is. */
export const useClosedByBack = (shown: () => boolean, close: () => void) =>
  watch(
    shown,
    (now, _, whenOver) => {
      if (!now) return
      open.push(close)
      whenOver(() => open.splice(open.indexOf(close), 1))
    },
    { immediate: true },
  )

/** Closes what lies on top; false when nothing does. */
export function closeTop(): boolean {
  const close = open.at(-1)
  close?.()
  return !!close
}
