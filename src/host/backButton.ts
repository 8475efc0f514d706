/**
 * In a browser the Back button does what a phone's back key does: it raises `androidback`, and the page stays.
 * One extra history entry on top is there for the button to use up. Browsers pass over entries that were added before
 * the user touched the page, hence the first touch adds it.
 */
export function routeBackButton() {
  const keepEntry = () => {
    if (!history.state?.kept) history.pushState({ kept: true }, '')
  }
  window.addEventListener('pointerdown', keepEntry, { capture: true })
  window.addEventListener('popstate', () => {
    keepEntry()
    window.dispatchEvent(new CustomEvent('androidback'))
  })
}
