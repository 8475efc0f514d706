import { watch } from 'vue'

interface Layer {
  /** Missing where "back" can't close it: a page that is a question. */
  close?: () => void
  /** Where it is drawn. What is drawn nowhere (a payment under way) comes before all others. */
  drawn?: () => Element | null
}

const open: Layer[] = []

/** "Back" closes what lies over a page and leaves the page, with all that was typed there, as it is. */
export const useClosedByBack = (shown: () => boolean, close: Layer['close'], drawn?: Layer['drawn']) =>
  watch(
    shown,
    (now, _, whenOver) => {
      if (!now) return
      const layer = { close, drawn }
      open.push(layer)
      whenOver(() => open.splice(open.indexOf(layer), 1))
    },
    { immediate: true },
  )

/** "Back" waits for the answer to a payment: whoever left without it might pay again. */
export const useBackWaiting = (awaited: () => boolean) => useClosedByBack(awaited, () => undefined)

/** Some open by themselves, beneath one that is open already: not the latest is on top, but the last on the page. */
function liesOver(layer: Layer, other: Layer) {
  const [element, otherElement] = [layer.drawn?.(), other.drawn?.()]
  if (!element || !otherElement) return !element
  return !!(otherElement.compareDocumentPosition(element) & Node.DOCUMENT_POSITION_FOLLOWING)
}

/** Closes what lies on top; false when nothing does, or nothing that can be closed. */
export function closeTop(): boolean {
  const top = open.reduce<Layer | undefined>((top, layer) => (top && !liesOver(layer, top) ? top : layer), undefined)
  top?.close?.()
  return !!top?.close
}
