/** Makes a browser's Back button raise `androidback`, as a phone's back key does, instead of leaving the page. */
export function routeBackButton() {
  // Going back uses up this entry, and `forward` restores it. It needs a click: browsers skip entries that a page adds by itself.
  const isExtraEntry = () => !!history.state?.isExtra
  const addExtraEntry = () => {
    if (!isExtraEntry()) history.pushState({ isExtra: true }, '')
  }
  window.addEventListener('click', addExtraEntry, { capture: true })
  window.addEventListener('popstate', () => {
    if (isExtraEntry()) return
    history.forward()
    window.dispatchEvent(new CustomEvent('androidback'))
  })
}
