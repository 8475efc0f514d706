import { watch } from 'vue'

interface Layer {
  /** Missing where "back" has to leave the page instead, which is of no use without this layer (`backLeavesPage` in ModalLayer). */
  close?: () => void
  /** The element of the layer. One without an element (a payment under way) is on top of all others. */
  findElement?: () => Element | null
}

const openLayers: Layer[] = []

/** "Back" closes what lies over a page and leaves the page, with all that was typed there, as it is. */
export const useCloseOnBack = (isShown: () => boolean, close: Layer['close'], findElement?: Layer['findElement']) =>
  watch(
    isShown,
    (now, _, onCleanup) => {
      if (!now) return
      const layer = { close, findElement }
      openLayers.push(layer)
      onCleanup(() => openLayers.splice(openLayers.indexOf(layer), 1))
    },
    { immediate: true },
  )

/** "Back" waits for the answer to a payment: whoever left without it might pay again. */
export const useBlockBack = (isPending: () => boolean) => useCloseOnBack(isPending, () => undefined)

/** On top is the last layer in the document, not the one opened last: some open by themselves beneath an open one. */
function isAbove(layer: Layer, other: Layer) {
  const [element, otherElement] = [layer.findElement?.(), other.findElement?.()]
  if (!element || !otherElement) return !element
  return !!(otherElement.compareDocumentPosition(element) & Node.DOCUMENT_POSITION_FOLLOWING)
}

/** Closes what lies on top; false when nothing does, or nothing that can be closed. */
export function closeTopLayer(): boolean {
  const top = openLayers.reduce<Layer | undefined>((top, layer) => (top && !isAbove(layer, top) ? top : layer), undefined)
  top?.close?.()
  return !!top?.close
}
