// Keeps the keyboard and screen readers in the top dialog, by making all else `inert`, and at the button that the user has
// pressed.

/** Screen readers must announce these during a dialog, too. If the loading mask were `inert`, taps would go through it. */
const neverInert = '[aria-live=assertive], [role=progressbar]'

let topDialog: HTMLElement | undefined
/** Only what the dialog has made `inert`: pages have other parts that always are. */
let inertElements = new Set<Element>()

/** Call it when a dialog opens or closes (`ModalLayer` marks them with `data-over`). Returns the top dialog, or the page. */
export function trapFocus() {
  // The last dialog in the document is on top, unless it is fading out.
  topDialog = [...document.querySelectorAll<HTMLElement>('[data-over]:not(.over-leave-active) > [role=dialog]')].at(-1)
  const coveredSelector = topDialog?.closest('[data-below]') ? 'main' : 'body'
  const outside = new Set<Element>()
  for (let part: Element | null | undefined = topDialog; part && !part.matches(coveredSelector); part = part.parentElement) {
    // The page of a tab is `inert` while it slides away. If a dialog has just opened on it, nothing at all could be tapped.
    part.removeAttribute('inert')
    for (const other of part.parentElement!.children)
      if (other !== part && !other.matches(neverInert) && (inertElements.has(other) || !other.hasAttribute('inert')))
        outside.add(other)
  }
  for (const part of new Set([...inertElements, ...outside])) part.toggleAttribute('inert', outside.has(part))
  inertElements = outside
  return topDialog ?? document.querySelector('main')
}

// The page may change while a dialog is open, or disappear together with it.
new MutationObserver(trapFocus).observe(document.body, { childList: true, subtree: true, attributeFilter: ['inert'] })

/** A button loses the focus while it is disabled, and gets it back afterwards. */
let lastFocused: HTMLElement | undefined
new MutationObserver(() => {
  if (document.activeElement === document.body && lastFocused?.matches('button:enabled'))
    lastFocused.focus({ preventScroll: true })
}).observe(document.body, { subtree: true, attributeFilter: ['disabled'] })

document.addEventListener('focusin', ({ target }) => {
  lastFocused = target as HTMLElement
  // The page around a dialog can still get the focus. In older web views, which don't know `inert`, so can all that it contains.
  if (topDialog && (lastFocused.contains(topDialog) || lastFocused.closest('[inert]'))) topDialog.focus({ preventScroll: true })
})
