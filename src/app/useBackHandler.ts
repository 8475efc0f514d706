// Lets dialogs, menus and pages say what "back" does while they are open. Otherwise, `backRouting.ts` decides.
import { watch } from 'vue'

/** `block`: "back" does nothing. `leavePage`: "back" does the same as without any handler. */
type BackAction = 'block' | 'leavePage' | (() => void)

interface BackHandler {
  onBack: BackAction
  findElement?: () => Element | null
}

const activeHandlers: BackHandler[] = []

/** Only the top handler runs. Dialogs have an element, which shows their order. Handlers without one are above all dialogs. */
export const useBackHandler = (isActive: () => boolean, onBack: BackAction, findElement?: BackHandler['findElement']) =>
  watch(
    isActive,
    (isActiveNow, _, onCleanup) => {
      if (!isActiveNow) return
      const handler = { onBack, findElement }
      activeHandlers.push(handler)
      onCleanup(() => activeHandlers.splice(activeHandlers.indexOf(handler), 1))
    },
    { immediate: true },
  )

/** Disables "back", for example during a payment: users who left before its outcome might pay again. */
export const useBlockBack = (isPending: () => boolean) => useBackHandler(isPending, 'block')

/** The last dialog in the document is on top, not the one that opened last: some open by themselves below another one. */
function isAbove(handler: BackHandler, other: BackHandler) {
  const [element, otherElement] = [handler.findElement?.(), other.findElement?.()]
  if (!element) return true
  if (!otherElement) return false
  return !!(otherElement.compareDocumentPosition(element) & Node.DOCUMENT_POSITION_FOLLOWING)
}

/** Returns false if "back" has to leave the page. */
export function runBackHandler(): boolean {
  if (!activeHandlers.length) return false
  const { onBack } = activeHandlers.reduce((top, handler) => (isAbove(handler, top) ? handler : top))
  if (onBack === 'leavePage') return false
  if (onBack !== 'block') onBack()
  return true
}
