/**
 * In a browser the Back button does what a phone's back key does: it raises `androidback`, and the page stays.
 * One extra history entry on top is there for the button to use up. Browsers pass over entries that a page adds by itself: so
 * a click adds it, and after each use the page goes forward to it again.
 */
export function routeBackButton() {
  const isExtraEntry = () => !!history.state?.isExtra
  window.addEventListener('click', () => isExtraEntry() || history.pushState({ isExtra: true }, ''), { capture: true })
  window.addEventListener('popstate', () => {
    if (isExtraEntry()) return
    history.forward()
    window.dispatchEvent(new CustomEvent('androidback'))
  })
}
