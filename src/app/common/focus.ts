// Keeps keys and screen readers where the user is: in the dialog on top, beside which all else is `inert`, and at the button that he
// has pressed.

/** Heard over a dialog, too: messages, and what is under way. Its mask takes the taps, which nothing `inert` does. */
const free = '[aria-live=assertive], [role=progressbar]'

let dialog: HTMLElement | undefined
/** What is `inert` because of the dialog. Pages have parts that are so by themselves. */
let beside = new Set<Element>()

/** Follows a dialog that comes or goes (`OverPage` marks its own by `data-over`). Returns what is on top now: a dialog, or the page. */
export function stayOnTop() {
  // The last in the document is on top. One that fades out is open no more.
  dialog = [...document.querySelectorAll<HTMLElement>('[data-over]:not(.over-leave-active) > [role=dialog]')].at(-1)
  const covered = dialog?.closest('[data-below]') ? 'main' : 'body'
  const now = new Set<Element>()
  for (let part: Element | null | undefined = dialog; part && !part.matches(covered); part = part.parentElement) {
    // The page of a tab is `inert` once it slides away. A dialog that was opened on it just then would leave nothing to tap at all.
    part.removeAttribute('inert')
    for (const other of part.parentElement!.children)
      if (other !== part && !other.matches(free) && (beside.has(other) || !other.hasAttribute('inert'))) now.add(other)
  }
  for (const part of new Set([...beside, ...now])) part.toggleAttribute('inert', now.has(part))
  beside = now
  return dialog ?? document.querySelector('main')
}

// A page changes beneath its dialog, and may leave with it.
new MutationObserver(stayOnTop).observe(document.body, { childList: true, subtree: true, attributeFilter: ['inert'] })

/** What had the focus last. A button that rests while it sends loses it, and gets it back. */
let last: HTMLElement | undefined
new MutationObserver(() => {
  if (document.activeElement === document.body && last?.matches('button:enabled')) last.focus({ preventScroll: true })
}).observe(document.body, { subtree: true, attributeFilter: ['disabled'] })

document.addEventListener('focusin', ({ target }) => {
  last = target as HTMLElement
  // The page around a dialog can still take the focus, and in older web views, which don't know `inert`, so can all that it holds.
  if (dialog && (last.contains(dialog) || last.closest('[inert]'))) dialog.focus({ preventScroll: true })
})
