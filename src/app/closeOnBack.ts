import { watch } from 'vue'

interface Layer {
  /** Missing if the page is useless without this layer: "back" then leaves the page (`backLeavesPage` in ModalLayer). */
  close?: () => void
  /** Missing if "back" is disabled, for example during a payment. Such a layer is above all others. */
  findElement?: () => Element | null
}

const openLayers: Layer[] = []

/** Makes "back" close a layer, such as a dialog, instead of leaving the page. */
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

/** Disables "back", for example during a payment: users who left before its outcome might pay again. */
export const useBlockBack = (isPending: () => boolean) => useCloseOnBack(isPending, () => undefined)

/** The last layer in the document is on top, not the one that opened last: some open by themselves below another one. */
function isAbove(layer: Layer, other: Layer) {
  const [element, otherElement] = [layer.findElement?.(), other.findElement?.()]
  if (!element || !otherElement) return !element
  return !!(otherElement.compareDocumentPosition(element) & Node.DOCUMENT_POSITION_FOLLOWING)
}

/** Returns false if no layer is open, or if the top one can't be closed. */
export function closeTopLayer(): boolean {
  const top = openLayers.reduce<Layer | undefined>((top, layer) => (top && !isAbove(layer, top) ? top : layer), undefined)
  top?.close?.()
  return !!top?.close
}
