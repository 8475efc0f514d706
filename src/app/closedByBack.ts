import { watch } from 'vue'

interface Layer {
  /** Missing where "back" has to leave the page instead, which is of no use without this layer (`alone` in OverPage). */
  close?: () => void
  /** The element of the layer. One without an element (a payment under way) is on top of all others. */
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

/** On top is the last layer in the document, not the one opened last: some open by themselves beneath an open one. */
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
