// Keeps keys and screen readers where the user is: in the dialog on top, beside which all else is `inert`, and at the button that he
// has pressed.

/** Heard over a dialog, too: messages, and what is under way. Its mask takes the taps, which nothing `inert` does. */
const neverInert = '[aria-live=assertive], [role=progressbar]'

let topDialog: HTMLElement | undefined
/** What is `inert` because of the dialog. Pages have parts that are so by themselves. */
let inertElements = new Set<Element>()

/** Follows a dialog that comes or goes (`ModalLayer` marks its own by `data-over`). Returns what is on top now: a dialog, or the page. */
export function trapFocus() {
  // The last in the document is on top. One that fades out is open no more.
  topDialog = [...document.querySelectorAll<HTMLElement>('[data-over]:not(.over-leave-active) > [role=dialog]')].at(-1)
  const coveredSelector = topDialog?.closest('[data-below]') ? 'main' : 'body'
  const outside = new Set<Element>()
  for (let part: Element | null | undefined = topDialog; part && !part.matches(coveredSelector); part = part.parentElement) {
    // The page of a tab is `inert` once it slides away. A dialog that was opened on it just then would leave nothing to tap at all.
    part.removeAttribute('inert')
    for (const other of part.parentElement!.children)
      if (other !== part && !other.matches(neverInert) && (inertElements.has(other) || !other.hasAttribute('inert')))
        outside.add(other)
  }
  for (const part of new Set([...inertElements, ...outside])) part.toggleAttribute('inert', outside.has(part))
  inertElements = outside
  return topDialog ?? document.querySelector('main')
}

// A page changes beneath its dialog, and may leave with it.
new MutationObserver(trapFocus).observe(document.body, { childList: true, subtree: true, attributeFilter: ['inert'] })

/** What had the focus last. A button that rests while it sends loses it, and gets it back. */
let lastFocused: HTMLElement | undefined
new MutationObserver(() => {
  if (document.activeElement === document.body && lastFocused?.matches('button:enabled'))
    lastFocused.focus({ preventScroll: true })
}).observe(document.body, { subtree: true, attributeFilter: ['disabled'] })

document.addEventListener('focusin', ({ target }) => {
  lastFocused = target as HTMLElement
  // The page around a dialog can still take the focus, and in older web views, which don't know `inert`, so can all that it holds.
  if (topDialog && (lastFocused.contains(topDialog) || lastFocused.closest('[inert]'))) topDialog.focus({ preventScroll: true })
})
